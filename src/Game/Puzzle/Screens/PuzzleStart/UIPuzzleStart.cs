using System.Numerics;
using Tavi.Events;
using Tavi.Framework;
using Tavi.Market;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>Before a stage: its goals, the boosters to take along, and the way in. After a loss it asks for another try.</summary>
[Template("Resident/PuzzleStart/uiPuzzleStart")]
public sealed class UIPuzzleStart : Component
{
    public enum Mode
    {
        Normal = 0, Restart = 1,

        /// <summary>After a win: straight on to the next stage, or home.</summary>
        Challenge = 2
    }

    public enum Result
    {
        None = 0, Play = 1, Cancel = 2,

        /// <summary>No heart is left.</summary>
        Failure = 3
    }

    const float CountUpTime = 0.2f;

    /// <summary>As long as no booster can be taken along.</summary>
    const float LargeGoals = 1.06f, SmallBoosters = 0.8f;

    /// <summary>The header's look after those of the difficulties.</summary>
    const int Endless = 3;

    [Part] readonly WindowMotion motion = null!;
    [Part] readonly GoalList goals = null!;
    [Part("Button_Booster_0..2")] readonly BoosterButton[] boosters = [];
    [Part("Button_BoosterLock_0..2")] readonly BoosterLock[] padlocks = [];
    [Part("Boosters")] readonly Transform boosterRow = null!;
    [Part("AdBalloon_Booster")] readonly Transform balloon = null!;
    [Part("BackGround")] readonly SceneObject dark = null!;
    [Part("Header")] readonly SpriteVariationControl header = null!;

    /// <summary>The window and the field of its goals: hard stages have colours of their own.</summary>
    [Part("Base")] readonly SpriteVariationControl window = null!;
    [Part("Goals")] readonly SpriteVariationControl goalsField = null!;
    [Part("Image_Sparkle")] readonly SceneObject sparkle = null!;
    [Part("Image_Sparkle/Gain")] readonly Text ideas = null!;
    [Part("Text_Title")] readonly Text title = null!;
    [Part("Image_Normal")] readonly SceneObject normal = null!;
    [Part("Image_Hard")] readonly SceneObject hard = null!;
    [Part("Image_VeryHard")] readonly SceneObject veryHard = null!;
    [Part("Hint")] readonly UITextControl hint = null!;
    [Part("Base_Play")] readonly SceneObject playButtons = null!;
    [Part("Base_Challenge")] readonly SceneObject challengeButtons = null!;
    [Part("Button_Play")] readonly Button play = null!;
    [Part("Text_Play")] readonly Text playWords = null!;
    [Part("Button_Next")] readonly Button next = null!;
    [Part("Button_Exit")] readonly Button exit = null!;
    [Part("Button_Home")] readonly Button home = null!;
    [Part("BackGround")] readonly Button outside = null!;
    [Part("PancakeDays")] readonly SceneObject pancakeDays = null!;
    [Part] readonly PancakeObject pancakes = null!;

    /// <summary>Cook and pile come and go with the window, each from its side.</summary>
    [Part("Slide_0..1")] readonly Animator[] beside = [];
    Result chosen;
    float countUp;
    Mode mode;

    /// <summary>The booster that can be had for an advert; none without one.</summary>
    BoosterButton? advertised;
    bool isAsking;

    /// <summary>The one that this stage brings.</summary>
    BoosterButton? newBooster;

    /// <summary>The answer; none until the window has closed.</summary>
    public Result Answer => motion.IsHidden && !isAsking ? chosen : Result.None;

    /// <summary>It has opened and waits for the player.</summary>
    public bool IsOpen => motion.IsOpen;

    /// <summary>All of its buttons, also those that are hidden now.</summary>
    public IReadOnlyList<Button> AllButton => field ??= Object.GetAllInChildren<Button>(withInactive: true);

    /// <summary>The button that leads into the stage.</summary>
    public Transform PlayButton => play.Transform;

    static ParameterManager Player => ParameterManager.Instance;

    /// <param name="stage">The stage that it is about.</param>
    public static UIPuzzleStart? Instantiate(Mode mode, ScriptablePuzzleStage stage)
    {
        if (World.Current.Make<UIPuzzleStart>() is not { } dialog)
            return null;
        dialog.Initialize(mode, stage);
        return dialog;
    }

    /// <summary>Fills the view of that camera.</summary>
    public void SetCamera(Camera camera) => Object.Get<Canvas>()?.Camera = camera;

    public void SetSortingLayer(string name) => Object.Get<Canvas>()?.SortingLayer = name;

    protected override void OnCreate()
    {
        motion.Object.SetActive(false);
        for (var i = 0; i < boosters.Length; i++)
            boosters[i].Initialize((BoosterType)(i + 1), padlocks[i], Click);
        play.Clicked.Add(Play);
        next.Clicked.Add(GoIn);
        exit.Clicked.Add(Cancel);
        home.Clicked.Add(Cancel);
        outside.Clicked.Add(Cancel);
        BackKeyManager.Instance.AddListener(BackKeyManager.BACKKEYACTION_PUZZLE, BackKeyManager.Priority.Dialog, Cancel);
    }

    protected override void OnDestroyed() => BackKeyManager.Instance.RemoveListener(BackKeyManager.BACKKEYACTION_PUZZLE);

    void Initialize(Mode mode, ScriptablePuzzleStage stage)
    {
        this.mode = mode;
        var chosenBefore = Player.TempParameter;
        for (var i = 0; i < boosters.Length; i++)
        {
            boosters[i].IsLocked = !PuzzleManager.IsUnlockedBooster(boosters[i].Type);
            boosters[i].IsFromVideo = chosenBefore.AdRewardBoosterGetIndex == i;
            boosters[i].IsUsed = !boosters[i].IsLocked && chosenBefore.UseBooster[i] && boosters[i].Stock > 0;
        }
        if (boosters.All(static booster => booster.IsLocked))
        {
            hint.textID = "UT9235";
            // New players need the goal, and no padlocks.
            (goalsField.Transform.LocalScale, boosterRow.LocalScale) = (new Vector3(LargeGoals), new Vector3(SmallBoosters));
        }
        if (mode == Mode.Normal)
            newBooster = Array.Find(
                boosters, static booster => PuzzleVariableData.GetUnlockStage(booster.Type) == Player.GetPuzzleStageNo());
        foreach (var booster in boosters)
            booster.Redraw();
        SetAdBalloon(mode == Mode.Normal ? ChooseAdvertised() : null);

        var pictures = World.Assets.Load<SpritePackObject>(PuzzleResourceDefine.TARGET_SPRITE_PACK_OBJECT_NAME);
        goals.Show([.. Enumerable.Range(0, 2)
            .Select(i => new TargetInfo(i) { TargetType = (TargetType)stage.arrTargetType[i], Max = stage.arrTargetMax[i] })],
            static goal => $"×  {goal.Max}", type => pictures?.Get((int)type - 1));
        normal.SetActive(stage.Difficulty == DifficultyType.Normal);
        hard.SetActive(stage.Difficulty == DifficultyType.Hard);
        veryHard.SetActive(stage.Difficulty == DifficultyType.VeryHard);
        title.Words = GetTitle(stage);
        window.Select((int)stage.Difficulty);
        goalsField.Select((int)stage.Difficulty);
        header.Select(IsEndless ? Endless : (int)stage.Difficulty);
        sparkle.SetActive(!IsEndless);
        ideas.Words = $"+{PuzzleManager.GetClearSparkle(stage.Difficulty)}";
        playButtons.SetActive(mode != Mode.Challenge);
        challengeButtons.SetActive(mode == Mode.Challenge);
        playWords.Words = TextManager.Instance.GetText(mode == Mode.Restart ? "UT9004" : "UT9003");
        if (mode == Mode.Restart)
        {
            // The board is dark already.
            dark.Add<CanvasGroup>().Alpha = 0;
            Object.Get<Canvas>()?.Order = Priority.SUB_UI.Order();
        }
        else
            SystemSound.PlayOpen();
        ShowPancakes();
        motion.Open();
        if (mode != Mode.Restart && stage.Difficulty > DifficultyType.Normal)
            motion.Object.Get<Animator>()!.Play("Tremble", layer: 1);
    }

    /// <summary>Pancake days that have run out end before the stage, not in it.</summary>
    void ShowPancakes()
    {
        EventController.Instance.Pancakes.RecoveryEvent();
        if (PancakeEventController.Run is not { } run)
            return;
        pancakeDays.SetActive(true);
        pancakes.Show(run, run.Count);
    }

    /// <summary>
    /// One booster of those that the player could take along is offered for an advert, and stays it until the stage has been played.
    /// </summary>
    BoosterButton? ChooseAdvertised()
    {
        if (SDKManager.Instance.Advertising.VideoStatus == AdvertisingStatus.FailedToLoad)
            return null;
        var counters = Player.GameParameter.EtcParameter;
        if (counters.AdRewardBoosterIndex < 0)
        {
            float[] chances =
                [.. boosters.Select(static booster => booster is { Stock: > 0, IsLocked: false, IsInfinity: false } ? 100f : 0)];
            if (chances.Sum() == 0)
                return null;
            counters.AdRewardBoosterIndex = StaticFunctions.RandomChooseForPCG32(chances);
            SaveDataManager.Instance.SaveInPlay();
        }
        return Player.TempParameter.AdRewardBoosterGetIndex < 0
            && boosters.ElementAtOrDefault(counters.AdRewardBoosterIndex) is { IsInfinity: false, IsLocked: false } booster
                ? booster : null;
    }

    void SetAdBalloon(BoosterButton? booster)
    {
        advertised = booster;
        balloon.Object.SetActive(booster is not null);
        if (booster is not null)
            balloon.SetParent(booster.Transform, keepWorld: false);
    }

    static bool IsEndless => Player.TempParameter.CounterStopStageData.IsPuzzleCounterStop;

    string GetTitle(ScriptablePuzzleStage stage) => mode == Mode.Challenge ? TextManager.Instance.GetText("UT9011")
        : IsEndless ? TextManager.Instance.GetText("UT9049", Player.GameParameter.PuzzleCounterStopParameter.GetStageNum)
        : TextManager.Instance.GetText(
            stage.Difficulty switch { DifficultyType.VeryHard => "UT9015", DifficultyType.Hard => "UT9014", _ => "UT9001" },
            Player.GetPuzzleStageNo());

    // ---- the booster that this stage brings

    public BoosterType NewBooster => newBooster?.Type ?? BoosterType.None;

    /// <summary>It gets a padlock, and the window waits until that has sprung open.</summary>
    public void LockNewBooster()
    {
        newBooster?.IsLocked = true;
        newBooster?.Redraw();
        if (advertised == newBooster)
            SetAdBalloon(null);
    }

    /// <summary>It can be taken along from now on, also while the other buttons are still off.</summary>
    public void DoBoostItemUnLock()
    {
        if (newBooster is not { IsLocked: true })
            return;
        newBooster.IsLocked = false;
        newBooster.Redraw();
        newBooster.Object.Get<Button>()?.Enabled = true;
    }

    /// <summary>Its padlock springs open.</summary>
    public void DoBoostItemUnLockAnim() => newBooster?.Padlock.PlayUnlock();

    public bool IsBoostItemUnlockDone() => newBooster is not { IsLocked: true } || newBooster.Padlock.HasPlayedUnlock;

    /// <summary>The player takes it along; also true where no booster is new.</summary>
    public bool IsBoostItemSelected() => newBooster?.IsSelected != false;

    // ---- answers

    /// <summary>Takes a booster along, or leaves it here.</summary>
    public void Choose(BoosterType booster) => Click(boosters[(int)booster - 1]);

    void Click(BoosterButton booster)
    {
        if (booster.IsSelected)
            booster.IsUsed = false;
        else if (booster.Stock > 0 && booster == advertised && UIAdBooster.Open(booster.Type, result => Take(booster, result)))
        {
            // The other window stands in front until it has an answer.
            isAsking = true;
            Close();
            return;
        }
        else if (booster.Stock > 0)
            booster.IsUsed = true;
        else
            HelpItemShopWindow.OpenWindow((SellType)booster.Type);
        booster.Redraw();
    }

    void Take(BoosterButton booster, UIAdBooster.Result result)
    {
        isAsking = false;
        motion.Open();
        PlayBeside("Open");
        if (result == UIAdBooster.Result.Watching)
        {
            (Player.TempParameter.AdRewardBoosterGetIndex, booster.IsFromVideo) = ((int)booster.Type - 1, true);
            SaveDataManager.Instance.SaveInPlay();
            SetAdBalloon(null);
        }
        else if (result == UIAdBooster.Result.Consumption)
            booster.IsUsed = true;
        booster.Redraw();
    }

    void Play()
    {
        var hearts = Player.GameParameter.HeartParameter;
        if (!hearts.IsInfinity && hearts.Value < 1)
        {
            chosen = Result.Failure;
            return;
        }
        GoIn();
    }

    void GoIn()
    {
        var next = Player.TempParameter;
        for (var i = 0; i < boosters.Length; i++)
            (next.UseBooster[i], next.IsBoosterInfinity[i], next.IsBoosterAd[i]) =
                (boosters[i].IsSelected, boosters[i].IsInfinity, boosters[i].IsFromVideo);
        chosen = Result.Play;
    }

    void Cancel()
    {
        if (chosen != Result.Play && newBooster is not { IsLocked: true })
            chosen = Result.Cancel;
    }

    void Close()
    {
        motion.Close();
        PlayBeside("Close");
    }

    void PlayBeside(string state)
    {
        foreach (var one in beside)
            one.Play(state);
    }

    protected override void OnFrame()
    {
        if (!motion.IsOpen)
            return;
        if (chosen != Result.None)
        {
            SystemSound.PlayClose();
            Close();
            return;
        }
        foreach (var booster in boosters)
            booster.ShowTime();
        // What was bought meanwhile is free without an advert.
        if (advertised is { IsInfinity: true })
            SetAdBalloon(null);
        if ((countUp += Global.DeltaTime) < CountUpTime)
            return;
        countUp = 0;
        foreach (var booster in boosters)
            booster.CountUp();
    }
}
