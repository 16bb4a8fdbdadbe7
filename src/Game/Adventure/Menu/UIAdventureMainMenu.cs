using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// Lily's notebook: keywords, people, casefiles, the album and the options. While an episode is read again it is only put aside, and lies
/// open at the same page afterwards. What was looked at is saved when it closes.
/// </summary>
[Template("Adventure/Prefabs/MainMenu/MainMenu")]
public sealed class UIAdventureMainMenu : BasePopupUI
{
    [Part("Summary_Tab")] readonly MainMenuTab summary = null!;
    [Part("Key_Tab")] readonly MainMenuTab keyTab = null!;
    [Part("Profile_Tab")] readonly MainMenuTab profileTab = null!;
    [Part("File_Tab")] readonly MainMenuTab fileTab = null!;
    [Part("Album_Tab")] readonly MainMenuTab albumTab = null!;
    [Part("Option_Tab")] readonly MainMenuTab optionTab = null!;
    [Part] readonly UIMainMenuKeyController key = null!;
    [Part] readonly MainMenuProfileController profile = null!;
    [Part] readonly UIMainMenuFileController file = null!;
    [Part] readonly UIMainMenuAlbumController album = null!;
    [Part] readonly UIMainMenuOptionController option = null!;
    [Part("Turn")] readonly Animator leaf = null!;

    (eMainMenuTabType Type, MainMenuTab Tab, Component Page, Func<bool>? HasNew)[] pages = [];
    eMainMenuTabType open;
    bool isSaveWhenClose, isCovered;

    /// <summary>Shows a picture large.</summary>
    [Part] internal EnlargedPicture Enlarged { get; } = null!;

    /// <summary>Something that the player has not looked at yet stands on one of its pages.</summary>
    public static bool HasNew => UIMainMenuKeyController.HasNew || MainMenuProfileController.HasNew || UIMainMenuAlbumController.HasNew;

    /// <summary>While an episode is read again it is only put aside.</summary>
    protected override bool IsMadeAnew => AdventureManager.GetInstance()?.Scenes.IsDoScriptAlbumMode != true;

    internal static void ShowCounters(bool isOn) => Hub.UI?.RequestParameterUIActive(isOn, isOn, false);

    public void ChangeTab(eMainMenuTabType type)
    {
        if (type != open)
            leaf.Play(type > open ? "Forward" : "Back");
        open = type;
        foreach (var (each, tab, page, _) in pages)
        {
            tab.IsChosen = each == type;
            page.Object.SetActive(each == type);
        }
        ShowNews();
    }

    /// <summary>Notes that something was looked at.</summary>
    public void SetSaveFlag(string flagName, bool isTrue)
    {
        if (!Hub.Tables.ScenarioFlagDataBase.TryGetData(flagName, out var flag))
            return;
        var player = Storage.ParameterManager.Instance;
        isSaveWhenClose |= player.GetScenarioFlag(flag.Key) != isTrue;
        player.SetScenarioFlag(flag.Key, isTrue);
        ShowNews();
    }

    void ShowNews()
    {
        foreach (var (_, tab, _, hasNew) in pages)
            tab.IsNew = hasNew?.Invoke() == true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        pages =
        [
            (eMainMenuTabType.Key, keyTab, key, static () => UIMainMenuKeyController.HasNew),
            (eMainMenuTabType.Profile, profileTab, profile, static () => MainMenuProfileController.HasNew),
            (eMainMenuTabType.File, fileTab, file, null),
            (eMainMenuTabType.Album, albumTab, album, static () => UIMainMenuAlbumController.HasNew),
            (eMainMenuTabType.Option, optionTab, option, null)
        ];
        foreach (var (type, tab, _, _) in pages)
            tab.Button.Clicked.Add(() => ChangeTab(type));
        summary.Button.Clicked.Add(static () => Hub.UI?.PopupUI.Open(ePopupUIType.SummaryWindow));
        ChangeTab(eMainMenuTabType.Key);
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        (Hub.UI!.AreCountersInFront, isCovered) = (true, true);
    }

    /// <summary>Lives, coins and ideas stay in sight, and come back when a small window over the notebook has taken them away.</summary>
    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (Hub.UI is not { } screen)
            // The player leaves the adventure with the notebook open.
            return;
        var wasCovered = isCovered;
        isCovered = screen.PopupUI.IsOtherOpen(this);
        if (wasCovered && !isCovered)
            ShowCounters(true);
    }

    protected override void PlayOpen()
    {
        if (!Hub.Scenes.IsDoScriptAlbumMode)
            base.PlayOpen();
    }

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        var hub = AdventureManager.GetInstance();
        hub?.UI?.AreCountersInFront = false;
        if (isSaveWhenClose)
            hub?.DoSaveGameParameter();
        isSaveWhenClose = false;
    }
}
