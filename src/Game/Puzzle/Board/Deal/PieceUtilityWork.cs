using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>A board on which colours are tried out before pieces are made.</summary>
public sealed class PieceUtilityWork
{
    readonly PieceType[] colors;

    public PieceUtilityWork(PuzzleController puzzleController)
    {
        var board = puzzleController.BlockInfoMap;
        colors = puzzleController.PuzzleAppearPiece.NormalPieceTypeArray;
        Pieces = new PieceType[board.GetLength(0), board.GetLength(1)];
        IsTarget = new bool[board.GetLength(0), board.GetLength(1)];
        foreach (var cell in board)
        {
            var (x, y) = (cell.Position.X, cell.Position.Y);
            // What matches like a piece counts as one.
            Pieces[y, x] = cell.MatchColor is >= MatchColor.Red and <= MatchColor.Orange and var color ? (PieceType)color : cell.PieceType;
            IsTarget[y, x] = cell.PieceType.IsNone() && !cell.IsDontArrange && cell.CanStay;
        }
    }

    public PieceType[,] Pieces { get; }

    /// <summary>The cells that the deal fills, those under a box or in chains as well.</summary>
    public bool[,] IsTarget { get; }

    public int Width => Pieces.GetLength(1);

    public int Height => Pieces.GetLength(0);

    /// <summary>The colours that make no three in a row or column in a cell.</summary>
    public List<PieceType> CreateNoMatchPieceTypeList(int x, int y) => [.. colors.Where(color => !MakesThree(x, y, color))];

    /// <summary>
    /// Gives a cell a colour that makes no match; none when every colour would, <see cref="PieceType.Fuka"/> where nothing may be dealt.
    /// </summary>
    public PieceType DecideNoMatchPieceType(BlockPosition position)
    {
        var (x, y) = (position.X, position.Y);
        if (!IsTarget[y, x])
            return PieceType.Fuka;
        var free = CreateNoMatchPieceTypeList(x, y);
        return Pieces[y, x] = free.Count == 0 ? PieceType.None : free[StaticFunctions.RandomForPCG32(0, free.Count)];
    }

    bool MakesThree(int x, int y, PieceType color) =>
        Run(x, y, 1, 0, color) + Run(x, y, -1, 0, color) >= 2 || Run(x, y, 0, 1, color) + Run(x, y, 0, -1, color) >= 2;

    /// <summary>Pieces of the colour in one direction.</summary>
    int Run(int x, int y, int dx, int dy, PieceType color)
    {
        var count = 0;
        for (x += dx, y += dy;
            x >= 0 && y >= 0 && x < Width && y < Height && Pieces[y, x].GetMatchColor() == color.GetMatchColor(); x += dx, y += dy)
            count++;
        return count;
    }
}
