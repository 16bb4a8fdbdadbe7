/*
 * Takes files through FilePacker and looks at what is left on disk: Pack makes a download out of a
 * source, Unpack turns that into a local file under the installation's key, and Open or
 * AssetBundleLoader reads it back. The Unpack helper waits for the callback, so that the tests can
 * go step by step. Restart keeps the folders but makes a new World, so the key has to come from
 * the files again.
 */
using Tavi.Engine;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Tests.Storage.Files;

public class FilePackerTests : StorageTest
{
    /// <summary>
    /// Each value stands three times and the cast wraps at 256: byte 250,000 is 83,333 mod 256 =
    /// 133.
    /// </summary>
    static readonly byte[] Content = [.. Enumerable.Range(0, 300_000).Select(static i => (byte)(i / 3))];

    static FilePacker Packer => FilePacker.Instance;

    string[] KeyFiles => Directory.GetFiles(At("Resources"));

    /// <summary>The same files in a program that starts anew.</summary>
    void Restart()
    {
        var (folders, assets) = (World.Folders, World.Assets);
        _ = new World { Folders = folders, Assets = assets };
    }

    bool? Unpack(string from, CryptoType type)
    {
        bool? result = null;
        Packer.Unpack(from, At("unpacked"), type, ok => result = ok);
        // The callback must not run inside the call, not even when unpacking fails at once; Until
        // then lets the program go on until it has come.
        Assert.Null(result);
        Until(() => result is not null);
        return result;
    }

    [Fact]
    public void An_installation_keeps_its_key_and_replaces_a_damaged_one()
    {
        Assert.True(Packer is { Initialized: true, HasFailed: false });
        var key = Packer.UserMasterKey;
        Assert.Equal(34, KeyFiles.Length);
        // Exactly one of the files, once decrypted, begins with the key.
        Assert.Single(KeyFiles, file => CryptoFileReadWriter.SyncFileRead(file, BuildKeys.Current.KeyFile)!.AsSpan().StartsWith(key));

        Restart();
        Assert.Equal(key, Packer.UserMasterKey);
        Assert.Equal(34, KeyFiles.Length);

        Damage(At("Resources/" + BuildKeys.Current.KeyFileName), 500);
        Restart();
        Assert.Equal(32, Packer.UserMasterKey.Length);
        Assert.NotEqual(key, Packer.UserMasterKey);
        Assert.Single(Errors);
    }

    [Fact]
    public void Without_a_key_nothing_is_unpacked()
    {
        // A plain file takes the place of the key directory. It must be there before Packer is
        // first used, since the key is set up by then.
        File.WriteAllText(At("Resources"), "in the way");
        Assert.True(Packer is { Initialized: true, HasFailed: true });
        File.WriteAllBytes(At("source"), Content);
        FilePacker.Pack(At("source"), At("download"));
        Assert.False(Unpack(At("download"), CryptoType.Aes));
        Assert.False(File.Exists(At("unpacked")));
    }

    [Theory]
    [InlineData(CryptoType.Aes, true)]
    [InlineData(CryptoType.None, false)]
    public void Downloads_become_readable_here_and_a_damaged_one_changes_nothing(CryptoType type, bool withThreads)
    {
        World.UsesThreads = withThreads;
        File.WriteAllBytes(At("source"), Content);
        FilePacker.Pack(At("source"), At("download"));
        Assert.True(Unpack(At("download"), type));
        Assert.Equal(type == CryptoType.None, File.ReadAllBytes(At("unpacked")).SequenceEqual(Content));

        // The second attempt aims at the same target. It has to fail without touching what the
        // first one wrote, which Open then reads at a position in the middle.
        Damage(At("download"), 200_000);
        Assert.False(Unpack(At("download"), type));
        using (var stream = Packer.Open(At("unpacked")))
        {
            stream.Position = 250_000;
            Assert.Equal(Content[250_000], stream.ReadByte());
            Assert.Equal(Content.Length, stream.Length);
        }
        // Neither the success nor the failure may leave a temporary file behind.
        Assert.Empty(Directory.GetFiles(World.Folders.Cache, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void Packs_are_found_once_they_are_unpacked_or_said_to_be_broken()
    {
        using (var zip = System.IO.Compression.ZipFile.Open(At("source"), System.IO.Compression.ZipArchiveMode.Create))
        using (var text = new StreamWriter(zip.CreateEntry("Story/Hello.txt").Open()))
            text.Write("Good morning");
        FilePacker.Pack(At("source"), At("download"));
        Assert.True(Unpack(At("download"), CryptoType.Aes));

        var ends = new List<AssetBundleLoader.LoadStatus>();
        AssetBundleLoader.Instance.LoadAssetBundle(At("unpacked"), 1, (status, _) => ends.Add(status));
        Run();
        Assert.Equal("Good morning", World.Assets.Load<TextAsset>("Story/Hello")!.Text);

        // Without unloading, the pack in memory could hide that the file is now damaged.
        AssetBundleLoader.Instance.UnloadAllAssetBundle();
        Damage(At("unpacked"), 150);
        AssetBundleLoader.Instance.LoadAssetBundle(At("unpacked"), 1, (status, _) => ends.Add(status));
        Run();
        Assert.Equal([AssetBundleLoader.LoadStatus.Success, AssetBundleLoader.LoadStatus.LoadingError], ends);
    }
}
