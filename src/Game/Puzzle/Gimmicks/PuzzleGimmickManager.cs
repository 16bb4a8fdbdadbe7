using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Tells the controllers of obstacles what happens on the board, the weightier kinds first.</summary>
public sealed class PuzzleGimmickManager
{
    readonly PuzzleController puzzleController;
    readonly List<BlockInfo> reserveBlockInfoList = [];
    List<GimmickBase> controllers = [];

    public readonly record struct MoveNews(LimitType LimitType, int MoveCount, float LimitTimer);

    public readonly record struct DropNews(BlockInfo BlockInfo, GimmickObjectBase Container);

    public readonly record struct CollectNews(Sprite? Sprite, TargetType TargetType, int Count, Vector2 Position);

    public readonly record struct WearNews(ObstacleObject Obstacle, bool IsByPlayer);

    public PuzzleGimmickManager(PuzzleController puzzleController)
    {
        this.puzzleController = puzzleController;
        MoveCountDecremented = new(this);
        DecideNewDropObject = new(this);
        PiecePositionDecided = new(this);
        GroundDamaged = new(this);
        GroundExploded = new(this);
        GroundBlastSingle = new(this);
        GroundBlastDouble = new(this);
        Exploded = new(this);
        BlastDouble = new(this);
        AdjacentMatch = new(this);
        AdjacentBlastSingle = new(this);
        FullBreak = new(this);
        CollectTargetChecked = new(this);
        TargetCollected = new(this);
        ObstacleWorn = new(this);
        BeforePieceDrop = new(this);
        AfterPieceDropped = new(this);
    }

    /// <summary>The busy one that holds back those below it, during the event that is being told.</summary>
    public GimmickBase? HighPriorityActiveGimmickBase { get; set; }

    public GimmickEvent<MoveNews> MoveCountDecremented { get; }

    /// <summary>Who has something for a new piece's container fills it and answers true.</summary>
    public GimmickEvent<DropNews> DecideNewDropObject { get; }

    /// <summary>A cell's content has come to rest.</summary>
    public GimmickEvent<BlockInfo> PiecePositionDecided { get; }

    public GimmickEvent<GimmickBaseCallbackParameter> GroundDamaged { get; }

    public GimmickEvent<GimmickBaseCallbackParameter> GroundExploded { get; }

    public GimmickEvent<GimmickBaseCallbackParameter> GroundBlastSingle { get; }

    public GimmickEvent<GimmickBaseCallbackParameter> GroundBlastDouble { get; }

    public GimmickEvent<GimmickBaseCallbackParameter> Exploded { get; }

    public GimmickEvent<GimmickBaseCallbackParameter> BlastDouble { get; }

    public GimmickEvent<GimmickBaseCallbackParameter> AdjacentMatch { get; }

    public GimmickEvent<GimmickBaseCallbackParameter> AdjacentBlastSingle { get; }

    public GimmickEvent<GimmickBaseCallbackParameter> FullBreak { get; }

    /// <summary>Who takes a collected thing before it flies to its goal answers true.</summary>
    public GimmickEvent<CollectNews> CollectTargetChecked { get; }

    public GimmickEvent<TargetType> TargetCollected { get; }

    /// <summary>A hit has taken a level of an obstacle, perhaps its last; it still lies in its cell.</summary>
    public GimmickEvent<WearNews> ObstacleWorn { get; }

    public GimmickEvent<PuzzleController> BeforePieceDrop { get; }

    public GimmickEvent<PuzzleController> AfterPieceDropped { get; }

    public void Add(GimmickBase controller) => controllers.Add(controller);

    public T? Find<T>() where T : GimmickBase => controllers.OfType<T>().FirstOrDefault();

    /// <summary>Somebody answers the player's move just now.</summary>
    public bool IsAnyAnswering => controllers.Exists(static c => c is MoveGimmick { IsAnswering: true });

    /// <summary>What somebody is about to take along is still to be seen on its way.</summary>
    public bool HasToWait => controllers.Exists(static c => c.WaitsForView);

    public GimmickBase? Find(AppearTimingDataType timing) => controllers.Find(controller => controller.AppearTiming == timing);

    /// <summary>Once everything is on the board: those with something to do subscribe in their order.</summary>
    public void Initialize()
    {
        controllers = [.. controllers.Where(static c => c.IsInitialized).OrderByDescending(static c => c.GimmickType)];
        foreach (var controller in controllers)
            controller.RegisterCallbacks();
        foreach (var cell in puzzleController.BlockInfoMap)
            cell.Gimmick?.UpdateVisualFlag();
    }

    /// <summary>The cell is checked for matches once no controller is busy.</summary>
    public void AddReserveBlockInfo(BlockInfo blockInfo)
    {
        if (!reserveBlockInfoList.Contains(blockInfo))
            reserveBlockInfoList.Add(blockInfo);
    }

    public void RaiseAfterPieceDropped()
    {
        AfterPieceDropped.Raise(puzzleController);
        if (reserveBlockInfoList.Count == 0 || controllers.Exists(static c => c.IsActive))
            return;
        foreach (var cell in reserveBlockInfoList)
            puzzleController.RegisterMatchCheckBlockInfo(cell);
        reserveBlockInfoList.Clear();
    }
}
