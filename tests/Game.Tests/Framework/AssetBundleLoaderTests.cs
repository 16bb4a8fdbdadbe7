using Tavi.Engine;
using Tavi.Framework;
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
        Assert.False(Load("Nowhere"));
        for (var i = 0; i < 300 && ends.Count < 2; i++)
        {
            Run();
            Thread.Sleep(1);
        }

        Assert.Equal(["Nowhere", "Damaged"], missing);
        Assert.Equal(new Dictionary<string, bool> { ["Good"] = true, ["Damaged"] = false }, ends);

        bool Load(string path) => loader.LoadAssetAsync(path, LoadType.DEFAULT, (name, asset) => ends.Add(name, asset is not null));
    }
}
