namespace Tavi.Storage;

/// <summary>
/// Plain copies of encrypted packs, which can be read quickly at any place. A copy is gone as soon as its stream is closed.
/// </summary>
static class PackCache
{
    static string Folder => Path.Combine(World.Current.Folders.Cache, "packs");

    /// <summary>Takes away what a run that crashed has left behind.</summary>
    public static void Clear()
    {
        Directory.CreateDirectory(Folder);
        foreach (var file in Directory.EnumerateFiles(Folder))
            SafeFile.TryDelete(file);
    }

    /// <summary>Copies all of a pack. This takes its time: call it beside the frames.</summary>
    public static Stream Expand(Stream pack)
    {
        var copy = new FileStream(Path.Combine(Folder, Guid.NewGuid().ToString()), new FileStreamOptions
        {
            Mode = FileMode.CreateNew, Access = FileAccess.ReadWrite, Share = FileShare.None,
            Options = FileOptions.DeleteOnClose | FileOptions.RandomAccess, PreallocationSize = pack.Length
        });
        try
        {
            pack.CopyTo(copy);
            copy.Position = 0;
            return copy;
        }
        catch
        {
            copy.Dispose();
            throw;
        }
    }
}
