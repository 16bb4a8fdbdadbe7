using System.Numerics;

namespace Tavi.Engine;

/// <summary>An upright rectangle; whether y runs up or down is the owner's matter.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Vector2 Min => new(X, Y);

    public Vector2 Max => new(X + Width, Y + Height);

    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public bool Contains(Vector2 point) => point.X >= X && point.X < X + Width && point.Y >= Y && point.Y < Y + Height;

    /// <summary>The common part; empty when there is none.</summary>
    public Rect Within(Rect other)
    {
        var min = Vector2.Max(Min, other.Min);
        var size = Vector2.Max(Vector2.Zero, Vector2.Min(Max, other.Max) - min);
        return new Rect(min.X, min.Y, size.X, size.Y);
    }
}
