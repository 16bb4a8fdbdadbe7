namespace Tavi.Puzzle;

/// <summary>A direction on the screen: up leads to the row above.</summary>
public enum FlickDir
{
    None = 0, Up = 1, Down = 2, Left = 3, Right = 4
}

public static class FlickDirExtension
{
    public static readonly FlickDir[] All = [FlickDir.Up, FlickDir.Down, FlickDir.Left, FlickDir.Right];

    public static FlickDir Reverse(this FlickDir dir) => dir switch
    {
        FlickDir.Up => FlickDir.Down,
        FlickDir.Down => FlickDir.Up,
        FlickDir.Left => FlickDir.Right,
        FlickDir.Right => FlickDir.Left,
        _ => FlickDir.None
    };

    /// <summary>The way to the neighbouring cell.</summary>
    public static BlockPosition Step(this FlickDir dir) => dir switch
    {
        FlickDir.Up => new(0, -1),
        FlickDir.Down => new(0, 1),
        FlickDir.Left => new(-1, 0),
        FlickDir.Right => new(1, 0),
        _ => BlockPosition.Zero
    };

    /// <summary>The side of a cell that lies that way.</summary>
    public static WallBit Side(this FlickDir dir) => dir switch
    {
        FlickDir.Up => WallBit.Top,
        FlickDir.Down => WallBit.Under,
        FlickDir.Left => WallBit.Left,
        FlickDir.Right => WallBit.Right,
        _ => WallBit.None
    };
}
