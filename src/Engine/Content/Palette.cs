namespace Tavi.Engine;

/// <summary>The named colours of a look. A name may carry an opacity in hundredths: <c>cream/50</c>.</summary>
public sealed class Palette
{
    readonly Dictionary<string, Color> colors = new() { ["white"] = Color.White, ["black"] = Color.Black, ["clear"] = Color.Clear };

    public IReadOnlyDictionary<string, Color> Colors => colors;

    /// <summary>Takes in the lines of a palette file, each a name and a colour.</summary>
    public void Add(string file, string text, List<Mistake> mistakes)
    {
        foreach (var line in ContentText.Read(file, text, mistakes))
            if (line.Words.Count == 2 && Color.TryParse(line.Words[1], out var color))
                colors[line.First] = color;
            else
                mistakes.Add(new Mistake(file, line.Number, "a line of a palette is a name and a colour such as #ffc04d"));
    }

    /// <exception cref="FormatException">The word is no colour.</exception>
    public Color Read(string word)
    {
        if (Color.TryParse(word, out var color))
            return color;
        var slash = word.IndexOf('/');
        var name = slash < 0 ? word : word[..slash];
        if (!colors.TryGetValue(name, out color))
            throw new FormatException(
                $"\"{word}\" is neither a colour such as #ffc04d nor a name of the palette{ContentTypes.Closest(name, colors.Keys)}");
        return slash < 0 ? color : color.WithAlpha(ValueReader.Number(word[(slash + 1)..]) / 100);
    }
}
