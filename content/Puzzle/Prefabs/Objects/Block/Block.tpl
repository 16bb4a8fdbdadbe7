// Four of ordinary ground, then what is under water. The ground takes on the colour of the place: wood indoors, blue at night.
BoardPicture Coloured=4 Color=#3e6973
  Places=[BG_AREA_0003 BG_AREA_0004 BG_AREA_0005 BG_AREA_0006 BG_AREA_0007 BG_AREA_0008 BG_AREA_0009 BG_AREA_0010 BG_AREA_0011 BG_AREA_0012 BG_AREA_0013 BG_AREA_0015 BG_AREA_0016]
  Colors=[#1c3a50 #434a5a #3d6b55 #54443a #604b40 #4e4252 #5d4750 #2d5560 #5a4854 #1c3a50 #46545f #2d5560 #5d4750]
SpriteRenderer
SpriteVariationControl Sprites=[Puzzle/Images/Board/Block1 Puzzle/Images/Board/Block2 Puzzle/Images/Board/Block3 Puzzle/Images/Board/Block4
    Puzzle/Images/Gimmick/Shoal Puzzle/Images/Gimmick/Marsh Puzzle/Images/Gimmick/River_H Puzzle/Images/Gimmick/River_V]
