using Tavi.Puzzle;

namespace Tavi.Presentation;

/// <summary>Asks the running stage to pause.</summary>
public sealed class PuzzleBreakButton : Component
{
    public void OnExitEvent() => PuzzleController.Instance?.IsRequestBreak = true;
}
