namespace Tavi.Puzzle;

/// <summary>What comes of a swap, told before it is made.</summary>
public static class GuidedMove
{
    /// <summary>The lines of three or more that a swap of two neighbours completes, each from its first cell to its last.</summary>
    public static List<LessonPlace> FindMatches(Func<BlockPosition, MatchColor> colorAt, BlockPosition from, FlickDir direction)
    {
        var (to, found) = (from + direction.Step(), new List<LessonPlace>());
        foreach (var cell in (BlockPosition[])[from, to])
            foreach (var way in (BlockPosition[])[new(1, 0), new(0, 1)])
            {
                var (first, last) = (cell, cell);
                while (Matches(first - way))
                    first -= way;
                while (Matches(last + way))
                    last += way;
                if (last - first is var length && length.X + length.Y >= 2)
                    found.Add(new LessonPlace(first, last));

                bool Matches(BlockPosition other) => !ColorAt(cell).IsNone() && ColorAt(other) == ColorAt(cell);
            }
        return found;

        // As if they had been swapped.
        MatchColor ColorAt(BlockPosition cell) => colorAt(cell == from ? to : cell == to ? from : cell);
    }
}
