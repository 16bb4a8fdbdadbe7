// Lawn closes up with lawn beside it.
SortingGroup
JoiningCorners
/Corner0 = Puzzle/Prefabs/Objects/Gnome/LawnTop  at -0.27 0.27
/Corner1 = Puzzle/Prefabs/Objects/Gnome/LawnTop  at 0.27 0.27  scale -1 1
/Corner2 = Puzzle/Prefabs/Objects/Gnome/LawnLow  at -0.27 -0.27  scale 1 -1
/Corner3 = Puzzle/Prefabs/Objects/Gnome/LawnLow  at 0.27 -0.27  scale -1 -1
/Blades
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/LawnBlades1 Order=1
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LawnBlades1 Puzzle/Images/Gimmick/LawnBlades2 Puzzle/Images/Gimmick/LawnBlades3]
