// Each further level lies on the one below it.
SortingGroup
/Level1 = Puzzle/Prefabs/Objects/Gnome/LawnLevel1
/Level2 = Puzzle/Prefabs/Objects/Gnome/LawnLevel2  inactive
/Level3 = Puzzle/Prefabs/Objects/Gnome/LawnLevel3  inactive
/Blades
  SpriteRenderer Sprite=Puzzle/Images/Gimmick/LawnBlades1 Order=3
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/LawnBlades1 Puzzle/Images/Gimmick/LawnBlades2 Puzzle/Images/Gimmick/LawnBlades3]
