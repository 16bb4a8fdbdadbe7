// Mist that drifts over the beds, and dew that glitters.
SeComponent AudioClip=[Sound/SE/SE_A_C031_N001_V001] seVolume=[0.6]
Animator Asset=BackGround/Life/Sounds
/Clouds = BackGround/Life/Clouds
  @Near
    SpriteRenderer Color=#ffd8e090
  @Far
    SpriteRenderer Color=#ffe4d070
/Mist  at 0 -1.4
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Loops BeginsFull Rate=0.5 Area=20,1 Life=14,20 Speed=0.05,0.25 Size=3,5 Colors=[#fff4f024] Grows=[0:0.8 1:1.2] Fades=[0:0 0.3:1 0.7:1 1:0]
/Dew  at 0 -2.8
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Loops BeginsFull Rate=4 Area=19,2.8 Life=0.9,1.8 Speed=0,0 Size=0.1,0.26 Colors=[paper #fff4c8] Grows=[0:0.3 0.5:1 1:0.3] Fades=[0:0 0.5:1 1:0] Glows
/First = BackGround/Life/Butterfly  at -6 -1.4
/Water = BackGround/Life/Fountain  at 2.1 -0.7
