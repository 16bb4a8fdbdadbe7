namespace Tavi.Storage;

/// <summary>The stage chosen for the counter-stop challenge.</summary>
public sealed class CounterStopStage
{
    [Saved("PuzzleType")] public int PuzzleType { get; set; }
    [Saved("PuzzleStageNum")] public int PuzzleStageNum { get; set; }
}
