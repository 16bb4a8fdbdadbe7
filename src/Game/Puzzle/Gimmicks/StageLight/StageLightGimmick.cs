namespace Tavi.Puzzle;

/// <summary>Lays stage lights, each by its record of the stage.</summary>
public sealed class StageLightGimmick(PuzzleController puzzleController) : GimmickBase(puzzleController)
{
    /// <summary>Marks the other cells of a light.</summary>
    const byte AREA_BIT = 128;

    public override string[] Templates => [.. StageLightObject.Templates, EffectStageLightImpact.Template];

    public override bool IsWanted(byte[,] map) => StageData.arrStageLightData.Length > 0 && base.IsWanted(map);

    public override void Initialize(byte[,] map)
    {
        foreach (var (cell, number) in CellsOf(map))
            if (number < AREA_BIT)
            {
                var data = StageData.arrStageLightData[number - 1];
                PuzzleManager.Make<StageLightObject>(StageLightObject.Templates[data.type]).Initialize(cell, data);
            }
        IsInitialized = true;
    }
}
