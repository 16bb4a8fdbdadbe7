/*
 * Runs the puzzle scene as a chain of steps that OnFrame moves along, at most one step a frame.
 * Initialize takes over the requested stage and starts the Load routine, whose last act is to set
 * Create; from there a board is made, uncovered, played, covered and taken down. The Request
 * methods only set flags, the first one shutting out the rest, and the board goes once the curtain
 * is closed and its worker is idle. TakeDown then builds the same stage again, loads the next one
 * or changes the scene. What LoadCommon fetched stays for the next stage, while the stage's own
 * files are given back.
 */
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>
/// The puzzle scene as a whole: loads what all stages need and then the stage, runs one board after the other, and knows what outlives a
/// board: boosters, the continue offers, the result.
/// </summary>
public sealed partial class PuzzleManager : SingletonComponent<PuzzleManager>
{
    enum Step
    {
        /// <summary>
        /// Load comes first and so is the value that a new manager starts with. Left has no case in
        /// OnFrame, which keeps a manager that has asked for another scene from doing anything
        /// more.
        /// </summary>
        Load, Create, Uncover, Begin, Play, Cover, TakeDown, Left
    }

    /// <summary>
    /// What GetBoosterNumber answers for a free booster; the player's own count is not touched by
    /// it.
    /// </summary>
    const int Unlimited = 99_999_999;

    /// <summary>
    /// Both are indexed by booster type minus 1. TakeBoosters fills them for each board and
    /// FinishBooster clears them with the first move.
    /// </summary>
    readonly bool[] boosterUseFlagArray = new bool[3], isFreeBooster = new bool[3];
    /// <summary>
    /// Being empty is the sign by which Load knows that the common part is still to be loaded.
    /// </summary>
    Dictionary<TemplateID, SceneObject?> templates = [];
    /// <summary>
    /// The stage's own files, which TakeDown unloads one by one before the next stage.
    /// </summary>
    string[] stagePaths = [];
    Sprite?[] targetSprites = [], pieceSprites = [], pieceRainbowSprites = [], pieceFlyingSprites = [];
    PuzzleController? puzzleController;
    Routine? load;
    Step step;
    /// <summary>
    /// Picks the continue offer and goes back to 0 with each board, so a restart begins with the
    /// first offer again.
    /// </summary>
    int continueCount;
    /// <summary>
    /// isRequested is the latch that lets only one request through; the others tell TakeDown which
    /// way to go.
    /// </summary>
    bool isRequested, isRestart, isChallengeNextStage, isStageClear, isBackToTitle;

    static ParameterManager Player => ParameterManager.Instance;

    static StatusParameter Status => Player.GameParameter.StatusParameter;

    /// <summary>
    /// Starts as an empty object, so readers never meet null, and stays that if the asset is not
    /// found.
    /// </summary>
    public ScriptablePuzzleCommon CommonData { get; private set; } = new();

    public PuzzleVariableData PuzzleVariableData { get; } = new();

    public PuzzleLogger PuzzleLogger { get; } = new();

    /// <summary>
    /// Null until LoadCommon is through; Load counts on it when it registers voices.
    /// </summary>
    public PuzzleSoundManager? PuzzleSoundManager { get; private set; }

    public StageType StageType { get; private set; }

    public int StageNo { get; private set; }

    public string? OverrideStageName { get; private set; }

    public ScriptablePuzzleStage StageData { get; private set; } = new();

    public Sprite? BgSprite { get; private set; }

    /// <summary>The name of that picture, which tells the place.</summary>
    public string Place { get; private set; } = "";

    public SceneObject? ContinueCharTemplate { get; private set; }

    /// <summary>Seconds since the scene began.</summary>
    public double Time { get; private set; }

    /// <summary>
    /// Wait while a payment is open, then Success or Failed. It keeps the last outcome until
    /// PayContinuePrice is called again.
    /// </summary>
    public PayResult PayResult { get; private set; }

    public PuzzleComebackHelpParameter PuzzleComebackHelpParameter { get; } = new();

    /// <summary>Takes over the stage that was asked for.</summary>
    public void Initialize()
    {
        Global.GameSpeed = 1;
        var start = Player.TempParameter.PuzzleStartParameter;
        (StageType, StageNo, OverrideStageName) = (start.StageType, start.StageNo, start.OverrideStageName);
        SDKManager.Instance.Advertising.RequestInterstitial();
        // Kept because OnFrame tells a failed load by this routine having stopped while the step
        // is still Load.
        load = StartRoutine(Load());
    }

    // ---- from load to exit

    protected override void OnFrame()
    {
        Time += Global.DeltaTime;
        var cover = LoadingGimmick.Instance;
        switch (step)
        {
            case Step.Create:
                // Boosters and comeback help are settled before the board is instantiated, so that
                // it finds them ready from the start.
                TakeBoosters();
                UpdatePuzzleComebackHelp();
                continueCount = 0;
                step = Step.Uncover;
                puzzleController = PuzzleController.Instantiate(this);
                break;
            // What can neither be read nor built sends the player back.
            case Step.Load when load is not { IsRunning: true }:
            // This pattern matches a missing controller as well as a failed one. It has to stand
            // before the next Uncover case, which uses the controller without a null check. The
            // case above it fires when Load has ended without setting Create.
            case Step.Uncover when puzzleController is not { HasFailed: false }:
                Log.Error($"The stage {PuzzleResourceDefine.GetStageDataFilename(StageType, StageNo)} cannot be played.");
                Toast.Show(TextManager.Instance.GetText("UT9233"));
                // TakeDown waits for LoadingWait. An open curtain has to be closed by way of Cover
                // first, or that wait would not end.
                step = cover.Status is LoadingGimmick.LoadIngStatus.Waiting or LoadingGimmick.LoadIngStatus.FadeIng
                    ? Step.Cover
                    : Step.TakeDown;
                break;
            case Step.Uncover when puzzleController!.IsInitialized
                && cover.Status is LoadingGimmick.LoadIngStatus.LoadingWait or LoadingGimmick.LoadIngStatus.Waiting:
                if (cover.Status == LoadingGimmick.LoadIngStatus.LoadingWait)
                    cover.EndLoading();
                step = Step.Begin;
                break;
            // The goals come down while the curtain still opens.
            case Step.Begin when !cover.IsHelpShown:
                puzzleController!.IsGameActive = true;
                // The latch has been shut since the request that took the last board down; opening
                // it here lets the new board be left in turn.
                isRequested = false;
                step = Step.Play;
                break;
            case Step.Play when isRequested:
                // Only asks the worker to stop; TakeDown waits until it is no longer busy.
                puzzleController?.WorkerCancel();
                step = Step.Cover;
                break;
            case Step.Cover when cover.Status == LoadingGimmick.LoadIngStatus.Waiting:
                cover.StartLoading(isHelp: false);
                step = Step.TakeDown;
                break;
            // A missing controller passes this test too, so the way out also works when no board
            // was made.
            case Step.TakeDown
                when cover.Status == LoadingGimmick.LoadIngStatus.LoadingWait && puzzleController is not { IsBusyWorker: true }:
                TakeDown();
                break;
        }
    }

    void TakeDown()
    {
        puzzleController?.DestroySelf();
        puzzleController = null;
        // Nothing is unloaded for a restart: the same stage data goes straight into a new board.
        if (isRestart)
        {
            isRestart = false;
            step = Step.Create;
            return;
        }
        if (isChallengeNextStage)
        {
            // Cleared because this manager lives on; left set, it would turn the next exit into
            // yet another stage.
            isChallengeNextStage = false;
            // Voices go by the whole category, other files only by path, so that templates,
            // sprites and sounds of the common part survive.
            VoiceManager.Instance.UnloadVoice(LoadCategory.PUZZLE);
            foreach (var path in stagePaths)
                ResourceManager.Instance.UnLoadResource(path);
            // Set before Initialize, so that it cannot overwrite the step that the new Load
            // routine sets. Initialize also replaces the finished routine before OnFrame could
            // take it for a failed load.
            step = Step.Load;
            Initialize();
            return;
        }
        // Reached only on the way out of the scene; a restart or a next stage has returned above.
        if (isStageClear)
            Player.ResetPuzzleStageCharrangeNum();
        // It may have ended with this stage, whose result was still one of its own.
        if (!Player.GameParameter.PuzzleCounterStopParameter.IsCounterStop)
            Player.TempParameter.CounterStopStageData.Reset();
        step = Step.Left;
        // Set before the scene changes, so that the next scene finds it: true for the adventure,
        // false for the title.
        Player.TempParameter.BootAdvFromPuzzle = !isBackToTitle;
        GameSceneManager.Instance.ChangeScene(isBackToTitle ? GameSceneType.TITLE : GameSceneType.ADVENTURE);
    }

    /// <summary>What all stages need, once for each visit.</summary>
    IEnumerator<Wait> LoadCommon()
    {
        var sounds = Array.ConvertAll(PuzzleSoundDefine.SeDataArray, static data => PuzzleSoundDefine.SOUND_FOLDER_NAME + data.file);
        string[] data = [PuzzleResourceDefine.TARGET_SPRITE_PACK_OBJECT_NAME, PuzzleResourceDefine.PIECE_SPRITE_PACK_NAME,
            PuzzleResourceDefine.PIECE_RAINBOW_SPRITE_PACK_NAME, PuzzleResourceDefine.PIECE_FLYING_SPRITE_PACK_NAME,
            PuzzleResourceDefine.COMMON_DATA_FILE_NAME];
        // Not every obstacle has pictures of its own.
        var obstacles = Obstacles.All.SelectMany(static kind => kind.Resources);
        // Paths without an asset are dropped before they are requested, and one that is listed
        // twice is requested once.
        var all = PuzzleResourceDefine.Templates.Concat(sounds).Concat(data).Concat(obstacles).Where(World.Assets.Has).Distinct().ToArray();
        foreach (var path in all)
            ResourceManager.Instance.LoadResourceRequest(path, LoadCategory.PUZZLE);
        // Looks once a frame and goes on only when all are finished, since the lines below fetch
        // the results directly.
        while (!Array.TrueForAll(all, ResourceManager.Instance.IsResourceFinished))
            yield return Wait.Frame;
        // A template that was not found still gets its key, with null as the value, so the
        // dictionary fills up and Load does not repeat this part.
        templates = PuzzleResourceDefine.TemplateFileName.ToDictionary(
            static known => known.Key, static known => ResourceManager.Instance.GetResource<SceneObject>(known.Value));
        targetSprites = SpritesOf(PuzzleResourceDefine.TARGET_SPRITE_PACK_OBJECT_NAME);
        pieceSprites = SpritesOf(PuzzleResourceDefine.PIECE_SPRITE_PACK_NAME);
        pieceRainbowSprites = SpritesOf(PuzzleResourceDefine.PIECE_RAINBOW_SPRITE_PACK_NAME);
        pieceFlyingSprites = SpritesOf(PuzzleResourceDefine.PIECE_FLYING_SPRITE_PACK_NAME);
        CommonData = ResourceManager.Instance.GetResource<ScriptablePuzzleCommon>(PuzzleResourceDefine.COMMON_DATA_FILE_NAME) ?? CommonData;
        PuzzleSoundManager = new PuzzleSoundManager(this);

        // A missing pack becomes an empty array, so the sprite lookups answer null instead of
        // failing.
        static Sprite?[] SpritesOf(string pack) => ResourceManager.Instance.GetResource<SpritePackObject>(pack)?.sprites ?? [];
    }

    /// <summary>Everything that the stage needs, a group at a time.</summary>
    IEnumerator<Wait> Load()
    {
        const LoadCategory Own = LoadCategory.PUZZLE;
        // Steps the inner routine by hand and passes its waits on, so both run as one. It is
        // skipped from the second stage on.
        if (templates.Count == 0)
            for (var common = LoadCommon(); common.MoveNext();)
                yield return common.Current;

        var stage = PuzzleResourceDefine.GetStageDataFilename(StageType, StageNo);
        // A null or empty path both lead to the default background.
        var background = Player.TempParameter.PuzzleBackgroundSpritePath is { Length: > 0 } chosen
            ? chosen : PuzzleResourceDefine.BG_FOLDER_NAME + PuzzleResourceDefine.BG_FILE_NAME_DEFAULT;
        ResourceManager.Instance.LoadResourceRequest(stage, Own);
        ResourceManager.Instance.LoadResourceRequest(background, Own, LoadType.SPRITE);
        while (!ResourceManager.Instance.IsResourceFinished(stage) || !ResourceManager.Instance.IsResourceFinished(background))
            yield return Wait.Frame;
        // Ends with the step still at Load, which OnFrame then reports as a stage that cannot be
        // played.
        if (ResourceManager.Instance.GetResource<ScriptablePuzzleStage>(stage) is not { } asset)
            yield break;
        StageData = asset;
        BgSprite = ResourceManager.Instance.GetResource<Sprite>(background);
        Place = Path.GetFileName(background);

        var skill = StageData.SkillType;
        // The file numbers start one above the skill's value: a skill of value 0 takes the
        // character with number 1.
        var character = PuzzleResourceDefine.TEMPLATE_FOLDER_NAME
            + string.Format(null, PuzzleResourceDefine.CONTINUE_CHAR_TEMPLATE_NAME_FORMAT, (int)skill + 1);
        // A second group, because the skill that names the character and its voices is known only
        // from the stage data.
        ResourceManager.Instance.LoadResourceRequest(character, Own);
        stagePaths = [stage, background, character];
        var voices = PuzzleVoiceDefine.GetCharacterVoiceDataArray(skill.GetCharacterNo()) ?? [];
        for (var i = 0; i < voices.Length; i++)
        {
            var voiceID = PuzzleVoiceDefine.GetVoiceID(skill.GetCharacterNo(), voices[i].fileNo);
            VoiceManager.Instance.LoadVoice(PuzzleVoiceDefine.GetCharacterID(skill.GetCharacterNo()), voiceID, Own);
            // Voice types count from 1 in the order of the array, so entry 0 is registered as type
            // 1. The order of that data therefore matters.
            PuzzleSoundManager!.SetVoiceInfo((PuzzleVoiceDefine.VoiceType)(i + 1), voiceID, voices[i].priority, voices[i].volume);
            if (!VoiceManager.IsEnableVoice)
                ResourceManager.Instance.LoadResourceRequest(PuzzleVoiceDefine.GetCallPath(voiceID), Own);
        }
        while (!ResourceManager.Instance.IsResourceFinished(character) || !VoiceManager.Instance.IsAllLoadedVoice)
            yield return Wait.Frame;
        ContinueCharTemplate = ResourceManager.Instance.GetResource<SceneObject>(character);
        // Comes last, since OnFrame builds the board as soon as it sees Create and everything
        // above has to be in place by then.
        step = Step.Create;
    }

    /// <summary>Gives back everything that the scene has loaded.</summary>
    public void DestroySelf()
    {
        Global.GameSpeed = 1;
        // The board goes before the resources that it was made from are unloaded.
        puzzleController?.DestroySelf();
        puzzleController = null;
        VoiceManager.Instance.UnloadVoice(LoadCategory.PUZZLE);
        // Unlike the change to a next stage, this drops the whole category, the common part
        // included.
        ResourceManager.Instance.UnLoadResource(LoadCategory.PUZZLE);
        Object.DestroyNow();
    }

    /// <summary>
    /// Takes effect in OnFrame while the step is Play. A request that comes after another one is
    /// ignored, so two of them cannot mix their flags.
    /// </summary>
    public void RequestRestart()
    {
        if (!isRequested)
            isRequested = isRestart = true;
    }

    /// <summary>
    /// Both answers are stored together with the latch. With isChallengeNextStage set TakeDown
    /// stays in the scene; otherwise it leaves.
    /// </summary>
    public void RequestExit(bool isStageClear, bool isChallengeNextStage)
    {
        if (!isRequested)
            (isRequested, this.isStageClear, this.isChallengeNextStage) = (true, isStageClear, isChallengeNextStage);
    }

    public void RequestBackToTitle()
    {
        if (!isRequested)
            isRequested = isBackToTitle = true;
    }

    // ---- what was loaded

    public Sprite? GetTargetSprite(TargetType targetType) => targetSprites.ElementAtOrDefault((int)targetType - 1);

    /// <summary>
    /// Types count from 1 and the array from 0. Type 0 gives index -1, which answers null, as does
    /// a type beyond the end.
    /// </summary>
    public Sprite? GetPieceSprite(PieceType pieceType) => pieceSprites.ElementAtOrDefault((int)pieceType - 1);

    /// <summary>The piece without the shadow that it throws where it lies.</summary>
    public Sprite? GetPieceFlyingSprite(PieceType pieceType) =>
        pieceFlyingSprites.ElementAtOrDefault((int)pieceType - 1) ?? GetPieceSprite(pieceType);

    public Sprite? GetPieceRainbowSprite(PieceType pieceType) => pieceRainbowSprites.ElementAtOrDefault((int)pieceType - 1);

    /// <summary>
    /// Null stands both for an id that is not listed and for a template that was not loaded; Make
    /// throws for either.
    /// </summary>
    public SceneObject? GetTemplate(TemplateID id) => templates.GetValueOrDefault(id);

    public SceneObject Make(TemplateID id, Transform? parent = null) =>
        (GetTemplate(id) ?? throw new InvalidOperationException($"The template {id} is missing.")).Copy(parent);

    /// <summary>Makes an object by its class.</summary>
    public T Make<T>(Transform? parent = null) where T : Component =>
        World.Make<T>(parent) ?? throw new InvalidOperationException($"The template of {typeof(T).Name} is missing.");

    /// <summary>The same from a template that an obstacle has loaded.</summary>
    public static T Make<T>(string path, Transform? parent = null) where T : Component
    {
        var template = ResourceManager.Instance.GetResource<SceneObject>(path);
        var made = template?.Copy(parent) ?? throw new InvalidOperationException($"The template {path} is missing.");
        // Adds the component only if the template does not bring one, so values set up in the
        // template are kept.
        return made.Get<T>() ?? made.Add<T>();
    }

    // ---- boosters

    void TakeBoosters()
    {
        var chosen = Player.TempParameter;
        for (var i = 0; i < boosterUseFlagArray.Length; i++)
        {
            (boosterUseFlagArray[i], isFreeBooster[i]) = (chosen.UseBooster[i], chosen.IsBoosterInfinity[i] || chosen.IsBoosterAd[i]);
            // The choice is taken only once: a restart without a new choice plays without
            // boosters.
            chosen.UseBooster[i] = chosen.IsBoosterInfinity[i] = chosen.IsBoosterAd[i] = false;
        }
    }

    /// <summary>
    /// The type has to be 1 to 3, since it indexes the array directly. A booster that was chosen
    /// but is neither free nor in stock is not available.
    /// </summary>
    public bool IsAvailableBooster(BoosterType type) => boosterUseFlagArray[(int)type - 1] && GetBoosterNumber(type) > 0;

    /// <summary>
    /// None goes straight to the player's count, as it has no place in the array.
    /// </summary>
    public int GetBoosterNumber(BoosterType type) =>
        type != BoosterType.None && isFreeBooster[(int)type - 1] ? Unlimited : Player.GetBoosterNum(type);

    /// <summary>Whether the player has come far enough for it.</summary>
    public static bool IsUnlockedBooster(BoosterType type) => Player.GetPuzzleStageNo() >= PuzzleVariableData.GetUnlockStage(type);

    /// <summary>
    /// Called before the first move, it also spares the player the cost, because FinishBooster
    /// charges only what is still flagged.
    /// </summary>
    public void DisableBoosterUseFlag(BoosterType type) => boosterUseFlagArray[(int)type - 1] = false;

    /// <summary>The player has made a move: what was put on the board is spent.</summary>
    public void FinishBooster()
    {
        for (var i = 0; i < boosterUseFlagArray.Length; i++)
        {
            // The index of the booster won by an advert is let go once that booster was used,
            // whether it is charged below or not.
            if (boosterUseFlagArray[i] && Player.TempParameter.AdRewardBoosterGetIndex == i)
                Player.TempParameter.AdRewardBoosterGetIndex = TempParameter.NoBooster;
            if (boosterUseFlagArray[i] && !isFreeBooster[i])
            {
                // One argument for each booster, of which only the matching one is 1: for i = 1
                // that gives 0, 1, 0, 0.
                Player.SubItemNum(i == 0 ? 1 : 0, i == 1 ? 1 : 0, i == 2 ? 1 : 0, 0);
                InventoryLogManager.Instance.AddItemLog(
                    ItemType.Booster1 + i, -1, Player.GetBoosterNum((BoosterType)(i + 1)), FluctuationType.PuzzlePlay, StageWords);
                // The event types of the boosters lie two apart, so i = 2 lands four behind the
                // first.
                LogEventManager.Instance.UseItemLogEvent(LogEventType.UseBooster1 + 2 * i, 1);
            }
            // Cleared for free ones too, so later moves run through this loop without charging
            // anything.
            boosterUseFlagArray[i] = isFreeBooster[i] = false;
        }
    }

    // ---- hearts: one goes with the first move and comes back with a win

    /// <summary>The very first stage costs nothing.</summary>
    public static bool IsFirstStage => Player.GetPuzzleStageNo() == 1;

    /// <summary>
    /// RestoreHeart is its counterpart. Both test the same condition, so the first stage neither
    /// takes a heart nor gives one.
    /// </summary>
    public static void PreUseHeart()
    {
        if (!IsFirstStage)
            Player.SubHeartNum(1);
    }

    public static void RestoreHeart()
    {
        if (!IsFirstStage)
            Player.AddHeartNum(1);
    }

    /// <summary>The stage is lost. Its heart went with the first move and has been on its way back since.</summary>
    public static void UseHeart()
    {
        // Only logs the loss; taking another heart here would charge the attempt twice.
        if (!IsFirstStage)
            LogEventManager.Instance.UseHeartLogEvent(1);
    }

    // ---- continue

    /// <summary>There is an offer to play on.</summary>
    public bool HasContinueData => puzzleController is { IsFreeContinue: true } || PuzzleContinueData.Exists;

    /// <summary>
    /// A free continue offered by the board goes before the priced list and does not depend on
    /// continueCount.
    /// </summary>
    public PuzzleContinueData GetContinueData() =>
        puzzleController is { IsFreeContinue: true } ? PuzzleContinueData.Free : PuzzleContinueData.Get(continueCount);

    /// <summary>
    /// Moves GetContinueData on to the next offer, so the present one has to be paid before this is
    /// called.
    /// </summary>
    public void IncrementContinueCount() => continueCount++;

    /// <summary>Pays the offer; <see cref="PayResult"/> tells how that ended.</summary>
    public void PayContinuePrice()
    {
        // Set before the call, so that a callback that comes at once is not overwritten by Wait.
        PayResult = PayResult.Wait;
        var answer = Player.UseCoinNum(GetContinueData().coin, UseCoinType.Contiune,
            result => PayResult = result == CoinParameter.Result.Success ? PayResult.Success : PayResult.Failed,
            FluctuationType.PuzzleContinue, StageWords);
        // SuccessRequest leaves Wait standing until the callback reports. Any answer but the two
        // successes is a failure right away, so nobody waits for a callback.
        if (answer is not (CoinParameter.Result.SuccessRequest or CoinParameter.Result.Success))
            PayResult = PayResult.Failed;
    }

    /// <summary>The first barrel and the first dynamite open a lesson.</summary>
    public static void MarkCreatedBomb(PieceType bomb)
    {
        var lessons = Player.GameParameter.TutorialParameter;
        // The |= only ever sets the mark: a later bomb of the other kind does not take it back.
        lessons.IsCreateBarrel |= bomb == PieceType.Barrel;
        lessons.IsCreateDynamite |= bomb == PieceType.Dynamite;
    }

    /// <summary>Writes the player's state.</summary>
    public static void Save()
    {
        SaveDataManager.Instance.SaveInPlay();
        UserAttributeManager.Instance.UpdateUserAttributes();
    }
}
