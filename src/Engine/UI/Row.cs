/*
 * Adds up the children's scaled sizes along the line and takes the largest across it; Place then
 * goes through the same list, moving its corner on by each child's size and the gap.
 */
using System.Numerics;

namespace Tavi.Engine;

/// <summary>The children in one line, beside or below one another.</summary>
public sealed class Row : LayoutGroup
{
    [Setting] public float Gap { get; set; }

    /// <summary>From top to bottom instead of from left to right.</summary>
    [Setting] public bool Stands { get; set; }

    protected override Vector2 Measure(List<LayoutRect> children, Vector2 room)
    {
        // Three children have two gaps; an empty list has none, not minus one.
        var (along, across) = (Gap * Math.Max(0, children.Count - 1), 0f);
        foreach (var child in children)
        {
            var size = SizeOf(child);
            along += Stands ? size.Y : size.X;
            across = Math.Max(across, Stands ? size.X : size.Y);
        }
        return Stands ? new Vector2(across, along) : new Vector2(along, across);
    }

    protected override void Place(List<LayoutRect> children, Vector2 topLeft, Vector2 size)
    {
        foreach (var child in children)
        {
            var own = SizeOf(child);
            // Across the line, y runs up: a Lean.Y of 1 puts a child at the top, 0 at the bottom.
            Put(child, topLeft + (Stands ? new Vector2((size.X - own.X) * Lean.X, 0) : new Vector2(0, -(size.Y - own.Y) * (1 - Lean.Y))));
            topLeft += Stands ? new Vector2(0, -own.Y - Gap) : new Vector2(own.X + Gap, 0);
        }
    }
}
