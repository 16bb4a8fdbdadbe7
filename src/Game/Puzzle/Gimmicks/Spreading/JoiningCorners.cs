using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The quarters of a picture that closes up with its like in the neighbouring cells, a variation each.</summary>
public sealed class JoiningCorners : Component
{
    const int Edge = 0, Vertical = 1, Horizontal = 2, Inner = 3, All = 4, Shapes = 5;

    /// <summary>More than a cell and its neighbours need to look different.</summary>
    const int Variations = 5;

    static readonly (int X, int Y)[] Ways = [(-1, -1), (1, -1), (-1, 1), (1, 1)];

    [Part("Corner0..3")] readonly SpriteVariationControl[] corners = null!;
    [Part("Variation")] readonly SpriteVariationControl? variation = null;

    /// <param name="isLike">Whether its like is in another cell.</param>
    /// <param name="look">Which of the looks that it has, each with all its shapes.</param>
    public void Draw(BlockPosition at, Func<int, int, bool> isLike, int look = 0)
    {
        for (var i = 0; i < corners.Length; i++)
        {
            var (x, y) = (at.X + Ways[i].X, at.Y + Ways[i].Y);
            corners[i].Select(look * Shapes + (isLike(x, at.Y), isLike(at.X, y)) switch
            {
                (true, true) => isLike(x, y) ? All : Inner,
                (true, false) => Horizontal,
                (false, true) => Vertical,
                _ => Edge
            });
        }
        variation?.Select((at.X + 2 * at.Y) % Variations);
    }
}
