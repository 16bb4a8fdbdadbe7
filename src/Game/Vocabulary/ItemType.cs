namespace Tavi;

/// <summary>What the inventory log counts.</summary>
public enum ItemType
{
    FreeCoin = 0, Booster1 = 1, Booster2 = 2, Booster3 = 3, Hammer = 4, Idea = 5
}
