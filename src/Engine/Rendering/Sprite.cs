using System.Numerics;

namespace Tavi.Engine;

/// <summary>A part of a texture, with its size in the world.</summary>
/// <param name="Area">In pixels of the texture, y down.</param>
/// <param name="Pivot">The point that stands at the object's place, as a fraction from the bottom left.</param>
/// <param name="Border">Pixels left, bottom, right and top that keep their size when the sprite is stretched.</param>
public sealed record Sprite(string Name, Texture Texture, Rect Area, Vector2 Pivot, Vector4 Border, float PixelsPerUnit = 100) : IAsset
{
    /// <summary>Size in pixels.</summary>
    public Vector2 Size => new(Area.Width, Area.Height);

    /// <summary>Size in world units.</summary>
    public Vector2 WorldSize => Size / PixelsPerUnit;

    /// <summary>A sprite of a whole texture, pivot in the centre.</summary>
    public static Sprite Of(Texture texture) =>
        new(texture.Name, texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(0.5f), Vector4.Zero);
}
