Animator Asset=Puzzle/Prefabs/PraiseWord/Word
AnimationEvent
/Stars
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=2 Burst=10 Delay=0.06 Duration=0.05 Life=0.3,0.5 Speed=3,6 Size=0.2,0.4 Drag=3 Area=3,0.4 Colors=[gold paper amber-light] Glows
/Words
  Text Font=Fonts/Title Size=80 Style=Look/Sweet Color=paper Order=3
  UITextControl textID=UT9205
/Character
  /Root  scale 0.26
