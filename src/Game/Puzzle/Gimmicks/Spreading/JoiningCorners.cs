using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The quarters of a picture that closes up with its like in the neighbouring cells, a variation each.</summary>
public sealed class JoiningCorners : Component
{
    const int Edge = 0, Vertical = 1, Horizontal = 2, Inner = 3, All = 4, Oblique = 5;

    /// <summary>More than a cell and its neighbours need to look different.</summary>
    const int Variations = 5;

    static readonly (int X, int Y)[] Ways = [(-1, -1), (1, -1), (-1, 1), (1, 1)];

    [Part("Corner0..3")] readonly SpriteVariationControl[] corners = null!;
    [Part("Variation")] readonly SpriteVariationControl? variation = null;

    /// <param name="isLike">Whether its like is in another cell.</param>
    /// <returns>Whether its like is all around, so that it fills the cell.</returns>
    public bool Draw(BlockPosition at, Func<int, int, bool> isLike)
    {
        var isWhole = true;
        for (var i = 0; i < corners.Length; i++)
        {
            var (x, y) = (at.X + Ways[i].X, at.Y + Ways[i].Y);
            var shape = (isLike(x, at.Y), isLike(at.X, y)) switch
            {
                (true, true) => isLike(x, y) ? All : Inner,
                (true, false) => Horizontal,
                (false, true) => Vertical,
                _ => isLike(x, y) ? Oblique : Edge
            };
            corners[i].Select(shape);
            isWhole &= shape == All;
        }
        variation?.Select((at.X + 2 * at.Y) % Variations);
        return isWhole;
    }
}
