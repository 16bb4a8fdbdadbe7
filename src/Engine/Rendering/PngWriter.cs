/*
 * Writes a PNG straight to the given stream in the order of the calls: Begin once, then Chunk for
 * the compressed rows and last for the empty IEND.
 */
using System.Buffers.Binary;
using System.Text;

namespace Tavi.Engine;

/// <summary>Writes the parts of a PNG file, each with its length, name and check sum.</summary>
readonly struct PngWriter(Stream file)
{
    static readonly uint[] Sums = MakeSums();

    /// <summary>Begins a picture of 8 bits a channel with opacity.</summary>
    public void Begin(int width, int height)
    {
        file.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        // PngReader takes only files whose last five header bytes are exactly these.
        Span<byte> header = [0, 0, 0, 0, 0, 0, 0, 0, 8, 6, 0, 0, 0];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], height);
        Chunk("IHDR", header);
    }

    public void Chunk(string name, ReadOnlySpan<byte> content)
    {
        Span<byte> number = stackalloc byte[4];
        Span<byte> letters = stackalloc byte[4];
        // The name must be four ASCII characters; a longer one throws.
        Encoding.ASCII.GetBytes(name, letters);
        BinaryPrimitives.WriteInt32BigEndian(number, content.Length);
        file.Write(number);
        file.Write(letters);
        file.Write(content);
        // The sum covers name and content but not the length, starts from all ones and is inverted
        // at the end, as CRC-32 demands.
        BinaryPrimitives.WriteUInt32BigEndian(number, ~Add(Add(uint.MaxValue, letters), content));
        file.Write(number);
    }

    static uint Add(uint sum, ReadOnlySpan<byte> bytes)
    {
        foreach (var value in bytes)
            sum = Sums[(sum ^ value) & 0xFF] ^ sum >> 8;
        return sum;
    }

    static uint[] MakeSums()
    {
        var sums = new uint[256];
        for (var i = 0u; i < sums.Length; i++)
        {
            var sum = i;
            // 128 shifts down to 1 in seven steps, and the eighth makes it 0xEDB88320.
            for (var bit = 0; bit < 8; bit++)
                sum = (sum & 1) != 0 ? 0xEDB88320 ^ sum >> 1 : sum >> 1;
            sums[i] = sum;
        }
        return sums;
    }
}
