using System.Numerics;

namespace Tavi.Presentation;

/// <summary>Fits pictures of any shape into a box without bending them.</summary>
public sealed class ImageScalingRatioHold : Component
{
    Vector2? box;

    /// <summary>Zero for the size that the image has in its template.</summary>
    [Setting] public Vector2 Box { get; set; }

    public void DoScaling(Sprite sprite, float width, float height)
    {
        Box = new Vector2(width, height);
        SetSpriteAndScaling(sprite);
    }

    public void SetSpriteAndScaling(Sprite sprite)
    {
        if (Object.Get<Image>() is not { } image || Object.Rect is not { } rect)
            return;
        box ??= rect.Size;
        image.Sprite = sprite;
        rect.Resize(Fit(new Vector2(sprite.Area.Width, sprite.Area.Height), Box == Vector2.Zero ? box.Value : Box));
    }

    /// <summary>The largest size of a shape within a box.</summary>
    public static Vector2 Fit(Vector2 shape, Vector2 box) =>
        shape is { X: > 0, Y: > 0 } ? shape * Math.Min(box.X / shape.X, box.Y / shape.Y) : Vector2.Zero;

    protected override void OnCreate() => box = Object.Rect?.Size;
}
