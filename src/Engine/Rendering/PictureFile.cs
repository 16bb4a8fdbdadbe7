using System.Buffers.Binary;

namespace Tavi.Engine;

/// <summary>The content of a PNG or JPEG file, of which only the size has been read.</summary>
public sealed class PictureFile
{
    /// <summary>No side may be longer: graphics devices take no more, and a damaged file must not ask for all memory.</summary>
    public const int LongestSide = 8192;

    static ReadOnlySpan<byte> PngStart => [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];

    /// <exception cref="InvalidDataException">The data is neither, or its size makes no sense.</exception>
    public PictureFile(byte[] data)
    {
        Data = data;
        (Width, Height) = data.AsSpan().StartsWith(PngStart) && data.Length >= 24
            ? (BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(16)), BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(20)))
            : ReadJpegSize(data);
        if (Width is < 1 or > LongestSide || Height is < 1 or > LongestSide)
            throw new InvalidDataException("The data is no PNG or JPEG picture, or a damaged one.");
    }

    public byte[] Data { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>The size stands in the frame header, behind any number of other segments.</summary>
    static (int Width, int Height) ReadJpegSize(ReadOnlySpan<byte> data)
    {
        if (data is not [0xFF, 0xD8, ..])
            return default;
        for (var at = 2; at + 9 <= data.Length && data[at] == 0xFF;)
        {
            var isFrame = data[at + 1] is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC);
            if (isFrame)
                return (BinaryPrimitives.ReadUInt16BigEndian(data[(at + 7)..]), BinaryPrimitives.ReadUInt16BigEndian(data[(at + 5)..]));
            at += data[at + 1] == 0xFF ? 1 : 2 + BinaryPrimitives.ReadUInt16BigEndian(data[(at + 2)..]);
        }
        return default;
    }
}
