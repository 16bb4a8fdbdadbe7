namespace Tavi.Puzzle;

/// <summary>What a paper bag can hold. The numbers are those of stage files.</summary>
public enum PaperBagAppearItem
{
    None = 0, Piece = 1, Cracker = 2, Bomb = 3, Dynamite = 4, Barrel = 5, RainbowBlast = 6, Ice_1 = 7, Ice_2 = 8, Chain_1 = 9, Chain_2 = 10,
    Box_1 = 11, Box_2 = 12, Box_3 = 13, Box_4 = 14, Stone_1 = 15, Stone_2 = 16, Soil_1 = 17, Soil_2 = 18, Soil_3 = 19, Acorn = 20,
    Fireworks = 21, BottleCap_1 = 22, BottleCap_2 = 23, BottleCap_3 = 24, BottleCap_4 = 25, BottleCap_5 = 26, BottleCap_6 = 27,
    BottleCap_7 = 28, BottleCap_8 = 29, BottleCap_9 = 30, Honey_1 = 31, Honey_2 = 32
}
