BoardPicture
SpriteRenderer
SpriteVariationControl Sprites=[Puzzle/Images/Gimmick/Riverside_Top_L Puzzle/Images/Gimmick/Riverside_Bottom_L Puzzle/Images/Gimmick/Riverside_Left_L Puzzle/Images/Gimmick/Riverside_Right_L
    Puzzle/Images/Gimmick/Riverside_Inside_LT Puzzle/Images/Gimmick/Riverside_Inside_RT Puzzle/Images/Gimmick/Riverside_Inside_LB Puzzle/Images/Gimmick/Riverside_Inside_RB
    Puzzle/Images/Gimmick/Riverside_Outside_LT Puzzle/Images/Gimmick/Riverside_Outside_RT Puzzle/Images/Gimmick/Riverside_Outside_LB Puzzle/Images/Gimmick/Riverside_Outside_RB]
/Rim = Puzzle/Prefabs/Objects/River/WaterRim
