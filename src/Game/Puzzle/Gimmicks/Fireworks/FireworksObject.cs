/*
 * Turns many kinds of hit into one: each of these overrides goes to Light, which works only the
 * first time. It hides the piece and hands its cell to FireworksGimmick, where the burning and the
 * rockets go on.
 */
namespace Tavi.Puzzle;

/// <summary>Fireworks that lie on the board like a piece of their colour. Whatever hits them lights them.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/Piece")]
public sealed class FireworksObject : PieceObject
{
    bool isLit;

    public override void Initialize(PieceType pieceType)
    {
        base.Initialize(pieceType);
        // Lets the object be lit again after it has been given a new piece type.
        isLit = false;
    }

    public override void Matched(GimmickObjectCallbackParameter hit) => Light();

    public override void MatchedToCreateBomb(GimmickObjectCallbackParameter hit) => Light();

    public override void Exploded(GimmickObjectCallbackParameter hit) => Light();

    public override void BlastSingle(GimmickObjectCallbackParameter hit) => Light();

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => Light();

    public override void FullBreak(GimmickObjectCallbackParameter hit) => Light();

    public override void GnomeAppeared(GimmickObjectCallbackParameter hit) => Light();

    protected override bool IsLively => true;

    public override SeID Tap() => SeID.Tap_Fireworks;

    void Light()
    {
        if (isLit || PuzzleController.IsStageClear)
            return;
        isLit = true;
        SetActionFlag(ActionFlag.CanDrop | ActionFlag.CanWarp, false);
        // Only hidden: it keeps its place in the cell until FireworksGimmick.Finish calls
        // DestroyGimmick there.
        SetActiveSelf(false);
        PuzzleController.PuzzleGimmickManager.Find<FireworksGimmick>()!.RegisterFireworks(Container.BlockInfo!, PieceType);
        PlaySE(SeID.Match_Fireworks);
    }
}
