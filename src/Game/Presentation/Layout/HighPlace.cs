using System.Numerics;

namespace Tavi.Presentation;

/// <summary>Where something stands, and how large, while the window is clearly higher than wide.</summary>
public sealed class HighPlace : Component
{
    const float Ratio = 1.2f;

    LayoutRect? canvas;
    (Vector2 At, Vector2 Size, Vector3 Scale) other;
    bool isHigh;

    /// <summary>Seen from its anchor.</summary>
    [Setting] public Vector2 At { get; set; }

    /// <summary>None for its usual one.</summary>
    [Setting] public Vector2 Size { get; set; }

    /// <summary>At 1 it leaves the scale to what moves it, such as a window's opening.</summary>
    [Setting] public float Scale { get; set; } = 1;

    public static bool IsHigh(Vector2 view) => view.Y > view.X * Ratio;

    protected override void OnCreate() => other = (At, Size == Vector2.Zero ? Object.Rect!.SizeDelta : Size, new Vector3(Scale));

    protected override void OnLateFrame()
    {
        canvas ??= Transform.Parent?.Object.GetInParents<Canvas>()?.Object.Rect;
        if (canvas is null || IsHigh(canvas.Size) == isHigh || Object.Rect is not { } rect)
            return;
        isHigh = !isHigh;
        var usual = (rect.AnchoredPosition, rect.SizeDelta, Transform.LocalScale);
        (rect.AnchoredPosition, rect.SizeDelta) = (other.At, other.Size);
        if (Scale != 1)
            Transform.LocalScale = other.Scale;
        other = usual;
    }
}
