using System.IO.Compression;

namespace Tavi.Engine;

/// <summary>
/// A picture's pixels, row by row from the top. Each is four bytes, red lowest, with the opacity multiplied in, as
/// <see cref="Color.Pack"/> makes them.
/// </summary>
public sealed class Pixels(int width, int height, uint[] data)
{
    public Pixels(int width, int height) : this(width, height, new uint[width * height]) { }

    public int Width { get; } = width;

    public int Height { get; } = height;

    public uint[] Data { get; } =
        data.Length == width * height ? data : throw new ArgumentException($"{width} x {height} pixels are not {data.Length}.");

    public uint this[int x, int y]
    {
        get => Data[y * Width + x];
        set => Data[y * Width + x] = value;
    }

    /// <summary>Multiplies the opacity into pixels that do not have it yet.</summary>
    public static void Premultiply(Span<uint> pixels)
    {
        foreach (ref var pixel in pixels)
        {
            var alpha = pixel >> 24;
            if (alpha == 255)
                continue;
            // Two channels at a time; the sums round as a division by 255 does.
            var redBlue = (pixel & 0xFF00FF) * alpha + 0x800080;
            var green = (pixel >> 8 & 0xFF) * alpha + 0x80;
            redBlue = redBlue + (redBlue >> 8 & 0xFF00FF) >> 8 & 0xFF00FF;
            green = green + (green >> 8) >> 8;
            pixel = alpha << 24 | green << 8 | redBlue;
        }
    }

    /// <summary>Writes the picture as a PNG file.</summary>
    public void SavePng(Stream file)
    {
        var writer = new PngWriter(file);
        writer.Begin(Width, Height);
        using (var packed = new MemoryStream())
        {
            using (var zip = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true))
            {
                var row = new byte[1 + Width * 4];
                for (var y = 0; y < Height; y++)
                {
                    for (var x = 0; x < Width; x++)
                        WritePlain(this[x, y], row.AsSpan(1 + x * 4, 4));
                    zip.Write(row);
                }
            }
            writer.Chunk("IDAT", packed.GetBuffer().AsSpan(0, (int)packed.Length));
        }
        writer.Chunk("IEND", []);
    }

    public void SavePng(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        using var file = File.Create(path);
        SavePng(file);
    }

    /// <summary>Files keep colour and opacity apart.</summary>
    static void WritePlain(uint pixel, Span<byte> to)
    {
        var alpha = pixel >> 24;
        for (var channel = 0; channel < 3; channel++)
            to[channel] = alpha == 0 ? (byte)0 : (byte)Math.Min(255, ((pixel >> 8 * channel & 0xFF) * 255 + alpha / 2) / alpha);
        to[3] = (byte)alpha;
    }
}
