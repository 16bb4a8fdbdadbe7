namespace Tavi.Puzzle;

/// <summary>The colour by which pieces match. Pink pieces match as orange; pink is the flowers' own.</summary>
public enum MatchColor
{
    None = 0, Red = 1, Purple = 2, Green = 3, Yellow = 4, Blue = 5, Orange = 6, Pink = 7
}

public static class MatchColorExtension
{
    public static bool IsNone(this MatchColor color) => color == MatchColor.None;

    public static bool IsExist(this MatchColor color) => color != MatchColor.None;
}
