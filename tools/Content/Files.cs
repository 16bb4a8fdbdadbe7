namespace Tavi.Content;

/// <summary>Small helps for going through folders.</summary>
static class Files
{
    /// <summary>The files of a kind below a folder, relative to it, always in the same order.</summary>
    public static IEnumerable<string> In(string folder, params string[] extensions) => !Directory.Exists(folder)
        ? []
        : Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Where(file => extensions.Length == 0 || extensions.Contains(Path.GetExtension(file)))
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal);

    /// <summary>A file that stays as it is keeps its time, so that nothing that depends on it is made again.</summary>
    public static void WriteIfChanged(string file, string text)
    {
        if (File.Exists(file) && File.ReadAllText(file) == text)
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
