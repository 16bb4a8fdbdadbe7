
namespace Tavi.Adventure;

/// <summary>
/// Lily's notebook: keywords, people, casefiles, the album and the options. While an episode is read again it is only put aside, and lies
/// open at the same page afterwards. What was looked at is saved when it closes.
/// </summary>
[Template("Adventure/Prefabs/MainMenu/MainMenu")]
public sealed class UIAdventureMainMenu : BasePopupUI
{
    [Part] readonly CanvasGroup group = null!;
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

    (eMainMenuTabType Type, MainMenuTab Tab, Component Page)[] pages = [];
    bool isSaveWhenClose;

    /// <summary>Shows a picture large.</summary>
    [Part] internal EnlargedPicture Enlarged { get; } = null!;

    /// <summary>Something lies over the notebook, or it must stay open for another reason.</summary>
    public bool CanCloseMainMenu { get; set; } = true;

    /// <summary>Whether its buttons and lists can be used, and whether it can be closed.</summary>
    public bool IsReactButton { set => group.TakesTouches = CanCloseMainMenu = value; }

    public void ChangeTab(eMainMenuTabType type)
    {
        foreach (var (each, tab, page) in pages)
        {
            tab.IsChosen = each == type;
            page.Object.SetActive(each == type);
        }
        ShowNews();
    }

    /// <summary>Notes that something was looked at.</summary>
    public void SetSaveFlag(string flagName, bool isTrue)
    {
        if (!Hub.ScenarioFlagDataBase.TryGetData(flagName, out var flag))
            return;
        var player = Storage.ParameterManager.Instance;
        isSaveWhenClose |= player.GetScenarioFlag(flag.Key) != isTrue;
        player.SetScenarioFlag(flag.Key, isTrue);
        ShowNews();
    }

    void ShowNews()
    {
        foreach (var (_, tab, page) in pages)
            tab.IsNew = ((IMainMenuTab)page).HasNew;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        CloseFinishedAction = () => Object.Destroy();
        pages =
        [
            (eMainMenuTabType.Key, keyTab, key), (eMainMenuTabType.Profile, profileTab, profile), (eMainMenuTabType.File, fileTab, file),
            (eMainMenuTabType.Album, albumTab, album), (eMainMenuTabType.Option, optionTab, option)
        ];
        foreach (var (type, tab, _) in pages)
            tab.Button.Clicked.Add(() => ChangeTab(type));
        summary.Button.Clicked.Add(static () => Hub.UI?.PopupUI.SetPopupUIActive(true, true, ePopupUIType.SummaryWindow, true));
        ChangeTab(eMainMenuTabType.Key);
    }

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        if (isSaveWhenClose)
            AdventureManager.GetInstance()?.DoSaveGameParameter();
        isSaveWhenClose = false;
    }

    public override void OnClickCloseButton()
    {
        if (CanCloseMainMenu)
            base.OnClickCloseButton();
    }

    public override void OnForceClickCloseButton()
    {
        if (CanCloseMainMenu)
            base.OnForceClickCloseButton();
    }
}
