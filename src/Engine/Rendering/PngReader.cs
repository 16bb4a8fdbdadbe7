using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tavi.Engine;

/// <summary>
/// Reads PNG files of the usual kind: 8 bits a channel with opacity, in one pass. That is what the content is made of, and it takes a
/// fraction of the time of a reader for all kinds.
/// </summary>
public static class PngReader
{
    const int HeaderEnd = 33;

    static ReadOnlySpan<byte> UsualKind => [8, 6, 0, 0, 0];

    /// <summary>The pixels; none for a file of another kind.</summary>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static Pixels? Read(PictureFile picture)
    {
        var file = picture.Data;
        if (file.Length < HeaderEnd || file[0] != 0x89 || !file.AsSpan(24, 5).SequenceEqual(UsualKind))
            return null;
        var pixels = new Pixels(picture.Width, picture.Height);
        using var zip = new ZLibStream(new MemoryStream(Join(file)), CompressionMode.Decompress);
        var bytes = MemoryMarshal.AsBytes(pixels.Data.AsSpan());
        var length = picture.Width * 4;
        var line = new byte[1 + length];
        // Above the first row all is zero.
        ReadOnlySpan<byte> above = new byte[length];
        for (var y = 0; y < picture.Height; y++)
        {
            if (zip.ReadAtLeast(line, line.Length, throwOnEndOfStream: false) < line.Length)
                throw new InvalidDataException("The picture ends too early.");
            var row = bytes.Slice(y * length, length);
            Restore(line[0], line.AsSpan(1), above, row);
            above = row;
        }
        Pixels.Premultiply(pixels.Data);
        return pixels;
    }

    /// <summary>The picture's data, which may lie in several pieces between others.</summary>
    static byte[] Join(byte[] file)
    {
        var joined = new MemoryStream(file.Length);
        for (var at = 8; at + 12 <= file.Length;)
        {
            var length = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(at));
            if (length < 0 || length > file.Length - at - 12)
                throw new InvalidDataException("A part of the picture is missing.");
            if (file.AsSpan(at + 4, 4).SequenceEqual("IDAT"u8))
                joined.Write(file, at + 8, length);
            at += 12 + length;
        }
        return joined.GetBuffer()[..(int)joined.Length];
    }

    /// <summary>Each row tells its difference to what lies left of it and above.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Restore(byte way, ReadOnlySpan<byte> line, ReadOnlySpan<byte> above, Span<byte> row)
    {
        switch (way)
        {
            case 0:
                line.CopyTo(row);
                break;
            case 1:
                line[..4].CopyTo(row);
                for (var i = 4; i < row.Length; i++)
                    row[i] = (byte)(line[i] + row[i - 4]);
                break;
            case 2:
                for (var i = 0; i < row.Length; i++)
                    row[i] = (byte)(line[i] + above[i]);
                break;
            case 3:
                for (var i = 0; i < row.Length; i++)
                    row[i] = (byte)(line[i] + ((i < 4 ? 0 : row[i - 4]) + above[i]) / 2);
                break;
            case 4:
                for (var i = 0; i < row.Length; i++)
                    row[i] = (byte)(line[i] + (i < 4 ? above[i] : Nearest(row[i - 4], above[i], above[i - 4])));
                break;
            default:
                throw new InvalidDataException("The picture is damaged.");
        }
    }

    /// <summary>Which of the three comes closest to left + above - corner.</summary>
    static int Nearest(int left, int above, int corner)
    {
        var (toLeft, toAbove) = (Math.Abs(above - corner), Math.Abs(left - corner));
        var toCorner = Math.Abs(left + above - 2 * corner);
        return toLeft <= toAbove && toLeft <= toCorner ? left : toAbove <= toCorner ? above : corner;
    }
}
