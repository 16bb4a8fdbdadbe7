// Where they come out.
base Puzzle/Prefabs/Objects/Warp/WarpIn
@Hole
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/WarpOut
