/*
 * Checks PngReader against StbImageSharp on a PNG built by hand, and checks that a cut file is
 * refused. MakeFile packs seeded random rows and wraps them with Chunk, so each run reads the same
 * bytes. Both readers then take that file and their pixels are compared.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.InteropServices;
using StbImageSharp;
using Tavi.Engine;

namespace Tavi.Tests.Drawing;

public sealed class PngReaderTests
{
    const int Width = 37, Height = 50;

    /// <summary>Any bytes, each row told in another of the five ways.</summary>
    static byte[] MakeFile()
    {
        var (chance, rows) = (new Random(1), new MemoryStream());
        // Must be closed before rows is read, since closing writes the last compressed bytes.
        using (var zip = new ZLibStream(rows, CompressionLevel.Fastest, leaveOpen: true))
            for (var y = 0; y < Height; y++)
            {
                var row = new byte[1 + Width * 4];
                chance.NextBytes(row);
                row[0] = (byte)(y % 5);
                zip.Write(row);
            }
        byte[] header = [0, 0, 0, Width, 0, 0, 0, Height, 8, 6, 0, 0, 0];
        // The data may lie in several pieces.
        return [0x89, .. "PNG\r\n\x1a\n"u8, .. Chunk("IHDR"u8, header),
            .. Chunk("IDAT"u8, rows.ToArray()[..100]), .. Chunk("IDAT"u8, rows.ToArray()[100..]), .. Chunk("IEND"u8, [])];
    }

    static byte[] Chunk(ReadOnlySpan<byte> name, byte[] content)
    {
        var length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, content.Length);
        // Zeros stand in the checksum's place, so the file suits only readers that do not verify
        // it.
        return [.. length, .. name, .. content, 0, 0, 0, 0];
    }

    [Fact]
    public void The_quick_reader_sees_what_the_thorough_one_sees_and_tells_damage()
    {
        var file = MakeFile();
        // StbImageSharp gives straight alpha, so its pixels are premultiplied before they are
        // compared.
        var expected = MemoryMarshal.Cast<byte, uint>(ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha).Data).ToArray();
        Pixels.Premultiply(expected);
        Assert.Equal(expected, PngReader.Read(new PictureFile(file))!.Data);
        // The second data chunk begins at byte 145, so 400 bytes end inside it.
        Assert.Throws<InvalidDataException>(() => PngReader.Read(new PictureFile(file[..400])));
    }
}
