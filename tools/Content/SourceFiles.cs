using System.Text.RegularExpressions;

namespace Tavi.Content;

/// <summary>
/// Finds the file that people have written behind the one that a mistake names: the class in the code, the series that has made a template
/// or a picture, the scene that has become a script. All are named as seen from the project's folder.
/// </summary>
sealed partial class SourceFiles(string project)
{
    readonly Lazy<ILookup<string, string>> code =
        new(() => Files.In(Path.Combine(project, "src"), ".cs").ToLookup(static file => Path.GetFileName(file)));

    /// <summary>The same mistakes, each once: a series makes it in all its files.</summary>
    public IReadOnlyList<Mistake> Find(IEnumerable<Mistake> mistakes) => [.. mistakes.Select(Find).Distinct()];

    Mistake Find(Mistake mistake)
    {
        if (mistake.File.EndsWith(".cs", StringComparison.Ordinal))
            return InCode(mistake);
        if (File.Exists(Path.Combine(project, mistake.File)))
            return mistake;
        var file = mistake.File.EndsWith(".lua", StringComparison.Ordinal)
            && Path.ChangeExtension(Path.GetFileName(mistake.File), ".scene") is var scene && Has($"{Scenes.SceneSet.Folder}/{scene}")
                ? $"{Scenes.SceneSet.Folder}/{scene}" : mistake.File;
        return mistake with { File = "content/" + (Has(file) ? file : SeriesOf(file) ?? file) };
    }

    bool Has(string file) => File.Exists(Path.Combine(project, "content", file));

    /// <summary>A file such as "LawnMower_{way}.tpl" makes "LawnMower_Up.tpl".</summary>
    string? SeriesOf(string file)
    {
        var (folder, name) = (Path.GetDirectoryName(file) ?? "", Path.GetFileName(file));
        var place = Path.Combine(project, "content", folder);
        return !Directory.Exists(place) ? null : Directory.EnumerateFiles(place, "*{*").Select(static series => Path.GetFileName(series))
            .Where(series => Regex.IsMatch(name, $"^{Word().Replace(Regex.Escape(series), ".+")}$"))
            .OrderByDescending(static series => series.Length).Select(series => $"{folder}/{series}").FirstOrDefault();
    }

    /// <summary>The line is the first that has something which the text names.</summary>
    Mistake InCode(Mistake mistake)
    {
        var name = Path.GetFileNameWithoutExtension(mistake.File);
        if ((code.Value[mistake.File].FirstOrDefault() ?? code.Value.SelectMany(static file => file)
            .FirstOrDefault(file => Declares(File.ReadAllText(Path.Combine(project, "src", file)), name))) is not { } found)
            return mistake;
        var lines = File.ReadAllLines(Path.Combine(project, "src", found));
        var line = Names().Matches(mistake.Text).Select(static name => name.Groups.Values.Last(static part => part.Success).Value)
            .Select(name => Array.FindIndex(lines, text => Regex.IsMatch(text, $@"\b{name}\b"))).FirstOrDefault(static line => line >= 0);
        return mistake with { File = "src/" + found, Line = line + 1 };

        static bool Declares(string text, string name) => Regex.IsMatch(text, $@"\b(class|record|enum|interface) {name}\b");
    }

    [GeneratedRegex(@"\\\{\w+}")]
    private static partial Regex Word();

    /// <summary>The last part of what stands in quotes or behind a dot, or a word that begins with a capital.</summary>
    [GeneratedRegex("""[\w./]+[/.](\w+)|"(\w+)"|\b([A-Z]\w+)""")]
    private static partial Regex Names();
}
