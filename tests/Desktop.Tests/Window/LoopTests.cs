using Tavi.Engine;

namespace Tavi.Tests.Window;

/// <summary>The program's loop. A window can run only once, so there is one test.</summary>
public sealed class LoopTests(Screen screen) : PictureTest(screen)
{
    [Fact]
    public void The_loop_steps_the_world_until_it_quits_and_allocates_nothing() => Screen.Run((world, window, _) =>
    {
        for (var i = 0; i < 20; i++)
            Put(Red, i);
        var told = new List<string>();
        var player = new SceneObject("Player").Add<Player>();
        player.Told = told;
        window.Run(world);
        Assert.Equal(["quit", "destroyed"], told);
        // An object a frame would be 24 at least.
        Assert.True(player.BytesAFrame < 16, $"{player.BytesAFrame} bytes a frame");
        Assert.InRange(player.Seconds, 1.9, 2.6);
    });

    sealed class Player : Component
    {
        const int WarmUp = 60, End = 120;
        long bytes;

        public List<string> Told = [];
        public double BytesAFrame, Seconds;

        protected override void OnFrame()
        {
            var now = GC.GetAllocatedBytesForCurrentThread();
            if (World.Clock.Frame == WarmUp)
                bytes = now;
            if (World.Clock.Frame != End)
                return;
            (BytesAFrame, Seconds) = ((double)(now - bytes) / (End - WarmUp), World.Clock.Time);
            World.Quit();
        }

        protected override void OnAppQuit() => Told.Add("quit");

        protected override void OnDestroyed() => Told.Add("destroyed");
    }
}
