// The pieces of the frame: Top_L, Top_C, Top_CL, Top_R, Mid_L, Mid_LL, Mid_R, Mid_RL, Btm_L, Btm_C, Btm_CL, Btm_R, Cross.
// It takes on the light of the place, or the colour of a hard stage.
BoardPicture Difficulties=[#e85a52 #a8283a]
  Places=[BG_AREA_0003 BG_AREA_0004 BG_AREA_0006 BG_AREA_0008 BG_AREA_0009 BG_AREA_0010 BG_AREA_0011 BG_AREA_0012 BG_AREA_0015 BG_AREA_0016]
  Colors=[#a9b4e0 #c9c2d8 #c48a78 #c48a78 #d8b4cc #9fb8c8 #d8bcc8 #a9b4e0 #9fb8c8 #d8b4cc]
SpriteRenderer
SpriteVariationControl Sprites=[Puzzle/Images/Board/FrameTop_L Puzzle/Images/Board/FrameH Puzzle/Images/Board/FrameFlat Puzzle/Images/Board/FrameTop_R
    Puzzle/Images/Board/FrameV Puzzle/Images/Board/FrameUp Puzzle/Images/Board/FrameV Puzzle/Images/Board/FrameUp
    Puzzle/Images/Board/FrameBtm_L Puzzle/Images/Board/FrameH Puzzle/Images/Board/FrameFlat Puzzle/Images/Board/FrameBtm_R
    Puzzle/Images/Board/FrameCross]
