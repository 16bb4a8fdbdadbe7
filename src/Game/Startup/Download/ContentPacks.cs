namespace Tavi.Download;

/// <summary>
/// Which content comes with the program and which is downloaded: by the first folder of its path. The builder packs by it, and the game
/// looks only at the rest of what lies beside the program.
/// </summary>
public static class ContentPacks
{
    const string Pages = "pages/";

    /// <summary>The packs by their names on the server.</summary>
    public static readonly (string FileName, string[] Folders)[] All =
    [
        ("5f0f6a0e-6c3c-4f57-9d1e-0c4ad9a1b001", ["Puzzle", "Resident", "Data", "BackGround"]),
        ("5f0f6a0e-6c3c-4f57-9d1e-0c4ad9a1b002", ["Adventure", "Character", "Item", "Other"]),
        ("5f0f6a0e-6c3c-4f57-9d1e-0c4ad9a1b003", ["Sound"])
    ];

    /// <summary>The pack of a file; none for what comes with the program.</summary>
    public static string? PackOf(string file)
    {
        // Common pages of pictures carry the folder's name with a number.
        var path = file.StartsWith(Pages, StringComparison.Ordinal) ? file[Pages.Length..] : file;
        var top = path.Split('/')[0].Split('.')[0].TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');
        return path == "sprites.index" ? null : Array.Find(All, pack => pack.Folders.Contains(top)).FileName;
    }

    /// <summary>The lines of a picture index that belong to one pack.</summary>
    public static string IndexOf(string index, string? pack) =>
        string.Join('\n', index.Split('\n', StringSplitOptions.RemoveEmptyEntries).Where(line => PackOf(line.Split('\t')[1]) == pack))
            + "\n";
}
