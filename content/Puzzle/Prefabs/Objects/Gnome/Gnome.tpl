// Full of earth, and as it is found.
/Sprite_Gnome0
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/Gnome0
/Sprite_Gnome1
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/Gnome1 Order=1
