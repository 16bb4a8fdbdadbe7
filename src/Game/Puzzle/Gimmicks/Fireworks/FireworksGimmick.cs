using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Lit fireworks wait until the board is still, and then send three rockets each to whatever the stage wants to be hit.</summary>
public sealed class FireworksGimmick(PuzzleController puzzleController) : VolleyGimmick<FireworksBehaviour>(puzzleController)
{
    const int Whistles = 3;

    /// <summary>In the stage's layer: a colour that makes no match.</summary>
    const byte Random = 8;

    readonly FireworksTargetFinder finder = new(puzzleController);
    readonly GimmickBaseCallbackParameter news = new();
    readonly GimmickObjectCallbackParameter hit = new();
    readonly List<BlockInfo> fired = [], disappearing = [];
    int whistles;
    PieceType[] newcomers = [];

    public override GimmickType GimmickType => GimmickType.Fireworks;

    public override AppearTimingDataType? AppearTiming => AppearTimingDataType.Fireworks;

    public override string[] Templates => [FireworksBehaviour.Template, FireRocketBehaviour.Template, EffectFireworksSmoke.Template];

    protected override int Number => 3;

    protected override BlockState Marked => BlockState.FireworksTargetReady;

    protected override bool FiresAtNothing => true;

    /// <summary>They may also drop in, or come out of other things.</summary>
    public override bool IsWanted(byte[,] map) => true;

    /// <summary>The layer has their colours.</summary>
    public override void Initialize(byte[,] map)
    {
        newcomers = [.. Enumerable.Range(0, PieceBitExtension.Number)
            .Select(i => ((PieceBit)StageData.bitPieceType).CheckPieceType(i)).Where(static piece => piece.IsFireworks())];
        foreach (var (cell, value) in CellsOf(map))
            if (value != Random)
                Lay(cell, PieceType.Fireworks_Red + value - 1);
        IsInitialized = true;
    }

    public override void Initialize2(byte[,] map)
    {
        var work = new PieceUtilityWork(PuzzleController);
        foreach (var (cell, value) in CellsOf(map))
            if (value == Random && work.DecideNoMatchPieceType(cell.Position) is var color && color.IsGummy())
                Lay(cell, color - PieceType.Red + PieceType.Fireworks_Red);
    }

    void Lay(BlockInfo cell, PieceType piece)
    {
        var objects = PuzzleController.PuzzleGimmickObjectManager;
        objects.Create(objects.GetContainer(cell), piece);
        cell.IsDontArrange = true;
    }

    // ---- new ones

    public override void RegisterCallbacks()
    {
        base.RegisterCallbacks();
        PuzzleGimmickManager.DecideNewDropObject.Add(
            this, (PuzzleGimmickManager.DropNews news) => DecideNewDropObject(news.BlockInfo, news.Container));
    }

    public override bool DecideNewDropObject(BlockInfo blockInfo, GimmickObjectBase container)
    {
        if (newcomers.Length == 0 || !MayDropIn(
            StageData.fireworksAppearRate, StageData.fireworksAppearMax, static container => container.PieceType.IsFireworks()))
            return false;
        PuzzleController.PuzzleGimmickObjectManager.Create(container, newcomers[StaticFunctions.RandomForPCG32(0, newcomers.Length)]);
        return true;
    }

    // ---- from the fuse to the end

    /// <summary>They have been lit, and stay in their cell until they have been fired.</summary>
    public void RegisterFireworks(BlockInfo cell, PieceType pieceType)
    {
        cell.State = BlockState.FireworksReady;
        Add(FireworksBehaviour.Instantiate(this, cell, pieceType));
        if (PuzzleController.IsCollectTarget(TargetType.Fireworks, 1))
            PuzzleController.NotifyCollectTarget(null, TargetType.Fireworks, 1, SeID.PieceCollected);
    }

    protected override bool IsReady(FireworksBehaviour source) => source.IsReady;

    protected override BlockInfo? FindTarget() => finder.FindTarget(StageData);

    protected override void Fire(FireworksBehaviour source, BlockInfo[] cells)
    {
        if (fired.Count == 0)
            whistles = 0;
        source.Fire(cells);
        fired.Add(source.BlockInfo);
    }

    /// <summary>A rocket dives. However many there are, three of them are heard.</summary>
    public bool MayWhistle() => whistles++ < Whistles;

    /// <summary>A rocket hits what lies in the cell now.</summary>
    public void NotifyFireRocketArrived(FireRocketBehaviour rocket, BlockInfo cell, MatchColor color)
    {
        if (cell.State != BlockState.FireworksTargetReady || !Strike(rocket, cell, color))
            Arrived();
        else
            disappearing.Add(cell);
    }

    /// <summary>True when the content goes: then the cell has to wait for it.</summary>
    bool Strike(FireRocketBehaviour rocket, BlockInfo cell, MatchColor color)
    {
        cell.State = BlockState.Normal;
        if (cell.Gimmick is null || cell.IsInfluenceGround)
        {
            news.Reset(rocket).BlockInfo = cell;
            PuzzleGimmickManager.GroundDamaged.Raise(news);
        }
        if (cell.Gimmick is not { } container)
            return false;
        // Whoever counts the same cause once must know each rocket.
        hit.Reset(rocket);
        (hit.MatchColor, hit.ExplosionID) = (color, -1);
        if (container.Exploded(hit) is null || !hit.IsRequestedDisappear)
        {
            AddReserveBlockInfo(cell);
            return false;
        }
        cell.State = BlockState.PieceDisappear_Fireworks;
        PuzzleController.PuzzleEffectManager.RequestFlashLightBlock(cell.Position);
        PuzzleController.PuzzleEffectManager.EffectDisappear2Pool.Get().Show(cell.Position, isUpper: false);
        return true;
    }

    protected override void Update()
    {
        for (var i = disappearing.Count - 1; i >= 0; i--)
            if (disappearing[i].Gimmick is not { IsFinishedFunction: false })
            {
                disappearing[i].DestroyGimmick();
                disappearing.RemoveAt(i);
                Arrived();
            }
        base.Update();
    }

    protected override void Finish(IReadOnlyList<BlockInfo> cells)
    {
        foreach (var cell in fired)
            cell.DestroyGimmick();
        fired.Clear();
    }
}
