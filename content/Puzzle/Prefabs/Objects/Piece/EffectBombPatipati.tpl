SpriteRenderer Sprite=Puzzle/Images/Effect/Flame Order=2
Animator Asset=Puzzle/Prefabs/Objects/Piece/Spark
