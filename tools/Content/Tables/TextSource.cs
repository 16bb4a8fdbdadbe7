using Tavi.MasterData;
using Tavi.Puzzle;

namespace Tavi.Content.Tables;

/// <summary>
/// Reads a file of texts: an id, the English words on its line, the Japanese ones on the next, further in. "prefix …"
/// begins all ids below it.
/// </summary>
static class TextSource
{
    /// <summary>The same below the steps of a lesson. An id alone is said there too, but written elsewhere.</summary>
    public static IEnumerable<SourceRow> ReadLesson(string file, string text, List<Mistake> mistakes)
    {
        const string Indent = "  ";
        return Read(file, string.Join('\n', text.Split('\n').Select(static line =>
            line.StartsWith(Indent, StringComparison.Ordinal)
                && line.Trim().Contains(' ') | line.StartsWith(Indent + Indent, StringComparison.Ordinal)
                ? line[Indent.Length..]
                : "")), mistakes, Lesson.TextPrefix);
    }

    public static IEnumerable<SourceRow> Read(string file, string text, List<Mistake> mistakes, string prefix = "")
    {
        var lines = text.Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i].TrimEnd();
            if (line.Length == 0 || line.TrimStart().StartsWith("//", StringComparison.Ordinal))
                continue;
            var number = i + 1;
            if (line[0] == ' ')
            {
                mistakes.Add(new Mistake(file, number, "this line belongs to no text; an id stands at the very beginning of its line"));
                continue;
            }
            var parts = line.Split(' ', 2, StringSplitOptions.TrimEntries);
            if (parts[0] == "prefix")
            {
                prefix = parts.ElementAtOrDefault(1) ?? "";
                continue;
            }
            var id = prefix + parts[0];
            var japanese = i + 1 < lines.Length && lines[i + 1].StartsWith(' ') ? lines[++i].Trim() : "";
            if (parts.Length < 2 || japanese.Length == 0)
                mistakes.Add(new Mistake(file, number, $"{id} lacks its " + (parts.Length < 2
                    ? "English words: they stand behind the id"
                    : "Japanese words: they stand on the next line, further in")));
            yield return Row(number, id, parts.ElementAtOrDefault(1) ?? "", japanese);
        }
    }

    /// <summary>A text as the game will have it.</summary>
    public static SourceRow Row(int line, string id, string english, string japanese)
    {
        var (upper, lower) = Texts.StringToUperAndLower(id);
        return new SourceRow(line, new Dictionary<string, string> { [nameof(Texts.TextID)] = id })
        {
            // The letters' own dots stand at half height, as Japanese readers expect them.
            Record = new Texts(0, upper, lower, id, japanese.Replace("\\n", "\n"),
                english.Replace("…", "...").Replace('\'', '’').Replace("\\n", "\n"))
        };
    }
}
