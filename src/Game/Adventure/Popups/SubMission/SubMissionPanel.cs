/*
 * Fills one row of the side mission list and, on a tap, requests the script of the mission whose
 * id SetParameter stored last.
 */
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>A side mission; a tap plays it.</summary>
public sealed class SubMissionPanel : Component
{
    [Part] readonly Button button = null!;
    [Part("Illust")] readonly StoryPicture picture = null!;
    [Part("TitleText")] readonly Text title = null!;
    [Part("BadgeNew")] readonly SceneObject badge = null!;
    [Part("BadgeDone")] readonly SceneObject done = null!;
    [Part("Lock")] readonly SceneObject locked = null!;

    string id = "";

    protected override void OnCreate() => button.Clicked.Add(Play);

    public void SetParameter(AdventureParameter.SubScenarioDataProperty side)
    {
        id = side.ScenarioData.DataID;
        var (row, isRead) = (side.ScenarioData, ParameterManager.Instance.GetScenarioFlag(side.ScenarioData.ReadFlagID));
        // A mission that cannot be read hides its title behind one of two texts, chosen by whether
        // its AddScenarioID counts as played.
        title.Words = TextManager.Instance.GetText(
            side.CanRead ? row.TitleID
            : AdventureManager.Instance.Tables.IsPlayed(row.AddScenarioID) ? "SUBMISSION_ANOTHER_DAY" : "SUBMISSION_LOCKED");
        // Unread and locked shows neither badge; done follows the read flag alone, so it can stand
        // beside the lock.
        badge.SetActive(side.CanRead && !isRead);
        done.SetActive(isRead);
        locked.SetActive(!side.CanRead);
        picture.Show(row.IconID);
        button.IsInteractable = side.CanRead;
    }

    /// <summary>It begins once; the list closes meanwhile.</summary>
    void Play()
    {
        var hub = AdventureManager.Instance;
        // A tap during a screen fade is dropped, not kept for later.
        if (!hub.Taps.CheckScreenFadeDone())
            return;
        hub.Scenes.RequestDoScanrioLuaScript(
            new(id, IsMainScenario: false, HideMainUI: true, IsOneShot: false, IsCloseLoading: false, IsTutorial: false));
        // The last argument matters only for opening, so closing the list leaves other windows
        // alone.
        hub.UI!.PopupUI.SetPopupUIActive(false, true, ePopupUIType.SubMissionDialog, true);
    }
}
