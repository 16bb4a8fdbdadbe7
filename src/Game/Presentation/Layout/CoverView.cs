using System.Numerics;

namespace Tavi.Presentation;

/// <summary>Lets a picture fill all that the main camera sees, whatever the window's shape. Their lower edges are one.</summary>
public sealed class CoverView : Component
{
    /// <summary>A little more, so that a shake of the camera shows no edge.</summary>
    const float Margin = 1.04f;

    Vector2 view;

    protected override void OnLateFrame()
    {
        if (Camera.Main is not { } camera || camera.ViewSize == view || Object.Get<SpriteRenderer>()?.Sprite is not { } sprite)
            return;
        view = camera.ViewSize;
        var scale = MathF.Max(view.X / sprite.WorldSize.X, view.Y / sprite.WorldSize.Y) * Margin;
        Transform.LocalScale = new Vector3(scale, scale, 1);
        Transform.Position = new Vector3(0, (scale * sprite.WorldSize.Y / Margin - view.Y) / 2, 0);
    }
}
