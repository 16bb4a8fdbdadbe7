using System.Buffers.Binary;
using System.IO.Compression;
using System.Security.Cryptography;
using K4os.Compression.LZ4;

namespace Tavi.Storage;

/// <summary>The form of a save file: a header with a seal over the content, then the content, compressed and encrypted.</summary>
sealed class SaveFormat(byte[] password) : IDisposable
{
    const uint Deflated = 0xB2C79C59, Lz4 = 0xB2C79C58, Plain = 0xC5810E13;
    const int HeaderSize = 76, HashAt = 4, IVAt = 36, SizeAt = 68, PaddingAt = 72;

    /// <summary>The header is not sealed, so what it says of the length is not believed beyond reason.</summary>
    const int LongestDocument = 64 * 1024 * 1024;

    /// <summary>
    /// Four empty blocks before the document. The initialisation vector is not sealed either, and garbles as many bytes as it has itself
    /// when it is damaged: these, not the document's.
    /// </summary>
    static readonly byte[] Nothing = [0, 0, 0, 255, 255, 0, 0, 0, 255, 255, 0, 0, 0, 255, 255, 0, 0, 0, 255, 255];

    readonly TwofishCryptoProvider cipher = new(password, 256);

    public byte[] Encode(ReadOnlySpan<byte> document)
    {
        using var packed = new MemoryStream();
        packed.Write(Nothing);
        using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest))
            deflate.Write(document);
        var compressed = packed.ToArray();

        var iv = cipher.SetRandomIV();
        var file = new byte[HeaderSize + cipher.EncryptedSize(compressed.Length)];
        var content = file.AsSpan(HeaderSize);
        cipher.Encrypt(compressed, content);
        BinaryPrimitives.WriteUInt32LittleEndian(file, Deflated);
        HMACSHA256.HashData(password, content, file.AsSpan(HashAt));
        RandomNumberGenerator.Fill(file.AsSpan(IVAt, SizeAt - IVAt));
        iv.CopyTo(file, IVAt);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(SizeAt), document.Length);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(PaddingAt), content.Length - compressed.Length);
        return file;
    }

    /// <summary>A save for people to read. It is neither encrypted nor sealed.</summary>
    public static byte[] EncodePlain(ReadOnlySpan<byte> document)
    {
        var file = new byte[HeaderSize + document.Length];
        foreach (var at in (int[])[0, SizeAt, PaddingAt])
            BinaryPrimitives.WriteUInt32LittleEndian(file.AsSpan(at), Plain);
        document.CopyTo(file.AsSpan(HeaderSize));
        return file;
    }

    /// <param name="takesPlain">Whether a save without a seal is good enough.</param>
    public SaveLoader.ResultType Decode(ReadOnlySpan<byte> file, bool takesPlain, out byte[] document)
    {
        document = [];
        if (file.Length < sizeof(uint))
            return SaveLoader.ResultType.Unknown;
        var signature = BinaryPrimitives.ReadUInt32LittleEndian(file);
        if (signature is not (Deflated or Lz4) && !(signature == Plain && takesPlain))
            return SaveLoader.ResultType.SignatureError;
        if (file.Length < HeaderSize)
            return SaveLoader.ResultType.CorruptionError;
        var content = file[HeaderSize..];
        if (signature == Plain)
        {
            document = content.ToArray();
            return SaveLoader.ResultType.Success;
        }
        var size = BinaryPrimitives.ReadInt32LittleEndian(file[SizeAt..]);
        if (size is < 0 or > LongestDocument
            || !CryptographicOperations.FixedTimeEquals(HMACSHA256.HashData(password, content), file[HashAt..IVAt]))
            return SaveLoader.ResultType.CorruptionError;
        try
        {
            cipher.IV = file.Slice(IVAt, cipher.BlockSize).ToArray();
            var compressed = cipher.Decrypt(content);
            document = new byte[size];
            return (signature == Lz4 ? LZ4Codec.Decode(compressed, document) == size : Inflate(compressed, document))
                ? SaveLoader.ResultType.Success
                : SaveLoader.ResultType.CorruptionError;
        }
        catch (Exception damage) when (damage is CryptographicException or InvalidDataException)
        {
            return SaveLoader.ResultType.CorruptionError;
        }
    }

    public void Dispose() => cipher.Dispose();

    /// <summary>False unless the content fills the document exactly.</summary>
    static bool Inflate(byte[] compressed, byte[] document)
    {
        using var inflate = new DeflateStream(new MemoryStream(compressed), CompressionMode.Decompress);
        return inflate.ReadAtLeast(document, document.Length, throwOnEndOfStream: false) == document.Length && inflate.ReadByte() < 0;
    }
}
