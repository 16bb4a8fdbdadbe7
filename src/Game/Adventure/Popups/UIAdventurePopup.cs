using Tavi.Framework;
using Tavi.Market;
using Tavi.Presentation;
using static Tavi.MasterData.ScenarioResultDataBase;

namespace Tavi.Adventure;

/// <summary>
/// Opens and closes every window of the adventure by its type, and knows whether one is open. A new window is one line in
/// <see cref="Makers"/>.
/// </summary>
public sealed class UIAdventurePopup : Component
{
    /// <summary>A window is made when it is first needed, from the template that its class names.</summary>
    static readonly Dictionary<ePopupUIType, Maker> Makers = new()
    {
        [ePopupUIType.MainMenu] = Of<UIAdventureMainMenu>(),
        [ePopupUIType.PuzzleStartWindow] = Of<UIPuzzleStartWindow>(isHidden: true),
        [ePopupUIType.NextScenarioBand] = Of<UINextScenarioBand>(),
        [ePopupUIType.Result] = Of<UIScenarioResult>(),
        [ePopupUIType.NotEnoughIdeaWindow] = Of<UINotEnoughIdeaWindow>(),
        [ePopupUIType.LifeWindow] = Of<UILifeWindow>(),
        [ePopupUIType.MissionDialog] = Of<UIMissionDialog>(),
        [ePopupUIType.SubMissionDialog] = Of<UISubMission>(),
        [ePopupUIType.SubMissionAddProduction] = Of<SubMissionAddProduction>(),
        [ePopupUIType.KeyAddProduction] = Of<KeyAddProduction>(),
        [ePopupUIType.MainMenuAdventurePiece] = Of<MainMenuAdventurePieceController>(),
        [ePopupUIType.SummaryWindow] = Of<UIMainMenuSummary>(),
        [ePopupUIType.Choice] = Of<UIScenarioChoice>(),
        [ePopupUIType.ChoiceWithSprite] = Of<UIScenarioChoiceWithSprite>(),
        [ePopupUIType.LoginBonus] = Of<UILoginBonusController>(),
        [ePopupUIType.KeywordMemo] = Of<KeywordMemoController>(),
        [ePopupUIType.CharacterCutIn] = Of<CharacterCutInController>(),
        [ePopupUIType.NormalShop] = Of<NormalShopController>(),
        [ePopupUIType.GameCycle] = Of<UIGameCycleController>(),
        [ePopupUIType.PresentBox] = Of<PresentBox>(),
        [ePopupUIType.CampaignShop] = Of<UICampaignShop>(),
        [ePopupUIType.PuzzleCounterStopMenu] = Of<UIPuzzleCounterStopMenu>(),
        [ePopupUIType.IntroductionPuzzleCounterStop] = Of<UIIntroductionPuzzleCounterStop>(),
        [ePopupUIType.PhonePerform] = Of<PhonePerformController>(),
        [ePopupUIType.LifeSendOrRequest] = Of<UILifeSendOrRequestController>(),
        [ePopupUIType.InviteFriends] = Of<UIInviteFriendsController>(),
        [ePopupUIType.CheckCoin] = Of<UICheckCoinController>(),
        [ePopupUIType.WebViewPaperWindow] = Of<UIWebViewPaperWindowController>(),
        [ePopupUIType.FacebookLink] = Account(UIFacebookController.Modes.Link),
        [ePopupUIType.FacebookUnlink] = Account(UIFacebookController.Modes.Unlink),
        [ePopupUIType.FacebookInfo] = Account(UIFacebookController.Modes.Info),
        [ePopupUIType.FacebookInfoFromLifeWindow] = Account(UIFacebookController.Modes.InfoFromLifeWindow),
        [ePopupUIType.UINews] = Of<UINewsController>(),
        [ePopupUIType.PancakeEvent] = Of<StartEventWindow>(),
        [ePopupUIType.BankEvent] = Of<UIBankController>()
    };

    readonly Dictionary<ePopupUIType, IAdvPopupUI> popups = [];

    /// <summary>
    /// Windows that open as soon as they are there, such as those with the common base, are made here, so that they open once.
    /// </summary>
    SceneObject hidden = null!;

    ResultRequest? result;
    (ePopupUIType Type, bool IsActive)? wanted;

    sealed record Maker(string Template, Func<Transform?, IAdvPopupUI?> Make);

    sealed record ResultRequest(
        ePartState Part, bool IsScriptControl, bool IsSubScenario, eResultType Type, string Scenario,
        IReadOnlyList<(eScenarioRewardType, int)> Rewards);

    /// <summary>What must be loaded before the adventure begins, so that no window keeps the player waiting.</summary>
    public static IEnumerable<string> Templates => Makers.Values.Select(static maker => maker.Template);

    /// <summary>Whether somebody makes that window.</summary>
    public static bool Has(ePopupUIType type) => Makers.ContainsKey(type);

    static AdventureManager Hub => AdventureManager.Instance;

    static Maker Of<T>(bool isHidden = false) where T : Component, IAdvPopupUI => new(
        TemplateAttribute.PathOf<T>(),
        hidden => World.Current.Make<T>(isHidden || typeof(T).IsSubclassOf(typeof(BasePopupUI)) ? hidden : null));

    static Maker Account(UIFacebookController.Modes mode) => new(TemplateAttribute.PathOf<UIFacebookDialog>(), hidden =>
    {
        var made = new SceneObject(nameof(UIFacebookController), hidden).Add<UIFacebookController>();
        made.Mode = mode;
        return made;
    });

    /// <summary>The window of that kind, if it has been made.</summary>
    public T? Get<T>() where T : class => popups.Values.FirstOrDefault(static popup => popup is T && popup.SceneObject is not null) as T;

    /// <summary>It is about to end; whoever asks for its kind gets a new one.</summary>
    public void Forget(IAdvPopupUI popup)
    {
        foreach (var (type, known) in popups)
            if (known == popup)
            {
                popups.Remove(type);
                return;
            }
    }

    protected override void OnCreate()
    {
        hidden = new SceneObject("Hidden", Transform);
        hidden.SetActive(false);
    }

    /// <summary>The one of that kind that is open.</summary>
    public T? GetOpen<T>() where T : class, IAdvPopupUI =>
        popups.Values.OfType<T>().FirstOrDefault(static popup => popup.SceneObject is { IsActiveInScene: true });

    /// <summary>Makes sure that a window exists, and hands it over.</summary>
    public IAdvPopupUI? LoadPopupUI(ePopupUIType type)
    {
        if (popups.TryGetValue(type, out var known) && known.SceneObject is not null)
            return known;
        if (Makers.GetValueOrDefault(type)?.Make(hidden.Transform) is not { SceneObject: { } thing } made)
        {
            Log.Error($"There is no window {type}");
            return null;
        }
        if (made is ClosingWindow)
            // It stands by itself, has opened already, and is gone once it has closed.
            return popups[type] = made;
        thing.SetActive(false);
        thing.Transform.SetParent(Transform, keepWorld: false);
        thing.Transform.ResetTransform();
        return popups[type] = made;
    }

    /// <summary>Opens a window. Others make way for it, but not in a scene.</summary>
    public void Open(ePopupUIType type) => SetPopupUIActive(true, true, type, true);

    /// <summary>The same, and hands it over to be filled.</summary>
    public T? Open<T>(ePopupUIType type) where T : class
    {
        Open(type);
        return Get<T>();
    }

    /// <param name="bIsCloseCheck">A window that opens may close the others.</param>
    public void SetPopupUIActive(bool bIsActive, bool bIsAnim, ePopupUIType popupUIType, bool bIsCloseCheck)
    {
        if (!bIsActive && !IsLoadedPopupUI(popupUIType) || LoadPopupUI(popupUIType) is not { } popup)
            return;
        if (bIsActive && bIsCloseCheck && popup.IsForceCloseOtherUI() && Hub.Parts.GetPartState() != ePartState.ScenarioPart)
            foreach (var other in popups.Values.ToArray())
                if (other != popup && other.SceneObject is { IsActive: true })
                    other.SetActive(false, true);
        if (bIsActive)
            popup.SceneObject!.Transform.SiblingIndex = int.MaxValue;
        popup.SetActive(bIsActive, bIsAnim);
    }

    /// <summary>Opens a window once no other is open.</summary>
    public void RequestPopupUIActive(bool bIsActive, ePopupUIType setType)
    {
        wanted = (setType, bIsActive);
        Hub.Gate.LockRequestUI();
    }

    /// <summary>Shows rewards as soon as the player is in that part and nothing else plays.</summary>
    public void RequestResultProductionSetNum(
        ePartState setPartState, bool bIsScriptControl, bool bIsSubScenario, eResultType resultType, string scenarioID,
        IReadOnlyList<(eScenarioRewardType, int)> nNums)
    {
        result = new(setPartState, bIsScriptControl, bIsSubScenario, resultType, scenarioID, nNums);
        Hub.Gate.LockRequestUI();
    }

    public bool IsRequestResultDone() => result is null;

    /// <summary>Shows them now.</summary>
    public void ForceRequestResult()
    {
        if (result is not { } due)
            return;
        result = null;
        Hub.Gate.UnLockRequestUI();
        SetResultProduction(due.IsScriptControl, due.IsSubScenario, due.Type, due.Scenario, due.Rewards);
    }

    public void SetResultProduction(
        bool bIsScriptControl, bool bIsSubScenario, eResultType resultType, string scenarioID,
        IReadOnlyList<(eScenarioRewardType, int)> nNums)
    {
        if (LoadPopupUI(ePopupUIType.Result) is not UIScenarioResult show)
        {
            // The next arrival gives them without a performance.
            Hub.AdvParameter.IsStopSetReward = false;
            return;
        }
        show.SetNum(bIsScriptControl, bIsSubScenario, resultType, scenarioID, nNums);
        Open(ePopupUIType.Result);
        show.DoAutoPerform(UIScenarioResult.eState.GaugeLoad);
    }

    /// <summary>Shows the missions on offer, that one in the middle.</summary>
    public void SetMissionDialog(string stInfoID) =>
        Open<UIMissionDialog>(ePopupUIType.MissionDialog)?.RequestSetInfo(stInfoID);

    public int GetChoiceIndex(bool bIsWithSprite) =>
        (bIsWithSprite ? Get<UIScenarioChoiceWithSprite>() as ScenarioQuestion : Get<UIScenarioChoice>())?.ChoiceIndex ?? -1;

    public bool IsLoadedPopupUI(ePopupUIType type) => popups.GetValueOrDefault(type)?.SceneObject is not null;

    public bool IsActiveObject(ePopupUIType type) => popups.GetValueOrDefault(type)?.SceneObject is { IsActiveInScene: true };

    public bool IsOpen
    {
        get
        {
            foreach (var popup in popups.Values)
                if (popup.SceneObject is { IsActiveInScene: true })
                    return true;
            return false;
        }
    }

    /// <summary>Any window is open, or still moves.</summary>
    public bool IsActiveObjects() => IsOpen || !IsActionDone();

    /// <summary>Another window than this is open.</summary>
    public bool IsOtherOpen(IAdvPopupUI than)
    {
        foreach (var popup in popups.Values)
            if (popup != than && popup.SceneObject is { IsActiveInScene: true })
                return true;
        return false;
    }

    public bool IsActionDone()
    {
        foreach (var popup in popups.Values)
            if (popup.SceneObject is not null && !popup.IsAnimDone())
                return false;
        return true;
    }

    /// <summary>Whoever keeps the player waiting, for the log.</summary>
    public string NameMoving() => string.Concat(Moving.Select(static popup => $", {popup.Key} moves"));

    /// <summary>Does without those that never come to rest.</summary>
    public void StopMoving()
    {
        foreach (var (type, popup) in Moving.ToList())
        {
            popups.Remove(type);
            popup.SceneObject?.Destroy();
        }
        wanted = null;
    }

    IEnumerable<KeyValuePair<ePopupUIType, IAdvPopupUI>> Moving =>
        popups.Where(static popup => popup.Value.SceneObject is not null && !popup.Value.IsAnimDone());

    public void OnScenarioEnd()
    {
        foreach (var type in (ReadOnlySpan<ePopupUIType>)
            [ePopupUIType.KeywordMemo, ePopupUIType.CharacterCutIn, ePopupUIType.Choice, ePopupUIType.ChoiceWithSprite])
            SetPopupUIActive(false, false, type, true);
    }

    protected override void OnFrame()
    {
        if (result is { } due && Hub.Parts.GetPartState() == due.Part && Hub.Taps.CheckScreenFadeDone()
            && Hub.Scenes.ListRequestScenairoVariable.Count == 0
            && !ScriptManager.Instance.IsActiveScript())
            ForceRequestResult();
        if (wanted is not { } window || IsActiveObjects())
            return;
        wanted = null;
        Hub.Gate.UnLockRequestUI();
        if (window.Type == ePopupUIType.PuzzleStartWindow)
            Hub.SetPuzzleWindowActive(window.IsActive, true);
        else
            SetPopupUIActive(window.IsActive, true, window.Type, true);
    }
}
