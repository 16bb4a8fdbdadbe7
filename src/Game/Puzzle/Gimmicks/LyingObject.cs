namespace Tavi.Puzzle;

/// <summary>
/// Base of things that lie on the board, fall and can be swapped like pieces, but match nothing. Everything that reaches them is a hit.
/// </summary>
public abstract class LyingObject : GimmickObject
{
    static readonly int Settled = Animator.Hash("Settled"), Touched = Animator.Hash("Tap");

    [Part] protected Animator Animator { get; } = null!;

    public override GimmickObjectType Type => GimmickObjectType.Piece;

    protected abstract SeID TapSound { get; }

    protected void Initialize(PieceType pieceType)
    {
        SetPieceType(pieceType);
        SortingOrderControl.SetSortingOrder(RelativePriority.PIECE.Order());
    }

    protected override void MoveEnd() => Animator.Play(Settled);

    public override SeID Tap()
    {
        Animator.Play(Touched);
        return TapSound;
    }

    // ---- hits

    /// <param name="color">Of the match or rocket, if any.</param>
    /// <param name="isForced">It was hit itself and not from beside.</param>
    protected abstract void Hit(MatchColor color, bool isForced);

    public override void Exploded(GimmickObjectCallbackParameter hit) => Hit(hit.MatchColor, isForced: true);

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => Hit(MatchColor.None, isForced: true);

    public override void FullBreak(GimmickObjectCallbackParameter hit) => Hit(MatchColor.None, isForced: true);

    public override void AdjacentMatch(GimmickObjectCallbackParameter hit) => Hit(hit.MatchColor, isForced: false);

    public override void AdjacentBlastSingle(GimmickObjectCallbackParameter hit) => Hit(hit.MatchColor, isForced: false);

    public override void GnomeAppeared(GimmickObjectCallbackParameter hit) => Hit(MatchColor.None, isForced: false);
}
