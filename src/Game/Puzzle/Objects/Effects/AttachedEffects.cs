namespace Tavi.Puzzle;

/// <summary>The glow of a waiting rainbow star.</summary>
public sealed class EffectPieceBlast : PuzzleBehaviour
{
    public static EffectPieceBlast Instantiate(Transform parent) =>
        PuzzleController.Instance!.PuzzleManager.GetTemplate(TemplateID.PIECE_BLAST)!.Copy(parent).Add<EffectPieceBlast>();
}

/// <summary>What a firing rainbow star wears.</summary>
public sealed class EffectRainbowBlastDouble : PuzzleBehaviour
{
    public static EffectRainbowBlastDouble Instantiate(Transform parent) =>
        PuzzleController.Instance!.PuzzleManager.GetTemplate(TemplateID.EFFECT_RAINBOW_BLAST_DOUBLE)!.Copy(parent).Add<EffectRainbowBlastDouble>();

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
        var spark = PuzzleController.Instance!.PuzzleManager.GetTemplate(TemplateID.EFFECT_BOMB_PATIPATI)!.Copy(parent).Add<EffectBombSpark>();
        if (pieceType.IsBomb())
            spark.Transform.LocalPosition = new System.Numerics.Vector3(BombObject.SparkPositionArray[pieceType - PieceType.Cracker], 0);
        return spark;
    }
}
