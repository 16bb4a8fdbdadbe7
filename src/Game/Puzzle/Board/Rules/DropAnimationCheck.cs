namespace Tavi.Puzzle;

/// <summary>Decides whether what lands shakes a little: only what is light, and only on what is firm.</summary>
public static class DropAnimationCheck
{
    /// <param name="next">The cell below.</param>
    public static bool IsEnable(GimmickObjectBase container, BlockInfo? next)
    {
        if (container.GetHighestGimmickObject() is not { } falling || next is null)
            return false;
        if (falling.PieceType.IsButterfly())
            return true;
        if (falling.Type == GimmickObjectType.Ice || falling.PieceType.IsLemonade())
            return next.PieceType.IsButterfly();
        if (falling.Type is not (GimmickObjectType.Piece or GimmickObjectType.BottleCap))
            return false;
        return next.Gimmick is not { } below
            || below.GetHighestGimmickObject()?.Type != GimmickObjectType.Chain && below.GetGimmickObject(GimmickObjectType.Honey) is null;
    }
}
