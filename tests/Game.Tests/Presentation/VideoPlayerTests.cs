/*
 * Plays a film of half a second made from a template and an animation file. VideoPlayer is used in
 * the order Initialize, wait for IsInitialized, Play, wait for IsEnd.
 */
using Tavi.Engine;
using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Tests.Storage;

namespace Tavi.Tests.Presentation;

public sealed class VideoPlayerTests : StorageTest
{
    [Fact]
    public void A_film_shows_nothing_until_it_is_played_also_after_another_one()
    {
        File.WriteAllText(Path.Combine(World.Folders.Content, "Film.tpl"), "Animator Asset=Film\n/Picture\n");
        File.WriteAllText(Path.Combine(World.Folders.Content, "Film.anim"), "state Film 0.5\n");
        World.Assets.Mount(new FolderSource(World.Folders.Content));
        var player = new SceneObject("player").Add<VideoPlayer>();

        // The second round reuses the player: the picture of the first film must be gone, and
        // IsEnd must start anew.
        for (var i = 0; i < 2; i++)
        {
            player.Initialize("Film", LoadCategory.ADVENTURE);
            while (!player.IsInitialized)
                Run();
            // A few frames more, so that a film which starts by itself would be noticed.
            Run(3);
            Assert.Null(World.Find("Picture"));
            player.Play();
            Run(20);
            Assert.False(player.IsEnd);
            Assert.NotNull(World.Find("Picture"));
            Run(20);
            Assert.True(player.IsEnd);
        }

        player.Initialize("Missing", LoadCategory.ADVENTURE);
        // Played without waiting, since a film that does not exist must still come to its end, or
        // whoever waits for IsEnd would wait forever.
        player.Play();
        Run(10);
        Assert.True(player.IsEnd);
    }
}
