using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Storage;
using static Tavi.Presentation.UILayerSetting;

namespace Tavi.Adventure;

/// <summary>
/// The adventure's hub: one for each visit. It owns the story's state and the bridge to its scripts, and runs one sequence at a time. The
/// rest of the story half is reached through it: who may act, what plays, what the tables say, and where the player is.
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
        (Gate, Taps, Scenes, Tables, Parts) =
            (new Gate(this), new Taps(this), new ScenePlayer(this), new StoryTables(this), new Parts(this));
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

    /// <summary>Who may act.</summary>
    public Gate Gate { get; }

    /// <summary>What a tap on the screen does.</summary>
    public Taps Taps { get; }

    /// <summary>What plays, and what follows it.</summary>
    public ScenePlayer Scenes { get; }

    /// <summary>What the story's tables say.</summary>
    public StoryTables Tables { get; }

    /// <summary>Where the player is.</summary>
    public Parts Parts { get; }

    public bool IsInitialized { get; private set; }

    /// <summary>The scene to which this hub belongs.</summary>
    public AdventureScene? AdventureScene { get; private set; }

    /// <summary>The screen; none before the start-up has built it.</summary>
    public UIAdventure? UI { get; set; }

    /// <summary>What the scripts have told of the story at this point.</summary>
    public AdventureParameter AdvParameter => story ??= new AdventureParameter(this);

    /// <summary>The parts of the screen that scripts can point at.</summary>
    public UIIDManager UIIDManager { get; } = new();

    /// <summary>Points at something when the player has done nothing for a while.</summary>
    public AdventureAbandonedHandController? AdventureAbandonedHandController { get; set; }

    public ForceOpenMissionDialogOrPuzzleStartWindow ForceOpenMissionDialogOrPuzzleStartWindow =>
        field ??= new ForceOpenMissionDialogOrPuzzleStartWindow(this);

    internal ServerPatience ServerPatience { get; } = new();

    public SequenceType EnableSequenceType { get; private set; }

    public SequenceType BeforeEnableSequenceType { get; private set; }

    /// <summary>The day, by the device's calendar, on which the player last arrived at the place.</summary>
    public DateTime Day { get; set; }

    /// <summary>The sale that runs.</summary>
    public CampaignShopController CampaignShopController => field ??= new(this);

    /// <summary>None while the player is elsewhere.</summary>
    public static AdventureManager? Running => GetInstance() is { IsInitialized: true } hub ? hub : null;

    static ParameterManager Player => ParameterManager.Instance;

    /// <summary>The bridge from scripts to the game.</summary>
    public LuaEventController? GetLuaEventController() => commands;

    public void SetAdventureScene(AdventureScene scene) => AdventureScene = scene;

    public int GetChoiceIndex(bool bIsWithSprite) => UI?.GetChoiceIndex(bIsWithSprite) ?? 0;

    public void Initialize()
    {
        if (IsInitialized)
            return;
        UIManager.Instance.GetLayer(MAIN_UI_LAYER_ID)?.Get<CanvasGroup>()?.TakesTouches = true;
        UIManager.Instance.SetActiveLayer(MAIN_UI_LAYER_ID, true);
        commands = new LuaEventController();
        IsInitialized = true;
        IWindowHost.Current = Gate;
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
        if (!IsInitialized || Parts.IsChangeScene())
            return;
        Taps.BeginFrame();
        Gate.ShowNext();
        WatchCloud();
        ServeGauge();
        Gate.ServeHud();
        if (UI is not null && sequences.GetValueOrDefault(EnableSequenceType)?.HasFailed == true)
            GoOn();
        Gate.Watch();
        PointOut();
        OfferGameEnd();
        Scenes.Step();
        sequences.GetValueOrDefault(EnableSequenceType)?.OnFrame();
    }

    protected override void OnLateFrame()
    {
        if (IsInitialized)
            Taps.EndFrame();
    }

    /// <summary>A sequence has broken off: the next one stands in for it.</summary>
    void GoOn()
    {
        Log.Error($"{EnableSequenceType} has broken off");
        Scenes.EndPlaying(AfterScene.Place);
        SetSequence(EnableSequenceType switch
        {
            SequenceType.EndScenario => SequenceType.Setting,
            SequenceType.Setting => SequenceType.SetPart,
            _ => SequenceType.OnPart
        });
        if (EnableSequenceType == SequenceType.OnPart)
            Gate.Open();
    }

    /// <summary>The hand waits while the player cannot act, and while somebody speaks.</summary>
    void PointOut()
    {
        if (AdventureAbandonedHandController is not { } hand)
            return;
        var isFree = Gate.CanUserAction();
        hand.Update(isFree ? Global.DeltaTime : 0, isForceInactive: !isFree || UI!.MainPartUI.PopUpWindow.IsEntry());
    }

    /// <summary>The back key offers to end the game while nothing but the place itself is shown.</summary>
    void OfferGameEnd()
    {
        var isFree = UI?.PopupUI is { } popups && Parts.GetPartState() == ePartState.MainPart && !popups.IsActiveObjects();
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
        IWindowHost.Current = null;
        Gate.Close();
        UIManager.Instance.SetActiveLayer(MAIN_UI_LAYER_ID, false);
        UIManager.Instance.GetLayer(MAIN_UI_LAYER_ID)?.Get<CanvasGroup>()?.TakesTouches = false;
        UIManager.Instance.ClearLayer(MAIN_UI_LAYER_ID);
        UI.OrNull()?.Object.Destroy();
        UI = null;
        commands?.DestroySelf();
        if (hasGameEnd)
            BackKeyManager.Instance.RemoveGameEndListener();
        sequences.GetValueOrDefault(EnableSequenceType)?.OnDeactivate();
        Scenes.Close();
        story?.Dispose();
        BackKeyManager.Instance.SetEnable(true, AdventureDefine.BACK_KEY_ENABLE_CHANGE_SEQUENCE_KEY);
    }
}
