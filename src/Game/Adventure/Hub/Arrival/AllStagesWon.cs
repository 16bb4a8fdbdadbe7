using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Whoever comes from the last stage of all hears at once that it was the last, and what there is now.</summary>
sealed class AllStagesWon(AdventureManager hub) : IAdventureStartPopup
{
    public bool IsPopup() => true;

    public void DoPopup() => hub.SetPuzzleWindowActive(true, bCheckPuzzleCounterStop: true);

    public bool IsPopupEnd() => hub.UI?.PopupUI.IsActiveObjects() != true;

    public AdventureStartPopupPriority GetPriority() => AdventureStartPopupPriority.PuzzleCounterStop;
}
