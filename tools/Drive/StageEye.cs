using Tavi.Puzzle;

namespace Tavi.Drive;

/// <summary>
/// Sees which match helps most: first its size, then what the goals ask for and what it clears away. So do players, and only so can the bot
/// tell how hard a stage is.
/// </summary>
static class StageEye
{
    const int Size = 12, Goal = 4, Obstacle = 3, Wanted = 14;

    /// <summary>The piece to move and where to; none where no swap matches anything.</summary>
    public static (BlockPosition From, FlickDir Dir)? FindMatch(PuzzleController board)
    {
        (BlockPosition, FlickDir)? best = null;
        var most = 0;
        foreach (var cell in board.BlockInfoMap)
            foreach (var dir in FlickDirExtension.All)
                if (cell is { CheckTouchPossible: true, CanMatch: true } && (cell.WallBit & dir.Side()) == 0
                    && board.GetBlockInfo(cell.Position + dir.Step()) is { CheckTouchPossible: true } to
                    && FindRun(board, cell, to) is { Count: > 0 } run && WorthOf(board, run) + Carry(board, to, cell) is var worth && worth > most)
                    (best, most) = ((cell.Position, dir), worth);
        return best;
    }

    /// <summary>What matches once a piece has come to a cell; nothing when fewer than three are in line.</summary>
    static List<BlockInfo> FindRun(PuzzleController board, BlockInfo from, BlockInfo to)
    {
        var run = new List<BlockInfo> { to };
        foreach (var (one, other) in ((FlickDir, FlickDir)[])[(FlickDir.Left, FlickDir.Right), (FlickDir.Up, FlickDir.Down)])
            if (Line(one).Concat(Line(other)).ToArray() is { Length: >= 2 } line)
                run.AddRange(line);
        return run.Count > 1 ? run : [];

        IEnumerable<BlockInfo> Line(FlickDir dir)
        {
            for (var at = to.Position + dir.Step(); board.GetBlockInfo(at) is { CanMatch: true } next && next != from
                && next.MatchColor == from.MatchColor; at += dir.Step())
                yield return next;
        }
    }

    static int WorthOf(PuzzleController board, List<BlockInfo> run)
    {
        var color = run[^1].MatchColor;
        var worth = 1 + run.Count * Size;
        foreach (var cell in run)
        {
            worth += board.PuzzleTargetManager.GetTargetInfo((TargetType)color) is { IsMet: false } ? Goal : 0;
            worth += cell.Ivy is not null ? Wanted : IsCovered(cell) ? Obstacle : 0;
            // What lies above it comes further down.
            for (var y = 0; y < cell.Position.Y; y++)
                worth += board.GetBlockInfo(cell.Position.X, y)!.PieceType == PieceType.Lemonade ? Goal * 4 : 0;
        }
        var beside = run.SelectMany(cell => FlickDirExtension.All.Select(dir => board.GetBlockInfo(cell.Position + dir.Step())))
            .OfType<BlockInfo>().Distinct();
        return worth + beside.Where(cell => Yields(cell, color)).Sum(cell => IsWanted(board, cell) ? Wanted : Obstacle);
    }

    /// <summary>What it is worth that the other piece changes places as well: lemonade should come above its signs, and down.</summary>
    static int Carry(PuzzleController board, BlockInfo from, BlockInfo to)
    {
        if (from.PieceType != PieceType.Lemonade)
            return 0;
        var signs = board.BlockInfoMap.Cast<BlockInfo>().Where(static cell => cell.PlaceType == PlaceType.LemonadeGoal).ToArray();
        return (Way(from) - Way(to)) * Goal * 2;

        int Way(BlockInfo at) => signs.Min(sign => Math.Abs(sign.Position.X - at.Position.X) * 2 + Math.Abs(sign.Position.Y - at.Position.Y));
    }

    static bool IsCovered(BlockInfo cell) =>
        cell.IsExistLawn || cell.Gimmick?.GimmickObjectCount > 1 || !cell.PieceType.IsGummy();

    /// <summary>Honey runs when it is left alone; the others are what a goal asks for.</summary>
    static bool IsWanted(PuzzleController board, BlockInfo cell) => cell.Gimmick?.GetHighestGimmickObject() is ObstacleObject { Kind: var kind }
        && (kind.Type == GimmickObjectType.Honey || board.PuzzleTargetManager.GetTargetInfo(kind.Target) is { IsMet: false });

    static bool Yields(BlockInfo cell, MatchColor color) => cell.IsExistGrass || cell.IsAffectAdjacentMatch
        && (cell.Gimmick?.GetHighestGimmickObject() is not ObstacleObject { MatchColor: not MatchColor.None } present || present.MatchColor == color);
}
