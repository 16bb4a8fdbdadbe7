using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>
/// Deals while a lesson has the board: a new piece matches nothing where it will come to lie, so that the board stays as the next sentence
/// needs it.
/// </summary>
static class QuietDeal
{
    public static PieceType Choose(BlockInfo[,] map, BlockInfo point, PieceType[] colors)
    {
        var x = point.Position.X;
        var own = Settle(map, x, out var row);
        MatchColor[] left = Settle(map, x - 1, out _), farLeft = Settle(map, x - 2, out _);
        MatchColor[] right = Settle(map, x + 1, out _), farRight = Settle(map, x + 2, out _);
        var quiet = Array.FindAll(colors, piece => row < 0 || !Matches(piece.GetMatchColor()));
        var choice = quiet.Length > 0 ? quiet : colors;
        return choice[StaticFunctions.RandomForPCG32(0, choice.Length)];

        bool Matches(MatchColor color) =>
            left[row] == color && (farLeft[row] == color || right[row] == color)
                || right[row] == color && farRight[row] == color
                || row + 2 < own.Length && own[row + 1] == color && own[row + 2] == color;
    }

    /// <summary>The colours of a column once everything in it has fallen, and the lowest row that is still free then.</summary>
    static MatchColor[] Settle(BlockInfo[,] map, int x, out int free)
    {
        var colors = new MatchColor[map.GetLength(0)];
        free = colors.Length - 1;
        if (x < 0 || x >= map.GetLength(1))
            return colors;
        for (var y = colors.Length - 1; y >= 0; y--)
        {
            var cell = map[y, x];
            // What is about to disappear counts no more.
            var content = cell.State is BlockState.Normal or BlockState.PieceFlick ? cell.Gimmick ?? cell.DropGimmick : cell.DropGimmick;
            if (!cell.CanStay)
                free = y - 1;
            else if (content is not null)
            {
                var row = content.CheckActionFlag(ActionFlag.CanDrop) ? free : y;
                colors[row] = content.PieceType.GetMatchColor();
                free = row - 1;
            }
        }
        return colors;
    }
}
