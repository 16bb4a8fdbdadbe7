namespace Tavi.Puzzle;

/// <summary>What a stage can let its fireworks aim at. The numbers are those of stage files.</summary>
public enum FireworksTargetType
{
    None = 0, Red = 1, Purple = 2, Green = 3, Yellow = 4, Blue = 5, Pink = 6, Acorn = 7, Lemonade = 8, Flower = 9, FlowerBed = 10, Ice = 11,
    Chain = 12, Box = 13, Gnome = 14, Soil = 15, Emerald = 16, Stone = 17, FireFly = 18, Honey = 19, ButterFly = 20, ColorBoxRed = 21,
    ColorBoxPurple = 22, ColorBoxGreen = 23, ColorBoxYellow = 24, ColorBoxBlue = 25, ColorBoxOrange = 26, ColorBoxRandom = 27,
    Fireworks = 28, Ivy = 29, Statue = 30, PaperBag = 31, Cargo = 32, Ivy1 = 33, Ivy2 = 34, Mud_Red = 35, Mud_Purple = 36, Mud_Green = 37,
    Mud_Yellow = 38, Mud_Blue = 39, Mud_Pink = 40, Mud_Flower = 41, Mud_Random = 42, JamJar = 43, JamJar1 = 44, JamJar2 = 45
}
