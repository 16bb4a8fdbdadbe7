using Tavi.Framework;
using Tavi.Market;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;
using static Tavi.Presentation.UILayerSetting;

namespace Tavi.Adventure;

/// <summary>
/// The adventure's hub: one for each visit. It owns the story's state and the bridge to its scripts, runs one sequence at a time, and
/// everything of the story half is reached through it.
/// </summary>
public sealed partial class AdventureManager : SingletonComponent<AdventureManager>
{
    public const eLayerID MAIN_UI_LAYER_ID = eLayerID.LAYER_CAMP;

    readonly Dictionary<SequenceType, AdvSequence> sequences;
    AdventureParameter? story;
    LuaEventController? commands;
    bool hasGameEnd;

    public AdventureManager()
    {
        startPopups = new StartPopupQueue(CanShowNext);
        sequences = new()
        {
            [SequenceType.StartUpAdv] = new AdvStartUpSequence(this),
            [SequenceType.Setting] = new AdvSettingSequence(this),
            [SequenceType.SetPart] = new AdvSetPartSequence(this),
            [SequenceType.OnPart] = new AdvOnPartSequence(this),
            [SequenceType.EndScenario] = new AdvEndScenarioModeSequence(this),
            [SequenceType.StopProgress] = new AdvStopProgressSequence(this)
        };
    }

    public bool IsInitialized { get; private set; }

    /// <summary>The scene to which this hub belongs.</summary>
    public AdventureScene? AdventureScene { get; private set; }

    /// <summary>The screen; none before the start-up has built it.</summary>
    public UIAdventure? UI { get; set; }

    /// <summary>What the scripts have told of the story at this point.</summary>
    public AdventureParameter AdvParameter => story ??= new AdventureParameter(this);

    /// <summary>The parts of the screen that scripts can point at.</summary>
    public UIIDManager UIIDManager { get; } = new();

    internal ServerPatience ServerPatience { get; } = new();

    public SequenceType EnableSequenceType { get; private set; }

    public SequenceType BeforeEnableSequenceType { get; private set; }

    /// <summary>The sale that runs.</summary>
    public CampaignShopController CampaignShopController => field ??= new(this);

    static ParameterManager Player => ParameterManager.Instance;

    /// <summary>The bridge from scripts to the game.</summary>
    public LuaEventController? GetLuaEventController() => commands;

    public void SetAdventureScene(AdventureScene scene) => AdventureScene = scene;

    public void Initialize()
    {
        if (IsInitialized)
            return;
        UIManager.Instance.GetLayer(MAIN_UI_LAYER_ID)?.Get<CanvasGroup>()?.TakesTouches = true;
        UIManager.Instance.SetActiveLayer(MAIN_UI_LAYER_ID, true);
        commands = new LuaEventController();
        IsInitialized = true;
        SetSequence(SequenceType.StartUpAdv);
    }

    /// <summary>Goes over to another sequence. After the last one, <see cref="SequenceType.EndAdv"/>, nothing follows.</summary>
    public void SetSequence(SequenceType next)
    {
        BackKeyManager.Instance.SetEnable(false, AdventureDefine.BACK_KEY_ENABLE_CHANGE_SEQUENCE_KEY);
        if (EnableSequenceType == SequenceType.EndAdv)
            return;
        if (EnableSequenceType != SequenceType.None)
            BeforeEnableSequenceType = EnableSequenceType;
        var left = sequences.GetValueOrDefault(EnableSequenceType);
        EnableSequenceType = next;
        left?.OnDeactivate();
        if (EnableSequenceType == next)
            sequences.GetValueOrDefault(next)?.OnActivate();
    }

    protected override void OnFrame()
    {
        if (!IsInitialized || IsChangeScene())
            return;
        IsNextAction = false;
        startPopups.Step();
        WatchCloud();
        ServeGauge();
        ServeHud();
        WatchGate();
        PointOut();
        OfferGameEnd();
        CheckScene();
        scripts.Sweep();
        sequences.GetValueOrDefault(EnableSequenceType)?.OnFrame();
    }

    protected override void OnLateFrame()
    {
        if (!IsInitialized)
            return;
        PlayTap();
        CheckNextAction();
    }

    /// <summary>The hand waits while the player cannot act, and while somebody speaks.</summary>
    void PointOut()
    {
        if (AdventureAbandonedHandController is not { } hand)
            return;
        var isFree = CanUserAction();
        hand.Update(isFree ? Global.DeltaTime : 0, isForceInactive: !isFree || UI!.MainPartUI.PopUpWindow.IsEntry());
    }

    /// <summary>The back key offers to end the game while nothing but the place itself is shown.</summary>
    void OfferGameEnd()
    {
        var isFree = UI?.PopupUI is { } popups && GetPartState() == ePartState.MainPart && !popups.IsActiveObjects();
        if (isFree == hasGameEnd)
            return;
        hasGameEnd = isFree;
        if (isFree)
            BackKeyManager.Instance.AddGameEndListener();
        else
            BackKeyManager.Instance.RemoveGameEndListener();
    }

    /// <summary>Ends the visit: nothing of its screen is called any more, and what it loaded is given back.</summary>
    public void DestroySelf()
    {
        if (IsInitialized)
            Finish();
        Object.Destroy();
        VoiceManager.Instance.UnloadVoice(LoadCategory.ADVENTURE);
        ResourceManager.Instance.UnLoadResource(LoadCategory.ADVENTURE);
    }

    void Finish()
    {
        IsInitialized = false;
        buttons.Clear();
        UIManager.Instance.SetActiveLayer(MAIN_UI_LAYER_ID, false);
        UIManager.Instance.GetLayer(MAIN_UI_LAYER_ID)?.Get<CanvasGroup>()?.TakesTouches = false;
        UIManager.Instance.ClearLayer(MAIN_UI_LAYER_ID);
        UI.OrNull()?.Object.Destroy();
        UI = null;
        commands?.DestroySelf();
        if (hasGameEnd)
            BackKeyManager.Instance.RemoveGameEndListener();
        sequences.GetValueOrDefault(EnableSequenceType)?.OnDeactivate();
        requests.Clear();
        story?.Dispose();
        BackKeyManager.Instance.SetEnable(true, AdventureDefine.BACK_KEY_ENABLE_CHANGE_SEQUENCE_KEY);
    }
}
