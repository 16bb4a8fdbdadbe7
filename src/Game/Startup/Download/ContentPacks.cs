using System.Globalization;
using System.Text.RegularExpressions;

namespace Tavi.Download;

/// <summary>
/// Which content comes with the program and which is downloaded: by the first folder of its path. The builder packs by it, and the game
/// looks only at the rest of what lies beside the program. Pictures that nobody sees before a later casefile begins have packs of their
/// own, which are fetched when it does.
/// </summary>
public static partial class ContentPacks
{
    const string Pages = "pages/";

    /// <summary>The packs by their names on the server. Those of a later casefile hold pictures of all these folders.</summary>
    public static readonly (string FileName, string[] Folders, int Casefile)[] All =
    [
        ("5f0f6a0e-6c3c-4f57-9d1e-0c4ad9a1b001", ["Puzzle", "Resident", "Data", "BackGround"], 0),
        ("5f0f6a0e-6c3c-4f57-9d1e-0c4ad9a1b002", ["Adventure", "Character", "Item", "Other"], 0),
        ("5f0f6a0e-6c3c-4f57-9d1e-0c4ad9a1b003", ["Sound"], 0),
        ("5f0f6a0e-6c3c-4f57-9d1e-0c4ad9a1b011", [], 1),
        ("5f0f6a0e-6c3c-4f57-9d1e-0c4ad9a1b012", [], 2)
    ];

    /// <summary>Pictures that do not have their casefile in their names.</summary>
    static readonly (string Path, int Casefile)[] Later =
    [
        ("BackGround/BG_0009", 1), ("BackGround/BG_AREA_0009", 1), ("BackGround/BG_EXCHANGE", 2), ("Character/People/Wren/", 2)
    ];

    /// <summary>The pack of a file; none for what comes with the program.</summary>
    public static string? PackOf(string file)
    {
        if (file == "sprites.index")
            return null;
        var isPage = file.StartsWith(Pages, StringComparison.Ordinal);
        var path = isPage ? file[Pages.Length..] : file;
        // Common pages of pictures carry the folder's name with a number.
        var top = path.Split('/')[0].Split('.')[0].TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');
        return isPage && CasefileOf(path) is > 0 and var casefile
            ? Array.FindLast(All, pack => pack.Casefile <= casefile).FileName
            : Array.Find(All, pack => pack.Folders.Contains(top)).FileName;
    }

    /// <summary>What names the common pages on which a picture may stand.</summary>
    public static string PagesOf(string picture) =>
        (CasefileOf(picture) is > 0 and var casefile ? $"S001_F{casefile:D3}/" : "") + picture.Split('/')[0];

    /// <summary>The lines of a picture index that belong to one pack.</summary>
    public static string IndexOf(string index, string? pack) =>
        string.Join('\n', index.Split('\n', StringSplitOptions.RemoveEmptyEntries).Where(line => PackOf(line.Split('\t')[1]) == pack))
            + "\n";

    /// <summary>The casefile with which a picture or page is first seen, counted from 0. Menus show the titles of all.</summary>
    public static int CasefileOf(string path) =>
        path.Contains("CaseFileTitle", StringComparison.Ordinal) ? 0
        : Casefile().Match(path) is { Success: true } named ? int.Parse(named.Groups[1].Value, CultureInfo.InvariantCulture)
        : Array.Find(Later, later => path.StartsWith(later.Path, StringComparison.Ordinal)).Casefile;

    [GeneratedRegex(@"S\d{3}_F(\d{3})")]
    private static partial Regex Casefile();
}
