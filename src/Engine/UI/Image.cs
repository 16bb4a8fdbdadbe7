using System.Numerics;

namespace Tavi.Engine;

/// <summary>Fills its rectangle with a sprite. A sprite with a border keeps that border's size.</summary>
public sealed class Image : Graphic
{
    /// <summary>The picture; none fills the rectangle with the colour alone.</summary>
    [Setting] public Sprite? Sprite { get; set; }

    /// <summary>Keeps the picture's proportions and leaves the rest of the rectangle free.</summary>
    [Setting] public bool KeepsShape { get; set; }

    /// <summary>Keeps the picture's proportions and covers the whole rectangle; what is too much of it stands over.</summary>
    [Setting] public bool Covers { get; set; }

    [Setting] public ImageFill Fill { get; set; }

    /// <summary>The part that shows, 0 to 1, when <see cref="Fill"/> names a side.</summary>
    [Setting] public float FillAmount { get; set; } = 1;

    /// <summary>Shown in place of <see cref="Sprite"/> by a control that shows its state.</summary>
    internal Sprite? StateSprite;

    /// <summary>Makes the rectangle as large as the picture.</summary>
    public void FitToPicture()
    {
        if (Sprite is { } sprite)
            Rect?.Resize(sprite.Size);
    }

    internal protected override void Paint(Painter painter)
    {
        if (Rect is not { } rect)
            return;
        var (min, max, toWorld) = (rect.Min, rect.Max, Transform.ToWorld);
        if ((StateSprite ?? Sprite) is not { } sprite)
        {
            if (IsRound)
                PaintRound(painter, null, toWorld, min, max);
            else
            {
                var (low, high) = Shown(min, max);
                painter.Quad(toWorld, low, high, Color);
            }
            return;
        }
        if (KeepsShape || Covers)
        {
            var size = max - min;
            var (wide, high) = (size.X / sprite.Size.X, size.Y / sprite.Size.Y);
            var fitted = sprite.Size * (Covers ? Math.Max(wide, high) : Math.Min(wide, high));
            (min, max) = (min + (size - fitted) / 2, max - (size - fitted) / 2);
        }
        if (Fill == ImageFill.None && sprite.Border != Vector4.Zero)
        {
            NineSlice.Paint(painter, sprite, toWorld, min, max, Color, 1);
            return;
        }
        if (IsRound)
        {
            PaintRound(painter, sprite, toWorld, min, max);
            return;
        }
        var (from, to) = Shown(min, max);
        if (to.X <= from.X || to.Y <= from.Y)
            return;
        // The texture's y runs down.
        var (a, b) = ((from - min) / (max - min), (to - min) / (max - min));
        var area = sprite.Area;
        painter.Quad(sprite.Texture, toWorld, from, to,
            new Rect(area.X + a.X * area.Width, area.Y + (1 - b.Y) * area.Height, (b.X - a.X) * area.Width, (b.Y - a.Y) * area.Height),
            Color);
    }

    bool IsRound => Fill is ImageFill.Clockwise or ImageFill.Anticlockwise;

    /// <summary>Wedges from the middle to the edge, parted at the corners.</summary>
    void PaintRound(Painter painter, Sprite? sprite, in Matrix4x4 toWorld, Vector2 min, Vector2 max)
    {
        var end = Math.Clamp(FillAmount, 0, 1);
        var from = 0f;
        foreach (var corner in (ReadOnlySpan<float>)[0.125f, 0.375f, 0.625f, 0.875f, 1])
        {
            var to = Math.Min(corner, end);
            if (to <= from)
                return;
            painter.Wedge(sprite, toWorld, min, max, Edge(from), Edge(to), Color);
            from = to;
        }
    }

    /// <summary>The point of the edge at a part of the way round, as a fraction of the rectangle.</summary>
    Vector2 Edge(float turn)
    {
        var (x, y) = MathF.SinCos(turn * MathF.Tau);
        var direction = new Vector2(Fill == ImageFill.Clockwise ? x : -x, y);
        return new Vector2(0.5f) + direction / (2 * Math.Max(Math.Abs(x), Math.Abs(y)));
    }

    (Vector2 Min, Vector2 Max) Shown(Vector2 min, Vector2 max)
    {
        var part = (max - min) * Math.Clamp(FillAmount, 0, 1);
        return Fill switch
        {
            ImageFill.FromLeft => (min, max with { X = min.X + part.X }),
            ImageFill.FromRight => (min with { X = max.X - part.X }, max),
            ImageFill.FromBottom => (min, max with { Y = min.Y + part.Y }),
            ImageFill.FromTop => (min with { Y = max.Y - part.Y }, max),
            _ => (min, max)
        };
    }
}
