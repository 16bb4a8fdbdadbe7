// Rain behind the panes of the greenhouse, and drops that run down the glass.
SeComponent AudioClip=[Sound/SE/SE_A_C031_N002_V001] seVolume=[0.6]
Animator Asset=BackGround/Life/Sounds
SortingGroup
/Panes  scale 3.408
  SpriteMask Sprite=BackGround/Life/PanesDay Cutoff=0.5
/Fall  at 0 6.4
  ParticleSystem Sprite=Common/Images/White Loops BeginsFull Rate=70 Area=24,0.5 Life=0.9,1.1 Speed=-13,-11 Spread=3 Size=0.03,0.05 Stretch=9 Colors=[#ffffff70] Grows=[0:1 1:1] Fades=[0:0.9 0.8:0.9 1:0] Masking=InsideMasks
/Run  at 0 2
  ParticleSystem Sprite=Common/Images/Effect/Bubble Loops BeginsFull Rate=9 Area=20,6.6 Life=2.6,4.2 Speed=-1.1,-0.4 Spread=0 Size=0.07,0.12 Stretch=0.8 Colors=[#ffffffb0] Grows=[0:0.5 0.2:1 1:0.8] Fades=[0:0 0.15:1 0.8:1 1:0] Masking=InsideMasks
