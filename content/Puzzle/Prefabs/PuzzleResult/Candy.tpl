ResultCandy Place=0,2.5
Animator Asset=Puzzle/Prefabs/PuzzleResult/Candy
AnimationEvent
/Picture  scale 1.7
  SpriteRenderer Sprite=Puzzle/Images/UI/Lollipop Order=2
/Halo
  SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Order=1 Color=tulip/50 Glows
