using Tavi.Puzzle;

namespace Tavi;

/// <summary>What a continue brings besides moves.</summary>
public enum ContinueItem
{
    None = -1, Bomb = 0, Dynamite = 1, Barrel = 2, RainbowBlast = 3,

    /// <summary>A hammer for the player's stock.</summary>
    Spoon = 4
}

public static class ContinueItemExtension
{
    public static PieceType GetPieceType(this ContinueItem item) => item switch
    {
        ContinueItem.Bomb => PieceType.Bomb,
        ContinueItem.Dynamite => PieceType.Dynamite,
        ContinueItem.Barrel => PieceType.Barrel,
        ContinueItem.RainbowBlast => PieceType.RainbowBlast,
        _ => PieceType.None
    };
}
