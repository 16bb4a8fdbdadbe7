/*
 * Passes hits and taps on to the SquareObject that owns this cell and reports its type, so a large
 * object reacts alike wherever it is struck. Owner has to be assigned before any other member here
 * is used.
 */
namespace Tavi.Puzzle;

/// <summary>Stands for a large object in one more of its cells.</summary>
public sealed class AreaObject : GimmickObject
{
    public SquareObject Owner { get; set; } = null!;

    public override GimmickObjectType Type => Owner.Type;

    public override void Exploded(GimmickObjectCallbackParameter hit) => Owner.Exploded(hit);

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => Owner.BlastDouble(hit);

    public override void AdjacentMatch(GimmickObjectCallbackParameter hit) => Owner.AdjacentMatch(hit);

    public override void AdjacentBlastSingle(GimmickObjectCallbackParameter hit) => Owner.AdjacentBlastSingle(hit);

    public override void FullBreak(GimmickObjectCallbackParameter hit) => Owner.FullBreak(hit);

    public override SeID Tap() => Owner.Tap();
}
