/*
 * Searches a board for what a player could do: tap a bomb, swap a rainbow star, or make the match
 * with the highest pattern number. Prepare copies what matters of each cell, then Run walks the
 * copy and hands each flick to Try, which looks for shapes through Check and Fits. Try swaps
 * colours in the shared copy for a moment, so Prepare has to come first and must not overlap with
 * Run.
 */
namespace Tavi.Puzzle;

/// <summary>Tries every move on a copy of the board, beside the frames.</summary>
public sealed class PuzzleAnalyzer
{
    struct AnalyzeInfo
    {
        public WallBit Wall;
        public PieceType PieceType;
        public MatchColor Color;
        public bool IsPossibleTouch;
    }

    readonly record struct Placement(int No, int X, int Y);

    AnalyzeInfo[,] cells = new AnalyzeInfo[0, 0];

    int Width => cells.GetLength(1);

    int Height => cells.GetLength(0);

    /// <summary>Copies the board. Belongs to the world's thread.</summary>
    public void Prepare(BlockInfo[,] board)
    {
        // The array is kept while the size stays the same; its old entries vanish because each
        // cell is written anew at its own position.
        if (cells.GetLength(0) != board.GetLength(0) || cells.GetLength(1) != board.GetLength(1))
            cells = new AnalyzeInfo[board.GetLength(0), board.GetLength(1)];
        foreach (var cell in board)
            cells[cell.Position.Y, cell.Position.X] = new AnalyzeInfo
            {
                Wall = cell.WallBit,
                PieceType = cell.PieceType,
                // What cannot match has no colour here.
                Color = cell.CanMatch ? cell.MatchColor : MatchColor.None,
                IsPossibleTouch = cell.CheckTouchPossible
            };
    }

    /// <summary>Finds the moves. None when it was cancelled.</summary>
    public RecommendInfo? Run(CancellationToken cancel)
    {
        var result = new RecommendInfo();
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
            {
                if (cancel.IsCancellationRequested)
                    return null;
                if (!cells[y, x].IsPossibleTouch)
                    continue;
                if (cells[y, x].PieceType.IsBomb())
                    result.BombInfoList.Add(new(cells[y, x].PieceType, new BlockPosition(x, y)));
                else
                    foreach (var dir in FlickDirExtension.All)
                        Try(result, new BlockPosition(x, y), dir);
            }
        result.BombInfoList.Sort(static (a, b) => b.PieceType.CompareTo(a.PieceType));
        result.RainbowInfoList.Sort(static (a, b) => b.IsDouble.CompareTo(a.IsDouble));
        return result;
    }

    void Try(RecommendInfo result, BlockPosition from, FlickDir dir)
    {
        var to = from + dir.Step();
        if (to.X < 0 || to.Y < 0 || to.X >= Width || to.Y >= Height)
            return;
        ref var cell = ref cells[from.Y, from.X];
        ref var other = ref cells[to.Y, to.X];
        if ((cell.Wall & dir.Side()) != 0 || !other.IsPossibleTouch)
            return;
        // A star needs a partner, not a colour, so it leaves before the match search. Two stars
        // with no wall between them are listed twice, once from each side.
        if (cell.PieceType.IsRainbowBlast())
        {
            if (other.PieceType.IsSwapBlast())
                result.RainbowInfoList.Add(new(other.PieceType.IsRainbowBlast(), from, to, dir));
            return;
        }
        // Fits only compares colours, so without this a colourless piece would match a row of
        // other colourless cells.
        if (cell.Color.IsNone())
            return;
        (cell.Color, other.Color) = (other.Color, cell.Color);
        // Only shapes through the target count; what the displaced piece gains is not looked at
        // here. The colours must be swapped back before any return, or later tries would see a
        // changed board.
        var (across, down) = (default(Placement), default(Placement));
        Check(MatchPattern.m3_w3h1, to, ref across);
        Check(MatchPattern.m3_w1h3, to, ref down);
        (cell.Color, other.Color) = (other.Color, cell.Color);

        var best = across.No < down.No ? down : across;
        // No match has number 0 and ends here too, as MatchPatternNo starts at 0. On a tie the
        // earlier move stays.
        if (best.No <= result.MatchPatternNo)
            return;
        (result.MatchPatternNo, result.FlickDir) = (best.No, dir);
        result.BlockPositionList.Clear();
        result.BlockPositionList.Add(from);
        // The target is left out, since the moved piece, listed first at its old place, will fill
        // it.
        foreach (var at in MatchPattern.Get(best.No).Cells)
            if (new BlockPosition(best.X + at.X, best.Y + at.Y) is var position && position != to)
                result.BlockPositionList.Add(position);
    }

    /// <summary>Looks for a shape through a cell and, where it was found, for the larger ones. The last one found stays.</summary>
    void Check(int no, BlockPosition at, ref Placement last)
    {
        var shape = MatchPattern.Get(no);
        var isFound = false;
        // Lays each cell of the shape on the given one in turn: for (4,2) and anchor (1,0) the
        // shape's corner is (3,2).
        foreach (var anchor in shape.Cells)
            if (Fits(shape, at.X - anchor.X, at.Y - anchor.Y, cells[at.Y, at.X].Color))
            {
                last = new Placement(no, at.X - anchor.X, at.Y - anchor.Y);
                isFound = true;
            }
        if (!isFound)
            return;
        // A later find overwrites an earlier one, so the order of the list decides. The lists must
        // not lead back to a shape already tried, or the recursion would not end.
        foreach (var larger in MatchPattern.GetRecommendedList(no))
            Check(larger, at, ref last);
    }

    bool Fits(MatchPattern.Shape shape, int x, int y, MatchColor color)
    {
        if (x < 0 || y < 0 || x + shape.Width > Width || y + shape.Height > Height)
            return false;
        foreach (var at in shape.Cells)
            if (cells[y + at.Y, x + at.X].Color != color)
                return false;
        return true;
    }
}
