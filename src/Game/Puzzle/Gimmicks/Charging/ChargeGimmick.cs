namespace Tavi.Puzzle;

/// <summary>
/// Base of the kinds that gather pieces of a colour: a piece that goes flies to one of them as long as one still wants it, and not to a
/// goal.
/// </summary>
public abstract class ChargeGimmick(PuzzleController puzzleController) : GimmickBase(puzzleController)
{
    /// <summary>In the order in which they lie on the board.</summary>
    protected List<ColorCharge> Charges { get; } = [];

    public override void RegisterCallbacks() =>
        PuzzleGimmickManager.CollectTargetChecked.Add(this, (PuzzleGimmickManager.CollectNews news) => TryCharge(news));

    bool TryCharge(PuzzleGimmickManager.CollectNews news)
    {
        if (PuzzleController.IsStageClear || !news.TargetType.IsGummy())
            return false;
        ColorCharge? chosen = null;
        foreach (var charge in Charges)
            if ((int)charge.PieceType == (int)news.TargetType && charge.IsOpen && charge.Priority < (chosen?.Priority ?? int.MaxValue))
                chosen = charge;
        if (chosen is null)
            return false;
        PuzzleController.PuzzleEffectManager.ChargePool.Get().Show(news.Position, news.Sprite, chosen);
        return true;
    }
}
