namespace Tavi.Puzzle;

/// <summary>Kinds of obstacles whose rules reach over the whole board. The higher one hears of events first.</summary>
public enum GimmickType
{
    Default = 0, Lemonade = 1, Warp = 2, Gnome = 3, Frog = 4, Butterfly = 5, Ivy = 6, HoneyNest = 7, Honey = 8, River = 9, Flower = 10,
    Fireworks = 11, LawnMower = 12, Sheet = 13
}
