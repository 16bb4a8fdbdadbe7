namespace Tavi.Puzzle;

/// <summary>
/// The river carries its lily pads, and what lies on them, one cell downstream after every move. What it carries away comes back where it
/// begins.
/// </summary>
public sealed class RiverGimmick(PuzzleController puzzleController) : MoveGimmick(puzzleController)
{
    const int START_WAIT_FRAME = 10;

    /// <summary>A cell of the river and the one that gets what it carries.</summary>
    readonly record struct RiverInfo(BlockInfo Cell, BlockInfo Next);

    readonly List<CargoObject> cargo = [];
    RiverInfo[] river = [];
    int readyFrames;
    bool isAboutToFlow;

    public override GimmickType GimmickType => GimmickType.River;

    public override string[] Templates => [LilyBehaviour.Template, CargoObject.Template];

    /// <summary>The layer has its lily pads: 1 for an empty one, 2 and 3 for those with one or two pieces of cargo.</summary>
    public override void Initialize(byte[,] map)
    {
        foreach (var (cell, value) in CellsOf(map))
        {
            cell.Lily = LilyBehaviour.Instantiate(cell);
            if (value <= 1)
                continue;
            cargo.Add(Lay<CargoObject>(cell, CargoObject.Template));
            cargo[^1].Initialize((CargoType)(value - 1));
        }
        var cells = PuzzleController.BlockInfoMap.Cast<BlockInfo>().Where(static cell => cell.BlockType.IsRiver()).ToArray();
        river = [.. cells.Select(cell => new RiverInfo(cell, FindNext(cell, cells)!))];
        // Boats lie on shallow water too, where nothing carries them away.
        IsInitialized = river.Length == 0 ? cargo.Count > 0 : river.All(static part => part.Next?.BlockType.IsRiver() == true)
            && river.DistinctBy(static part => part.Next).Count() == river.Length;
        if (river.Length > 0 && !IsInitialized)
            Log.Error("The river does not flow: it is no closed course.");
    }

    protected override bool IsConcerned => river.Length > 0;

    BlockInfo? FindNext(BlockInfo cell, BlockInfo[] cells) => cell.BlockType.IsWarpIn()
        ? Array.Find(cells, other => other.BlockType.GetWarpOutNo() == cell.BlockType.GetWarpInNo())
        : PuzzleController.GetBlockInfo(cell.Position + cell.BlockType.GetFlowDirection().Step());

    public override void RegisterCallbacks()
    {
        base.RegisterCallbacks();
        PuzzleGimmickManager.MoveCountDecremented.Add(this, (PuzzleGimmickManager.MoveNews _) =>
        {
            foreach (var load in cargo)
                load.NotifyMove();
        });
    }

    public void RemoveCargoObject(CargoObject load) => cargo.Remove(load);

    // ---- when it flows

    /// <summary>
    /// At once when it is ready; otherwise once it has stayed ready for a while, or nothing moves any more: then nothing will come.
    /// </summary>
    protected override bool CheckStart()
    {
        if (!IsActive)
        {
            if (PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.Moving))
                return false;
            // From now on butterflies and frogs wait.
            IsActive = true;
            readyFrames = START_WAIT_FRAME;
        }
        readyFrames = IsReady() ? readyFrames + 1 : 0;
        var (wasAboutTo, flows) = (isAboutToFlow, readyFrames >= START_WAIT_FRAME || !PuzzleController.IsMovingAll);
        isAboutToFlow = flows && !wasAboutTo;
        return flows && wasAboutTo;
    }

    /// <summary>Between the step in which it is ready and the next, in which it flows.</summary>
    public override bool WaitsForView
    {
        get
        {
            if (isAboutToFlow)
                foreach (var part in river)
                    if (part.Cell.Gimmick is { } carried && FallView.IsBehind(carried))
                        return true;
            return false;
        }
    }

    bool IsReady()
    {
        foreach (var part in river)
            if (part.Cell.IsExistLily && !IsReady(part.Cell))
                return false;
        return true;
    }

    bool IsReady(BlockInfo cell) =>
        cell is { State: BlockState.Normal, IsWaitingMatchCheck: false, IsDropProhibit: false, DropGimmick: null, DropRouteGimmick: null }
            && (cell.Gimmick is null ? !IsPieceComing(cell) : !cell.PieceType.IsLemonade() || !IsFallingBelow(cell));

    /// <summary>Whether the next thing above an empty pad will come down to it.</summary>
    bool IsPieceComing(BlockInfo pad)
    {
        for (var cell = pad; !cell.ExistWall(WallBit.Top) && PuzzleController.GetBlockInfo(cell.Position + FlickDir.Up.Step()) is { } above;
            cell = above)
        {
            if (above.Gimmick is not null)
                return above.CanDropGimmick;
            if (!above.CanStay || above.IsNewPiecePoint)
                return above.CanStay;
        }
        return pad.IsNewPiecePoint;
    }

    /// <summary>A lemonade is not carried away from a way down that is about to open.</summary>
    bool IsFallingBelow(BlockInfo pad)
    {
        for (var cell = pad; cell is not null; cell = PuzzleController.GetBlockInfo(cell.Position + FlickDir.Down.Step()))
            if (cell is { State: BlockState.Normal, IsDropProhibit: false, CanDropGimmick: true } && PuzzleController.PuzzleDrop
                .GetDropPossibleBlockInfo(cell, PuzzleDrop.DropWayBit.Left | PuzzleDrop.DropWayBit.Right) is not null)
                return true;
        return false;
    }

    // ---- how it flows

    protected override void Start()
    {
        foreach (var (cell, next) in river)
        {
            cell.State = BlockState.RiverFlow;
            var isWarp = cell.BlockType.IsWarpIn();
            cell.Gimmick?.RequestFunction(
                isWarp ? GimmickObjectFunction.Warp : GimmickObjectFunction.Flow, new FunctionArgs { Cell = next, Speed = 1 });
            cell.Lily?.Flow(next, isWarp);
        }
        PlaySE(SeID.Move_River);
    }

    protected override bool CheckEnd()
    {
        foreach (var (cell, _) in river)
            if (cell.Gimmick is { IsFinishedFunction: false } || cell.Lily is { IsFinished: false })
                return false;
        var carried = Array.ConvertAll(river, static part => (part.Cell.Gimmick, part.Cell.Lily));
        for (var i = 0; i < river.Length; i++)
        {
            var cell = river[i].Next;
            (cell.Gimmick, cell.Lily) = carried[i];
            cell.State = BlockState.Normal;
            PuzzleController.PuzzleDrop.RequestAnalyze(cell);
            AddReserveBlockInfo(cell);
            // What was about to fall into it may have to stay.
            PuzzleController.RegisterMatchCheckBlockInfo(PuzzleController.GetBlockInfo(cell.Position + FlickDir.Up.Step()));
        }
        return true;
    }
}
