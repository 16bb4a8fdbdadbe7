/*
 * Counts the columns in Measure and keeps the number for Place, so Measure has to run first, as it
 * does in Arrange.
 */
using System.Numerics;

namespace Tavi.Engine;

/// <summary>The children in rows of equal cells.</summary>
public sealed class Grid : LayoutGroup
{
    [Setting] public Vector2 Cell { get; set; } = new(100);

    [Setting] public Vector2 Gap { get; set; }

    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    [Setting] public int Columns { get; set; }

    int columns = 1;

    protected override Vector2 Measure(List<LayoutRect> children, Vector2 room)
    {
        // The last cell needs no gap, so the room is given one more: 320 with cells of 100 and
        // gaps of 10 makes 330 / 110 = 3.
        columns = Columns > 0 ? Columns : Math.Max(1, (int)((room.X + Gap.X + 0.01f) / (Cell.X + Gap.X)));
        var rows = (children.Count + columns - 1) / columns;
        var wide = Math.Min(columns, children.Count);
        // With no children, taking off the gap would leave a negative size.
        return Vector2.Max(Vector2.Zero, new Vector2(wide, rows) * (Cell + Gap) - Gap);
    }

    protected override void Place(List<LayoutRect> children, Vector2 topLeft, Vector2 size)
    {
        for (var i = 0; i < children.Count; i++)
        {
            children[i].Resize(Cell);
            Put(children[i], topLeft + new Vector2(i % columns, -(i / columns)) * (Cell + Gap));
        }
    }
}
