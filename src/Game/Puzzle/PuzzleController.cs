using System.Numerics;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>
/// The board of one attempt at a stage: owns its cells and everything that acts on them, and lets all of it act in a fixed order, once a
/// frame.
/// </summary>
public sealed partial class PuzzleController : Component
{
    /// <summary>Distance between the middles of two cells.</summary>
    public const float CellPitch = 1.08f;

    public const float BoardCenterX = 0.5f;
    const int StillAfter = 4;

    static readonly WorldLocal<PuzzleController> Current = new();

    readonly List<BlockInfo> destroyed = [], toCheck = [];
    readonly PuzzleWorker worker = new();
    readonly PuzzleAnalyzer analyzer = new();
    Routine? setUp;
    Vector2 topLeft;
    int stillFrames, boardStillFrames, underWay;
    bool hasBegun, isStoppedAll;

    /// <summary>The board that runs; none between boards.</summary>
    public static PuzzleController? Instance => Current.Value.OrNull();

    /// <summary>How the board is built, in this order. Obstacles add their own steps.</summary>
    public static IReadOnlyList<GimmickInitializer> Initializers { get; } =
    [
        new(MapDataType.BlockType, BoardInitialize.Blocks),
        new(MapDataType.PlaceType, BoardInitialize.Places),
        new(MapDataType.PlaceProhibit, BoardInitialize.PlaceProhibits),
        GimmickInitializer.Of(MapDataType.Lily, static board => new RiverGimmick(board)),
        GimmickInitializer.Of(MapDataType.Gnome, static board => new GnomeGimmick(board)),
        GimmickInitializer.Then<GnomeGimmick>(MapDataType.Lawn),
        .. Obstacles.All.Select(static kind => kind.Initializer),
        GimmickInitializer.Of(MapDataType.Ivy, static board => new IvyGimmick(board)),
        GimmickInitializer.Of(MapDataType.Soil, static board => new SoilGimmick(board)),
        GimmickInitializer.Of(MapDataType.PlaceType, static board => new FlowerGimmick(board)),
        GimmickInitializer.Of(MapDataType.Warp, static board => new WarpGimmick(board)),
        BottleCapObject.Initializer,
        HoneyPotObject.Initializer,
        GimmickInitializer.Of(MapDataType.HoneyNest, static board => new HoneyGimmick(board)),
        GimmickInitializer.Of(MapDataType.JamJar, static board => new JamJarGimmick(board)),
        FireFlyObject.Initializer,
        new(MapDataType.Wall, BoardInitialize.Walls),
        GimmickInitializer.Of(MapDataType.LawnMower, static board => new LawnMowerGimmick(board)),
        GimmickInitializer.Of(MapDataType.Mushroom, static board => new MushroomGimmick(board)),
        GimmickInitializer.Of(MapDataType.StageLight, static board => new StageLightGimmick(board)),
        GimmickInitializer.Of(MapDataType.Frog, static board => new FrogGimmick(board)),
        GimmickInitializer.Of(MapDataType.LeafBag, static board => new LeafBagGimmick(board)),
        GimmickInitializer.Of(MapDataType.Grass, static board => new GrassGimmick(board)),
        new(MapDataType.FixPiece, BoardInitialize.FixPieces),
        GimmickInitializer.Of(MapDataType.PlaceType, static board => new LemonadeGimmick(board)),
        GimmickInitializer.Of(MapDataType.PaperBag, static board => new PaperBagGimmick(board)),
        GimmickInitializer.Of(MapDataType.Fireworks, static board => new FireworksGimmick(board)),
        GimmickInitializer.Then<FireworksGimmick>(MapDataType.Fireworks),
        GimmickInitializer.Then<PaperBagGimmick>(MapDataType.PaperBag),
        GimmickInitializer.Of(MapDataType.Butterfly, static board => new ButterflyGimmick(board)),
        GimmickInitializer.Then<ButterflyGimmick>(MapDataType.Butterfly2),
        GimmickInitializer.Of(MapDataType.Sheet, static board => new SheetGimmick(board)),
        new(MapDataType.None, RandomPieceInitialize.Run)
    ];

    // ---- who acts on the board

    public PuzzleManager PuzzleManager { get; private set; } = null!;
    public PuzzleFlag PuzzleFlag { get; } = new();
    public PuzzleObjectParents PuzzleObjectParents { get; private set; } = null!;
    public PuzzleGimmickObjectManager PuzzleGimmickObjectManager { get; private set; } = null!;
    public PuzzleEffectManager PuzzleEffectManager { get; private set; } = null!;
    public PuzzleGimmickManager PuzzleGimmickManager { get; private set; } = null!;
    public PuzzleAppearPiece PuzzleAppearPiece { get; private set; } = null!;
    public PuzzleTargetManager PuzzleTargetManager { get; } = new();
    public PuzzleBombManager PuzzleBombManager { get; } = new();
    public PuzzleSkillItemManager PuzzleSkillItemManager { get; private set; } = null!;
    public PuzzleHelpManager PuzzleHelpManager { get; private set; } = null!;
    public PuzzleSequenceManager PuzzleSequenceManager { get; } = new();
    public PuzzleMatchChecker MatchChecker { get; private set; } = null!;
    public PuzzleTouchChecker TouchChecker { get; private set; } = null!;
    public PuzzleAction PuzzleAction { get; private set; } = null!;
    public PuzzleDrop PuzzleDrop { get; private set; } = null!;
    public PuzzleLogger PuzzleLogger => PuzzleManager.PuzzleLogger;

    // ---- what is shown around it

    public BackgroundBehaviour Background { get; private set; } = null!;
    public BoardView View { get; private set; } = null!;
    public FallView FallView { get; private set; } = null!;
    public UIFader Fader { get; private set; } = null!;
    public UIPuzzle MainUI { get; private set; } = null!;
    public HelpMask HelpMask { get; private set; } = null!;
    public EffectPraiseword? EffectPraiseword { get; private set; }
    public ContinueChar? ContinueChar { get; private set; }
    public ResultInfo ResultInfo { get; } = new();

    /// <summary>Shows what a win has brought; none before.</summary>
    public ResultDirector? ResultDirector { get; set; }

    // ---- the board

    /// <summary>[row, column], row 0 at the top.</summary>
    public BlockInfo[,] BlockInfoMap { get; private set; } = new BlockInfo[0, 0];

    public int BlockInfoMapWidth => BlockInfoMap.GetLength(1);

    public int BlockInfoMapHeight => BlockInfoMap.GetLength(0);

    /// <summary>Where new pieces enter.</summary>
    public List<BlockInfo> NewPiecePointList { get; } = [];

    /// <summary>Containers that fall or slide.</summary>
    public List<GimmickObjectBase> FallingObjects { get; } = [];

    /// <summary>What else the board waits for, such as things on their way to a goal.</summary>
    public List<Component> MovingObjects { get; } = [];

    /// <summary>Matches and special actions under way, those that begin in the next frame, and those that have just ended.</summary>
    public List<MatchParam> MatchParamList { get; } = [];
    public List<MatchParam> WaitMatchParamList { get; } = [];
    public List<MatchParam> EndMatchParamList { get; } = [];

    /// <summary>Seconds of the board's own time.</summary>
    public double Time { get; private set; }

    // ---- how the attempt stands

    /// <summary>The board is built.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>The board could not be built and never will be.</summary>
    public bool HasFailed => hasBegun && !IsInitialized && setUp is not { IsRunning: true };

    /// <summary>The player sees the board, and it runs.</summary>
    public bool IsGameActive { get; set; }

    public bool IsStageClear { get; set; }
    public bool IsClearBonus { get; set; }
    public bool IsRequestBreak { get; set; }
    public bool IsRequestUseHelpItem { get; set; }

    /// <summary>
    /// The result has been shown. Whoever has something to add takes control now; the player leaves once it is given back.
    /// </summary>
    public bool IsResultTutorial { get; set; }

    /// <summary>The hint shows.</summary>
    public bool IsRecommending { get; set; }

    /// <summary>The next continue costs nothing.</summary>
    public bool IsFreeContinue { get; set; }

    /// <summary>Shuffles since the player last acted.</summary>
    public int ShuffleCount { get; set; }

    /// <summary>Matches of the current move.</summary>
    public int Match3Count { get; set; }
    public int Match4Count { get; set; }

    public static PuzzleController Instantiate(PuzzleManager manager)
    {
        var controller = new SceneObject("PuzzleController").Add<PuzzleController>();
        controller.PuzzleManager = manager;
        controller.Build();
        return controller;
    }

    void Build()
    {
        Current.Value = this;
        FollowsTempo = true;
        PuzzleObjectParents = new PuzzleObjectParents();
        PuzzleFlag.Add(PuzzleFlag.Type.DisableTouch, SequenceBase.MY_NAME);
        PuzzleAppearPiece = new PuzzleAppearPiece(this);
        PuzzleSkillItemManager = new PuzzleSkillItemManager(this);
        PuzzleGimmickManager = new PuzzleGimmickManager(this);
        PuzzleHelpManager = new PuzzleHelpManager(this, PuzzleManager.CommonData, PuzzleManager.StageData);
        PuzzleGimmickObjectManager = new PuzzleGimmickObjectManager();
        PuzzleEffectManager = new PuzzleEffectManager();
        PuzzleAction = new PuzzleAction(this);
        PuzzleDrop = new PuzzleDrop(this);
        MatchChecker = new PuzzleMatchChecker(this);
        Background = BackgroundBehaviour.Instantiate();
        View = BoardView.Instantiate(this);
        FallView = FallView.Instantiate(this);
        Fader = UIFader.Instantiate(this);
        HelpMask = HelpMask.Instantiate(this);
        MainUI = UIPuzzle.Instantiate(this);
        MainUI.SetTouchEnable(false);
        TouchChecker = new PuzzleTouchChecker(this);
        foreach (var sequence in (ReadOnlySpan<SequenceBase>)
        [
            new InitializeSequence(this), new StageStartSequence(this), new ChangeBoosterSequence(this), new NormalSequence(this),
            new ShuffleSequence(this), new SkillItemSequence(this), new BreakSequence(this), new GameOverSequence(this),
            new RestartSequence(this), new ClearBonusSequence(this), new ResultSequence(this), new HelpSequence(this),
            new HelpSequenceInputWait(this), new HammerShopSequence(this), new BankEventSequence(this), new EndEventSequence(this),
            new ExitSequence(this)
        ])
            PuzzleSequenceManager.Add(sequence);
        TutorialComponent.Instantiate(this);
    }

    protected override void OnFirstFrame()
    {
        ParameterManager.Instance.GameParameter.StatusParameter.StagePlayCount++;
        // Until the attempt has come to an end.
        ParameterManager.Instance.TempParameter.PuzzleClearStateTemp = PuzzleClearStateTemp.Cancel;
        setUp = StartRoutine(InitializeStage());
        hasBegun = true;
        ChangeSequence<InitializeSequence>();
    }

    /// <summary>Builds the board, a step a frame.</summary>
    IEnumerator<Wait> InitializeStage()
    {
        var stage = PuzzleManager.StageData;
        var isChallenge = ParameterManager.Instance.TempParameter.CounterStopStageData.IsPuzzleCounterStop;
        MainUI.SetStageName(PuzzleManager.OverrideStageName is { Length: > 0 } number
            ? TextManager.Instance.GetText(isChallenge ? "UT9049" : "UT9001", number) : stage.stageName);
        MainUI.ShowDifficulty(DifficultyType = stage.Difficulty);
        LimitType = (LimitType)stage.limitType;
        MoveCountMax = MoveCount = stage.moveMax;
        // Whole seconds are shown, the first one to its end.
        LimitTimeMax = LimitTimer = stage.limitSecond + stage.limitMinute * 60 + 0.9999f;
        PuzzleAppearPiece.Initialize(stage);
        PuzzleTargetManager.Initialize(stage);
        PuzzleBombManager.Initialize(PuzzleManager.CommonData, stage);
        PuzzleSkillItemManager.Initialize(stage);

        topLeft = new Vector2(BoardCenterX - stage.mapWidth * CellPitch / 2, stage.mapHeight * CellPitch / 2);
        View.Fit(stage.mapWidth, stage.mapHeight);
        BlockInfoMap = new BlockInfo[stage.mapHeight, stage.mapWidth];
        for (var y = 0; y < stage.mapHeight; y++)
            for (var x = 0; x < stage.mapWidth; x++)
                BlockInfoMap[y, x] = new BlockInfo(new BlockPosition(x, y));
        yield return Wait.Frame;
        yield return Wait.For(StartRoutine(PuzzleEffectManager.Initialize()));
        yield return Wait.For(StartRoutine(PuzzleGimmickObjectManager.Initialize()));

        var nothing = new byte[stage.mapHeight, stage.mapWidth];
        foreach (var initializer in Initializers)
        {
            var map = stage.GetMapData(initializer.MapDataType);
            // Within this routine: a step that fails ends it, and the player goes back.
            for (var steps = initializer.Run(this, map ?? nothing); steps.MoveNext();)
                yield return steps.Current;
            // Most stages lack most obstacles, and nobody should wait for those.
            if (map is not null)
                yield return Wait.Frame;
        }
        PuzzleGimmickManager.Initialize();
        yield return Wait.Frame;
        PuzzleHelpManager.Initialize();
        PuzzleAppearPiece.Initialize2();
        PuzzleEffectManager.Initialize2(BlockInfoMap);
        yield return Wait.Frame;
        EffectPraiseword = EffectPraiseword.Instantiate(this);
        MainUI.Initialize(this);
        IsInitialized = true;
    }

    protected override void OnFrame()
    {
        if (World.Clock.HeldBy is null)
        {
            Time += World.Clock.Delta;
            if (!IsGameActive)
                return;
            DestroyDoomed();
            underWay = MatchParamList.Count;
            CheckSettledCells();
        }
        // Within the same step: nobody else has noticed anything once it goes on.
        World.Clock.HeldBy = HasToWait ? this : null;
        if (World.Clock.HeldBy is not null)
        {
            World.Clock.Tempo = 1;
            // It only waits for the player, whose touch may come just now.
            if (PuzzleSequenceManager.IsSequence<HelpSequenceInputWait>())
                PuzzleSequenceManager.CallSequence();
            TouchChecker.Run(MatchParamList);
            CountTime();
            return;
        }
        PuzzleSequenceManager.CallSequence();
        TouchChecker.Run(MatchParamList);
        PuzzleAction.Run();
        var isShuffling = PuzzleFlag.Check(PuzzleFlag.Type.Shuffling);
        if (!isShuffling)
            PuzzleGimmickManager.BeforePieceDrop.Raise(this);
        PuzzleDrop.Run();
        if (!isShuffling)
            PuzzleGimmickManager.RaiseAfterPieceDropped();
        stillFrames = CheckMoving() ? 0 : stillFrames + 1;
        isStoppedAll = stillFrames >= StillAfter;
        boardStillFrames = CheckMoving(withFlights: false) ? 0 : boardStillFrames + 1;
        World.Clock.Tempo = Pace;
        CountTime();
    }

    /// <summary>
    /// Steps in a frame. The rules hurry ahead as long as pieces only fall, which the <see cref="FallView"/> shows as it should look: each
    /// piece still lands, matches and is drawn in the order that the steps give.
    /// </summary>
    public int Pace
    {
        get
        {
            // Butterflies climb while nothing may fall, and a river does not wait for what does.
            var isFalling = FallingObjects.Count > 0 && !PuzzleFlag.Check(PuzzleFlag.Type.StopDropPiece)
                && !PuzzleGimmickManager.IsAnyAnswering;
            if (isFalling && MatchParamList.Count == 0 && !HasOthersActing)
                return 5;
            // Pieces fly into the special piece that they make: nobody wants to wait for that.
            return isFalling
                || MatchParamList.Exists(static action => action.MatchType is >= MatchType.Cracker and <= MatchType.Random) ? 2 : 1;
        }
    }

    /// <summary>Somebody else is at work whom the player wants to see.</summary>
    bool HasOthersActing => MainUI.IsGaugeAboutToFill || MovingObjects.Exists(HasSay)
        // It goes through a burrow.
        || FallingObjects.Exists(static container => !container.Body.IsUnderWay);

    /// <summary>What happens next could not be seen yet: its pieces, or the last ones, are still on their way down.</summary>
    bool HasToWait
    {
        get
        {
            for (var i = underWay; i < MatchParamList.Count; i++)
                if (FallView.IsBehind(MatchParamList[i]))
                    return true;
            return stillFrames > 0 && FallingObjects.Count == 0 && FallView.IsAnyBehind || PuzzleGimmickManager.HasToWait;
        }
    }

    public T ChangeSequence<T>() where T : SequenceBase => PuzzleSequenceManager.ChangeSequence<T>();

    // ---- cells

    public BlockInfo? GetBlockInfo(int x, int y) =>
        x >= 0 && y >= 0 && x < BlockInfoMapWidth && y < BlockInfoMapHeight ? BlockInfoMap[y, x] : null;

    public BlockInfo? GetBlockInfo(BlockPosition position) => GetBlockInfo(position.X, position.Y);

    /// <summary>The middle of a cell in the world.</summary>
    public Vector2 CalcBlockWorldPosition(BlockPosition position) =>
        new(topLeft.X + CellPitch * (position.X + 0.5f), topLeft.Y - CellPitch * (position.Y + 0.5f));

    /// <summary>The cell under a point of the world, which may lie outside the board.</summary>
    public BlockPosition CalcBlockPosition(Vector2 world) =>
        new((int)MathF.Floor((world.X - topLeft.X) / CellPitch), (int)MathF.Floor((topLeft.Y - world.Y) / CellPitch));

    /// <summary>The cell's content goes at the beginning of the next frame.</summary>
    public void RegisterDestroyGimmickBlockInfo(BlockInfo blockInfo)
    {
        if (destroyed.Contains(blockInfo))
            return;
        blockInfo.State = BlockState.GimmickDestroyWait;
        destroyed.Add(blockInfo);
    }

    void DestroyDoomed()
    {
        foreach (var cell in destroyed)
            cell.DestroyGimmick();
        destroyed.Clear();
    }

    /// <summary>What lies in the cell may match now.</summary>
    public void RegisterMatchCheckBlockInfo(BlockInfo? blockInfo)
    {
        if (blockInfo is not { State: BlockState.Normal, IsWaitingMatchCheck: false })
            return;
        blockInfo.IsWaitingMatchCheck = true;
        toCheck.Add(blockInfo);
        PuzzleDrop.RequestAnalyze(blockInfo);
    }

    void CheckSettledCells()
    {
        if (toCheck.Count == 0 || PuzzleFlag.Check(PuzzleFlag.Type.DisableMatch))
            return;
        var kept = 0;
        for (var i = 0; i < toCheck.Count; i++)
        {
            var cell = toCheck[i];
            if (cell.State != BlockState.Normal || !CheckSettled(cell))
                toCheck[kept++] = cell;
            else
                cell.IsWaitingMatchCheck = false;
        }
        toCheck.RemoveRange(kept, toCheck.Count - kept);
    }

    /// <summary>False when the cell has to wait: something on its way will make its match larger.</summary>
    bool CheckSettled(BlockInfo cell)
    {
        // What falls or sinks on is checked where it lands. A chained piece stays, whatever is below it.
        var isHeld = cell is { Gimmick: not null, CanDropGimmick: false };
        if (!isHeld && PuzzleDrop.GetDropPossibleBlockInfo(cell, PuzzleDrop.DropWayBit.None) is not null || WarpGimmick.IsReadyWarp(cell))
            return true;
        PuzzleGimmickManager.PiecePositionDecided.Raise(cell);
        return MatchChecker.CheckMatch(cell, null, isManual: false, MatchParamList) || !MatchChecker.IsStopped;
    }

    /// <summary>It changes the board, or draws from the chance that the board draws from.</summary>
    static bool HasSay(Component thing) => thing.FollowsTempo || thing is EffectBehaviour { IsFlightExpected: true };

    /// <summary>Whether anything on the board moves or is about to.</summary>
    public bool CheckMoving(bool withFlights = true) => PuzzleFlag.Check(PuzzleFlag.Type.Moving)
        || FallingObjects.Count > 0 || (withFlights ? MovingObjects.Count > 0 : MovingObjects.Exists(HasSay)) || destroyed.Count > 0
        || toCheck.Count > 0 && !PuzzleFlag.Check(PuzzleFlag.Type.DisableMatch) || MatchParamList.Count > 0 || IsDropNewPiece;

    /// <summary>False only once the board has been still for some frames.</summary>
    public bool IsMovingAll => !isStoppedAll || CheckMoving();

    /// <summary>The same without what only flies to its goal: whoever acts on the board need not wait for that.</summary>
    public bool IsBoardMoving => boardStillFrames < StillAfter || CheckMoving(withFlights: false);

    bool IsDropNewPiece
    {
        get
        {
            foreach (var point in NewPiecePointList)
                if (point.CanStay && point.Gimmick is null)
                    return true;
            return false;
        }
    }

    // ---- around the board

    /// <summary>The character who waits for the player's decision.</summary>
    public void ShowContinueChar()
    {
        ContinueChar ??= ContinueChar.Instantiate(this);
        MainUI.LeaveGauge(true);
    }

    public void HideContinueChar()
    {
        ContinueChar?.RequestExit();
        ContinueChar = null;
        MainUI.LeaveGauge(false);
    }

    /// <summary>A ripple that runs over the whole picture from a point of the board.</summary>
    public void PlayScreenWave(Vector2 position, float delay)
    {
        if (Camera.Main is { } camera)
            (camera.Object.Get<EffectWave>() ?? camera.Object.Add<EffectWave>()).PlayWave(position, delay);
    }

    // ---- end

    public void DestroySelf()
    {
        IsGameActive = false;
        (World.Clock.Tempo, World.Clock.HeldBy) = (1, null);
        PuzzleGimmickObjectManager.Finish();
        PuzzleEffectManager.Finish();
        PuzzleObjectParents.Finish();
        TouchChecker.Finish();
        BackKeyManager.Instance.RemoveListener(BackKeyManager.BACKKEYACTION_PUZZLE);
        Object.Destroy();
        Current.Value = null;
    }
}
