// The pieces of the frame: Top_L, Top_C, Top_CL, Top_R, Mid_L, Mid_LL, Mid_R, Mid_RL, Btm_L, Btm_C, Btm_CL, Btm_R, Cross.
BoardPicture
SpriteRenderer
SpriteVariationControl Sprites=[Puzzle/Images/Board/FrameTop_L Puzzle/Images/Board/FrameH Puzzle/Images/Board/FrameFlat Puzzle/Images/Board/FrameTop_R
    Puzzle/Images/Board/FrameV Puzzle/Images/Board/FrameUp Puzzle/Images/Board/FrameV Puzzle/Images/Board/FrameUp
    Puzzle/Images/Board/FrameBtm_L Puzzle/Images/Board/FrameH Puzzle/Images/Board/FrameFlat Puzzle/Images/Board/FrameBtm_R
    Puzzle/Images/Board/FrameCross]
