namespace Tavi.Puzzle;

/// <summary>Asks the running stage to pause.</summary>
public sealed class PuzzleBreakButton : Component
{
    public void OnExitEvent() => PuzzleController.Instance?.IsRequestBreak = true;
}
