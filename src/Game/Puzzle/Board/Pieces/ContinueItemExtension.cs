/*
 * Turns a continue item into the piece it stands for; an item without one gives None instead of an
 * exception.
 */
namespace Tavi.Puzzle;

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
