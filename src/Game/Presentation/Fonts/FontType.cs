namespace Tavi.Presentation;

/// <summary>What letters are for.</summary>
public enum FontType
{
    Default = 0, Num = 1,

    /// <summary>There before anything is downloaded, for all languages.</summary>
    BuildIn = 2,

    PancakeFlag = 3, PancakePresent = 4
}
