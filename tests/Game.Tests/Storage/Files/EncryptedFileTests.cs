/*
 * Checks the ciphers and the block file format built on them: what is written reads back, the
 * bytes have a fixed layout, and damaged or impossible files are refused. Write produces a file in
 * memory with blocks of 64 bytes, and CryptoFileStreamReader reads it, from the start or from any
 * position. Tests of damage change single bytes or numbers in a finished file, at offsets counted
 * from the two header sizes. The last tests write real files through CryptoFileReadWriter and
 * disturb the place they go to.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;
using Tavi.Storage;
using Tavi.Toolkit;

namespace Tavi.Tests.Storage.Files;

public class EncryptedFileTests : StorageTest
{
    /// <summary>
    /// The file header is five numbers of 4 bytes. A block header starts with two lengths and an
    /// MD5 hash, 24 bytes together, and the encrypted bytes begin after 104.
    /// </summary>
    const int FileHeader = 20, BlockHeader = 104;
    static readonly byte[] Key = [1, 2, 3];

    /// <summary>
    /// The bytes wrap at 256, so byte 64 is 448 - 256 = 192. Neighbouring blocks thus differ, and a
    /// mix-up of blocks would show.
    /// </summary>
    static byte[] Some(int size) => [.. Enumerable.Range(0, size).Select(static i => (byte)(i * 7))];

    static byte[] Write(byte[] content, CryptoType type, int splitSize = 64)
    {
        using var file = new MemoryStream();
        // Parts of 50 bytes do not fit blocks of 64, so the writer must gather across calls. It is
        // disposed before the bytes are taken, since the last block may not be full until then.
        using (var writer = new CryptoFileStreamWriter(file, splitSize, type, Key))
            foreach (var part in content.Chunk(50))
                writer.Write(part);
        return file.ToArray();
    }

    static byte[] ReadAll(Stream reader)
    {
        using var all = new MemoryStream();
        reader.CopyTo(all);
        return all.ToArray();
    }

    static readonly Dictionary<string, Func<byte[], BaseCryptoProvider>> Ciphers = new()
    {
        ["Aes"] = static key => new AesCryptoProvider(key), ["Twofish"] = static key => new TwofishCryptoProvider(key),
        ["BlowFish"] = static key => new BlowFishCryptoProvider(key)
    };

    [Theory]
    [InlineData("Aes")]
    [InlineData("Twofish")]
    [InlineData("BlowFish")]
    public void Ciphers_read_what_they_wrote_and_nothing_else(string name)
    {
        // With keys drawn anew, a wrong one would go unnoticed once in 256 times.
        BuildKeys.Use(new BuildKeys { Provider = [7] });
        using var cipher = Ciphers[name](Key);
        using var same = Ciphers[name](Key);
        using var other = Ciphers[name]([9]);
        // All three share the IV, so the key is the only difference between them.
        cipher.IV = same.IV = other.IV = Some(cipher.BlockSize);
        foreach (var size in (int[])[0, 1, 15, 16, 100])
        {
            var encrypted = cipher.Encrypt(Some(size));
            // Padding adds at least one byte, so a full block gains another: with blocks of 16, 15
            // bytes become 16, but 16 become 32 and 0 become 16.
            Assert.Equal((size / cipher.BlockSize + 1) * cipher.BlockSize, encrypted.Length);
            Assert.Equal(Some(size), same.Decrypt(encrypted));
        }
        Assert.Equal("Tea at five, 茶", same.Decrypt(cipher.Encrypt("Tea at five, 茶")));
        Assert.Throws<CryptographicException>(() => other.Decrypt(cipher.Encrypt(Some(100))));
    }

    /// <summary>Other programs write and read these files as well, so their form is fixed.</summary>
    [Theory]
    [InlineData(CryptoType.Aes, 64, new[] { 80 })]
    [InlineData(CryptoType.Twofish, 65, new[] { 80, 16 })]
    [InlineData(CryptoType.None, 74, new[] { 65, 11 })]
    [InlineData(CryptoType.Aes, 0, new int[0])]
    public void A_file_has_its_fixed_form_and_reads_back(CryptoType type, int size, int[] blocks)
    {
        var file = Write(Some(size), type);
        // For 65 bytes of Twofish this is 20 + (104 + 80) + (104 + 16) = 324. Without a cipher a
        // block still grows by one byte, and empty content has no blocks at all.
        Assert.Equal(FileHeader + blocks.Sum(static block => BlockHeader + block), file.Length);
        // The header holds signature, type, length of the content, number of blocks and block
        // size, all little-endian.
        Assert.Equal([0xD495F766, (uint)type, (uint)size, (uint)blocks.Length, 64],
            Enumerable.Range(0, 5).Select(i => BinaryPrimitives.ReadUInt32LittleEndian(file.AsSpan(i * 4))));
        var at = FileHeader;
        foreach (var (i, block) in blocks.Index())
        {
            var plain = Some(size).Skip(i * 64).Take(64).ToArray();
            // The stored length comes first, then the length of the content, and the hash below is
            // taken of the content before encryption.
            Assert.Equal([block, plain.Length],
                [BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(at)), BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(at + 4))]);
            Assert.Equal(MD5.HashData(plain), file[(at + 8)..(at + 24)]);
            at += BlockHeader + block;
        }
        using var reader = new CryptoFileStreamReader(new MemoryStream(file), Key);
        Assert.Equal(Some(size), ReadAll(reader));
    }

    [Fact]
    public void Reading_can_begin_anywhere()
    {
        var content = Some(1000);
        using var reader = new CryptoFileStreamReader(new MemoryStream(Write(content, CryptoType.Aes)), Key);
        // The places jump back and forth and touch the edges: 64 begins a block, 63 is the last
        // byte of the one before, and 999 is the last byte of all.
        foreach (var place in (int[])[700, 64, 63, 999, 0, 128])
        {
            reader.Position = place;
            Assert.Equal(content[place..], ReadAll(reader));
        }
        // A seek beyond either end stops at that end, and reading there gives 0 bytes instead of
        // an exception.
        Assert.Equal(0, reader.Seek(-5, SeekOrigin.Begin));
        Assert.Equal(1000, reader.Seek(5, SeekOrigin.End));
        Assert.Equal(0, reader.Read(new byte[8]));
    }

    [Fact]
    public void Damage_is_noticed_where_it_lies()
    {
        var file = Write(Some(200), CryptoType.Aes);
        // Skips two blocks of 80 with their headers, then the third header and 20 bytes, so the
        // damage lies in the third block, which holds the bytes 128 to 191.
        file[FileHeader + 2 * (BlockHeader + 80) + BlockHeader + 20] ^= 1;
        using var reader = new CryptoFileStreamReader(new MemoryStream(file), Key);
        // The 128 bytes before the damage must still be readable. The very next byte fails, as
        // does 150 in the same block, while 195 in the fourth is fine even after the failures.
        reader.ReadExactly(new byte[128]);
        Assert.Throws<InvalidDataException>(() => reader.ReadByte());
        reader.Position = 150;
        Assert.Throws<InvalidDataException>(() => reader.ReadByte());
        reader.Position = 195;
        Assert.Equal(Some(200)[195], reader.ReadByte());
    }

    /// <summary>Sizes come from outside: none may lead beyond the file or to a huge buffer.</summary>
    [Theory]
    [InlineData("another signature", 0, 7)]
    [InlineData("too many blocks", 12, int.MaxValue)]
    [InlineData("no blocks", 12, 0)]
    [InlineData("a block longer than the file", FileHeader, int.MaxValue)]
    [InlineData("a block of negative length", FileHeader, -1)]
    [InlineData("more content than bytes", FileHeader + 4, int.MaxValue)]
    [InlineData("another length of the whole", 8, 5)]
    public void Files_that_cannot_be_right_are_refused(string what, int at, int value)
    {
        var file = Write(Some(100), CryptoType.Aes);
        // Overwrites one number: 0 is the signature, 8 the length of the whole, 12 the number of
        // blocks, and the two after FileHeader are the lengths of the first block.
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(at), value);
        // The constructor itself must refuse, before anything is read from the stream. Below, 10
        // bytes are too few even for the header.
        var refusal = Record.Exception(() => new CryptoFileStreamReader(new MemoryStream(file), Key));
        Assert.True(refusal is InvalidDataException, what);
        Assert.Throws<InvalidDataException>(() => new CryptoFileStreamReader(new MemoryStream(file[..10]), Key));
    }

    [Fact]
    public void A_file_that_cannot_be_written_leaves_the_old_one()
    {
        CryptoFileReadWriter.SyncFileWrite(At("small"), Some(3000), CryptoType.Aes, Key);
        // A folder with the name of the new file makes the second write fail. The old content can
        // survive only if it is not touched before the new file is complete.
        Directory.CreateDirectory(At("small.new"));
        Assert.ThrowsAny<Exception>(() => CryptoFileReadWriter.SyncFileWrite(At("small"), Some(10), CryptoType.Aes, Key));
        Assert.Equal(Some(3000), CryptoFileReadWriter.SyncFileRead(At("small"), Key));
        // A missing file gives null, not an exception.
        Assert.Null(CryptoFileReadWriter.SyncFileRead(At("missing"), Key));
    }

    /// <summary>On Windows virus scanners look at what has just been written. Something else stands in its way here.</summary>
    [Fact]
    public void A_file_whose_place_is_held_for_a_moment_is_written_all_the_same()
    {
        Directory.CreateDirectory(At("held"));
        // The folder goes away once, after about 50 milliseconds, so the write has to keep trying
        // for longer than that.
        using var leaving = new Timer(_ => Directory.Delete(At("held")), null, dueTime: 50, Timeout.Infinite);
        CryptoFileReadWriter.SyncFileWrite(At("held"), Some(10), CryptoType.Aes, Key);
        Assert.Equal(Some(10), CryptoFileReadWriter.SyncFileRead(At("held"), Key));
    }
}
