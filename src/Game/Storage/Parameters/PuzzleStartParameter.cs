using Tavi.Puzzle;

namespace Tavi.Storage;

/// <summary>Which stage is to be played next.</summary>
public sealed class PuzzleStartParameter
{
    public PuzzleType PuzzleType { get; set; }
    public StageType StageType { get; set; }
    public int StageNo { get; set; }

    /// <summary>A stage's asset name that takes the place of the numbered one.</summary>
    public string? OverrideStageName { get; set; }

    public bool IsDebugMode => PuzzleType is PuzzleType.DebugBoot or PuzzleType.StageEditor;

    public void Set(PuzzleType puzzleType, StageType stageType, int stageNo, string? overrideStageName) =>
        (PuzzleType, StageType, StageNo, OverrideStageName) = (puzzleType, stageType, stageNo, overrideStageName);
}
