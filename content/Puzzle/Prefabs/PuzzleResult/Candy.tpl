ResultCandy Place=0.4,1.5
Animator Asset=Puzzle/Prefabs/PuzzleResult/Candy
AnimationEvent
/Picture
  SpriteRenderer Sprite=Puzzle/Images/UI/Lollipop Order=2
/Halo
  SpriteRenderer Sprite=Puzzle/Images/Effect/Glow Order=1 Color=tulip/50 Glows
