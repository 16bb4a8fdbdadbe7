SeComponent AudioClip=[Puzzle/Prefabs/Objects/JamJar/Fill] isEnablePlay
/Drops
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=1 Burst=10 Duration=0.05 Life=0.3,0.55 Speed=1.5,3.4 Size=0.2,0.4 Drag=2 Ring=0.35 Colors=[paper amber-light] Glows
