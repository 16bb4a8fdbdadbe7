/*
 * Makes a new temporary directory for each instance, resolves names below it, creates the folders
 * a written file needs, and deletes everything when disposed.
 */
namespace Tavi.Tests;

/// <summary>A folder of its own for one test.</summary>
public sealed class Folder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("tavi-").FullName;

    public string this[string file] => System.IO.Path.Combine(Path, file);

    public void Write(string file, string text)
    {
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(this[file])!);
        File.WriteAllText(this[file], text);
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
