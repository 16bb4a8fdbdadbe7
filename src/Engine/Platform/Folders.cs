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
        var own = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), program);
        return In(own);
    }

    /// <summary>All within one folder, as for tests and drivers.</summary>
    public static Folders In(string folder)
    {
        var folders = new Folders(Path.Combine(folder, "data"), Path.Combine(folder, "cache"), Path.Combine(AppContext.BaseDirectory, "content"));
        Directory.CreateDirectory(folders.Data);
        Directory.CreateDirectory(folders.Cache);
        return folders;
    }
}
