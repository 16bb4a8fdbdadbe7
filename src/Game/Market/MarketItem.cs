namespace Tavi.Market;

/// <summary>What the server can sell or give.</summary>
public enum MarketItem
{
    Heart = -1,

    /// <summary>As many of each booster and of the hammer.</summary>
    AllItem = 0,

    Bomb = 1, RainbowBlast = 2, DynamiteAndRB = 3, Spoon = 4, FreeCoin = 5, PayCoin = 6,

    // Without limit for so many minutes.
    InfinityLife = 7, InfinityBomb = 8, InfinityRainbowBlast = 9, InfinityDynamiteAndRainbowBlast = 10
}
