using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Shows what appears on arrival one after the other, each once the player could act.</summary>
sealed class StartPopupQueue(Func<bool> canShowNext)
{
    readonly IAdventureStartPopup?[] waiting = new IAdventureStartPopup?[(int)AdventureStartPopupPriority.Max];
    AdventureStartPopupPriority current = AdventureStartPopupPriority.Max;
    IAdventureStartPopup? shown;

    public bool IsShowing => shown is not null;

    public bool IsPatient => shown?.IsPatient == true;

    /// <summary>Something waits or is shown that is more than the next step or a spoken line.</summary>
    public bool HasNews => waiting.Take((int)AdventureStartPopupPriority.ForceOpenMissionDialogOrPuzzleStartWindow)
        .Any(static popup => popup is not null);

    /// <summary>Takes the place of one of the same kind, which then is shown anew.</summary>
    public void Entry(IAdventureStartPopup popup)
    {
        var priority = popup.GetPriority();
        waiting[(int)priority] = popup;
        if (shown is not null && shown.GetPriority() == priority)
            shown = null;
        if (shown is null && priority < current)
            current = priority;
    }

    /// <summary>Does without the one that is shown.</summary>
    public void Skip()
    {
        if (shown is not null)
            waiting[(int)shown.GetPriority()] = null;
        shown = null;
    }

    public void Step()
    {
        if (shown is not null)
        {
            if (!shown.IsPopupEnd())
                return;
            waiting[(int)shown.GetPriority()] = null;
            shown = null;
            // Something weightier may have come meanwhile.
            current = AdventureStartPopupPriority.SyncSaveCountError;
        }
        while (current < AdventureStartPopupPriority.Max && waiting[(int)current] is null)
            current++;
        if (current == AdventureStartPopupPriority.Max || !canShowNext())
            return;
        shown = waiting[(int)current];
        // Be it only that the one before was closed.
        World.Current.Gesture.HasAsked = false;
        shown!.DoPopup();
    }
}
