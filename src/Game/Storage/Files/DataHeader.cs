using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Tavi.Storage;

/// <summary>
/// Stands before each block of an encrypted file. Hash and vector have larger places than they need; the rest is filled by chance.
/// </summary>
/// <param name="DataSize">The length of the encrypted block.</param>
/// <param name="Hash">MD5 of the plain block.</param>
readonly record struct DataHeader(int DataSize, int OriginalDataSize, byte[] Hash, byte[] InitialIV)
{
    public const int HeaderSize = 104;
    const int HashAt = 8, IVAt = 40;

    public static DataHeader Read(ReadOnlySpan<byte> from, int ivSize) => new(
        BinaryPrimitives.ReadInt32LittleEndian(from),
        BinaryPrimitives.ReadInt32LittleEndian(from[4..]),
        [.. from.Slice(HashAt, MD5.HashSizeInBytes)],
        [.. from.Slice(IVAt, ivSize)]);

    public void Write(Span<byte> to)
    {
        BinaryPrimitives.WriteInt32LittleEndian(to, DataSize);
        BinaryPrimitives.WriteInt32LittleEndian(to[4..], OriginalDataSize);
        RandomNumberGenerator.Fill(to[HashAt..HeaderSize]);
        Hash.CopyTo(to[HashAt..]);
        InitialIV.CopyTo(to[IVAt..]);
    }
}
