// Empty, it takes any colour; full, it wants its own once more. It falls and can be swapped like a piece.
SortingGroup
Animator Asset=Puzzle/Prefabs/Objects/JamJar/JamJar
/Body
  SpriteRenderer Sprite=Puzzle/Images/Piece/JamJar
  SpriteVariationControl Sprites=[Puzzle/Images/Piece/JamJar Puzzle/Images/Piece/JamJarRed Puzzle/Images/Piece/JamJarPurple Puzzle/Images/Piece/JamJarGreen Puzzle/Images/Piece/JamJarYellow Puzzle/Images/Piece/JamJarBlue Puzzle/Images/Piece/JamJarPink Puzzle/Images/Piece/JamJarFlower]
