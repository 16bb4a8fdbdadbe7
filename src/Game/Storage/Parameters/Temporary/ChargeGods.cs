namespace Tavi.Storage;

/// <summary>What the player was short of when the coin shop opened.</summary>
public enum ChargeGods
{
    None = 0, Booster1 = 1, Booster2 = 2, Booster3 = 3, Heart = 4, Continue = 5, Hammer = 6
}
