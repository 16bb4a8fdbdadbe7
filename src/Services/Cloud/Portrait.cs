/*
 * Turns an id into the bytes of a PNG. Draw picks one of the Looks by the id, has Face lay it out
 * as ovals, samples these for each pixel and packs the rows with zlib. WriteChunk then frames
 * header, rows and end in the order the format asks for, each with a checksum from Crc.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Tavi.Services.Cloud;

/// <summary>Draws a small picture of somebody's face, the same one each time, as a PNG file.</summary>
static class Portrait
{
    /// <summary>Points in each direction that make one pixel, so that edges are smooth.</summary>
    const int Size = 96, Fine = 3;

    /// <summary>
    /// Colours are 0xRRGGBB, the form that Draw takes apart by shifting.
    /// </summary>
    const int Dark = 0x3A2A33, Lips = 0xA8434A;

    readonly record struct Look(int Back, int Skin, int Hair, int Coat, bool HasLongHair);

    /// <summary>
    /// Width and Height reach from the centre to the edge: X 48 with Width 31 covers 17 to 79.
    /// </summary>
    readonly record struct Oval(float X, float Y, float Width, float Height, int Colour)
    {
        public bool Has(float x, float y) => (x - X) * (x - X) / (Width * Width) + (y - Y) * (y - Y) / (Height * Height) < 1;
    }

    /// <summary>
    /// Their order and number decide which look an id gets, so a change here can give known ids
    /// another face.
    /// </summary>
    static readonly Look[] Looks =
    [
        new(0x8FC9C6, 0x94603F, 0x2E2226, 0xF0B44C, HasLongHair: false), new(0xF2C7A0, 0xD9A27A, 0x46292C, 0x7B4174, HasLongHair: true),
        new(0xBFD8A4, 0xF6D0B4, 0xB4532D, 0x3F7F86, HasLongHair: false), new(0xF3B8C0, 0xFBD9C0, 0xE3B055, 0x3E7C83, HasLongHair: true)
    ];

    public static byte[] Draw(string id)
    {
        // For 2001 the letters add up to 50 + 48 + 48 + 49 = 195, and 195 % 4 = 3 picks the last
        // look.
        var look = Looks[id.Sum(static letter => letter) % Looks.Length];
        var ovals = Face(look);
        using var rows = new MemoryStream();
        // Closing this stream writes the end of the compressed data, so it has to happen before
        // the rows are taken for IDAT.
        using (var packed = new ZLibStream(rows, CompressionLevel.Optimal, leaveOpen: true))
            for (var y = 0; y < Size; y++)
            {
                packed.WriteByte(0);    // the row is not filtered
                for (var x = 0; x < Size; x++)
                {
                    var (red, green, blue) = (0, 0, 0);
                    for (var point = 0; point < Fine * Fine; point++)
                    {
                        // Samples lie in the middle of their cells: point 5 is column 2 of row 1,
                        // so x + 5/6 and y + 1/2.
                        var (left, top) = (x + (point % Fine + 0.5f) / Fine, y + (point / Fine + 0.5f) / Fine);
                        // The ovals run from back to front, so the last one that has the point is
                        // the one seen.
                        var found = Array.FindLastIndex(ovals, oval => oval.Has(left, top));
                        var colour = found < 0 ? look.Back : ovals[found].Colour;
                        (red, green, blue) = (red + (colour >> 16), green + (colour >> 8 & 255), blue + (colour & 255));
                    }
                    // Nine samples add up to at most 9 * 255, so the mean fits a byte.
                    packed.Write([(byte)(red / (Fine * Fine)), (byte)(green / (Fine * Fine)), (byte)(blue / (Fine * Fine))]);
                }
            }

        using var file = new MemoryStream();
        file.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        // The last three bytes stay 0: the standard compression and filter methods, and no
        // interlacing.
        var header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, Size);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), Size);
        (header[8], header[9]) = (8, 2);    // eight bits each for red, green and blue
        WriteChunk(file, "IHDR", header);
        WriteChunk(file, "IDAT", rows.ToArray());
        WriteChunk(file, "IEND", []);
        return file.ToArray();
    }

    /// <summary>From back to front.</summary>
    static Oval[] Face(Look look) =>
    [
        look.HasLongHair ? new(48, 52, 31, 38, look.Hair) : new(48, 36, 27, 24, look.Hair), new(48, 106, 38, 30, look.Coat),
        new(48, 74, 9, 12, look.Skin), new(48, 50, 23, 25, look.Skin), new(40, 28, 21, 11, look.Hair), new(62, 30, 12, 9, look.Hair),
        new(39, 51, 2.8f, 3.8f, Dark), new(57, 51, 2.8f, 3.8f, Dark), new(48, 61, 8, 6, Lips), new(48, 58, 10, 5, look.Skin)
    ];

    static void WriteChunk(Stream file, string name, byte[] content)
    {
        Span<byte> number = stackalloc byte[4];
        // The checksum covers name and content, while the length counts the content alone; IEND
        // has length 0 and still a checksum.
        byte[] chunk = [.. Encoding.ASCII.GetBytes(name), .. content];
        BinaryPrimitives.WriteInt32BigEndian(number, content.Length);
        file.Write(number);
        file.Write(chunk);
        BinaryPrimitives.WriteUInt32BigEndian(number, Crc(chunk));
        file.Write(number);
    }

    /// <summary>
    /// The CRC-32 that PNG prescribes, lowest bit first: it starts with all bits set and is
    /// inverted at the end.
    /// </summary>
    static uint Crc(byte[] data)
    {
        var sum = uint.MaxValue;
        foreach (var part in data)
        {
            sum ^= part;
            for (var bit = 0; bit < 8; bit++)
                sum = sum >> 1 ^ (sum & 1) * 0xEDB88320;
        }
        return ~sum;
    }
}
