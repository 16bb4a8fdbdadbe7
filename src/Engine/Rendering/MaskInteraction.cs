namespace Tavi.Engine;

/// <summary>Where a picture shows when sprite masks reach its place in the order.</summary>
public enum MaskInteraction
{
    /// <summary>Everywhere: masks do not matter.</summary>
    None,
    InsideMasks,
    OutsideMasks
}
