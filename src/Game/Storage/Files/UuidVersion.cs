namespace Tavi.Storage;

/// <summary>How a UUID is made.</summary>
public enum UuidVersion
{
    /// <summary>From a name, with SHA-1.</summary>
    V3 = 3,

    /// <summary>By chance.</summary>
    V4 = 4,

    /// <summary>From a name, with MD5.</summary>
    V5 = 5
}
