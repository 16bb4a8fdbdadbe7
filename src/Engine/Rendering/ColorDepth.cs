namespace Tavi.Engine;

/// <summary>How finely a render texture keeps its colours.</summary>
public enum ColorDepth
{
    /// <summary>Eight bits a channel, 0 to 1.</summary>
    Bytes,
    /// <summary>Half floats, which also keep what lies beyond 1.</summary>
    HalfFloats
}
