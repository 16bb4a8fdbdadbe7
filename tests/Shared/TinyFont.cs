using System.Buffers.Binary;
using System.Text;
using Tavi.Engine;

namespace Tavi.Tests;

/// <summary>A font file of a few bytes: "m" is as wide as a line is high, every other character half as wide.</summary>
static class TinyFont
{
    public static Font Make() => new("Tiny") { Regular = new FontFace("Tiny", File()) };

    public static byte[] File()
    {
        var hhea = Words(1, 0, 800, -200, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 2);
        var hmtx = Words(500, 0, 1000, 0);
        // One map of format 4: 'm' is letter 1, the obligatory last segment leads nowhere.
        var cmap = Words(0, 1, 3, 1, 0, 12, 4, 32, 0, 4, 4, 1, 0, 'm', 0xFFFF, 0, 'm', 0xFFFF, 1 - 'm', 1, 0, 0);
        var tables = new (string Tag, byte[] Data)[] { ("hhea", hhea), ("hmtx", hmtx), ("cmap", cmap) };
        var file = new List<byte>(Words(0, 1, tables.Length, 0, 0, 0));
        var at = 12 + 16 * tables.Length;
        foreach (var (tag, data) in tables)
        {
            file.AddRange(Encoding.ASCII.GetBytes(tag));
            file.AddRange(Words(0, 0, 0, at, 0, data.Length));
            at += data.Length;
        }
        foreach (var (_, data) in tables)
            file.AddRange(data);
        return [.. file];
    }

    static byte[] Words(params int[] words)
    {
        var bytes = new byte[words.Length * 2];
        for (var i = 0; i < words.Length; i++)
            BinaryPrimitives.WriteInt16BigEndian(bytes.AsSpan(i * 2), (short)words[i]);
        return bytes;
    }
}
