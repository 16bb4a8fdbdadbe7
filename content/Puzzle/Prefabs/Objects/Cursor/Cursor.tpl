/Picture
  SpriteRenderer Sprite=Puzzle/Images/Board/Cursor
  Animator Asset=Puzzle/Prefabs/Objects/Cursor/Cursor
