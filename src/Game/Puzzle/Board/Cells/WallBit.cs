namespace Tavi.Puzzle;

/// <summary>The sides of a cell that have a wall. Both neighbours know of the wall between them.</summary>
[Flags]
public enum WallBit
{
    None = 0, Top = 1, Under = 2, Left = 4, Right = 8
}
