using System.Globalization;
using System.Text.Json;
using System.Xml.Linq;
using Tavi.Engine;

namespace Tavi.Content.Pictures;

/// <summary>
/// The ready drawings of the package, by name, and the changes that a picture makes to them: parts left out (<c>only</c>, <c>without</c>),
/// the whole in another colour (<c>tint</c>), and single parts changed by elements within:
/// <c>&lt;part of="3 5-6" tint="…"/></c>, where any other attribute goes to the part itself.
/// </summary>
public sealed class EmojiDrawings(string packages)
{
    /// <summary>Width and height of every drawing in its own units.</summary>
    public const float Size = 32;

    static readonly string[] Known =
    [
        "name", "x", "y", "size", "width", "height", "only", "without",
        "tint", "opacity", "filter", "style", "clip-path", "mask", "transform"
    ];

    // They are a hundred megabytes: only what is asked for becomes text.
    readonly Lazy<JsonElement> icons =
        new(() => JsonDocument.Parse(File.ReadAllBytes(Path.Combine(packages, "@iconify-json/fluent-emoji/icons.json")))
            .RootElement.GetProperty("icons"));

    public IEnumerable<string> Names => icons.Value.EnumerateObject().Select(static icon => icon.Name);

    /// <summary>Zero when there is no such drawing.</summary>
    public int CountParts(string name) => BodyOf(name) is { } body ? Parts(Parse(body)).Count : 0;

    /// <param name="mark">Keeps the drawing's ids apart from others.</param>
    /// <exception cref="FormatException">There is no such drawing, part or change.</exception>
    public IEnumerable<XNode> Draw(XElement element, string mark)
    {
        if (element.Attributes().FirstOrDefault(static a => !Known.Contains(a.Name.LocalName)) is { } unknown)
            throw new FormatException($"an emoji has no \"{unknown.Name}\"{ContentTypes.Closest(unknown.Name.LocalName, Known)}");
        var name = element.Attribute("name")?.Value ?? throw new FormatException("an emoji needs a name");
        var body = BodyOf(name) ?? throw new FormatException($"there is no drawing \"{name}\"{ContentTypes.Closest(name, Names)}");
        var drawing = Parse(PictureSource.MarkIds(body, mark));
        var parts = Parts(drawing);
        if (element.Attribute("tint")?.Value is { } tint)
            Tint.Apply(drawing, parts, Read(tint));
        foreach (var change in element.Elements())
            Change(drawing, parts, change);
        if (element.Attribute("only")?.Value is { } only)
            parts.Except(Choose(parts, only)).ToList().ForEach(static part => part.Remove());
        if (element.Attribute("without")?.Value is { } without)
            Choose(parts, without).ForEach(static part => part.Remove());
        return drawing.Nodes();
    }

    string? BodyOf(string name) => icons.Value.TryGetProperty(name, out var icon) ? icon.GetProperty("body").GetString() : null;

    static XElement Parse(string body) =>
        XElement.Parse($"<svg xmlns=\"http://www.w3.org/2000/svg\" xmlns:xlink=\"http://www.w3.org/1999/xlink\">{body}</svg>");

    /// <summary>Most drawings are one group; its members are the parts.</summary>
    static List<XElement> Parts(XElement drawing) =>
        [.. (drawing.Elements().FirstOrDefault(static e => e.Name.LocalName == "g") ?? drawing).Elements()
            .Where(static e => e.Name.LocalName != "defs")];

    static void Change(XElement drawing, List<XElement> parts, XElement change)
    {
        if (change.Name.LocalName != "part" || change.Attribute("of")?.Value is not { } numbers)
            throw new FormatException("within an emoji stand its changed parts: <part of=\"2 4-5\" …/>");
        var chosen = Choose(parts, numbers);
        foreach (var attribute in change.Attributes().Where(static a => a.Name.LocalName != "of"))
            if (attribute.Name.LocalName == "tint")
                Tint.Apply(drawing, chosen, Read(attribute.Value));
            else
                chosen.ForEach(part => part.SetAttributeValue(attribute.Name.LocalName, attribute.Value));
    }

    static List<XElement> Choose(List<XElement> parts, string numbers)
    {
        return [.. numbers.Split(' ', StringSplitOptions.RemoveEmptyEntries).SelectMany(Range).Select(i => parts[i])];

        IEnumerable<int> Range(string range) => range.Split('-') is [var from, var to]
            ? Enumerable.Range(Number(from), Math.Max(0, Number(to) - Number(from) + 1))
            : [Number(range)];

        int Number(string word) => int.TryParse(word, CultureInfo.InvariantCulture, out var number) && number >= 0 && number < parts.Count
            ? number
            : throw new FormatException($"the drawing has the parts 0 to {parts.Count - 1}, not \"{word}\"");
    }

    static Color Read(string color) => Color.TryParse(color, out var read) ? read : throw new FormatException($"\"{color}\" is no colour");
}
