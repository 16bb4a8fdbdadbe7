using System.Numerics;

namespace Tavi.Engine;

/// <summary>Shows a sprite at its object's place.</summary>
public sealed class SpriteRenderer : Renderer
{
    /// <summary>The picture; none shows nothing.</summary>
    [Setting] public Sprite? Sprite { get; set; }

    /// <summary>A size in world units to which the sprite is stretched, its border kept; none for its own size.</summary>
    [Setting] public Vector2? Stretched { get; set; }

    [Setting] public bool FlipX { get; set; }

    [Setting] public bool FlipY { get; set; }

    /// <summary>Size in the object's own space.</summary>
    public Vector2 Size => Stretched ?? Sprite?.WorldSize ?? Vector2.Zero;

    internal protected override bool HasPicture => Sprite is not null && Color.A > 0;

    internal protected override void Paint(Painter painter)
    {
        if (Sprite is not { } sprite)
            return;
        var size = Size;
        var min = -sprite.Pivot * size;
        if (Stretched is not null && sprite.Border != Vector4.Zero)
        {
            NineSlice.Paint(painter, sprite, Transform.ToWorld, min, min + size, Color, 1 / sprite.PixelsPerUnit);
            return;
        }
        var max = min + size;
        if (FlipX)
            (min.X, max.X) = (max.X, min.X);
        if (FlipY)
            (min.Y, max.Y) = (max.Y, min.Y);
        painter.Quad(sprite.Texture, Transform.ToWorld, min, max, sprite.Area, Color);
    }
}
