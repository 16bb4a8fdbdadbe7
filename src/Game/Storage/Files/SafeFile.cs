namespace Tavi.Storage;

/// <summary>
/// Writes files whole or not at all: a crash or a full disk leaves the old one as it was. A backup program or a virus scanner may have any
/// of them open for a moment: that is waited for.
/// </summary>
public static class SafeFile
{
    const int MostTries = 10;

    static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(100);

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
            Move(complete, path);
        }
        catch
        {
            File.Delete(complete);
            throw;
        }
    }

    /// <exception cref="IOException">It cannot be read, also a moment later.</exception>
    /// <exception cref="UnauthorizedAccessException">The same.</exception>
    public static byte[] Read(string path)
    {
        byte[] content = [];
        Insist(() => content = File.ReadAllBytes(path));
        return content;
    }

    /// <summary>Gives a file another name, in place of the one that has it.</summary>
    public static void Move(string from, string to) => Insist(() => File.Move(from, to, overwrite: true));

    static void Insist(Action work)
    {
        for (var tries = 1; ; tries++)
            try
            {
                work();
                return;
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException && tries < MostTries)
            {
                Thread.Sleep(Pause);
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
