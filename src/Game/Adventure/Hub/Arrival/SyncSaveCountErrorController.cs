using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Another device has gone on with this game: the player is sent to the title, which fetches the newer save.</summary>
sealed class SyncSaveCountErrorController : IAdventureStartPopup
{
    bool closed;

    public bool IsPopup() => true;

    public void DoPopup() => MessageDialogCreator.SyncSaveData(() =>
    {
        closed = true;
        AdventureManager.GetInstance()?.Parts.BackToTitle();
    }, nameof(AdvSetPartSequence));

    public bool IsPopupEnd() => closed;

    public AdventureStartPopupPriority GetPriority() => AdventureStartPopupPriority.SyncSaveCountError;
}
