/*
 * Runs the butterflies' turn after a move, with one ButterflyGroupInfo per used row of stage data
 * as its memory. Initialize must come before Initialize2, which looks up the groups made there.
 * Start gives each group one step: appear, exchange, warp or wait. CheckEnd then polls the steps,
 * and an exchange swaps the contents of its cells only once both containers have arrived. Until
 * then the cell states ButterflyAppear and ButterflyMove keep other groups off the cells in use.
 */
using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>
/// Butterflies climb one cell after every move, in exchange for the piece above. At the top they fly away, and others appear at set points.
/// </summary>
public sealed class ButterflyGimmick(PuzzleController puzzleController) : MoveGimmick(puzzleController)
{
    const int POINT_MAX = 12;

    readonly List<BlockInfo> candidates = [];
    readonly BlockInfo?[] points = new BlockInfo?[POINT_MAX];
    ButterflyGroupInfo?[] groups = [];
    int flying;

    public override GimmickType GimmickType => GimmickType.Butterfly;

    public override string[] Templates => [ButterflyObject.Template, ButterflyBehaviour.Template];

    TargetInfo? Goal => PuzzleController.PuzzleTargetManager.GetTargetInfo(TargetType.Butterfly);

    public override bool IsWanted(byte[,] map) => Array.Exists(StageData.arrButterflyGroupData, static data => data.pointBit != 0);

    /// <summary>The first layer numbers the points at which butterflies may appear.</summary>
    public override void Initialize(byte[,] map)
    {
        // Rows without points stay as null, so that a group's place in the array still matches its
        // number in the second layer.
        groups = Array.ConvertAll(StageData.arrButterflyGroupData, static data => data.pointBit == 0 ? null : new ButterflyGroupInfo(data));
        // Number 1 goes to points[0], and bit 0 of pointBit stands for it: a pointBit of 5 (binary
        // 101) lets a group appear at points 1 and 3.
        foreach (var (cell, value) in CellsOf(map))
            if (value <= POINT_MAX)
                points[value - 1] = cell;
        IsInitialized = true;
    }

    /// <summary>The second one has the butterflies that are there at the start, by the number of their group.</summary>
    public override void Initialize2(byte[,] map)
    {
        var work = new PieceUtilityWork(PuzzleController);
        foreach (var (cell, value) in CellsOf(map))
        {
            // A number without a group gives null here and lays nothing, as does a colour that is
            // not a gummy one; the cell is marked below all the same.
            if (groups.ElementAtOrDefault(value - 1) is { } group
                && work.DecideNoMatchPieceType(cell.Position) is var color && color.IsGummy())
                Create(group, cell, color);
            cell.IsDontArrange = true;
        }
    }

    void Create(ButterflyGroupInfo group, BlockInfo cell, PieceType color)
    {
        group.Butterfly = Lay<ButterflyObject>(cell, ButterflyObject.Template);
        group.Butterfly.Initialize(color, this, group);
        group.IsGone = false;
    }

    // ---- what becomes of them

    /// <summary>A butterfly was caught. It flies to the goal that still wants it.</summary>
    public void NotifyDamaged(ButterflyGroupInfo group, PieceType pieceType, Vector2 position)
    {
        (group.Butterfly, group.AppearWaitCount) = (null, group.Data.appearInterval);
        // The group is already free for its next butterfly here, also when the goal wants no more
        // and nothing flies.
        if (!PuzzleController.IsCollectTarget(TargetType.Butterfly, 1))
            return;
        flying++;
        ButterflyBehaviour.Instantiate(this, pieceType, position, Goal!.SamplePosition);
    }

    /// <summary>
    /// Called by the effect on landing, after it has told the goal; until then TryAppear counts the
    /// butterfly as still on its way.
    /// </summary>
    public void NotifyArrived() => flying--;

    /// <summary>A butterfly has left the board at its top.</summary>
    public static void NotifyEscaped(ButterflyGroupInfo group, PieceType pieceType, Vector2 position)
    {
        (group.IsGone, group.AppearWaitCount) = (true, group.Data.reappearInterval);
        EscapeButterflyBehaviour.Instantiate(pieceType, position);
    }

    // ---- after a move

    protected override bool CheckStart() => !PuzzleController.IsBoardMoving;

    protected override void Start()
    {
        Hold(PuzzleFlag.Type.StopDropPiece);
        foreach (var group in groups)
            if (group is not null)
                group.State = Begin(group);
    }

    /// <summary>
    /// Goes through all groups even after one is found busy, because IsOver also settles the cells
    /// of a step that has ended. A group set to Wait is skipped from then on, so no step is settled
    /// twice.
    /// </summary>
    protected override bool CheckEnd()
    {
        var isOver = true;
        foreach (var group in groups)
            if (group is not null && group.State != ButterflyGroupInfo.Step.Wait)
            {
                if (IsOver(group))
                    group.State = ButterflyGroupInfo.Step.Wait;
                else
                    isOver = false;
            }
        if (isOver)
            Release(PuzzleFlag.Type.StopDropPiece);
        return isOver;
    }

    /// <summary>
    /// The order of the tests decides: a group with no butterfly in a container tries to appear, a
    /// butterfly in a busy or sealed cell waits, and one at a connected way out warps instead of
    /// exchanging with the cell above.
    /// </summary>
    ButterflyGroupInfo.Step Begin(ButterflyGroupInfo group)
    {
        if (group.Butterfly is not { Parent: { } container })
            return TryAppear(group) ? ButterflyGroupInfo.Step.Appear : ButterflyGroupInfo.Step.Wait;
        if (container.BlockInfo is not { State: BlockState.Normal, IsSealdPiece: false } cell)
            return ButterflyGroupInfo.Step.Wait;
        if (cell.WarpInfo is { IsWayIn: false, Partner: not null } wayOut)
            return TryWarp(group, wayOut) ? ButterflyGroupInfo.Step.Warp : ButterflyGroupInfo.Step.Wait;
        return TryExchange(group, cell) ? ButterflyGroupInfo.Step.Exchange : ButterflyGroupInfo.Step.Wait;
    }

    /// <summary>
    /// The last arm is the warp, since CheckEnd does not ask about Wait; TryWarp has set WarpInfo
    /// by then.
    /// </summary>
    bool IsOver(ButterflyGroupInfo group) => group.State switch
    {
        ButterflyGroupInfo.Step.Appear => HasAppeared(group),
        ButterflyGroupInfo.Step.Exchange => HasExchanged(group),
        _ => !group.WarpInfo!.IsRequestSwap
    };

    // ---- a new one

    /// <summary>No more come than the goal still needs.</summary>
    bool TryAppear(ButterflyGroupInfo group)
    {
        // With a goal of 10, 7 collected, 2 on the board and 1 flying, 3 >= 3 holds and none
        // comes. The wait below does not run down meanwhile.
        if (Goal is not { } goal
            || groups.Count(static other => other?.Butterfly is { Parent: not null }) + flying >= goal.Max - goal.Count)
            return false;
        // A wait of 2 uses up two turns, and the third may bring a butterfly.
        if (group.AppearWaitCount > 0)
        {
            group.AppearWaitCount--;
            return false;
        }
        candidates.Clear();
        for (var i = 0; i < POINT_MAX; i++)
            if ((group.Data.pointBit >> i & 1) != 0 && points[i] is { State: BlockState.Normal, CanStay: true } point && CanAppear(point))
                candidates.Add(point);
        if (candidates.Count == 0)
            return false;
        var cell = candidates[StaticFunctions.RandomForPCG32(0, candidates.Count)];
        // Read before DestroyGimmick takes the piece away: the butterfly takes on its colour, or a
        // random one if no gummy piece is there.
        var color = cell.PieceType.IsGummy() ? cell.PieceType : PuzzleController.PuzzleAppearPiece.GetRandomNormalPieceType();
        cell.DestroyGimmick();
        Create(group, cell, color);
        cell.Gimmick!.Position = PuzzleController.CalcBlockWorldPosition(cell.Position + FlickDir.Down.Step());
        Climb(cell.Gimmick, cell);
        (group.From, cell.State) = (cell, BlockState.ButterflyAppear);
        return true;
    }

    static bool CanAppear(BlockInfo point) =>
        point.Gimmick is null ? point is { DropGimmick: null, DropRouteGimmick: null } : point.CheckJudgeFlag(JudgeFlag.CanAppearButterfly);

    bool HasAppeared(ButterflyGroupInfo group)
    {
        if (group.From!.Gimmick is { IsFinishedFunction: false })
            return false;
        Settle(group.From, group.From.Gimmick);
        return true;
    }

    // ---- up

    /// <summary>Whether a butterfly in this cell flies away after the next move.</summary>
    public bool IsLastCell(BlockInfo cell) => Above(cell) is null && !cell.IsSealdPiece && !cell.ExistWall(WallBit.Top)
        && cell.WarpInfo is not { IsWayIn: false, Partner: not null };

    /// <summary>
    /// A cell of type None counts as the end of the board, so a butterfly beneath a gap flies off
    /// there.
    /// </summary>
    BlockInfo? Above(BlockInfo cell) =>
        PuzzleController.GetBlockInfo(cell.Position + FlickDir.Up.Step()) is { BlockType: not BlockType.None } above ? above : null;

    /// <summary>Above the board there is nothing to exchange with: it flies away.</summary>
    bool TryExchange(ButterflyGroupInfo group, BlockInfo cell)
    {
        if (cell.ExistWall(WallBit.Top))
            return false;
        var above = Above(cell);
        if (above is not null)
        {
            if (!CanReplace(above))
                return false;
            if (above.Gimmick is { } piece)
            {
                // The piece comes down while the butterfly goes up; both cells keep their old
                // Gimmick until HasExchanged.
                piece.RequestFunction(GimmickObjectFunction.Move, new FunctionArgs { Cell = cell });
                PuzzleController.FallingObjects.Add(piece);
            }
            above.State = BlockState.ButterflyMove;
        }
        Climb(cell.Gimmick!, above);
        cell.State = BlockState.ButterflyMove;
        (group.From, group.To) = (cell, above);
        return true;
    }

    static bool CanReplace(BlockInfo cell) =>
        cell is { State: BlockState.Normal, CanStay: true } && cell.CheckJudgeFlag(JudgeFlag.CanReplaceButterfly);

    bool HasExchanged(ButterflyGroupInfo group)
    {
        var (cell, above) = (group.From!, group.To);
        if (cell.Gimmick is { IsFinishedFunction: false } || above?.Gimmick is { IsFinishedFunction: false })
            return false;
        // Both are read before Settle overwrites the cells; otherwise one of the two would be
        // lost.
        var (butterfly, piece) = (cell.Gimmick, above?.Gimmick);
        if (group.IsGone)
        {
            // The container outlives the butterfly's flight off the top and goes only here,
            // together with the group's hold on it.
            PuzzleController.FallingObjects.Remove(butterfly!);
            cell.DestroyGimmick();
            (butterfly, group.Butterfly, group.IsGone) = (null, null, false);
        }
        if (above is not null)
            Settle(above, butterfly);
        Settle(cell, piece);
        return true;
    }

    /// <summary>The burrow's way out leads up as well.</summary>
    static bool TryWarp(ButterflyGroupInfo group, WarpInfo wayOut)
    {
        if (!CanReplace(wayOut.Partner!.BlockInfo))
            return false;
        // This only asks for the swap; the step lasts until the request is cleared again.
        wayOut.IsRequestSwap = true;
        group.WarpInfo = wayOut;
        return true;
    }

    /// <param name="to">The cell that it comes to; none when it leaves the board.</param>
    void Climb(GimmickObjectBase container, BlockInfo? to)
    {
        container.RequestFunction(GimmickObjectFunction.ButterflyMove, new FunctionArgs { Cell = to });
        PuzzleController.FallingObjects.Add(container);
    }

    void Settle(BlockInfo cell, GimmickObjectBase? container)
    {
        (cell.Gimmick, cell.State) = (container, BlockState.Normal);
        // Without a container the cell is left empty and Normal, as after an escape.
        if (container is null)
            return;
        PuzzleController.FallingObjects.Remove(container);
        container.BlockInfo = cell;
        PuzzleController.RegisterMatchCheckBlockInfo(cell);
    }
}
