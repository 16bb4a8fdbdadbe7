namespace Tavi.Puzzle;

/// <summary>
/// A buried gnome by its number in a stage: four of each size, from 1 for one that covers 1 × 2 cells to 16 for 8 × 4. Of each size one
/// stands, one stands on its head, and two lie.
/// </summary>
public readonly record struct GnomeType(int Number)
{
    public const int Last = 16;

    /// <summary>0 to 3.</summary>
    public int Size => (Number - 1) / 4;

    /// <summary>Quarter turns to the left from where it stands upright.</summary>
    public int Turns => ((Number - 1) % 4) switch
    {
        0 => 0,
        1 => 2,
        2 => 1,
        _ => 3
    };

    public bool IsLying => Turns % 2 == 1;

    /// <summary>The cells that it covers, to the right and downward.</summary>
    public int Width => (Size + 1) * (IsLying ? 2 : 1);

    public int Height => (Size + 1) * (IsLying ? 1 : 2);
}
