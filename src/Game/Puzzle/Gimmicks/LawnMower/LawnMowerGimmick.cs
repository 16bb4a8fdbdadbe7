namespace Tavi.Puzzle;

/// <summary>Lawn mowers gather pieces of their colour and then drive off.</summary>
public sealed class LawnMowerGimmick(PuzzleController puzzleController) : ChargeGimmick(puzzleController)
{
    public override GimmickType GimmickType => GimmickType.LawnMower;

    public override string[] Templates => [.. LawnMowerObject.Templates, EffectLawnMowerDust.Template];

    /// <summary>The layer names the record of each mower.</summary>
    public override void Initialize(byte[,] map)
    {
        foreach (var (cell, value) in CellsOf(map))
        {
            if (StageData.arrLawnMowerData.ElementAtOrDefault(value - 1) is not { } data)
                continue;
            Charges.Add(Lay<LawnMowerObject>(cell, LawnMowerObject.Templates[data.direction]).Initialize(cell, data));
            cell.IsDontArrange = true;
        }
        IsInitialized = Charges.Count > 0;
    }
}
