using System.Security.Cryptography;

namespace Tavi.Storage;

/// <summary>
/// Reads an encrypted file from any place in it, one block at a time. What cannot be right is never handed out: a wrong key and damage both
/// end in an <see cref="InvalidDataException"/>.
/// </summary>
public sealed class CryptoFileStreamReader : Stream
{
    readonly Stream file;
    readonly BaseCryptoProvider cipher;
    readonly List<SplitItem> blocks = [];
    readonly byte[] encrypted;
    readonly byte[] plain;
    int loaded = -1;
    long position;

    /// <param name="PhysicalPosition">Where its encrypted bytes begin in the file.</param>
    /// <param name="VirtualPosition">Where it begins in the plain content.</param>
    readonly record struct SplitItem(long PhysicalPosition, long VirtualPosition, DataHeader Header);

    /// <param name="file">Is closed together with this reader.</param>
    public CryptoFileStreamReader(Stream file, ReadOnlySpan<byte> key)
    {
        if (!file.CanRead || !file.CanSeek)
            throw new NotSupportedException("Unable to read stream");
        this.file = file;
        var header = ReadHeader(file) ?? throw new InvalidDataException("Wrong signature");
        cipher = BaseCryptoProvider.Create(header.Type, key);
        FindBlocks(header);
        Length = header.OriginalDataSize;
        encrypted = new byte[blocks.Count == 0 ? 0 : blocks.Max(static block => block.Header.DataSize)];
        plain = new byte[encrypted.Length];
        if (blocks.Count > 0)
            Load(0);
    }

    public override bool CanRead => true;

    public override bool CanSeek => true;

    public override bool CanWrite => false;

    /// <summary>The length of the plain content.</summary>
    public override long Length { get; }

    public override long Position { get => position; set => Seek(value, SeekOrigin.Begin); }

    /// <summary>Whether a file is an encrypted one, by its first bytes. The stream is at its beginning afterwards.</summary>
    public static bool IsEncrypted(Stream file)
    {
        var isEncrypted = ReadHeader(file) is not null;
        file.Position = 0;
        return isEncrypted;
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override int Read(Span<byte> buffer)
    {
        var wanted = buffer.Length;
        while (!buffer.IsEmpty && position < Length)
        {
            var index = BlockAt(position);
            Load(index);
            var block = blocks[index];
            var rest = plain.AsSpan(0, block.Header.OriginalDataSize)[(int)(position - block.VirtualPosition)..];
            var part = rest[..Math.Min(rest.Length, buffer.Length)];
            part.CopyTo(buffer);
            buffer = buffer[part.Length..];
            position += part.Length;
        }
        return wanted - buffer.Length;
    }

    /// <summary>Goes to a place in the plain content; what lies outside leads to its beginning or end.</summary>
    public override long Seek(long offset, SeekOrigin origin) => position = Math.Clamp(offset + origin switch
    {
        SeekOrigin.Current => position,
        SeekOrigin.End => Length,
        _ => 0
    }, 0, Length);

    public override void Flush() { }

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            cipher.Dispose();
            file.Dispose();
        }
        base.Dispose(disposing);
    }

    static FileCentralHeader? ReadHeader(Stream file)
    {
        Span<byte> bytes = stackalloc byte[FileCentralHeader.HeaderSize];
        file.Position = 0;
        return FileCentralHeader.Read(bytes[..file.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false)]);
    }

    /// <summary>Goes from header to header. The sizes must fit the file before anything is made after them.</summary>
    void FindBlocks(FileCentralHeader header)
    {
        Span<byte> bytes = stackalloc byte[DataHeader.HeaderSize];
        var (at, start) = ((long)FileCentralHeader.HeaderSize, 0L);
        for (var i = 0; i < header.SplitCount; i++)
        {
            if (at + DataHeader.HeaderSize > file.Length)
                throw new InvalidDataException("The file is cut short.");
            file.Position = at;
            file.ReadExactly(bytes);
            var block = DataHeader.Read(bytes, cipher.BlockSize);
            at += DataHeader.HeaderSize;
            if (block.DataSize < 0 || block.DataSize > file.Length - at
                || block.OriginalDataSize <= 0 || block.OriginalDataSize > block.DataSize)
                throw new InvalidDataException("The file is cut short, or its sizes are wrong.");
            blocks.Add(new SplitItem(at, start, block));
            at += block.DataSize;
            start += block.OriginalDataSize;
        }
        // A writer that never came to its end leaves blocks behind that the header does not count.
        if (start != header.OriginalDataSize || at != file.Length)
            throw new InvalidDataException("The file was not written to its end.");
    }

    int BlockAt(long place)
    {
        // Mostly the loaded block or the one behind it.
        for (var i = Math.Max(loaded, 0); i < blocks.Count && i <= loaded + 1; i++)
            if (place >= blocks[i].VirtualPosition && place < blocks[i].VirtualPosition + blocks[i].Header.OriginalDataSize)
                return i;
        return blocks.FindLastIndex(block => block.VirtualPosition <= place);
    }

    void Load(int index)
    {
        if (index == loaded)
            return;
        loaded = -1;
        var (at, _, header) = blocks[index];
        file.Position = at;
        file.ReadExactly(encrypted, 0, header.DataSize);
        cipher.IV = header.InitialIV;
        try
        {
            var size = cipher.Decrypt(encrypted.AsSpan(0, header.DataSize), plain);
            if (size != header.OriginalDataSize || !MD5.HashData(plain.AsSpan(0, size)).AsSpan().SequenceEqual(header.Hash))
                throw new CryptographicException("The check sum differs.");
        }
        catch (CryptographicException damage)
        {
            throw new InvalidDataException($"Block {index} is damaged, or the key is another one.", damage);
        }
        loaded = index;
    }
}
