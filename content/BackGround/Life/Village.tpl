// Smoke from the bakery, and water that splashes in the fountain.
SeComponent AudioClip=[Sound/SE/SE_A_C031_N001_V001] seVolume=[0.6]
Animator Asset=BackGround/Life/Sounds
/Smoke  at 4.05 2.3
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Loops BeginsFull Rate=1.6 Area=0.2,0.1 Life=4,6 Speed=0.5,0.8 Spread=16 Size=0.4,0.7 Colors=[#ffffff70] Grows=[0:0.5 1:2] Fades=[0:0 0.15:1 1:0]
/Water = BackGround/Life/Fountain  at 0 -0.5
/First = BackGround/Life/Butterfly  at -6.6 -2
