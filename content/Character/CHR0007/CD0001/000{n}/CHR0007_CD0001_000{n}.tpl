each n: 0 1
// The other Lily from behind: 0 with the telephone on her ears, 1 without it. Without an animator she only breathes.
SortingGroup
CharacterPatternController Voice=Sound/Voice/Talk/Wren1
/Back  at 0 7.8
  SpriteRenderer Sprite=Character/People/Wren/Back{n}
