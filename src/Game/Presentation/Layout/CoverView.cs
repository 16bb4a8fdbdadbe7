using System.Numerics;

namespace Tavi.Presentation;

/// <summary>
/// Lets a picture fill all that the main camera sees, whatever the window's shape. Their lower edges are one. What has no picture of its
/// own goes with one of the usual shape.
/// </summary>
public sealed class CoverView : Component
{
    /// <summary>A little more, so that a shake of the camera shows no edge.</summary>
    const float Margin = 1.04f;

    static readonly Vector2 Usual = new(Camera.UsualWidth, Camera.UsualHeight);

    Vector2 view;

    /// <summary>How a picture of the usual shape fills that view: its size, and how far its middle is raised.</summary>
    public static (float Scale, float Rise) Fit(Vector2 view) => Fit(view, Usual);

    static (float Scale, float Rise) Fit(Vector2 view, Vector2 picture)
    {
        var scale = MathF.Max(view.X / picture.X, view.Y / picture.Y);
        return (scale, (scale * picture.Y - view.Y) / 2);
    }

    protected override void OnLateFrame()
    {
        if (Camera.Main is not { } camera || camera.ViewSize == view)
            return;
        var picture = Object.Get<SpriteRenderer>();
        if (picture is { Sprite: null })
            return;
        view = camera.ViewSize;
        var (scale, rise) = Fit(view, picture?.Sprite?.WorldSize ?? Usual);
        Transform.LocalScale = new Vector3(new Vector2(picture is null ? scale : scale * Margin), 1);
        Transform.Position = new Vector3(0, rise, 0);
    }
}
