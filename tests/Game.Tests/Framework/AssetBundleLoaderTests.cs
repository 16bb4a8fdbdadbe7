/*
 * Loads single assets and whole packs through AssetBundleLoader and checks what callers are told
 * when something is missing or damaged. Both tests gather the answers in a dictionary by name,
 * whose Add throws if a callback comes twice. The second test also builds its own packs and looks
 * into the cache folder before and after the game quits.
 */
using System.IO.Compression;
using Tavi.Engine;
using Tavi.Framework;
using Tavi.Storage;
using Tavi.Tests.Storage;

namespace Tavi.Tests.Framework;

public sealed class AssetBundleLoaderTests : StorageTest
{
    [Fact]
    public void What_is_missing_or_unreadable_raises_the_alarm_and_ends_the_wait()
    {
        File.WriteAllText(Path.Combine(World.Folders.Content, "Good.txt"), "words");
        File.WriteAllText(Path.Combine(World.Folders.Content, "Damaged.wav"), "no sound");
        World.Assets.Mount(new FolderSource(World.Folders.Content));
        var (loader, missing, ends) = (AssetBundleLoader.Instance, new List<string>(), new Dictionary<string, bool>());
        loader.Missing = missing.Add;

        Assert.True(Load("Good"));
        Assert.True(Load("Damaged"));
        // False means that nothing was found, and then the callback does not come. True only
        // promises an answer: Damaged is found, but ends with null.
        Assert.False(Load("Nowhere"));
        Run(10);

        // Nowhere was reported during the call itself, Damaged only once reading had failed in a
        // later frame, hence this order.
        Assert.Equal(["Nowhere", "Damaged"], missing);
        Assert.Equal(new Dictionary<string, bool> { ["Good"] = true, ["Damaged"] = false }, ends);

        bool Load(string path) => loader.LoadAssetAsync(path, LoadType.DEFAULT, (name, asset) => ends.Add(name, asset is not null));
    }

    [Fact]
    public void A_pack_covers_none_that_is_newer_and_leaves_nothing_readable_behind()
    {
        var ends = new Dictionary<string, AssetBundleLoader.LoadStatus>();
        Register(Pack("New", CryptoType.Aes), 2);
        Register(Pack("Old", CryptoType.None), 1);
        File.WriteAllText(At("Damaged"), "no pack");
        Register("Damaged", 3);
        Register("Missing", 3);
        Assert.Equal("New 0, Old 0, Damaged 1, Missing 1", string.Join(", ", ends.Select(static end => $"{end.Key} {(int)end.Value}")));
        // Both packs hold Name. New has version 2 and wins, although Old with version 1 was
        // registered after it. What only Old holds can still be read.
        Assert.Equal(("New", "Old"), (World.Assets.Load<TextAsset>("Name")?.Text, World.Assets.Load<TextAsset>("Only/Old")?.Text));

        Assert.NotEmpty(Directory.GetFiles(World.Folders.Cache, "*", SearchOption.AllDirectories));
        World.Quit();
        Assert.Empty(Directory.GetFiles(World.Folders.Cache, "*", SearchOption.AllDirectories));

        void Register(string name, int version)
        {
            AssetBundleLoader.Instance.LoadAssetBundle(At(name), version, (status, _) => ends.Add(name, status));
            Run();
        }

        string Pack(string name, CryptoType type)
        {
            // The archive is complete only once it has been disposed, so packing waits until this
            // block has ended.
            using (var pack = ZipFile.Open(At("pack"), ZipArchiveMode.Create))
                foreach (var path in (string[])["Name", "Only/" + name])
                    using (var text = new StreamWriter(pack.CreateEntry(path + ".txt").Open()))
                        text.Write(name);
            FilePacker.Pack(At("pack"), At("download"));
            // The next call creates the archive anew under this name, which fails if the file
            // still exists.
            File.Delete(At("pack"));
            FilePacker.Instance.Unpack(At("download"), At(name), type, static _ => { });
            return name;
        }
    }
}
