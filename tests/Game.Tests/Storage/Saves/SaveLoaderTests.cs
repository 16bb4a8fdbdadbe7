/*
 * Writes documents through a loader, then damages, locks, deletes or replaces the files and checks
 * which document comes back with which result. The newest save lies in save0, the older ones in
 * save1 and save2. The Save helper stores texts in turn and insists on success; the Load helper
 * hands the loader a callback that notes the text in a field, so that result and text can be
 * compared together.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using K4os.Compression.LZ4;
using Tavi.Storage;
using static Tavi.Storage.SaveLoader.ResultType;

namespace Tavi.Tests.Storage.Saves;

public class SaveLoaderTests : StorageTest
{
    const int HeaderSize = 76;
    static readonly byte[] Password = [4, 5, 6];

    readonly SaveLoader loader;
    string? loaded;

    public SaveLoaderTests() => loader = new SaveLoader(At("save"), Password);

    void Save(params string[] documents)
    {
        foreach (var document in documents)
            Assert.Equal(Success, loader.Save(Encoding.UTF8.GetBytes(document)));
    }

    SaveLoader.ResultType Load(SaveLoader? with = null)
    {
        // Cleared first, so that a load which never reaches the callback leaves null and not the
        // text of an earlier load. The callback returns false for "refused" alone, which stands
        // for a reader that turns a sound document down.
        loaded = null;
        return (with ?? loader).Load(bytes => (loaded = Encoding.UTF8.GetString(bytes)) != "refused");
    }

    [Fact]
    public void The_last_three_saves_are_kept_and_the_newest_sound_one_is_read()
    {
        Assert.Equal(NotFindFile, Load());
        Save("one", "two", "three", "four");
        Assert.Equal(3, Directory.GetFiles(World.Folders.Data).Length);
        // Tuple elements are evaluated from left to right: Load() must stand before the field it
        // fills.
        Assert.Equal((Success, "four"), (Load(), loaded));
        Damage(At("save0"), HeaderSize + 3);
        Assert.Equal((Success, "three"), (Load(), loaded));
        File.WriteAllBytes(At("save1"), [1, 2, 3]);
        Assert.Equal((Success, "two"), (Load(), loaded));
        // Only the two damaged files remain, and they must give an error, not NotFindFile.
        File.Delete(At("save2"));
        Assert.Equal(CorruptionError, Load());
    }

    /// <summary>A backup program looks at it, say.</summary>
    [Fact]
    public void A_save_that_somebody_else_has_open_is_waited_for_and_no_older_one_takes_its_place()
    {
        Save("one", "two");
        var reader = new FileStream(At("save0"), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        Assert.Equal((Unknown, null), (Load(), loaded));
        Assert.True(loader.IsLocked);
        // The reader lets go on a timer thread while Load is at work, so Load has to keep trying
        // until the file opens.
        using var closing = new Timer(_ => reader.Dispose(), null, dueTime: 50, Timeout.Infinite);
        Assert.Equal((Success, "two"), (Load(), loaded));
        // Empty files give Unknown as well; IsLocked is what tells them from a file in use.
        File.WriteAllBytes(At("save0"), []);
        File.WriteAllBytes(At("save1"), []);
        Assert.Equal((Unknown, false), (Load(), loader.IsLocked));
    }

    /// <summary>A save that is there but cannot be used must never look like none: a new game would be written over it.</summary>
    [Theory]
    [InlineData(1, SignatureError)]
    [InlineData(10, CorruptionError)]
    [InlineData(40, CorruptionError)]
    [InlineData(70, CorruptionError)]
    [InlineData(71, CorruptionError)]
    [InlineData(90, CorruptionError)]
    public void Damage_is_told_apart_from_a_missing_save(int at, SaveLoader.ResultType result)
    {
        Save(new string('x', 500));
        // By the layout spelled out in the older-form test, 1 falls in the leading number, 10 in
        // the hash, 40 in the vector, 70 and 71 in the length and 90 in the content. The file must
        // be longer than 90 bytes, or Damage would index past its end.
        Damage(At("save0"), at);
        Assert.Equal(result, Load());
    }

    [Fact]
    public void Refused_documents_and_other_passwords_are_no_missing_saves_either()
    {
        Save("refused");
        Assert.Equal(LoadError, Load());
        Assert.Equal(LoadError, loader.Load(_ => throw new FormatException()));
        Assert.Equal(CorruptionError, Load(new SaveLoader(At("save"), [1])));
        loader.SetAside();
        Assert.Equal(NotFindFile, Load());
        // What was set aside is no longer found by the loader, yet its file is still there.
        Assert.Single(Directory.GetFiles(World.Folders.Data));
    }

    [Fact]
    public void Saves_that_fail_cost_none_of_the_old_ones()
    {
        Save("one", "two", "three");
        // A directory in the place of save0.new makes the saves fail. Three tries match the three
        // files kept: if each failure moved the old saves along by one, none would be left.
        Directory.CreateDirectory(At("save0.new"));
        for (var time = 0; time < 3; time++)
            Assert.Equal(Unknown, loader.Save([1]));
        Assert.Equal((Success, "three"), (Load(), loaded));
        Assert.True(File.Exists(At("save2")));
    }

    [Fact]
    public void Saves_without_protection_are_for_developers_only()
    {
        var developer = new SaveLoader(At("save"), Password) { IsDebug = true };
        developer.Save("plain"u8.ToArray());
        Assert.Equal("plain", Encoding.UTF8.GetString(File.ReadAllBytes(At("save0"))[HeaderSize..]));
        Assert.Equal((Success, "plain"), (Load(developer), loaded));
        // The password is the same, so IsDebug alone decides whether this file is accepted.
        Assert.Equal(SignatureError, Load());
    }

    [Fact]
    public void Saves_of_the_older_form_are_read()
    {
        var document = Encoding.UTF8.GetBytes(new string('a', 1000) + "b");
        var packed = new byte[LZ4Codec.MaximumOutputSize(document.Length)];
        using var cipher = new TwofishCryptoProvider(Password, 256);
        // Encode returns the packed size, which cuts the unused end off the buffer. The order is
        // pack, encrypt, then hash the encrypted bytes.
        var content = cipher.Encrypt(packed.AsSpan(0, LZ4Codec.Encode(document, packed)));
        var header = new byte[HeaderSize];
        BinaryPrimitives.WriteUInt32LittleEndian(header, 0xB2C79C58);
        HMACSHA256.HashData(Password, content).CopyTo(header, 4);
        cipher.IV.CopyTo(header, 36);
        // The length is that of the unpacked document, 1001 here, since an LZ4 block does not
        // record it.
        BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(68), document.Length);
        File.WriteAllBytes(At("save0"), [.. header, .. content]);
        Assert.Equal(Success, Load());
        Assert.Equal(document, Encoding.UTF8.GetBytes(loaded!));
    }
}
