using Tavi.Download;

namespace Tavi.Content;

/// <summary>
/// The folder of a published game: what comes with the program beside it, and what the game downloads from its own services.
/// </summary>
static class ReleaseFolder
{
    public static void Fill(string built, string packs, string folder)
    {
        // The builder's own marks stay here.
        Copy(built, Files.In(built)
            .Where(static file => ContentPacks.PackOf(file) is null && Path.GetExtension(file) is not (".built" or ".lock")),
            Path.Combine(folder, "content"));
        Copy(packs, Files.In(packs).Where(static file => !file.EndsWith(".from", StringComparison.Ordinal)), Path.Combine(folder, "packs"));
    }

    static void Copy(string from, IEnumerable<string> files, string to)
    {
        // What an earlier release had must not stay.
        if (Directory.Exists(to))
            Directory.Delete(to, recursive: true);
        foreach (var file in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(to, file))!);
            // A copy would have its rights, too, and what only the builder may read keeps other players out.
            File.WriteAllBytes(Path.Combine(to, file), File.ReadAllBytes(Path.Combine(from, file)));
        }
    }
}
