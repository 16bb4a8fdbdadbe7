// The hammer comes down on a cell.
Animator Asset=Puzzle/Prefabs/Objects/HelpItem/HelpItem_000
AnimationEvent
/Hammer  at 0.5 0.7  inactive
  SpriteRenderer Sprite=Puzzle/Images/UI/Hammer Order=1
/Hit  scale 0
  SpriteRenderer Sprite=Puzzle/Images/Effect/Ring Glows
