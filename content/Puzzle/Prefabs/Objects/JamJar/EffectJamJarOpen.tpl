SeComponent AudioClip=[Puzzle/Prefabs/Objects/JamJar/Open] isEnablePlay
/Ring
  ParticleSystem Sprite=Puzzle/Images/Effect/Ring Order=1 Burst=1 Duration=0.05 Life=0.3,0.3 Speed=0,0 Size=1.5,1.5 Colors=[paper] Grows=[0:0.3 1:1] Fades=[0:0.9 1:0]
/Lid
  ParticleSystem Sprite=Puzzle/Images/Piece/JamLid Order=2 Burst=1 Duration=0.05 Life=0.7,0.8 Speed=5,6 Spread=40 Size=0.34,0.34 Gravity=15 Tumbles Spin=300,500
