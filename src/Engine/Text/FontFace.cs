using System.Buffers.Binary;
using System.Text;

namespace Tavi.Engine;

/// <summary>
/// The measures of one TrueType font file: how wide its letters are and how high its lines. All in parts of the font size, which
/// is the distance from the highest to the lowest point of a line.
/// </summary>
public sealed class FontFace : IAsset
{
    readonly byte[] data;
    readonly int characterMap, widths, widthCount;
    readonly float unit;
    readonly Dictionary<int, float> wide = [];
    readonly float[] narrow = new float[256];

    /// <exception cref="InvalidDataException">The data is no TrueType font, or a damaged one.</exception>
    public FontFace(string name, byte[] file)
    {
        Name = name;
        data = file;
        try
        {
            var header = Table("hhea");
            var (ascent, descent) = (Short(header + 4), Short(header + 6));
            unit = 1f / (ascent - descent);
            Ascent = ascent * unit;
            widthCount = Word(header + 34);
            widths = Table("hmtx");
            characterMap = FindCharacterMap();
            for (var i = 0; i < narrow.Length; i++)
                narrow[i] = Measure(i);
        }
        catch (ArgumentOutOfRangeException cut)
        {
            throw new InvalidDataException("The font file is cut short.", cut);
        }
    }

    public string Name { get; }

    /// <summary>The file itself, for whoever draws the letters.</summary>
    public ReadOnlyMemory<byte> Data => data;

    /// <summary>From the top of a line to its letters' base line.</summary>
    public float Ascent { get; }

    /// <summary>True when the font has a letter of its own for the character.</summary>
    public bool Has(int character) => GlyphOf(character) != 0;

    /// <summary>How far the next letter stands from this one.</summary>
    public float Advance(int character)
    {
        if (character < narrow.Length)
            return narrow[character];
        if (!wide.TryGetValue(character, out var width))
            wide[character] = width = Measure(character);
        return width;
    }

    /// <summary>The number of the character's letter within the font; 0 when it has none.</summary>
    public int GlyphOf(int character)
    {
        if (Word(characterMap) == 12)
        {
            var groups = Int(characterMap + 12);
            for (int low = 0, high = groups - 1; low <= high;)
            {
                var middle = (low + high) / 2;
                var group = characterMap + 16 + middle * 12;
                if (character < Int(group))
                    high = middle - 1;
                else if (character > Int(group + 4))
                    low = middle + 1;
                else
                    return Int(group + 8) + character - Int(group);
            }
            return 0;
        }

        if (character > 0xFFFF)
            return 0;
        var twice = Word(characterMap + 6);
        var (ends, starts) = (characterMap + 14, characterMap + 16 + twice);
        for (var i = 0; i < twice; i += 2)
        {
            if (character > Word(ends + i))
                continue;
            if (character < Word(starts + i))
                return 0;
            var offset = Word(starts + 2 * twice + i);
            var shift = Word(starts + twice + i);
            if (offset == 0)
                return character + shift & 0xFFFF;
            var glyph = Word(starts + 2 * twice + i + offset + 2 * (character - Word(starts + i)));
            return glyph == 0 ? 0 : glyph + shift & 0xFFFF;
        }
        return 0;
    }

    float Measure(int character) => Word(widths + 4 * Math.Min(GlyphOf(character), widthCount - 1)) * unit;

    int FindCharacterMap()
    {
        var table = Table("cmap");
        var best = 0;
        for (var i = 0; i < Word(table + 2); i++)
        {
            var map = table + Int(table + 4 + i * 8 + 4);
            if (Word(map) == 12)
                return map;
            if (Word(map) == 4)
                best = map;
        }
        return best != 0 ? best : throw new InvalidDataException("The font has no character map that can be read.");
    }

    int Table(string tag)
    {
        for (var i = 0; i < Word(4); i++)
            if (Encoding.ASCII.GetString(data.AsSpan(12 + i * 16, 4)) == tag)
                return Int(12 + i * 16 + 8);
        throw new InvalidDataException($"The font has no table \"{tag}\".");
    }

    int Word(int at) => BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at, 2));

    int Short(int at) => BinaryPrimitives.ReadInt16BigEndian(data.AsSpan(at, 2));

    int Int(int at) => BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(at, 4));
}
