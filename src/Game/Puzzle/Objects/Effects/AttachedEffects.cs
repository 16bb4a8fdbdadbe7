/*
 * Pictures that hang on something else: each factory makes one under the Transform that the caller
 * passes, so it moves along with that parent. They derive from PuzzleBehaviour directly and have
 * no frame step of their own.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>The glow of a waiting rainbow star.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/PieceBlast")]
public sealed class EffectPieceBlast : PuzzleBehaviour
{
    [Part("Star")] public Animator Animator { get; } = null!;

    public static EffectPieceBlast Instantiate(Transform parent) =>
        PuzzleManager.Instance.Make<EffectPieceBlast>(parent);
}

/// <summary>What a firing rainbow star wears.</summary>
[Template("Puzzle/Prefabs/Effect/EffectRainbowBlastDouble")]
public sealed class EffectRainbowBlastDouble : PuzzleBehaviour
{
    public static EffectRainbowBlastDouble Instantiate(Transform parent) =>
        PuzzleManager.Instance.Make<EffectRainbowBlastDouble>(parent);

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.FLOAT_PIECE.Order());
    }
}

/// <summary>The burning fuse of a special piece, where only its picture is shown.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/EffectBombPatipati")]
public sealed class EffectBombSpark : PuzzleBehaviour
{
    public static EffectBombSpark Instantiate(Transform parent, PieceType pieceType)
    {
        var spark = PuzzleManager.Instance.Make<EffectBombSpark>(parent);
        // The position table starts at Cracker, so Cracker reads entry 0 and the type after it
        // entry 1. The check comes first because a type below Cracker would give a negative index.
        if (pieceType.IsBomb())
            spark.Transform.LocalPosition = new Vector3(BombObject.SparkPositionArray[pieceType - PieceType.Cracker], 0);
        return spark;
    }
}
