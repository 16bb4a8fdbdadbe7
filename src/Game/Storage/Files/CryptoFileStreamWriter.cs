/*
 * Cuts what is written into blocks of splitSize plain bytes and encrypts each under its own random
 * IV, behind a DataHeader with its sizes and MD5. Write collects bytes until a block is full;
 * Dispose writes the shorter rest. The central header is written twice: first with zero counts to
 * take its place, and at the end with the real ones.
 */
using System.Security.Cryptography;

namespace Tavi.Storage;

/// <summary>
/// Writes an encrypted file: blocks that can each be read and checked alone. The file is finished when this is disposed; the stream beneath
/// stays open.
/// </summary>
public sealed class CryptoFileStreamWriter : Stream
{
    readonly Stream file;
    readonly BaseCryptoProvider cipher;
    readonly byte[] waiting;
    readonly byte[] written;
    FileCentralHeader header;
    int waitingSize;
    bool isClosed;

    /// <param name="splitSize">The plain length of a block.</param>
    public CryptoFileStreamWriter(Stream file, int splitSize, CryptoType type, ReadOnlySpan<byte> key)
    {
        if (!file.CanWrite || !file.CanSeek)
            throw new NotSupportedException("Unable to write stream");
        this.file = file;
        cipher = BaseCryptoProvider.Create(type, key);
        waiting = new byte[splitSize];
        // Holds a DataHeader and the largest encrypted block, and is reused for each block: with
        // AES and 1024 plain bytes, 104 + 1040.
        written = new byte[DataHeader.HeaderSize + cipher.EncryptedSize(splitSize)];
        header = new FileCentralHeader(type, 0, 0, splitSize);
        WriteHeader();
    }

    public override bool CanRead => false;

    public override bool CanSeek => false;

    public override bool CanWrite => true;

    public override long Length => header.OriginalDataSize + waitingSize;

    public override long Position { get => Length; set => throw new NotSupportedException(); }

    public override void Write(byte[] buffer, int offset, int count) => Write(buffer.AsSpan(offset, count));

    public override void Write(ReadOnlySpan<byte> buffer)
    {
        while (!buffer.IsEmpty)
        {
            // With blocks of 1024, a write of 2500 bytes to a fresh writer yields two blocks and
            // leaves 452 waiting.
            var part = buffer[..Math.Min(buffer.Length, waiting.Length - waitingSize)];
            part.CopyTo(waiting.AsSpan(waitingSize));
            waitingSize += part.Length;
            buffer = buffer[part.Length..];
            if (waitingSize == waiting.Length)
                WriteBlock();
        }
    }

    /// <summary>Does nothing: a block that is not full can only be the last one.</summary>
    public override void Flush() { }

    public override int Read(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        if (disposing && !isClosed)
        {
            isClosed = true;
            using (cipher)
            {
                // Empty content gets no block, since the reader refuses one without plain bytes.
                if (waitingSize > 0)
                    WriteBlock();
                // Until this point the header in the file counts no blocks, so the reader refuses
                // a file whose writing broke off after a block.
                WriteHeader();
            }
        }
        base.Dispose(disposing);
    }

    void WriteBlock()
    {
        var plain = waiting.AsSpan(0, waitingSize);
        // Must come before Encrypt, which uses this IV; the reader takes it from the block's
        // header.
        var iv = cipher.SetRandomIV();
        var size = cipher.Encrypt(plain, written.AsSpan(DataHeader.HeaderSize));
        new DataHeader(size, plain.Length, MD5.HashData(plain), iv).Write(written);
        file.Write(written, 0, DataHeader.HeaderSize + size);
        // The header keeps the total in 32 bits, so a larger one throws instead of wrapping.
        header = header with { SplitCount = header.SplitCount + 1, OriginalDataSize = checked(header.OriginalDataSize + plain.Length) };
        waitingSize = 0;
    }

    void WriteHeader()
    {
        Span<byte> bytes = stackalloc byte[FileCentralHeader.HeaderSize];
        header.Write(bytes);
        file.Position = 0;
        file.Write(bytes);
        // Blocks are appended, so the position must leave the header again.
        file.Seek(0, SeekOrigin.End);
    }
}
