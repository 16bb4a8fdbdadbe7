namespace Tavi.Framework;

/// <summary>What the resource cache knows of one resource.</summary>
public sealed class ResourceData
{
    public string Name => System.IO.Path.GetFileName(Path);

    /// <summary>The key: small letters, no extension.</summary>
    public required string Path { get; init; }

    public LoadCategory Category { get; set; }

    public LoadType Type { get; init; }

    public object? Asset { get; set; }

    /// <summary>References that callers hold.</summary>
    public int ReferenceCount { get; set; }

    public LoadStatus LoadStatus { get; set; }

    /// <summary>It came from a downloaded pack.</summary>
    public bool AssetBundle { get; init; }

    public bool IsFinished => LoadStatus is LoadStatus.SUCCESS or LoadStatus.FAILURE;
}
