namespace Tavi.Storage;

/// <summary>Writes files whole or not at all: a crash or a full disk leaves the old one as it was.</summary>
public static class SafeFile
{
    static readonly WorldLocal<bool> Full = new();

    /// <summary>Nothing more can be written, as if there were no room. For drivers.</summary>
    public static bool IsDiskFull { get => Full.Value; set => Full.Value = value; }

    /// <param name="makeRoom">Runs when the new file is complete, just before it takes its place.</param>
    public static void Write(string path, Action<FileStream> write, Action? makeRoom = null)
    {
        var complete = path + ".new";
        try
        {
            if (IsDiskFull)
                throw new IOException("The disk is full.");
            using (var file = new FileStream(complete, FileMode.Create))
            {
                write(file);
                file.Flush(flushToDisk: true);
            }
            makeRoom?.Invoke();
            File.Move(complete, path, overwrite: true);
        }
        catch
        {
            File.Delete(complete);
            throw;
        }
    }

    /// <summary>Deletes a file that is not needed any more. One that somebody else has open stays behind.</summary>
    public static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} stays behind", failure);
        }
    }
}
