using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Lemonade enters at some points of the board and leaves it in the cells with a sign.</summary>
public sealed class LemonadeGimmick(PuzzleController puzzleController) : GimmickBase(puzzleController)
{
    const int REAPPEAR_WAIT_COUNT_MIN = 3, REAPPEAR_WAIT_COUNT_MAX = 5;

    /// <summary>For each point of entry, the new pieces until the next lemonade.</summary>
    readonly Dictionary<BlockInfo, int> waitCounts = [];

    int startCount;

    /// <summary>No more than at the beginning may be there at a time.</summary>
    bool isLimitStartCount = true;

    public override GimmickType GimmickType => GimmickType.Lemonade;

    public override AppearTimingDataType? AppearTiming => AppearTimingDataType.Lemonade;

    public override string[] Templates => [GoalMarkBehaviour.Template];

    /// <summary>The layer has the places of the board.</summary>
    public override bool IsWanted(byte[,] map) => map.Cast<byte>().Contains((byte)PlaceType.LemonadeGoal);

    public override void Initialize(byte[,] map)
    {
        foreach (var (cell, place) in CellsOf(map))
            switch ((PlaceType)place)
            {
                case PlaceType.LemonadeGoal:
                    GoalMarkBehaviour.Instantiate(cell.Position);
                    break;
                case PlaceType.NewPieceWithLemonade:
                    waitCounts[cell] = StaticFunctions.RandomForPCG32(0, REAPPEAR_WAIT_COUNT_MIN + 1);
                    break;
            }
        startCount = Count;
        IsInitialized = true;
    }

    int Count => CountOf(static container => container.PieceType.IsLemonade());

    public override void RegisterCallbacks()
    {
        PuzzleGimmickManager.DecideNewDropObject.Add(
            this, (PuzzleGimmickManager.DropNews news) => DecideNewDropObject(news.BlockInfo, news.Container));
        PuzzleGimmickManager.PiecePositionDecided.Add(this, (BlockInfo cell) => TakeAway(cell));
    }

    public override bool DecideNewDropObject(BlockInfo blockInfo, GimmickObjectBase container)
    {
        if (!waitCounts.TryGetValue(blockInfo, out var wait)
            || PuzzleController.PuzzleTargetManager.GetTargetInfo(TargetType.Lemonade) is not { } goal)
            return false;
        var count = Count;
        isLimitStartCount &= !(PuzzleController.LimitType == LimitType.Move
            && StageData.lemonadeData?.limitDisableMoveCount is { } moves and > 0 && PuzzleController.MoveCount <= moves);
        if (isLimitStartCount && startCount > 0 && count >= startCount || goal.Count + goal.Reserved + count >= goal.Max)
            return false;
        waitCounts[blockInfo] = --wait > 0 ? wait : StaticFunctions.RandomForPCG32(REAPPEAR_WAIT_COUNT_MIN, REAPPEAR_WAIT_COUNT_MAX + 1);
        if (wait > 0)
            return false;
        LemonadeObject.Instantiate(container);
        return true;
    }

    /// <summary>Lemonade that has come to rest above a sign leaves the board.</summary>
    void TakeAway(BlockInfo cell)
    {
        if (cell.PlaceType != PlaceType.LemonadeGoal || cell.IsSealdPiece || !cell.PieceType.IsLemonade())
            return;
        cell.DestroyGimmick();
        if (PuzzleController.IsCollectTarget(TargetType.Lemonade, 1))
            LemonadeBehaviour.Instantiate(PuzzleController.CalcBlockWorldPosition(cell.Position));
    }
}
