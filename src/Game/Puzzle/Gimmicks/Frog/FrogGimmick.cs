/*
 * Runs the frogs' turn after a move, over groups built from the stage's data that each keep their
 * own frogs, wait and chance. CheckStart holds the turn back while the board moves or a frog is
 * busy. Start then lists the free marsh cells, requests growth or a dive from the frogs there, and
 * creates new ones in cells still left. The frogs carry out these requests themselves, and
 * CheckEnd reports when none is at work. A caught frog calls RemoveFrogObject, which sets the
 * waits anew.
 */
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>
/// Frogs of overgrown water. After every move the small ones grow, the grown ones dive and come up elsewhere, small again, and new ones may
/// come.
/// </summary>
public sealed class FrogGimmick(PuzzleController puzzleController) : MoveGimmick(puzzleController)
{
    /// <summary>The frogs of one row of the stage's data.</summary>
    sealed class FrogGroupInfo(FrogData data)
    {
        public FrogData Data { get; } = data;

        public List<FrogObject> Frogs { get; } = [];

        /// <summary>Moves until the next may come.</summary>
        public int AppearWaitCount { get; set; } = data.startInterval;

        /// <summary>The next comes for certain.</summary>
        public bool IsIgnoreAppearRate { get; set; }
    }

    /// <summary>
    /// Marsh cells not yet given away in this turn. Start refills it, and dives and new frogs both
    /// draw from it.
    /// </summary>
    readonly List<BlockInfo> free = [];
    FrogGroupInfo[] groups = [];
    BlockInfo[] marsh = [];

    public override GimmickType GimmickType => GimmickType.Frog;

    public override string[] Templates => [FrogObject.Template, JumpFrog.Template, EffectFrogSplash.Template];

    /// <summary>The layer names the group of each frog that is there at the start.</summary>
    public override void Initialize(byte[,] map)
    {
        groups = Array.ConvertAll(StageData.arrFrogData, static data => new FrogGroupInfo(data));
        // The layer counts groups from 1, so a 2 picks the second row of data. A value beyond the
        // last row lays no frog.
        foreach (var (cell, value) in CellsOf(map))
            if (groups.ElementAtOrDefault(value - 1) is { } group)
                Create(group, cell, group.Data.color, group.Data.level);
        marsh = [.. PuzzleController.BlockInfoMap.Cast<BlockInfo>().Where(static cell => cell.BlockType.IsMarsh())];
        IsInitialized = groups.Length > 0 && marsh.Length > 0;
    }

    public override bool IsWanted(byte[,] map) => StageData.arrFrogData.Length > 0;

    FrogObject Create(FrogGroupInfo group, BlockInfo cell, int color, int level)
    {
        var frog = Lay<FrogObject>(cell, FrogObject.Template);
        // A colour of 0 or less stands for a random one, taken from the normal pieces.
        frog.Initialize(level, color > 0 ? (MatchColor)color
            : PuzzleController.PuzzleAppearPiece.GetRandomNormalPieceType().GetMatchColor());
        group.Frogs.Add(frog);
        return frog;
    }

    /// <summary>A frog was caught. After the last one new ones come at once.</summary>
    public void RemoveFrogObject(FrogObject frog)
    {
        foreach (var group in groups)
            if (group.Frogs.Remove(frog))
                group.AppearWaitCount = group.Data.reappearInterval;
        if (Count > 0)
            return;
        // Overrides the reappearInterval set above. The next roll is certain, but IsDue still
        // refuses a group whose appearRate is 0 or whose appearMax is reached.
        foreach (var group in groups)
            (group.AppearWaitCount, group.IsIgnoreAppearRate) = (0, true);
    }

    int Count => groups.Sum(static group => group.Frogs.Count);

    // ---- after a move

    protected override bool CheckStart() => !PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.Moving) && CheckEnd();

    protected override bool CheckEnd()
    {
        foreach (var group in groups)
            foreach (var frog in group.Frogs)
                if (frog is { IsEnableAnimation: true, Parent.IsFinishedFunction: false })
                    return false;
        return true;
    }

    protected override void Start()
    {
        free.Clear();
        // Listed before any frog dives, so a cell that a frog leaves in this turn is not offered
        // to another until the next.
        free.AddRange(marsh.Where(static cell => cell is { State: BlockState.Normal, Gimmick: null }));
        // Taken before new frogs are created, so those do not grow in the turn in which they come.
        // A caught frog is left out too, as its cell is no longer Normal.
        var frogs = groups.SelectMany(static group => group.Frogs)
            .Where(static frog => frog is { IsEnableAnimation: true, Parent.BlockInfo.State: BlockState.Normal }).ToArray();
        foreach (var frog in frogs)
            if (!frog.IsGrown)
                frog.Parent!.RequestFunction(GimmickObjectFunction.FrogLevelUp);
            else if (TakeFreeCell() is { } cell)
                frog.Parent!.RequestFunction(GimmickObjectFunction.FrogMove, new FunctionArgs { Cell = cell });
        foreach (var group in groups)
        {
            // Frogs on the board count towards the goal as well: with Max 10, 6 counted, 1
            // reserved and 3 on the board, no more come. Leaving the loop also keeps the waits of
            // the remaining groups from running down.
            if (PuzzleController.PuzzleTargetManager.GetTargetInfo(TargetType.Frog) is { } goal
                && goal.Count + goal.Reserved + Count >= goal.Max)
                break;
            // IsDue comes first because it also counts the wait down, which must happen even when
            // no cell is free.
            if (IsDue(group) && TakeFreeCell() is { } cell)
                Create(group, cell, group.Data.appearColor, level: 0).Parent!.RequestFunction(GimmickObjectFunction.FrogAppear);
        }
    }

    static bool IsDue(FrogGroupInfo group)
    {
        var data = group.Data;
        if (data.appearRate == 0 || group.Frogs.Count >= data.appearMax)
            return false;
        // A wait of 2 refuses two turns, and the third one rolls. A group at its appearMax does
        // not get here, so its wait stands still.
        if (group.AppearWaitCount > 0)
        {
            group.AppearWaitCount--;
            return false;
        }
        group.AppearWaitCount = data.appearInterval;
        var isCertain = group.IsIgnoreAppearRate;
        group.IsIgnoreAppearRate = false;
        // The roll runs from 0 to 99, so a rate of 30 passes for 0 to 29.
        return isCertain || StaticFunctions.RandomForPCG32(0, 100) < data.appearRate;
    }

    BlockInfo? TakeFreeCell()
    {
        if (free.Count == 0)
            return null;
        var index = StaticFunctions.RandomForPCG32(0, free.Count);
        var cell = free[index];
        // Taking the cell off the list keeps two frogs from getting the same one, since its
        // Gimmick stays null until the diver has arrived.
        free.RemoveAt(index);
        return cell;
    }
}
