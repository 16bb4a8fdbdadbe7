// Darkens everything but the cells; code copies "Cell" onto each of them.
SpriteRenderer Sprite=Common/Images/White Stretched=60,30 Color=teal-deep/70 Masking=OutsideMasks
/Cell
  SpriteMask Sprite=Puzzle/Images/Effect/Tile Cutoff=0.01
