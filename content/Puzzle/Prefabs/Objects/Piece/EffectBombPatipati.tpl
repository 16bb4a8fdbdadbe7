SpriteRenderer Sprite=Puzzle/Images/Effect/Flame Order=2 Glows
Animator Asset=Puzzle/Prefabs/Objects/Piece/Spark
