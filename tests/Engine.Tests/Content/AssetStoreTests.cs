/*
 * Checks how the asset store finds, covers, loads and drops content, and how the world loads
 * assets and scenes over several frames. Each test mounts sources held in memory, asks by path,
 * and compares what comes back before and after a source is mounted or unmounted. The first tests
 * use a store of their own; those that need frames to pass go through World.Assets and move time
 * on with Run.
 */
using System.IO.Compression;
using Tavi.Engine;

namespace Tavi.Tests;

public sealed class AssetStoreTests : WorldTest
{
    [Fact]
    public void Paths_know_no_case_and_later_sources_cover_earlier_ones_until_they_go()
    {
        var store = new AssetStore();
        store.Mount(new WrittenContent(("Texts/Greeting.txt", "Hello")));
        var update = new WrittenContent(("texts/greeting.txt", "Good day"));
        // This load comes before the update is mounted, so the text has already been read once
        // under this path. The next load must still give "Good day", not the text read earlier.
        Assert.Equal("Hello", store.Load<TextAsset>("TEXTS/greeting")!.Text);

        store.Mount(update);
        Assert.Equal("Good day", store.Load<TextAsset>("Texts/Greeting")!.Text);

        store.Unmount(update);
        Assert.Equal("Hello", store.Load<TextAsset>("Texts/Greeting")!.Text);
    }

    [Fact]
    public void A_covered_picture_comes_back_when_the_source_that_covers_it_goes()
    {
        var store = new AssetStore();
        // The reader ignores the bytes and makes a 32 by 32 texture, which is why the .png entries
        // can be empty.
        store.Know<Texture>(static (path, _, _, _) => new Texture(path, 32, 32), ".png");
        store.Mount(Pictures("Old", 10));
        Assert.Equal(10, store.Load<Sprite>("Flowers/Rose")!.Area.Width);
        var update = Pictures("New", 20);

        store.Mount(update);
        Assert.Equal(20, store.Load<Sprite>("Flowers/Rose")!.Area.Width);

        store.Unmount(update);
        Assert.Equal(10, store.Load<Sprite>("Flowers/Rose")!.Area.Width);

        // In an index line the third number of the third field is the sprite's width, so
        // Area.Width tells which source answered: 10 for Old, 20 for New.
        static WrittenContent Pictures(string page, int width) =>
            new((page + ".png", ""), (SpriteIndex.File, $"Flowers/Rose\t{page}\t0 0 {width} 10\t0.5 0.5\t0 0 0 0"));
    }

    [Fact]
    public void What_is_there_already_does_not_wait_for_what_is_being_read()
    {
        using ManualResetEventSlim begun = new(), mayEnd = new();
        var store = new AssetStore();
        store.Know<Texture>((path, _, _, _) =>
        {
            begun.Set();
            mayEnd.Wait();
            return new Texture(path, 32, 32);
        }, ".png");
        store.Mount(new WrittenContent(("Small.txt", "Hello"), ("Large.png", "")));
        // Loads the text once beforehand, so that the later load asks for something already there.
        store.Load<TextAsset>("Small");
        var large = new Thread(() => store.Load<Texture>("Large"));
        large.Start();
        begun.Wait();

        var small = new Thread(() => store.Load<TextAsset>("Small"));
        small.Start();
        // If the store kept others out while it reads, this would time out and return false, as
        // the reader is still held by mayEnd.
        var isQuick = small.Join(TimeSpan.FromSeconds(10));

        // Releases the reader before the assertion, so that a failing test leaves no thread
        // waiting on an event about to be disposed.
        mayEnd.Set();
        large.Join();
        Assert.True(isQuick);
    }

    [Fact]
    public void A_source_with_a_damaged_index_is_refused_whole()
    {
        var store = new AssetStore();

        // The index line has a name and none of the fields after it. Rose.txt is sound, yet it
        // must not show up in Paths either.
        Assert.Throws<InvalidDataException>(() => store.Mount(new WrittenContent(("Rose.txt", "red"), (SpriteIndex.File, "Flowers/Rose"))));

        Assert.Empty(store.Paths);
    }

    [Fact]
    public void A_pack_with_a_damaged_index_cannot_be_opened()
    {
        using var file = new MemoryStream();
        // The archive has to be closed before the stream is read, since closing it writes the zip
        // directory; leaveOpen keeps the stream usable afterwards.
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        using (var index = archive.CreateEntry(SpriteIndex.File).Open())
            index.Write("Flowers/Rose"u8);

        Assert.Throws<InvalidDataException>(() => new PackSource("Damaged", file));
    }

    [Fact]
    public void A_later_load_ends_in_the_next_frame_at_the_earliest_whether_it_succeeds_or_fails()
    {
        World.Assets.Mount(new WrittenContent(("Here.txt", "x")));
        var (here, missing) = (World.Assets.LoadLater<TextAsset>("Here"), World.Assets.LoadLater<TextAsset>("Missing"));
        Assert.False(here.IsDone || missing.IsDone);

        Run();

        Assert.Equal((true, false, "x"), (here.IsDone, here.HasFailed, here.Asset!.Text));
        Assert.Equal((true, true), (missing.IsDone, missing.HasFailed));
        Assert.Contains("Missing", Assert.Single(Errors));
    }

    [Fact]
    public void A_scene_waits_until_it_may_begin_and_then_takes_the_place_of_the_old_one()
    {
        World.Assets.Mount(new WrittenContent(("Scenes/Garden.tpl", "/Tree\n/Pond")));
        var old = new SceneObject("House");
        var lasting = new SceneObject("Radio");
        lasting.SurviveSceneChanges();
        var load = World.LoadScene("Scenes/Garden");
        load.MayBegin = false;

        Run(5);
        // Held back by MayBegin, the load stays at 0.9 however many frames pass, and the old scene
        // lives on.
        Assert.Equal((false, 0.9f, true), (load.IsDone, load.Progress, old.Exists()));

        load.MayBegin = true;
        Run(2);
        Assert.Equal((true, false, true), (load.IsDone, old.Exists(), lasting.Exists()));
        Assert.Equal(["Tree", "Pond"], World.ActiveScene.Roots.Select(root => root.Name));
    }
}
