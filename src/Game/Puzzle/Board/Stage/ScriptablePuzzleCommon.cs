namespace Tavi.Puzzle;

/// <summary>Tuning that all stages share.</summary>
public sealed class ScriptablePuzzleCommon : IAsset
{
    public string Name { get; set; } = "";

    [Setting] public int version = PuzzleResourceDefine.COMMON_DATA_VERSION;

    /// <summary>For whoever draws stages; the tables say which one is the last.</summary>
    [Setting] public int lastStageNo;

    /// <summary>How much special pieces made by a skill fill the skill gauge.</summary>
    [Setting] public float[] arrSkillBombGaugeCharge = [];

    /// <summary>Points for a weak move, and how many bring help.</summary>
    [Setting] public int reliefPointMin = 1;
    [Setting] public int reliefPointMax = 1;
    [Setting] public int reliefPointFull = 10;

    /// <summary>Pieces that help, and how many percent of them are of the three main colours.</summary>
    [Setting] public int reliefPieceNumber = 10;
    [Setting] public int reliefPieceRate = 70;
}
