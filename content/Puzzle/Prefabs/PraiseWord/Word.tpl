Animator Asset=Puzzle/Prefabs/PraiseWord/Word
AnimationEvent
/Rays  at 1 0  scale 0
  SpriteRenderer Sprite=Common/Images/Rays Order=-1 Color=amber/50 Glows
/Stars  at 1 0
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=4 Burst=16 Delay=0.15 Duration=0.05 Life=0.4,0.8 Speed=4,10 Size=0.3,0.6 Drag=3 Colors=[gold paper amber-light] Glows
/Words  at 1 0
  Text Font=Fonts/Title Size=150 Style=Look/Sweet Color=paper Order=3
  UITextControl textID=UT9205
/Character  at -3.2 0  scale 0.75
  /Root
