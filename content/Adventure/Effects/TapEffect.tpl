// A little light wherever the place is touched.
TapEffect
/Ring
  SortingGroup SortingLayer=UI_1
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Burst=6 Duration=0.05 Life=0.2,0.4 Speed=1,2.4 Size=0.1,0.25 Drag=2 Colors=[gold paper] Glows PlaysOnActivation=no
