namespace Tavi.Puzzle;

/// <summary>A cell's place: x to the right, y down from the top row. It may lie outside the board.</summary>
public readonly record struct BlockPosition(int X, int Y)
{
    public static readonly BlockPosition Zero = new(0, 0);

    public static BlockPosition operator +(BlockPosition a, BlockPosition b) => new(a.X + b.X, a.Y + b.Y);

    public static BlockPosition operator -(BlockPosition a, BlockPosition b) => new(a.X - b.X, a.Y - b.Y);

    /// <summary>The way to a neighbouring cell; none to one further away.</summary>
    public FlickDir DirectionTo(BlockPosition other)
    {
        foreach (var dir in FlickDirExtension.All)
            if (this + dir.Step() == other)
                return dir;
        return FlickDir.None;
    }
}
