namespace Tavi.Puzzle;

/// <summary>How a lesson stands, for those that come after it.</summary>
public enum TutorialStatus
{
    /// <summary>Nothing to say at the moment: others may speak.</summary>
    Wait,

    /// <summary>Speaks, or is about to: all others are silent.</summary>
    Run
}
