namespace Tavi.Puzzle;

/// <summary>
/// Burrows in pairs: what comes to rest above a way in sinks, and comes out of the other end as soon as there is room. On request the two
/// cells change their contents instead.
/// </summary>
public sealed class WarpGimmick(PuzzleController puzzleController) : GimmickBase(puzzleController)
{
    public const int MostPairs = 20;

    /// <summary>
    /// What sinks between two moves. A burrow that leads up again could let a piece go round for ever: then it closes until the next move.
    /// </summary>
    const int MostPerMove = 30;

    const float WARP_SPEED = 3;

    readonly List<WarpInfo> waysOut = [];

    public override GimmickType GimmickType => GimmickType.Warp;

    public override string[] Templates => [WarpBehaviour.TemplateIn, WarpBehaviour.TemplateOut];

    public override bool WaitsForView => waysOut.Exists(static way =>
        way is { State: WarpInfo.Step.Normal, Partner.BlockInfo: var above } && IsReadyWarp(above) && FallView.IsBehind(above.Gimmick!));

    /// <summary>Odd values are ways in, each followed by its way out.</summary>
    public override void Initialize(byte[,] map)
    {
        var holes = CellsOf(map).Select(static at => new WarpInfo(at.Cell, at.Value % 2 == 1, (at.Value + 1) / 2)).ToArray();
        foreach (var hole in holes)
        {
            hole.BlockInfo.WarpInfo = hole;
            hole.Partner = Array.Find(holes, other => other.Number == hole.Number && other.IsWayIn != hole.IsWayIn);
            hole.Burrow = WarpBehaviour.Instantiate(hole, isMarked: holes.Length > 2);
            if (hole is { IsWayIn: false, Partner: not null })
                waysOut.Add(hole);
        }
        IsInitialized = waysOut.Count > 0;
    }

    public override void RegisterCallbacks()
    {
        PuzzleGimmickManager.MoveCountDecremented.Add(
            this, (PuzzleGimmickManager.MoveNews _) => waysOut.ForEach(static way => way.Passed = 0));
        PuzzleGimmickManager.BeforePieceDrop.Add(this, (PuzzleController _) =>
        {
            foreach (var wayOut in waysOut)
                Update(wayOut.Partner!, wayOut);
        });
    }

    /// <summary>What rests in the cell is about to sink.</summary>
    public static bool IsReadyWarp(BlockInfo cell) =>
        cell.WarpInfo is { IsWayIn: true, Partner: { Passed: < MostPerMove } wayOut } && CanSink(cell) && IsFree(wayOut.BlockInfo);

    static bool IsFree(BlockInfo cell) =>
        cell is { State: BlockState.Normal, CanStay: true, Gimmick: null, DropGimmick: null };

    static bool CanSink(BlockInfo cell) => cell.State == BlockState.Normal && cell.Gimmick?.CheckActionFlag(ActionFlag.CanWarp) == true;

    void Update(WarpInfo wayIn, WarpInfo wayOut)
    {
        switch (wayOut.State)
        {
            case WarpInfo.Step.Normal when wayOut.IsRequestSwap:
                Swap(wayIn, wayOut);
                break;
            case WarpInfo.Step.Normal when IsReadyWarp(wayIn.BlockInfo):
                Sink(wayIn, wayOut);
                break;
            case WarpInfo.Step.Warp when IsThere(wayOut.BlockInfo.Gimmick):
                Arrive(wayOut.BlockInfo);
                wayOut.State = WarpInfo.Step.Normal;
                break;
            case WarpInfo.Step.Swap when IsThere(wayIn.BlockInfo.Gimmick) && IsThere(wayOut.BlockInfo.Gimmick):
                foreach (var cell in (ReadOnlySpan<BlockInfo>)[wayIn.BlockInfo, wayOut.BlockInfo])
                {
                    (cell.Gimmick, cell.DropGimmick) = (cell.DropGimmick, null);
                    Arrive(cell);
                }
                (wayOut.State, wayOut.IsRequestSwap) = (WarpInfo.Step.Normal, false);
                break;
        }
    }

    /// <summary>The cell above is free at once: others may follow.</summary>
    void Sink(WarpInfo wayIn, WarpInfo wayOut)
    {
        Pop(wayIn, wayOut);
        var (from, to) = (wayIn.BlockInfo, wayOut.BlockInfo);
        (to.Gimmick, from.Gimmick) = (from.Gimmick, null);
        to.State = BlockState.Warp;
        Send(to.Gimmick!, to, FlickDir.Down);
        PuzzleController.PuzzleDrop.RequestAnalyze(from);
        // What was about to fall into the cell stays, and may match.
        PuzzleController.RegisterMatchCheckBlockInfo(PuzzleController.GetBlockInfo(to.Position + FlickDir.Up.Step()));
        wayOut.State = WarpInfo.Step.Warp;
        wayOut.Passed++;
    }

    void Swap(WarpInfo wayIn, WarpInfo wayOut)
    {
        Pop(wayIn, wayOut);
        var (above, below) = (wayIn.BlockInfo, wayOut.BlockInfo);
        (above.DropGimmick, below.DropGimmick) = (below.Gimmick, above.Gimmick);
        above.State = below.State = BlockState.Warp;
        if (above.Gimmick is { } sinking)
            Send(sinking, below, FlickDir.Down);
        if (below.Gimmick is { } rising)
            Send(rising, above, FlickDir.Up);
        wayOut.State = WarpInfo.Step.Swap;
    }

    static void Pop(WarpInfo wayIn, WarpInfo wayOut)
    {
        wayIn.Burrow.Pop();
        wayOut.Burrow.Pop();
    }

    void Send(GimmickObjectBase container, BlockInfo to, FlickDir way)
    {
        container.RequestFunction(GimmickObjectFunction.Warp, new FunctionArgs { Cell = to, Speed = WARP_SPEED, Direction = way });
        PuzzleController.FallingObjects.Add(container);
    }

    static bool IsThere(GimmickObjectBase? container) => container is null or { IsFinishedFunction: true };

    void Arrive(BlockInfo cell)
    {
        if (cell.Gimmick is { } container)
            PuzzleController.FallingObjects.Remove(container);
        cell.State = BlockState.Normal;
        PuzzleController.RegisterMatchCheckBlockInfo(cell);
    }
}
