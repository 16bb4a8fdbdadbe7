using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Tavi.Services.Cloud;

/// <summary>Draws somebody without a photograph: head and shoulders before a colour of their own, as a PNG file.</summary>
static class Portrait
{
    const int Size = 96;

    static readonly (byte, byte, byte)[] Colours = [(233, 143, 118), (126, 178, 128), (122, 160, 204), (214, 176, 92)];

    public static byte[] Draw(string id)
    {
        var (back, person) = (Colours[id.Sum(static letter => letter) % Colours.Length], ((byte)255, (byte)246, (byte)230));
        using var rows = new MemoryStream();
        using (var packed = new ZLibStream(rows, CompressionLevel.Optimal, leaveOpen: true))
            for (var y = 0; y < Size; y++)
            {
                packed.WriteByte(0);    // the row is not filtered
                for (var x = 0; x < Size; x++)
                {
                    var (red, green, blue) = IsIn(x, y, 38, 17) || IsIn(x, y, 96, 34) ? person : back;
                    packed.Write([red, green, blue]);
                }
            }

        using var file = new MemoryStream();
        file.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        var header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, Size);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), Size);
        (header[8], header[9]) = (8, 2);    // eight bits each for red, green and blue
        WriteChunk(file, "IHDR", header);
        WriteChunk(file, "IDAT", rows.ToArray());
        WriteChunk(file, "IEND", []);
        return file.ToArray();
    }

    static bool IsIn(int x, int y, int centre, int radius) =>
        (x - Size / 2) * (x - Size / 2) + (y - centre) * (y - centre) < radius * radius;

    static void WriteChunk(Stream file, string name, byte[] content)
    {
        Span<byte> number = stackalloc byte[4];
        byte[] chunk = [.. Encoding.ASCII.GetBytes(name), .. content];
        BinaryPrimitives.WriteInt32BigEndian(number, content.Length);
        file.Write(number);
        file.Write(chunk);
        BinaryPrimitives.WriteUInt32BigEndian(number, Crc(chunk));
        file.Write(number);
    }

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
