namespace Tavi.Engine;

/// <summary>A place that holds files of content: a folder or a pack.</summary>
public interface IAssetSource : IDisposable
{
    /// <summary>For messages.</summary>
    string Name { get; }

    /// <summary>The paths of all files, with slashes and extensions.</summary>
    IEnumerable<string> Files { get; }

    /// <summary>The content of one of the files. Any thread may ask.</summary>
    byte[] Read(string file);
}
