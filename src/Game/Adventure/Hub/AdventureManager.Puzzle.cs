using Tavi.Presentation;
using Tavi.Puzzle;

namespace Tavi.Adventure;

/// <summary>The way into the next stage.</summary>
public sealed partial class AdventureManager
{
    /// <summary>How hard the next stage is.</summary>
    public DifficultyType PuzzleDifficultyType { get; set; }

    /// <summary>All stages are won, and the endless challenge takes their place.</summary>
    public bool IsNowPuzzleCounterStop { get; set; }

    /// <summary>The endless challenge is open, perhaps for a while only.</summary>
    public bool IsCanPuzzleCounterStop { get; set; }

    /// <summary>The window before a stage, while it is open here.</summary>
    public UIPuzzleStart? UIPuzzleStart => UI?.PopupUI.Get<UIPuzzleStartWindow>()?.Window;

    public UIPuzzleStart.Result GetPuzzleStartResult() => UIPuzzleStart.OrNull()?.Answer ?? UIPuzzleStart.Result.None;

    /// <param name="bCheckPuzzleCounterStop">
    /// The endless challenge comes first where it runs. It introduces itself until it has been won once.
    /// </param>
    public void SetPuzzleWindowActive(bool bIsActive, bool bCheckPuzzleCounterStop)
    {
        var isKnown = IsCanPuzzleCounterStop && Player.GameParameter.PuzzleCounterStopParameter.HasBegun;
        var window = !bIsActive || !bCheckPuzzleCounterStop || !IsNowPuzzleCounterStop ? ePopupUIType.PuzzleStartWindow
            : isKnown ? ePopupUIType.PuzzleCounterStopMenu : ePopupUIType.IntroductionPuzzleCounterStop;
        UI?.PopupUI.SetPopupUIActive(bIsActive, true, window, true);
    }
}
