/*
 * Lists and reads the files below one folder straight from disk.
 */
namespace Tavi.Engine;

/// <summary>Content that lies in a folder.</summary>
public sealed class FolderSource(string folder) : IAssetSource
{
    public string Name => folder;

    /// <summary>
    /// A missing folder counts as empty, and backslashes become slashes so paths look alike on each
    /// system.
    /// </summary>
    public IEnumerable<string> Files => Directory.Exists(folder)
        ? Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
        : [];

    public byte[] Read(string file) => File.ReadAllBytes(Path.Combine(folder, file));

    public void Dispose() { }
}
