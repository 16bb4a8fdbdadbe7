// Where a frog has leapt out.
SeComponent AudioClip=[Puzzle/Prefabs/Objects/Frog/Croak] isEnablePlay
/Ring
  ParticleSystem Sprite=Puzzle/Images/Effect/Ring Order=1 Burst=1 Duration=0.05 Life=0.4,0.4 Speed=0,0 Size=1.7,1.7 Colors=[#d6f4ee] Grows=[0:0.3 1:1] Fades=[0:0.9 1:0]
/Drops
  ParticleSystem Sprite=Puzzle/Images/Effect/Crumb Order=2 Burst=14 Duration=0.05 Life=0.4,0.7 Speed=2.5,5 Size=0.12,0.26 Gravity=13 Colors=[#d6f4ee sky paper]
