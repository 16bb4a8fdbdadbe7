namespace Tavi.Storage;

/// <summary>What the stage being played is worth in the counter-stop challenge.</summary>
public sealed class TempCounterStopStageData
{
    public bool IsPuzzleCounterStop { get; set; }
    public string PuzzleClearRewardSpritePath { get; set; } = "";
    public int PuzzleClearRewardNum { get; set; }

    public void Reset() => (IsPuzzleCounterStop, PuzzleClearRewardSpritePath, PuzzleClearRewardNum) = (false, "", 0);
}
