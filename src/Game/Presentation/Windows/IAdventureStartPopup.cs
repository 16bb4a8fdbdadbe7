namespace Tavi.Presentation;

/// <summary>Something that wants the player's eye on arrival. The hub shows one at a time.</summary>
public interface IAdventureStartPopup
{
    /// <summary>It has something to show.</summary>
    bool IsPopup();

    void DoPopup();

    /// <summary>It was shown and is closed.</summary>
    bool IsPopupEnd();

    AdventureStartPopupPriority GetPriority();

    /// <summary>It waits for the player without any window of the registry, however long that takes.</summary>
    bool IsPatient => false;
}

/// <summary>The order of what appears on arrival, the first one first.</summary>
public enum AdventureStartPopupPriority
{
    SyncSaveCountError = 0, LoginBonus = 1, PancakeEvent = 2, BankEnvet = 3, CampaignShop = 4, PuzzleCounterStop = 5,
    ForceOpenMissionDialogOrPuzzleStartWindow = 6, PopUpMessage = 7, Max = 8
}
