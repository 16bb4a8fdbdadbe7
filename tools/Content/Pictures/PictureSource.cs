using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Tavi.Engine;

namespace Tavi.Content.Pictures;

/// <summary>A picture to be drawn, as plain SVG, with what the game needs to know of it.</summary>
/// <param name="Path">Its resource path.</param>
/// <param name="Border">Pixels left, bottom, right and top that keep their size when it is stretched.</param>
/// <param name="StandsAlone">Gets a texture of its own instead of a place on a shared page.</param>
public sealed record Picture(string Path, string Svg, Vector2 Pivot, Vector4 Border, bool StandsAlone);

/// <summary>
/// Reads picture files: SVG with a few additions. <c>{amber}</c> is a colour of the palette, <c>&lt;emoji name="…"/></c> one of the ready
/// drawings, <c>&lt;picture of="…"/></c> another picture of ours; <c>each="color: red blue; fruit: cherry grapes"</c> on the outermost
/// element makes a picture for each column, with <c>{color}</c> in its file name.
/// </summary>
public sealed partial class PictureSource(string content, Palette palette, EmojiDrawings emojis)
{
    static readonly XNamespace Svg = "http://www.w3.org/2000/svg";
    Dictionary<string, (string File, Dictionary<string, string> Values)>? variants;
    int insertions;

    /// <exception cref="FormatException">The file is no sound picture.</exception>
    /// <exception cref="XmlException">The file is no sound XML.</exception>
    public IEnumerable<Picture> Read(string file)
    {
        var text = File.ReadAllText(System.IO.Path.Combine(content, file));
        return [.. Variants(file, text).Select(variant => Make(variant.Path, text, variant.Values))];
    }

    /// <summary>The pictures that a file makes, each with the words that it puts in.</summary>
    List<(string Path, Dictionary<string, string> Values)> Variants(string file, string text)
    {
        var path = System.IO.Path.ChangeExtension(file, null).Replace('\\', '/');
        var each = EachAttribute().Match(text);
        if (!each.Success)
            return [(path, [])];
        var lists = each.Groups[1].Value.Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Select(static part => part.Split(':', 2))
            .Select(pair => pair.Length == 2
                ? (Name: pair[0].Trim(), Values: pair[1].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
                : throw Wrong("each reads: name: value value; other: value value"))
            .ToArray();
        if (lists.FirstOrDefault(list => list.Values.Length != lists[0].Values.Length) is { Name: { } uneven })
            throw Wrong($"the lists \"{lists[0].Name}\" and \"{uneven}\" in \"each\" are not equally long");
        return [.. Enumerable.Range(0, lists[0].Values.Length).Select(i =>
        {
            var values = lists.ToDictionary(static list => list.Name, list => list.Values[i]);
            return (Fill(path, values), values);
        })];

        PictureException Wrong(string message) => new(LineOf(text, each.Index), message);
    }

    /// <summary>A picture from its text, with words for the places that it leaves open.</summary>
    public Picture Make(string path, string text, Dictionary<string, string> values)
    {
        var root = XElement.Parse(Fill(text, values), LoadOptions.SetLineInfo);
        if (root.Name.LocalName != "svg")
            throw new PictureException(1, "the outermost element must be svg");
        var size = (Width: Number(root, "width", 0), Height: Number(root, "height", 0));
        if (size.Width <= 0 || size.Height <= 0)
            throw new PictureException(1, "the picture needs a width and a height in pixels");
        var pivot = Take(root, "origin") is { } origin
            ? PivotAt(Numbers(origin, 2), root, size.Width, size.Height)
            : Numbers(Take(root, "pivot") ?? "0.5 0.5", 2);
        var border = Take(root, "border") is { } edge ? Numbers(edge, 4) : new float[4];
        var alone = Take(root, "alone") is not null;
        Take(root, "each");
        // Counted for each picture alone, so that it stays the same text when others change.
        insertions = 0;
        Expand(root, [path]);
        // Elements may be written without the name space.
        foreach (var element in root.DescendantsAndSelf())
            if (element.Name.Namespace == XNamespace.None)
                element.Name = Svg + element.Name.LocalName;
        return new Picture(path, root.ToString(SaveOptions.DisableFormatting), new Vector2(pivot[0], pivot[1]),
            new Vector4(border[0], border[1], border[2], border[3]), alone || Math.Max(size.Width, size.Height) > Atlas.LargestPicture);
    }

    /// <summary>The pivot for a point in the drawing's own coordinates, which may lie outside of the picture.</summary>
    static float[] PivotAt(float[] point, XElement root, float width, float height)
    {
        var view = Numbers(root.Attribute("viewBox")?.Value ?? string.Create(CultureInfo.InvariantCulture, $"0 0 {width} {height}"), 4);
        return [(point[0] - view[0]) / view[2], 1 - (point[1] - view[1]) / view[3]];
    }

    /// <summary>Puts drawings and other pictures in the places where they are named.</summary>
    void Expand(XElement within, List<string> open)
    {
        foreach (var element in within.Descendants().Where(static e => e.Name.LocalName is "emoji" or "picture").ToList())
        {
            var (drawing, width, height) = Draw(element, open);
            var size = Number(element, "size", 0);
            var (x, y) = (Number(element, "x", 0), Number(element, "y", 0));
            var (toWidth, toHeight) = size > 0
                ? (size, size * height / width)
                : (Number(element, "width", width), Number(element, "height", height));
            var place = string.Create(CultureInfo.InvariantCulture, $"translate({x} {y}) scale({toWidth / width} {toHeight / height})");
            var group = new XElement(Svg + "g", new XAttribute("transform", place), drawing);
            foreach (var attribute in element.Attributes()
                .Where(static a => a.Name.LocalName is "opacity" or "filter" or "style" or "clip-path" or "mask"))
                group.Add(attribute);
            // A transform of its own acts on the drawing as it stands in the picture.
            element.ReplaceWith(element.Attribute("transform") is { } own ? new XElement(Svg + "g", own, group) : group);
        }
    }

    (IEnumerable<XNode>, float, float) Draw(XElement element, List<string> open)
    {
        try
        {
            return element.Name.LocalName == "emoji"
                ? (emojis.Draw(element, $"e{insertions++}"), EmojiDrawings.Size, EmojiDrawings.Size)
                : Other(element, open);
        }
        catch (FormatException wrong)
        {
            throw new PictureException(((IXmlLineInfo)element).LineNumber, wrong.Message);
        }
    }

    (IEnumerable<XNode>, float, float) Other(XElement element, List<string> open)
    {
        var of = element.Attribute("of")?.Value ?? throw new FormatException("a picture needs the path of another: of=\"…\"");
        if (open.Contains(of))
            throw new FormatException($"{of} is drawn within itself");
        var (file, variant) = Find(of);
        var values = element.Attributes().ToDictionary(static a => a.Name.LocalName, static a => a.Value);
        // What the file says itself wins: its "size" is not the size at which it is placed here.
        foreach (var (word, value) in variant)
            values[word] = value;
        var other = XElement.Parse(Fill(File.ReadAllText(System.IO.Path.Combine(content, file)), values));
        Expand(other, [.. open, of]);
        var mark = $"p{insertions++}";
        var inner = MarkIds(string.Concat(other.Nodes().Select(static node => node.ToString(SaveOptions.DisableFormatting))), mark);
        return (XElement.Parse($"<svg xmlns=\"{Svg.NamespaceName}\">{inner}</svg>").Nodes(),
            Number(other, "width", 1), Number(other, "height", 1));
    }

    /// <summary>The file that makes a picture: its own, or one that makes several.</summary>
    (string File, Dictionary<string, string> Values) Find(string path)
    {
        if (File.Exists(System.IO.Path.Combine(content, path + ".svg")))
            return (path + ".svg", []);
        variants ??= Files.In(content, ".svg").Where(static file => file.Contains('{'))
            .SelectMany(file => Variants(file, File.ReadAllText(System.IO.Path.Combine(content, file)))
                .Select(variant => (variant.Path, File: file, variant.Values)))
            .ToDictionary(static variant => variant.Path, static variant => (variant.File, variant.Values));
        return variants.TryGetValue(path, out var found) ? found : throw new FormatException(
            $"there is no picture \"{path}\"" + ContentTypes.Closest(
                path, variants.Keys.Concat(Files.In(content, ".svg").Select(static file => file[..^4]))));
    }

    /// <summary>Ids must stay apart when several drawings stand in one picture.</summary>
    public static string MarkIds(string svg, string mark) =>
        Id().Replace(svg, match => match.Groups[1].Value + mark + match.Groups[2].Value);

    /// <summary>
    /// Puts values and colours in the places of their names, the inner ones first: {{color}-dark}. A name may carry an opacity in
    /// hundredths, as in templates.
    /// </summary>
    string Fill(string text, Dictionary<string, string> values)
    {
        for (var depth = 0; depth < 3 && Name().IsMatch(text); depth++)
            text = FillOnce(text, values);
        return text;
    }

    string FillOnce(string text, Dictionary<string, string> values) => Name().Replace(text, match =>
    {
        var name = match.Groups[1].Value;
        if (values.TryGetValue(name, out var value))
            return value;
        try
        {
            return Write(palette.Read(name));
        }
        catch (FormatException)
        {
            throw new PictureException(LineOf(text, match.Index), $"{{{name}}} is neither a value nor a colour of the palette"
                + ContentTypes.Closest(name, values.Keys.Concat(palette.Colors.Keys)));
        }
    });

    static int LineOf(string text, int index) => text.AsSpan(0, index).Count('\n') + 1;

    static string Write(Color color)
    {
        var text = new StringBuilder("#");
        foreach (var channel in (ReadOnlySpan<float>)(color.A < 1 ? [color.R, color.G, color.B, color.A] : [color.R, color.G, color.B]))
            text.Append(((int)MathF.Round(channel * 255)).ToString("x2", CultureInfo.InvariantCulture));
        return text.ToString();
    }

    static string? Take(XElement element, string attribute)
    {
        var found = element.Attribute(attribute);
        found?.Remove();
        return found?.Value;
    }

    static float Number(XElement element, string attribute, float otherwise) =>
        element.Attribute(attribute) is not { } found ? otherwise
        : float.TryParse(found.Value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
        : throw new FormatException($"{attribute}=\"{found.Value}\" is no number");

    static float[] Numbers(string text, int count)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return parts.Length == count
            ? [.. parts.Select(static part => float.Parse(part, CultureInfo.InvariantCulture))]
            : throw new FormatException($"\"{text}\" should be {count} numbers");
    }

    [GeneratedRegex("each=\"([^\"]*)\"")]
    private static partial Regex EachAttribute();

    [GeneratedRegex(@"\{([\w/#-]+)\}")]
    private static partial Regex Name();

    [GeneratedRegex("""(\bid="|url\(#|href="#)([^")]+)""")]
    private static partial Regex Id();
}
