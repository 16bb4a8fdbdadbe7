namespace Tavi.Engine;

/// <summary>Something loaded from content that any number of objects share.</summary>
public interface IAsset
{
    /// <summary>The resource path, for messages.</summary>
    string Name { get; }
}
