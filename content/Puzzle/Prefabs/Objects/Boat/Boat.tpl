// A lily pad, drawn for a river that flows to the left.
/Sprite_Lily  scale 0.94
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/LilyPad
  Animator Asset=Puzzle/Prefabs/Objects/Boat/Boat
