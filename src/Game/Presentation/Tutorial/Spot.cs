using System.Numerics;

namespace Tavi.Presentation;

/// <summary>An area of the world that stays lit in the dark.</summary>
/// <param name="Element">The element of the display that it surrounds; none for cells.</param>
public readonly record struct Spot(Vector2 Min, Vector2 Max, Transform? Element = null)
{
    public Vector2 Middle => (Min + Max) / 2;

    public Vector2 Size => Max - Min;

    public bool Holds(Vector2 point) => point.X > Min.X && point.X < Max.X && point.Y > Min.Y && point.Y < Max.Y;

    /// <summary>They lie over each other, or nearer to each other than that.</summary>
    public bool Touches(Spot other, float margin) => Min.X - margin < other.Max.X && Max.X + margin > other.Min.X
        && Min.Y - margin < other.Max.Y && Max.Y + margin > other.Min.Y;

    /// <summary>The same, and as far beyond it.</summary>
    public Spot Reaching(Vector2 way) => this with { Min = Vector2.Min(Min, Min + way), Max = Vector2.Max(Max, Max + way) };

    /// <summary>The same where its element is now: another size of the window has put it elsewhere.</summary>
    public Spot Current => Element is null ? this : Around(Element);

    /// <summary>Around an element of the display, wherever the size of the window has put it.</summary>
    public static Spot Around(Transform element)
    {
        var margin = new Vector2(0.1f);
        Span<Vector3> corners = stackalloc Vector3[4];
        element.Rect!.GetWorldCorners(corners);
        return new Spot(corners[0].AsVector2() - margin, corners[2].AsVector2() + margin, element);
    }
}
