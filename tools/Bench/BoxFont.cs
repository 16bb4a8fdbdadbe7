using System.Buffers.Binary;
using System.Text;
using Tavi.Engine;

namespace Tavi.Bench;

/// <summary>A font made by code, so that nothing needs to be installed: the letters from a to z are boxes.</summary>
static class BoxFont
{
    /// <summary>
    /// In parts of the font size: from letter to letter, a box's edges from where its letter stands, and the line above it.
    /// </summary>
    public const float Advance = 0.5f, Left = 0.05f, Right = 0.45f, Height = 0.7f, Ascent = 0.8f;

    const int Unit = 1000, Letters = 26;

    public static Font Make()
    {
        int[] head = [.. new int[27]];
        head[9] = Unit;
        int[] box =
        [
            1, (int)(Left * Unit), 0, (int)(Right * Unit), (int)(Height * Unit), 3, 0, 0x0101, 0x0101,
            (int)(Left * Unit), 0, (int)((Right - Left) * Unit), 0, 0, (int)(Height * Unit), 0, -(int)(Height * Unit)
        ];
        var tables = new (string Name, int[] Words)[]
        {
            // One map: a to z are the letters 1 to 26; the obligatory last segment leads nowhere.
            ("cmap", [0, 1, 3, 1, 0, 12, 4, 32, 0, 4, 4, 1, 0, 'z', 0xFFFF, 0, 'a', 0xFFFF, 1 - 'a', 1, 0, 0]),
            ("glyf", [.. Enumerable.Repeat(box, Letters).SelectMany(words => words)]),
            ("head", head),
            ("hhea", [1, 0, (int)(Ascent * Unit), (int)(Ascent * Unit) - Unit, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1]),
            ("hmtx", [(int)(Advance * Unit), 0, .. new int[Letters]]),
            ("loca", [0, .. Enumerable.Range(0, Letters + 1).Select(letter => letter * box.Length)]),
            ("maxp", [1, 0, Letters + 1])
        };

        var file = new MemoryStream();
        Write(file, [1, 0, tables.Length, 0, 0, 0]);
        var at = 12 + 16 * tables.Length;
        foreach (var (name, words) in tables)
        {
            file.Write(Encoding.ASCII.GetBytes(name));
            Write(file, [0, 0, 0, at, 0, words.Length * 2]);
            at += words.Length * 2;
        }
        foreach (var (_, words) in tables)
            Write(file, words);
        return new Font("Boxes") { Regular = new FontFace("Boxes", file.ToArray()) };
    }

    static void Write(Stream file, ReadOnlySpan<int> words)
    {
        Span<byte> bytes = stackalloc byte[2];
        foreach (var word in words)
        {
            BinaryPrimitives.WriteInt16BigEndian(bytes, (short)word);
            file.Write(bytes);
        }
    }
}
