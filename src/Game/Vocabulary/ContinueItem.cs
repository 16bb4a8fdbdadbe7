namespace Tavi;

/// <summary>What a continue brings besides moves.</summary>
public enum ContinueItem
{
    None = -1, Bomb = 0, Dynamite = 1, Barrel = 2, RainbowBlast = 3,

    /// <summary>A hammer for the player's stock.</summary>
    Spoon = 4
}
