namespace Tavi.Puzzle;

/// <summary>What a stage asks to collect. The colours have the numbers of their pieces.</summary>
public enum TargetType
{
    None = 0, Red = 1, Purple = 2, Green = 3, Yellow = 4, Blue = 5, Pink = 6, Gnome = 7, Acorn = 8, Lemonade = 9, Flower = 10, Emerald = 11,
    FireFly = 12, Honey = 13, Butterfly = 14, ColorBox = 15, HoneyPot = 16, Ivy = 17, Cracker = 18, Bomb = 19, Dynamite = 20, Barrel = 21,
    RainbowBlast = 22, Fireworks = 23, Statue = 24, PaperBag = 25, Frog = 26, JamJar = 27, Grass = 28
}

public static class TargetTypeExtension
{
    /// <summary>One of the six ordinary colours.</summary>
    public static bool IsGummy(this TargetType type) => type is >= TargetType.Red and <= TargetType.Pink;
}
