namespace Tavi.Engine;

/// <summary>How one character of a rich text is written.</summary>
/// <param name="Color">Replaces the text's colour.</param>
/// <param name="Scale">Times the text's size.</param>
public readonly record struct CharacterStyle(Color? Color, float Scale, bool Bold, bool Italic)
{
    public static readonly CharacterStyle Plain = new(null, 1, false, false);
}

/// <summary>
/// Reads marked-up text: &lt;color=red&gt;, &lt;color=#rrggbbaa&gt;, &lt;size=120%&gt;, &lt;b&gt;, &lt;i&gt;, nested at will. What looks
/// like a tag and is none is shown as it stands.
/// </summary>
public static class RichText
{
    static readonly Dictionary<string, Color> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Color.White, ["black"] = Color.Black, ["red"] = new(1, 0, 0), ["green"] = new(0, 0.5f, 0), ["blue"] = new(0, 0, 1),
        ["yellow"] = new(1, 0.92f, 0), ["orange"] = new(1, 0.65f, 0), ["purple"] = new(0.5f, 0, 0.5f), ["brown"] = new(0.65f, 0.16f, 0.16f),
        ["grey"] = new(0.5f, 0.5f, 0.5f), ["lime"] = new(0, 1, 0), ["cyan"] = new(0, 1, 1), ["magenta"] = new(1, 0, 1)
    };

    /// <summary>Gives each character outside tags to the list, spaces and line breaks included, with its style.</summary>
    public static void Read(string text, List<(char Character, CharacterStyle Style)> characters)
    {
        characters.Clear();
        var open = new Stack<(string Tag, CharacterStyle Before)>();
        var style = CharacterStyle.Plain;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '<' && text.IndexOf('>', i) is var end && end > i && Apply(text.AsSpan(i + 1, end - i - 1), open, ref style))
                i = end;
            else
                characters.Add((text[i], style));
        }
    }

    static bool Apply(ReadOnlySpan<char> tag, Stack<(string Tag, CharacterStyle Before)> open, ref CharacterStyle style)
    {
        if (tag is ['/', .. var closed])
        {
            if (open.Count == 0 || !closed.Equals(open.Peek().Tag, StringComparison.OrdinalIgnoreCase))
                return false;
            style = open.Pop().Before;
            return true;
        }
        var split = tag.IndexOf('=');
        var name = (split < 0 ? tag : tag[..split]).ToString().ToLowerInvariant();
        var value = split < 0 ? "" : tag[(split + 1)..].Trim('"').ToString();
        CharacterStyle? next = name switch
        {
            "b" => style with { Bold = true },
            "i" => style with { Italic = true },
            "color" when Names.TryGetValue(value, out var color) || Color.TryParse(value, out color) => style with { Color = color },
            "size" when value.EndsWith('%') && float.TryParse(value.AsSpan(..^1), Numbers.Float, Numbers.Plain, out var part) =>
                style with { Scale = part / 100 },
            _ => null
        };
        if (next is null)
            return false;
        open.Push((name, style));
        style = next.Value;
        return true;
    }
}
