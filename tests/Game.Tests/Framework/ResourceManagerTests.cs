/*
 * Checks how ResourceManager shares loads between those who ask. Two small text files are mounted,
 * Ask requests one and notes its text, or "none" for null, and Heard runs frames and returns the
 * notes. Each request counts as a holder, so the tests weigh requests against the resources given
 * back.
 */
using Tavi.Engine;
using Tavi.Framework;
using Tavi.Tests.Storage;

namespace Tavi.Tests.Framework;

public sealed class ResourceManagerTests : StorageTest
{
    readonly List<string> heard = [];

    public ResourceManagerTests()
    {
        foreach (var name in (string[])["Rose", "Lily"])
            File.WriteAllText(Path.Combine(World.Folders.Content, name + ".txt"), name);
        World.Assets.Mount(new FolderSource(World.Folders.Content));
    }

    static ResourceManager Cache => ResourceManager.Instance;

    void Ask(string path, LoadCategory category = LoadCategory.ADVENTURE) =>
        Cache.LoadResourceRequest<TextAsset>(path, category, LoadType.DEFAULT, asset => heard.Add(asset?.Text ?? "none"));

    string Heard(int frames = 5)
    {
        // Clearing comes first, so an answer given inside an earlier call would be lost and the
        // test would fail.
        heard.Clear();
        Run(frames);
        return string.Join(' ', heard);
    }

    [Fact]
    public void One_load_serves_all_who_ask_and_lasts_until_the_last_gives_it_back()
    {
        Ask("Rose");
        // Neither case nor extension makes another resource, and neither does the category: this
        // is a second holder of Rose, so it takes two calls to free it.
        Ask("rose.TXT", LoadCategory.PUZZLE);
        Assert.Equal("Rose Rose", Heard());

        Cache.UnLoadResource("Rose");
        Assert.True(Cache.IsResourceLoaded("Rose"));
        Cache.UnLoadResource("Rose");
        Assert.False(Cache.GetResource<TextAsset>("Rose", out _));
    }

    [Fact]
    public void Everyone_hears_of_a_load_that_was_given_up_and_the_next_begins_anew()
    {
        Ask("Rose");
        Ask("Rose");
        // Both waiting requests are answered with null in a later frame. The request after it is
        // not swept up with them and gets its text.
        Cache.UnLoadResource(LoadCategory.ADVENTURE);
        Ask("Rose");
        Assert.Equal("none none Rose", Heard());
    }

    [Fact]
    public void A_load_at_once_overtakes_the_one_under_way()
    {
        Ask("Rose");
        // The resource is there at once, and the earlier request still gets its one answer in the
        // frames that follow.
        Assert.True(Cache.DirectLoadResource<TextAsset>("Rose", out _, LoadCategory.ADVENTURE));
        Assert.Equal("Rose", Heard());
    }

    [Fact]
    public void A_batch_comes_without_what_is_missing()
    {
        var batch = RoutineManager.Instance.StartIE(
            ResourceLoader.Run([new("Rose", LoadCategory.PUZZLE), new("Nowhere", LoadCategory.PUZZLE), new("Lily", LoadCategory.PUZZLE)]));
        // Nowhere stands in the middle, so Lily shows that the batch goes on after a failure.
        Run(5);
        Assert.False(batch!.IsRunning);
        // Rose outlasts one return, although the batch names it only once.
        Cache.UnLoadResource("Rose");
        Assert.True(Cache.IsResourceLoaded("Rose") && Cache.IsResourceLoaded("Lily"));
    }

    [Fact]
    public void A_load_can_be_stopped_when_the_game_has_ended()
    {
        var load = ConvertToSprite.LoadSprite("Rose", _ => heard.Add("too late"));
        World.Quit();
        // Stopping has to work even though the world that ran the load has quit, and the callback
        // must not come afterwards.
        ConvertToSprite.StopLoadSprite(load);
        Assert.Equal("", Heard());
    }
}
