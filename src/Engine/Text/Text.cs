using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Writes a rich text. With a rectangle it breaks lines and stands within it; without one it stands around its object's place, in a
/// canvas as in the world, where 100 units of its size are one world unit.
/// </summary>
public sealed class Text : Graphic
{
    static readonly TextLayout Measuring = new();

    readonly TextLayout layout = new();
    string words = "";
    Font? font;
    float size = 40, smallest, lineSpacing = 1;
    bool breaks = true;
    TextAlign align = TextAlign.Center;
    bool isLaid;
    Vector2 laidFor;
    float shrunk = 1;

    /// <summary>What is written, tags included.</summary>
    [Setting] public string Words { get => words; set => Set(ref words, value ?? ""); }

    /// <summary>Without a font, or with one that has no letters, nothing is written.</summary>
    [Setting] public Font? Font { get => font; set => Set(ref font, value?.Regular is null ? null : value); }

    /// <summary>Height of a line of letters in canvas units.</summary>
    [Setting] public float Size { get => size; set => Set(ref size, value); }

    /// <summary>The size down to which a text may shrink to fit its rectangle; 0 for not at all.</summary>
    [Setting] public float SmallestSize { get => smallest; set => Set(ref smallest, value); }

    /// <summary>Distance between lines, 1 for the font's own.</summary>
    [Setting] public float LineSpacing { get => lineSpacing; set => Set(ref lineSpacing, value); }

    /// <summary>Whether lines break at the rectangle's edge.</summary>
    [Setting] public bool Breaks { get => breaks; set => Set(ref breaks, value); }

    [Setting] public TextAlign Align { get => align; set => Set(ref align, value); }

    [Setting] public TextStand Stand { get; set; } = TextStand.Middle;

    /// <summary>Outline and shadow.</summary>
    [Setting] public TextStyle Style { get; set; } = TextStyle.Plain;

    /// <summary>How many lines there is room for; when more are written, the first ones go out of view above. 0 for all.</summary>
    [Setting] public int MostLines { get; set; }

    /// <summary>How many of its characters are written so far. The others keep their places, so that no word moves later.</summary>
    public int Shown { get; set; } = int.MaxValue;

    /// <summary>How far the letters have dropped into place, one after the other and each with a gleam: 0 none, 1 all.</summary>
    [Setting] public float Arrived { get; set; } = 1;

    /// <summary>The characters as they stand now.</summary>
    public TextLayout Layout
    {
        get
        {
            Lay();
            return layout;
        }
    }

    /// <summary>No word is cut or stands out of the rectangle, in the smallest size if need be.</summary>
    public bool Fits => Rect is not { } rect || !Layout.CutsWords && layout.Size.X <= rect.Size.X + 1
        && (MostLines > 0 || layout.Size.Y <= rect.Size.Y + 1);

    /// <summary>The corners between which the words stand, seen from the object's place.</summary>
    public (Vector2 Min, Vector2 Max) Extent => (Corner() - new Vector2(0, Layout.Size.Y), Corner() + new Vector2(layout.Size.X, 0));

    /// <summary>Lays out other words in this text's field without showing them. The result holds until the next call anywhere.</summary>
    public TextLayout Measure(string other)
    {
        if (font is null)
            return new TextLayout();
        Measuring.Lay(other, font, size, BreakWidth, lineSpacing, align);
        return Measuring;
    }

    internal protected override bool HasPicture => Color.A > 0 && font is not null && words.Length > 0 && Shown > 0;

    internal protected override void Paint(Painter painter)
    {
        if (font is null || painter.Glyphs is not { } glyphs)
            return;
        Lay();
        if (layout.Characters.Count == 0)
            return;
        var toWorld = Transform.ToWorld;
        if (Rect is null)
            toWorld = Matrix4x4.CreateScale(1 / Canvas.UnitsPerWorldUnit) * toWorld;
        var corner = Corner();
        // All outlines first, so that none covers its neighbour's letter.
        if (Style.Shadow != Vector2.Zero)
            Write(painter, glyphs, toWorld, corner + Style.Shadow * size * shrunk, Style.Outline, Style.ShadowColor);
        if (Style.Outline > 0)
            Write(painter, glyphs, toWorld, corner, Style.Outline, Style.OutlineColor);
        Write(painter, glyphs, toWorld, corner, 0, null);
    }

    void Write(Painter painter, IGlyphs glyphs, in Matrix4x4 toWorld, Vector2 corner, float outline, Color? only)
    {
        var characters = layout.Characters;
        var end = Math.Min(characters.Count, Shown);
        var firstLine = FirstLine(characters[end - 1].Line + 1);
        corner.Y += HeightAbove(firstLine);
        for (var i = 0; i < end; i++)
        {
            var laid = characters[i];
            if (laid.Line < firstLine || char.IsWhiteSpace(laid.Character) || char.IsLowSurrogate(laid.Character))
                continue;
            var code = char.IsHighSurrogate(laid.Character) && i + 1 < characters.Count
                ? char.ConvertToUtf32(laid.Character, characters[i + 1].Character)
                : laid.Character;
            var stand = toWorld;
            var gleam = 0f;
            if ((Style.Lean != 0 || Arrived < 1) && !Place(i, end, corner + laid.Place, laid, ref stand, out gleam))
                continue;
            var color = only is { } fixedColor ? fixedColor with { A = fixedColor.A * Color.A }
                : laid.Style.Color is { } own ? own with { A = own.A * Color.A }
                : Color;
            var before = painter.Vertices.Count;
            if (only is null && gleam > 0)
                color = Color.Lerp(color, Color.White with { A = color.A }, gleam);
            glyphs.Paint(painter, font!.FaceFor(code, laid.Style.Bold), code, laid.Size,
                outline * size * shrunk, laid.Style.Italic, stand, corner + laid.Place, color);
            if (only is null && Style.FootColor.A > 0)
                painter.ColorFeet(before, Color.Lerp(Style.FootColor with { A = color.A }, color, gleam));
        }
    }

    /// <summary>Where a letter leans or still falls. False while it has not set out.</summary>
    bool Place(int index, int count, Vector2 place, in LaidCharacter laid, ref Matrix4x4 toWorld, out float gleam)
    {
        // Some are on their way at a time: 0 to 1 is the fall, 1 to 2 the gleam that fades.
        const float Together = 4;
        var way = Math.Clamp((Arrived * (count - 1 + 2 * Together) - index) / Together, 0, 2);
        gleam = 1 - Math.Abs(way - 1);
        if (way == 0)
            return false;
        // It goes a little too far, and comes back.
        var left = Math.Max(0, 1 - way);
        var height = left * left * (left * 2.7f - 1.7f) * 1.6f;
        var middle = new Vector3(place + new Vector2(laid.Advance / 2, laid.Size * 0.35f), 0);
        toWorld = Matrix4x4.CreateTranslation(-middle)
            * Matrix4x4.CreateScale(1 + left * 0.5f)
            * Matrix4x4.CreateRotationZ((index % 2 == 0 ? Style.Lean : -Style.Lean) * (1 + left * 4) * MathF.PI / 180)
            * Matrix4x4.CreateTranslation(middle + new Vector3(0, height * laid.Size, 0))
            * toWorld;
        return true;
    }

    /// <summary>The first line that has room when there are so many.</summary>
    int FirstLine(int lines) => MostLines > 0 ? Math.Max(0, lines - MostLines) : 0;

    /// <summary>Height of the lines before that one.</summary>
    float HeightAbove(int line)
    {
        if (line == 0)
            return 0;
        var characters = layout.Characters;
        var first = 0;
        while (characters[first].Line < line)
            first++;
        return characters[0].Place.Y - characters[first].Place.Y;
    }

    /// <summary>The top left of the text, seen from the object's place.</summary>
    Vector2 Corner()
    {
        var (min, max) = Rect is { } rect ? (rect.Min, rect.Max) : (Vector2.Zero, Vector2.Zero);
        var height = layout.Size.Y - HeightAbove(FirstLine(layout.LineCount));
        return new Vector2(
            align switch
            {
                TextAlign.Left => min.X,
                TextAlign.Right => max.X - layout.Size.X,
                _ => (min.X + max.X - layout.Size.X) / 2
            },
            Stand switch
            {
                TextStand.Top => max.Y,
                TextStand.Bottom => min.Y + height,
                _ => (min.Y + max.Y + height) / 2
            });
    }

    float BreakWidth => breaks && Rect is { } rect ? rect.Size.X : float.PositiveInfinity;

    void Lay()
    {
        var field = Rect?.Size ?? Vector2.Zero;
        if (isLaid && field == laidFor || font is null)
            return;
        (isLaid, laidFor, shrunk) = (true, field, 1);
        layout.Lay(words, font, size, BreakWidth, lineSpacing, align, field.Y);
        while (smallest > 0 && Rect is not null && size * shrunk > smallest
            && (layout.CutsWords || layout.Size.X > field.X || layout.Size.Y > field.Y))
        {
            shrunk = Math.Max(smallest / size, shrunk * 0.94f);
            layout.Lay(words, font, size * shrunk, BreakWidth, lineSpacing, align, field.Y);
        }
    }

    void Set<T>(ref T place, T value)
    {
        if (EqualityComparer<T>.Default.Equals(place, value))
            return;
        place = value;
        isLaid = false;
    }
}
