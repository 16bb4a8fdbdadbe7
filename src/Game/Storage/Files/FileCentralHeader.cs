using System.Buffers.Binary;

namespace Tavi.Storage;

/// <summary>The beginning of an encrypted file.</summary>
/// <param name="SplitSize">The plain length of every block but the last.</param>
readonly record struct FileCentralHeader(CryptoType Type, int OriginalDataSize, int SplitCount, int SplitSize)
{
    public const uint Signature = 0xD495F766;
    public const int HeaderSize = 20;

    /// <summary>None when it is the beginning of something else.</summary>
    public static FileCentralHeader? Read(ReadOnlySpan<byte> from) => from.Length < HeaderSize
        || BinaryPrimitives.ReadUInt32LittleEndian(from) != Signature
        ? null
        : new FileCentralHeader(
            (CryptoType)BinaryPrimitives.ReadInt32LittleEndian(from[4..]),
            BinaryPrimitives.ReadInt32LittleEndian(from[8..]),
            BinaryPrimitives.ReadInt32LittleEndian(from[12..]),
            BinaryPrimitives.ReadInt32LittleEndian(from[16..]));

    public void Write(Span<byte> to)
    {
        BinaryPrimitives.WriteUInt32LittleEndian(to, Signature);
        BinaryPrimitives.WriteInt32LittleEndian(to[4..], (int)Type);
        BinaryPrimitives.WriteInt32LittleEndian(to[8..], OriginalDataSize);
        BinaryPrimitives.WriteInt32LittleEndian(to[12..], SplitCount);
        BinaryPrimitives.WriteInt32LittleEndian(to[16..], SplitSize);
    }
}
