using System.Numerics;
using Tavi.Framework;
using Tavi.Puzzle;

namespace Tavi.Drive;

/// <summary>Plays stages: knows when the board waits for a move, and chooses a good one.</summary>
public static class StageBot
{
    /// <summary>Percent of an ordinary player's moves that are the first one seen.</summary>
    const int Haste = 35;

    static readonly PuzzleAnalyzer Analyzer = new();

    public enum Player
    {
        /// <summary>Makes the move that helps most.</summary>
        Good,

        /// <summary>Makes every third move without looking for a better one.</summary>
        Ordinary,

        /// <summary>Swipes somewhere, whether anything comes of it or not.</summary>
        Careless
    }

    /// <summary>A move as touches, in canvas units from the top left.</summary>
    public readonly record struct Move(Vector2 From, Vector2 To, bool IsTap);

    static PuzzleController? Board => PuzzleController.Instance;

    /// <summary>The player could make a move now.</summary>
    public static bool IsReady => IsUnderWay && Board is { IsGameActive: true, IsMovingAll: false, IsLimit: false } board
        && !board.PuzzleFlag.Check(PuzzleFlag.Type.DisableTouch)
        && !board.PuzzleTargetManager.IsAllClear();

    /// <summary>Neither won nor lost.</summary>
    public static bool IsUnderWay => Board is { IsStageClear: false } board && board.PuzzleSequenceManager.Sequence is not (GameOverSequence
        or RestartSequence or ClearBonusSequence or ResultSequence or ExitSequence);

    /// <summary>What that player would do now, or what a lesson asks for; nothing when the board does not wait for a move.</summary>
    public static Move? ChooseMove(Player player = Player.Good)
    {
        if (!IsReady || Board is not { } board)
            return null;
        if (board.TouchChecker is { TransferControl: true, AllowedCells: [var (asked, ways), ..] })
            return !board.TouchChecker.DisableDoubleTap
                ? new Move(PlaceOf(board, asked.Position), default, IsTap: true) : Swap(board, asked.Position, ways[0]);
        Analyzer.Prepare(board.BlockInfoMap);
        if (Analyzer.Run(CancellationToken.None) is not { IsExist: true } moves)
            return null;
        if (player == Player.Careless && AnyMove(board) is { } any)
            return any;
        var isHasty = player == Player.Ordinary && moves.BlockPositionList.Count > 0 && StaticFunctions.RandomForPCG32(0, 100) < Haste;
        var (from, dir) = (isHasty ? null : StageEye.FindMove(board)) ?? (moves.BlockPositionList[0], moves.FlickDir);
        return dir == FlickDir.None ? new Move(PlaceOf(board, from), default, IsTap: true) : Swap(board, from, dir);
    }

    static Move? AnyMove(PuzzleController board)
    {
        var cell = board.BlockInfoMap[StaticFunctions.RandomForPCG32(0, board.BlockInfoMapHeight),
            StaticFunctions.RandomForPCG32(0, board.BlockInfoMapWidth)];
        return cell.CheckTouchPossible && StaticFunctions.RandomForPCG32(0, 3) > 0
            ? Swap(board, cell.Position, (FlickDir)StaticFunctions.RandomForPCG32(1, 5))
            : null;
    }

    static Move Swap(PuzzleController board, BlockPosition from, FlickDir dir) =>
        new(PlaceOf(board, from), PlaceOf(board, from + dir.Step()), IsTap: false);

    /// <summary>Where a swipe from a cell begins and ends.</summary>
    public static (Vector2 From, Vector2 To)? PlacesOf(int x, int y, string direction) =>
        Board is { } board && board.GetBlockInfo(x, y) is { } cell && Enum.TryParse<FlickDir>(direction, ignoreCase: true, out var dir)
            ? (PlaceOf(board, cell.Position), PlaceOf(board, cell.Position + dir.Step()))
            : null;

    static Vector2 PlaceOf(PuzzleController board, BlockPosition position) =>
        Journey.FromPixels(Camera.Main!.WorldToScreen(new Vector3(board.CalcBlockWorldPosition(position), 0)));
}
