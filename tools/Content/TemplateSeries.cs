namespace Tavi.Content;

/// <summary>
/// Templates that differ in a few words, from one file: its name holds "{word}", and its first lines tell what stands there. Each line
/// <c>each who: Lily Jack; id: 1 5</c> is a list of columns; several lines are multiplied.
/// </summary>
static class TemplateSeries
{
    const string Begin = "each ";

    public static bool Is(string file) => file.Contains('{') && file.EndsWith(".tpl", StringComparison.Ordinal);

    public static IEnumerable<(string File, string Text)> Make(string file, string text, List<Mistake> mistakes)
    {
        var lines = text.Split('\n');
        var series = new List<Dictionary<string, string>> { new() };
        for (var i = 0; i < lines.Length && lines[i].StartsWith(Begin, StringComparison.Ordinal); i++)
        {
            var columns = Columns(lines[i][Begin.Length..]);
            if (columns is null)
            {
                mistakes.Add(new Mistake(file, i + 1, "each reads: name: value value; other: value value, with equally many values"));
                return [];
            }
            series = [.. series.SelectMany(before => columns.Select(column => before.Concat(column).ToDictionary()))];
            // Remarks in their place, so that a mistake is told with the right line.
            lines[i] = $"// {file}";
        }
        var rest = string.Join('\n', lines);
        return series.Select(words => (Fill(file, words), Fill(rest, words)));
    }

    static List<Dictionary<string, string>>? Columns(string line)
    {
        var lists = line.Split(';').Select(static list => list.Split(':', 2)).ToList();
        if (lists.Exists(static list => list.Length != 2))
            return null;
        var named = lists.ConvertAll(
            static list => (Name: list[0].Trim(), Values: list[1].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)));
        return named.TrueForAll(list => list.Values.Length == named[0].Values.Length)
            ? [.. Enumerable.Range(0, named[0].Values.Length)
                .Select(i => named.ToDictionary(static list => list.Name, list => list.Values[i]))]
            : null;
    }

    static string Fill(string text, Dictionary<string, string> words) =>
        words.Aggregate(text, static (filled, word) => filled.Replace($"{{{word.Key}}}", word.Value));
}
