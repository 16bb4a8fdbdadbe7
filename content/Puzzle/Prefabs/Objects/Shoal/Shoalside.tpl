BoardPicture
SpriteRenderer
SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/Shoalside_Top_L Puzzle/Images/Gimmick/Shoalside_Bottom_L Puzzle/Images/Gimmick/Shoalside_Left_L Puzzle/Images/Gimmick/Shoalside_Right_L
    Puzzle/Images/Gimmick/Shoalside_Inside_LT Puzzle/Images/Gimmick/Shoalside_Inside_RT Puzzle/Images/Gimmick/Shoalside_Inside_LB Puzzle/Images/Gimmick/Shoalside_Inside_RB
    Puzzle/Images/Gimmick/Shoalside_Outside_LT Puzzle/Images/Gimmick/Shoalside_Outside_RT Puzzle/Images/Gimmick/Shoalside_Outside_LB Puzzle/Images/Gimmick/Shoalside_Outside_RB]
/Rim = Puzzle/Prefabs/Objects/River/WaterRim
