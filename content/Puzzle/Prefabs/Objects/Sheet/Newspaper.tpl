// A cell of the picnic cloth with its seam.
SortingGroup
SpriteRenderer
SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/SheetTop_L Puzzle/Images/Gimmick/SheetTop_C Puzzle/Images/Gimmick/SheetTop_R Puzzle/Images/Gimmick/SheetMid_L Puzzle/Images/Gimmick/SheetMid_C Puzzle/Images/Gimmick/SheetMid_R Puzzle/Images/Gimmick/SheetBtm_L Puzzle/Images/Gimmick/SheetBtm_C Puzzle/Images/Gimmick/SheetBtm_R]
/Seam
  SpriteRenderer Order=1
  SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/SheetStitchTop_L Puzzle/Images/Gimmick/SheetStitchTop_C Puzzle/Images/Gimmick/SheetStitchTop_R Puzzle/Images/Gimmick/SheetStitchMid_L Puzzle/Images/Gimmick/SheetStitchMid_C Puzzle/Images/Gimmick/SheetStitchMid_R Puzzle/Images/Gimmick/SheetStitchBtm_L Puzzle/Images/Gimmick/SheetStitchBtm_C Puzzle/Images/Gimmick/SheetStitchBtm_R]
