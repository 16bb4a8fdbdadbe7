namespace Tavi.Engine;

/// <summary>Fills its rectangle with a whole texture, such as a movie or what a camera has drawn.</summary>
public sealed class RawImage : Graphic
{
    [Setting] public Texture? Texture { get; set; }

    internal protected override bool HasPicture => Texture is not null && base.HasPicture;

    internal protected override void Paint(Painter painter)
    {
        if (Texture is { } texture && Rect is { } rect)
            painter.Quad(texture, Transform.ToWorld, rect.Min, rect.Max, new Rect(0, 0, texture.Width, texture.Height), Color);
    }
}
