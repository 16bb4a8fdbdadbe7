/*
 * Keeps a piece under mud until a match or a hit ends it. A match only asks the container to run
 * DisappearMud, while the other hits go through Wash, which puts the clean piece into the same
 * container.
 */
namespace Tavi.Puzzle;

/// <summary>A muddy piece matches with its colour, but spoils the match for every goal. Explosions and blasts wash it.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/Piece")]
public sealed class MudObject : PieceObject
{
    public static void Instantiate(GimmickObjectBase container, PieceType pieceType)
    {
        var mud = PuzzleManager.Instance.Make<MudObject>(container.Transform);
        container.AddGimmickObject(mud);
        mud.Initialize(pieceType);
    }

    /// <summary>The piece beneath the mud.</summary>
    PieceType CleanType => PieceType == PieceType.Mud_Flower ? PieceType.Flower : PieceType - PieceType.Mud_Red + PieceType.Red;

    public override void Matched(GimmickObjectCallbackParameter hit)
    {
        Container.RequestFunction(GimmickObjectFunction.DisappearMud);
        // Reports back through the hit that the removal is already under way.
        hit.IsRequestedDisappear = true;
    }

    public override void Exploded(GimmickObjectCallbackParameter hit) => Wash();

    public override void BlastSingle(GimmickObjectCallbackParameter hit) => Wash();

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => Wash();

    public override void FullBreak(GimmickObjectCallbackParameter hit) => Wash();

    public override void GnomeAppeared(GimmickObjectCallbackParameter hit) => Wash();

    public override SeID Tap() => SeID.Tap_Mud;

    void Wash()
    {
        // Both are read first, because the new piece needs them after this object has been
        // removed. CleanType keeps the distance from red, so Mud_Red + 2 becomes Red + 2; only
        // Mud_Flower is mapped separately.
        var (container, clean) = (Container, CleanType);
        EffectMudCrash.Instantiate(container.Position);
        RemoveAndDestroySelf(isCheckMatch: false, isCheckDisappear: false);
        PuzzleController.PuzzleGimmickObjectManager.Create(container, clean);
    }
}
