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
        // A busy machine may lose time in single frames, but none is gained.
        Assert.True(player.Seconds > 1.9, $"{player.Seconds} s");
        Assert.True(player.ShortestFrame < 0.02, $"{player.ShortestFrame} s");
    });

    sealed class Player : Component
    {
        const int WarmUp = 60, End = 120;
        long bytes;

        public List<string> Told = [];
        public double BytesAFrame, Seconds, ShortestFrame = 1;

        protected override void OnFrame()
        {
            var now = GC.GetAllocatedBytesForCurrentThread();
            if (World.Clock.Frame == WarmUp)
                bytes = now;
            ShortestFrame = Math.Min(ShortestFrame, World.Clock.Delta);
            if (World.Clock.Frame != End)
                return;
            (BytesAFrame, Seconds) = ((double)(now - bytes) / (End - WarmUp), World.Clock.Time);
            World.Quit();
        }

        protected override void OnAppQuit() => Told.Add("quit");

        protected override void OnDestroyed() => Told.Add("destroyed");
    }
}
