/*
 * Gives a test a temporary folder that goes with all its files on Dispose, and finds the project's
 * content by climbing from the test binaries to the folder that holds Tavi.slnx.
 */
namespace Tavi.Tests;

/// <summary>A folder of its own for one test.</summary>
public sealed class Folder : IDisposable
{
    /// <summary>The game's own content.</summary>
    public static string Content { get; } = Find("content");

    public string Path { get; } = Directory.CreateTempSubdirectory("tavi-").FullName;

    public string this[string file] => System.IO.Path.Combine(Path, file);

    public void Write(string file, string text)
    {
        // The name may lead through folders that do not exist yet, and writing would fail without
        // them.
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(this[file])!);
        File.WriteAllText(this[file], text);
    }

    static string Find(string name)
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        // Above the root of the drive there is no parent, which ends the search with an exception.
        while (!File.Exists(System.IO.Path.Combine(folder.FullName, "Tavi.slnx")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The tests run outside of the project.");
        return System.IO.Path.Combine(folder.FullName, name);
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
