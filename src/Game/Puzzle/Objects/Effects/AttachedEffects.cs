using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>The glow of a waiting rainbow star.</summary>
public sealed class EffectPieceBlast : PuzzleBehaviour
{
    public static EffectPieceBlast Instantiate(Transform parent) =>
        PuzzleManager.Instance.Make<EffectPieceBlast>(TemplateID.PIECE_BLAST, parent);
}

/// <summary>What a firing rainbow star wears.</summary>
public sealed class EffectRainbowBlastDouble : PuzzleBehaviour
{
    public static EffectRainbowBlastDouble Instantiate(Transform parent) =>
        PuzzleManager.Instance.Make<EffectRainbowBlastDouble>(TemplateID.EFFECT_RAINBOW_BLAST_DOUBLE, parent);

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.FLOAT_PIECE.Order());
    }
}

/// <summary>The burning fuse of a special piece, where only its picture is shown.</summary>
public sealed class EffectBombSpark : PuzzleBehaviour
{
    public static EffectBombSpark Instantiate(Transform parent, PieceType pieceType)
    {
        var spark = PuzzleManager.Instance.Make<EffectBombSpark>(TemplateID.EFFECT_BOMB_PATIPATI, parent);
        if (pieceType.IsBomb())
            spark.Transform.LocalPosition = new Vector3(BombObject.SparkPositionArray[pieceType - PieceType.Cracker], 0);
        return spark;
    }
}
