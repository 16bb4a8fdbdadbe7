/*
 * Gives back an asset while it is still loading and asks for another at once. Only the second may
 * reach its callback, and A must not be reported, not even as null.
 */
using System.Text;
using Tavi.Engine;
using Tavi.Framework;

namespace Tavi.Tests.Framework;

public sealed class LoadedAssetsTests : GameTest
{
    [Fact]
    public void What_was_given_back_on_its_way_is_not_mistaken_for_what_is_loaded_next()
    {
        using var folder = new Folder();
        foreach (var name in (string[])["A", "B"])
            File.WriteAllText(folder[name + ".txt"], name);
        World.Assets.Mount(new FolderSource(folder.Path));
        var (assets, told) = (new LoadedAssets(), new List<string?>());
        assets.Load<TextAsset>("A", asset => told.Add(Read(asset)));
        assets.Release();
        assets.Load<TextAsset>("B", asset => told.Add(Read(asset)));
        Assert.False(assets.IsDone);
        Until(() => assets.IsDone);
        // IsDone may come before a late answer for A, so a few more frames give it time to show
        // up.
        Run(5);
        Assert.Equal(["B"], told);

        static string? Read(TextAsset? asset) => asset is null ? null : Encoding.UTF8.GetString(asset.Bytes);
    }
}
