namespace Tavi.Puzzle;

/// <summary>What earth holds.</summary>
public enum SoilKind
{
    None = 0,

    /// <summary>A piece.</summary>
    Soil = 1,

    Emerald_S = 2, Emerald_L = 3
}
