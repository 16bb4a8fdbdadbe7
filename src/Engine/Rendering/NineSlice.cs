using System.Numerics;

namespace Tavi.Engine;

/// <summary>Stretches a sprite without its border: corners keep their size, edges grow one way, the middle both.</summary>
static class NineSlice
{
    /// <param name="pixel">Size of a pixel of the border in the object's own space.</param>
    public static void Paint(Painter painter, Sprite sprite, in Matrix4x4 toWorld, Vector2 min, Vector2 max, Color color, float pixel)
    {
        var (area, border) = (sprite.Area, sprite.Border);
        // A rectangle smaller than its border shrinks the border.
        var size = max - min;
        var shrink = Math.Min(
            1, Math.Min(size.X / Math.Max(1e-6f, (border.X + border.Z) * pixel), size.Y / Math.Max(1e-6f, (border.Y + border.W) * pixel)));
        var edge = border * pixel * shrink;
        Span<float> x = [min.X, min.X + edge.X, max.X - edge.Z, max.X];
        Span<float> y = [min.Y, min.Y + edge.Y, max.Y - edge.W, max.Y];
        Span<float> u = [area.X, area.X + border.X, area.X + area.Width - border.Z, area.X + area.Width];
        Span<float> v = [area.Y + area.Height, area.Y + area.Height - border.Y, area.Y + border.W, area.Y];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    painter.Quad(sprite.Texture, toWorld, new Vector2(x[column], y[row]), new Vector2(x[column + 1], y[row + 1]),
                        new Rect(u[column], v[row + 1], u[column + 1] - u[column], v[row] - v[row + 1]), color);
    }
}
