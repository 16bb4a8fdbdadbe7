namespace Tavi.Storage;

/// <summary>Which stage is to be played next.</summary>
public sealed class PuzzleStartParameter
{
    public PuzzleType PuzzleType { get; set; }
    public StageType StageType { get; set; }
    public int StageNo { get; set; }

    /// <summary>The number that players read; empty for the name in the stage's file.</summary>
    public string? OverrideStageName { get; set; }

    /// <summary>
    /// The lesson to give, whatever the player has reached, or empty when nobody is to teach. None as a rule: then the table of lessons
    /// decides.
    /// </summary>
    public string? Lesson { get; set; }

    public bool IsDebugMode => PuzzleType is PuzzleType.DebugBoot or PuzzleType.StageEditor;

    public void Set(PuzzleType puzzleType, StageType stageType, int stageNo, string? overrideStageName) =>
        (PuzzleType, StageType, StageNo, OverrideStageName, Lesson) = (puzzleType, stageType, stageNo, overrideStageName, null);
}
