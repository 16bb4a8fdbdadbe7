// The hammer comes down on a cell.
Animator Asset=Puzzle/Prefabs/Objects/HelpItem/HelpItem_000
AnimationEvent
/Hammer  at 0.5 0.7  inactive
  SpriteRenderer Sprite=Puzzle/Images/UI/Hammer Order=1
/Hit  scale 0
  SpriteRenderer Sprite=Puzzle/Images/Effect/Ring Glows
/Chips  inactive
  ParticleSystem Sprite=Puzzle/Images/Effect/Spark Order=2 Burst=12 Duration=0.05 Life=0.2,0.33 Speed=4,9 Size=0.25,0.5 Drag=4 Ring=0.3 Colors=[gold paper amber-light] Glows
  /Dust
    ParticleSystem Sprite=Puzzle/Images/Effect/Smoke Burst=9 Duration=0.05 Life=0.24,0.33 Speed=2,4 Size=0.4,0.7 Drag=4 Ring=0.4 Tumbles Colors=[#fff6e4b0]
