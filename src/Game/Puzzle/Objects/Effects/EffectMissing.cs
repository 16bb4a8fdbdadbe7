namespace Tavi.Puzzle;

/// <summary>Lifts a piece that a goal still misses out of the dark, for as long as somebody may go on for it.</summary>
[Template("Puzzle/Prefabs/Effect/EffectMissing")]
public sealed class EffectMissing : EffectBehaviour
{
    [Part("Picture")] readonly SpriteRenderer picture = null!;
    UIContinue offer = null!;

    /// <summary>Every piece on the board that one of these goals asks for, unless something covers it.</summary>
    public static void ShowAll(UIContinue offer, IEnumerable<TargetInfo> missing)
    {
        PieceType[] wanted = [.. missing.Select(static goal => goal.TargetType switch
        {
            var type when type.IsGummy() => (PieceType)type,
            >= TargetType.Cracker and <= TargetType.RainbowBlast and var type => type - TargetType.Cracker + PieceType.Cracker,
            _ => PieceType.None
        }).Where(static piece => piece != PieceType.None)];
        foreach (var cell in offer.PuzzleController.BlockInfoMap)
            if (wanted.Contains(cell.PieceType) && cell.Gimmick?.GetHighestGimmickObject() is { Type: GimmickObjectType.Piece })
                offer.PuzzleManager.Make<EffectMissing>().Show(offer, cell);
    }

    void Show(UIContinue offer, BlockInfo cell)
    {
        this.offer = offer;
        picture.Sprite = PuzzleManager.GetPieceSprite(cell.PieceType);
        Begin(PuzzleController.CalcBlockWorldPosition(cell.Position));
        SortingOrderControl.SetSortingOrder(Priority.RESULT_BACK.Order());
    }

    protected override void OnFrame()
    {
        // For a player who goes on, the board gets light around it first.
        if (!offer.Exists() && (PuzzleController.View.IsFar || PuzzleController.Fader.IsFinished))
            DestroySelf();
    }
}
