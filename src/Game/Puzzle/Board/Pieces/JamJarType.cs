namespace Tavi.Puzzle;

/// <summary>The colour that a jam jar collects.</summary>
public enum JamJarType
{
    None = 0, Empty = 1, Red = 2, Purple = 3, Green = 4, Yellow = 5, Blue = 6, Pink = 7, Flower = 8, Random = 9
}
