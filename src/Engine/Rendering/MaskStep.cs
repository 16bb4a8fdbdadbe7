namespace Tavi.Engine;

/// <summary>How a batch deals with the current shape of sprite masks. There is one at a time, and at first it is empty.</summary>
public enum MaskStep : byte
{
    None,
    /// <summary>Begins a new shape, of these quads.</summary>
    Begin,
    /// <summary>Adds these quads to the shape; they are not seen themselves.</summary>
    Add,
    /// <summary>Shows only within the shape.</summary>
    Inside,
    /// <summary>Shows only outside the shape.</summary>
    Outside
}
