// A morning in the garden: clouds, petals in the wind, butterflies above the beds.
SeComponent AudioClip=[Sound/SE/SE_A_C031_N001_V001] seVolume=[0.6]
Animator Asset=BackGround/Life/Sounds
/Clouds = BackGround/Life/Clouds
/Petals  at 0 6
  ParticleSystem Sprite=Common/Images/Effect/Petal Loops BeginsFull Rate=0.7 Area=20,0.5 Life=12,15 Speed=-0.9,-0.5 Spread=40 Gravity=0.02 Size=0.16,0.28 Tumbles Spin=-50,50 Colors=[tulip paper lemon] Grows=[0:1 1:1] Fades=[0:0.9 0.85:0.9 1:0]
/First = BackGround/Life/Butterfly  at -6 -1.4
/Second = BackGround/Life/Butterfly  at 6.4 -0.6
  @Way/Wings
    SpriteRenderer Sprite=BackGround/Life/ButterflyPlum
/Water = BackGround/Life/Fountain  at 2.1 -0.7
