namespace Tavi.Puzzle;

/// <summary>
/// Honey runs over one more piece after a move, over a special one if it can. Hives give new honey once the old has not moved for two
/// moves.
/// </summary>
public sealed class HoneyGimmick(PuzzleController puzzleController) : SpreadGimmick(puzzleController)
{
    const int HONEY_CREATE_TURN = 2;

    readonly List<HoneyNestObject> nests = [];

    /// <summary>Where it has just been poured: it does not run on from there yet.</summary>
    readonly HashSet<BlockInfo> fresh = [];

    int fixedMoves;
    bool isBroken, hasMoved;

    /// <summary>Honey is due, but no hive has room for it.</summary>
    bool isOwed;

    public override GimmickType GimmickType => GimmickType.Honey;

    public override string[] Templates => [HoneyNestObject.Template];

    protected override TargetType Target => TargetType.Honey;

    protected override Priority Priority => Priority.HONEY;

    protected override bool IsConcerned => nests.Count > 0 || base.IsConcerned;

    protected override JoiningCorners? PictureOf(BlockInfo cell) => HoneyOf(cell)?.Object.Get<JoiningCorners>();

    static GimmickObject? HoneyOf(BlockInfo cell) => cell.Gimmick?.GetGimmickObject(GimmickObjectType.Honey);

    /// <summary>Pots and paper bags hold honey too.</summary>
    public override bool IsWanted(byte[,] map) => base.IsWanted(map) || StageData.arrPaperBagData.Length > 0
        || StageData.listMapType.Contains((int)MapDataType.Honey) || StageData.listMapType.Contains((int)MapDataType.HoneyPot);

    /// <summary>The layer has the hives; honey and pots lie there already.</summary>
    public override void Initialize(byte[,] map)
    {
        foreach (var (cell, _) in CellsOf(map))
        {
            nests.Add(Lay<HoneyNestObject>(cell, HoneyNestObject.Template));
            nests[^1].Initialize();
            cell.IsDontArrange = true;
        }
        ExpectOnly(PuzzleController.BlockInfoMap.Cast<BlockInfo>()
            .Count(static cell => cell.PieceType.IsHoneyPot() || HoneyOf(cell) is not null));
        IsInitialized = true;
    }

    public override void RegisterCallbacks()
    {
        base.RegisterCallbacks();
        PuzzleGimmickManager.ObstacleWorn.Add(this, (PuzzleGimmickManager.WearNews news) => Wear(news));
        PuzzleGimmickManager.BeforePieceDrop.Add(this, (PuzzleController _) =>
        {
            // A hammer may have made room beside a hive that had none.
            if (isOwed && !PuzzleController.IsBoardMoving && nests.Exists(HasRoom))
                Answer();
        });
    }

    void Wear(PuzzleGimmickManager.WearNews news)
    {
        if (news.Obstacle.Kind != Obstacles.Honey)
            return;
        isBroken = true;
        IsCutBack |= news.IsByPlayer;
        if (news.Obstacle is not { Level: 0, Parent.BlockInfo: { } cell })
            return;
        Collect(cell);
        Changed();
    }

    /// <summary>Honey comes out of something that has counted as honey all the time.</summary>
    public void Pour(BlockInfo cell, int level = 1)
    {
        fresh.Add(cell);
        Cover(cell, level);
    }

    /// <summary>New honey, of which the goal does not know yet.</summary>
    public void DoCreateHoney(BlockInfo cell, int level)
    {
        Expect(1);
        Pour(cell, level);
    }

    ObstacleObject Cover(BlockInfo cell, int level)
    {
        Changed();
        return ObstacleObject.Instantiate(cell.Gimmick!, Obstacles.Honey, level);
    }

    /// <summary>It does not go where ivy is.</summary>
    protected override bool CanTake(BlockInfo cell, WallBit side) => base.CanTake(cell, side) && cell.Ivy is null;

    // ---- after a move

    protected override void CountMove()
    {
        base.CountMove();
        (isBroken, hasMoved) = (false, true);
    }

    protected override void Start()
    {
        if (!IsUnderWay)
            return;
        if (hasMoved)
        {
            if (!IsCutBack && Run())
                fixedMoves = 0;
            else
                fixedMoves = isBroken ? 0 : fixedMoves + 1;
            fresh.Clear();
        }
        (hasMoved, isOwed) = (false, fixedMoves >= HONEY_CREATE_TURN && !Give());
        if (!isOwed && fixedMoves >= HONEY_CREATE_TURN)
            fixedMoves = 0;
        else
            nests.ForEach(nest => nest.Announce(fixedMoves >= HONEY_CREATE_TURN - 1));
    }

    bool HasRoom(HoneyNestObject nest)
    {
        foreach (var way in FlickDirExtension.All)
            if (PuzzleController.GetBlockInfo(nest.Parent!.BlockInfo!.Position + way.Step()) is { } to && CanTake(to, way.Reverse().Side()))
                return true;
        return false;
    }

    /// <summary>Runs on into one cell. False when there is none, or only for honey that is too fresh.</summary>
    bool Run()
    {
        var sweetest = PuzzleController.BlockInfoMap.Cast<BlockInfo>().Where(static cell => HoneyOf(cell) is { IsEnableVisible: true })
            .SelectMany(from => WaysFrom(from).Select(to => (From: from, To: to)))
            .GroupBy(static way => SweetnessOf(way.To.PieceType)).MaxBy(static ways => ways.Key);
        var sources = sweetest?.Where(way => !fresh.Contains(way.From)).GroupBy(static way => way.From).ToArray();
        if (sources is not { Length: > 0 })
            return false;
        var (source, cell) = Any(Any(sources).ToArray());
        Expect(1);
        Creep(Cover(cell, 1), cell, source);
        foreach (var way in FlickDirExtension.All)
            if (PuzzleController.GetBlockInfo(cell.Position + way.Step()) is { } beside && HoneyOf(beside) is ObstacleObject honey)
                honey.ShakeHeld();
        PlaySE(SeID.Move_Honey);
        return true;
    }

    /// <summary>The stronger a special piece, the sweeter.</summary>
    static int SweetnessOf(PieceType piece) => piece is >= PieceType.Cracker and <= PieceType.RainbowBlast ? (int)piece : 0;

    /// <summary>One of the hives gives honey to a cell beside it. False when none has room.</summary>
    bool Give()
    {
        var ready = nests.Where(HasRoom).ToArray();
        if (ready.Length == 0)
            return false;
        var nest = Any(ready);
        var from = nest.Parent!.BlockInfo!;
        var cell = Any(WaysFrom(from).ToArray());
        Expect(1);
        fresh.Add(cell);
        Creep(Cover(cell, 1), cell, from);
        nest.Give();
        PlaySE(SeID.Water_HoneyNest);
        return true;
    }
}
