/*
 * Checks when the small loading sign and the full curtain of LoadingGimmick come and go, counted
 * in frames. The constructor mounts a small template for the sign, which must be there before a
 * test starts loading.
 */
using Tavi.Engine;
using Tavi.Presentation;
using Tavi.Tests.Storage;

namespace Tavi.Tests.Presentation;

public sealed class LoadingTests : StorageTest
{
    public LoadingTests()
    {
        var folder = Directory.CreateDirectory(Path.Combine(World.Folders.Content, "BuildIn/Loading")).FullName;
        File.WriteAllText(Path.Combine(folder, "LoadingSmall.tpl"), "/Image_Font_Loading\n/Image_Font_Connecting\n");
        World.Assets.Mount(new FolderSource(World.Folders.Content));
    }

    [Fact]
    public void A_long_wait_shows_the_sign_also_right_after_a_short_one()
    {
        var loading = LoadingGimmick.Instance;
        loading.StartSmallLoading("short");
        Run(6);
        loading.EndSmallPerform("short");
        Run(6);
        loading.StartSmallLoading("long");
        // Counted from the start of "short" this would be frame 62, counted from "long" it is
        // frame 50. The sign is due between 50 and 70, so a count carried over from the short wait
        // could show it too early.
        Run(50);
        Assert.True(loading.IsSmallLoadingDone);
        Run(20);
        Assert.False(loading.IsSmallLoadingDone);

        loading.EndSmallPerform("long");
        Run(20);
        Assert.True(loading.IsSmallLoadingDone);
    }

    [Fact]
    public void The_curtain_opens_once_all_pictures_behind_it_have_arrived()
    {
        var (loading, view) = (LoadingGimmick.Instance, new View { IsFetching = true });
        World.View = view;
        loading.StartLoading(isHelp: false);
        loading.EndLoading();
        Run(60);
        // Loading has ended long ago, so the pictures still being fetched are what holds the
        // curtain.
        Assert.Equal(LoadingGimmick.LoadIngStatus.FadeIng, loading.Status);

        view.IsFetching = false;
        Run(2);
        Assert.Equal(LoadingGimmick.LoadIngStatus.Waiting, loading.Status);
    }

    sealed class View : IWorldView
    {
        public bool IsFetching { get; set; }

        public void Draw(World world) { }
    }
}
