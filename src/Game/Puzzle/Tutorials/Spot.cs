using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>An area of the world that stays lit in the dark.</summary>
public readonly record struct Spot(Vector2 Min, Vector2 Max)
{
    public Vector2 Middle => (Min + Max) / 2;

    public Vector2 Size => Max - Min;

    /// <summary>Around an element of the display, wherever the size of the window has put it.</summary>
    public static Spot Around(Transform element, float margin = 0.1f)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        element.Rect!.GetWorldCorners(corners);
        return new Spot(corners[0].AsVector2() - new Vector2(margin), corners[2].AsVector2() + new Vector2(margin));
    }
}
