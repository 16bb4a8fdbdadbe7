namespace Tavi.Engine;

/// <summary>Where a program keeps its files.</summary>
/// <param name="Data">What must last: saves, settings, downloaded content.</param>
/// <param name="Cache">What can be fetched again.</param>
/// <param name="Content">What came with the program.</param>
public sealed record Folders(string Data, string Cache, string Content)
{
    /// <summary>The user's own places for a program of that name.</summary>
    public static Folders For(string program)
    {
        var own = Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), program);
        return In(own);
    }

    /// <summary>All within one folder, as for tests and drivers.</summary>
    public static Folders In(string folder)
    {
        var folders = new Folders(Path.Combine(folder, "data"), Path.Combine(folder, "cache"), FindContent());
        MakePrivate(folders.Data);
        MakePrivate(folders.Cache);
        return folders;
    }

    /// <summary>Makes a folder into which nobody else on this machine can look: whoever reads the keys in it is the player.</summary>
    static void MakePrivate(string folder)
    {
        Directory.CreateDirectory(folder);
        if (OperatingSystem.IsWindows())
            return;
        try
        {
            File.SetUnixFileMode(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Some disks know no owners, as those that are carried about.
            Log.Warning($"Others on this machine may look into {folder}", failure);
        }
    }

    /// <summary>Keeps the data for this program until it is closed. None while another one has them.</summary>
    /// <exception cref="IOException">Nothing can be written there.</exception>
    /// <exception cref="UnauthorizedAccessException">The same.</exception>
    public IDisposable? Claim()
    {
        var mark = Path.Combine(Data, "running");
        try
        {
            return new FileStream(mark, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (File.Exists(mark))
        {
            // So does a disk that nobody may write to.
            var probe = Path.Combine(Data, Guid.NewGuid().ToString());
            File.WriteAllBytes(probe, []);
            File.Delete(probe);
            return null;
        }
    }

    /// <summary>Content lies beside the program or, while it is worked on, in the project's "out" folder.</summary>
    static string FindContent()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, "content");
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory);
            folder is not null && !Directory.Exists(beside); folder = folder.Parent)
            if (Path.Combine(folder.FullName, "out", "content") is var built && Directory.Exists(built))
                return built;
        return beside;
    }
}
