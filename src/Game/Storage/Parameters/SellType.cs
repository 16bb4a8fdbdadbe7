namespace Tavi.Storage;

/// <summary>The boosters and the hammer, as the shop sells them.</summary>
public enum SellType
{
    Hammer = 0, Bomb = 1, RainbowStar = 2, DynamiteAndRainbowStar = 3, Max = 4
}
