using Tavi.Engine;

namespace Tavi.Content.Sounds.Recipes;

/// <summary>The common ground of all recipes: lines, with # before a comment, and phrases between commas.</summary>
static class RecipeText
{
    /// <summary>The lines that say something, without comments and spaces at their ends.</summary>
    public static IEnumerable<(int Number, string Text)> Lines(string text)
    {
        var number = 0;
        foreach (var line in text.ReplaceLineEndings("\n").Split('\n'))
        {
            number++;
            var end = 0;
            // A # inside a word is a sharp.
            while (end < line.Length && (line[end] != '#' || end > 0 && !char.IsWhiteSpace(line[end - 1])))
                end++;
            if (line[..end].TrimEnd() is { Length: > 0 } said)
                yield return (number, said);
        }
    }

    public static Phrase[] Phrases(string file, int line, string text)
        => [.. text.Split(',', StringSplitOptions.TrimEntries).Select(part => new Phrase(file, line, Words(part)))
            .Select(phrase =>
                phrase.Words.Length > 0 ? phrase : throw phrase.Wrong("There is nothing between two commas. Take one away."))];

    public static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Mistakes are noted, and the reading goes on.</summary>
    public static void Try(List<Mistake> mistakes, Action read)
    {
        try
        {
            read();
        }
        catch (RecipeException failure)
        {
            mistakes.AddRange(failure.Mistakes);
        }
    }

    /// <summary>A hint for a misspelled word, or nothing when no known word is like it.</summary>
    public static string Nearest(string word, IEnumerable<string> known) =>
        ContentTypes.Nearest(word, known, 1) is { } nearest ? $" Did you mean \"{nearest}\"?" : "";
}
