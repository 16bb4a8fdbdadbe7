namespace Tavi.Storage;

/// <summary>Which bit of a byte a check sum takes first.</summary>
public enum CRCbitFeed
{
    /// <summary>The highest.</summary>
    Left = 0,

    /// <summary>The lowest.</summary>
    Right = 1
}
