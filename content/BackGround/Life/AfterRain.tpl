// It still drips from the flags, and everybody comes out again.
SeComponent AudioClip=[Sound/SE/SE_A_C031_N001_V001] seVolume=[0.6]
Animator Asset=BackGround/Life/Sounds
/Drops  at 0 3.2
  ParticleSystem Sprite=Common/Images/Effect/Bubble Loops Rate=2.6 Area=20,0.8 Life=1.1,1.3 Speed=0,0 Gravity=7 Size=0.07,0.13 Colors=[paper sky] Grows=[0:0.4 0.2:1 1:1] Fades=[0:1 0.9:1 1:0]
/Glitter  at 0 -3.2
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Loops BeginsFull Rate=3 Area=18,2.6 Life=0.8,1.6 Speed=0,0 Size=0.12,0.3 Colors=[paper #fff4c8] Grows=[0:0.3 0.5:1 1:0.3] Fades=[0:0 0.5:1 1:0] Glows
/Smoke  at 4.05 2.3
  ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Loops BeginsFull Rate=1.6 Area=0.2,0.1 Life=4,6 Speed=0.5,0.8 Spread=16 Size=0.4,0.7 Colors=[#ffffff70] Grows=[0:0.5 1:2] Fades=[0:0 0.15:1 1:0]
/Water = BackGround/Life/Fountain  at 0 -0.5
/First = BackGround/Life/Butterfly  at -6.6 -2
