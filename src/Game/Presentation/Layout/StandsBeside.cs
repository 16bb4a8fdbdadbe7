using System.Numerics;

namespace Tavi.Presentation;

/// <summary>
/// Stands to the right of the window to which it belongs, or below it, wherever it finds more room. What belongs to the left stands on the
/// picture's lower edge, and is left out where there is no room.
/// </summary>
public sealed class StandsBeside : Component
{
    const float Margin = 0.95f;

    [Setting] public bool IsLeft { get; set; }

    LayoutRect? canvas;
    Vector2 seen;

    protected override void OnLateFrame()
    {
        canvas ??= Object.GetInParents<Canvas>()?.Object.Rect;
        if (canvas is null || canvas.Size == seen)
            return;
        seen = canvas.Size;
        var (window, own) = (Transform.Parent!.Object.Rect!.Size, Object.Rect!.Size);
        var room = (seen - window) / 2;
        var (right, below) = (Math.Min(1, room.X * Margin / own.X), Math.Min(1, room.Y * Margin / own.Y));
        Transform.LocalScale = new Vector3(IsLeft ? right >= below ? right : 0 : Math.Max(right, below));
        Transform.LocalPosition = IsLeft ? new Vector3(-(window.X + room.X) / 2, (own.Y * right - seen.Y) / 2, 0) : right >= below
            ? new Vector3((window.X + room.X) / 2, 0, 0)
            : new Vector3(0, -(window.Y + room.Y) / 2, 0);
    }
}
