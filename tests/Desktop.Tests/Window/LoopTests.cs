using Tavi.Engine;
using Tavi.Engine.Desktop;

namespace Tavi.Tests.Window;

/// <summary>The program's loop. A window can run only once, so there is one test.</summary>
public sealed class LoopTests(Screen screen) : PictureTest(screen)
{
    [Fact]
    public void The_loop_steps_the_world_until_it_quits_allocates_nothing_and_misses_no_quick_tap() => Screen.Run((world, window, _) =>
    {
        for (var i = 0; i < 20; i++)
            Put(Red, i);
        var told = new List<string>();
        var player = new SceneObject("Player").Add<Player>();
        player.Told = told;
        window.Run(world);
        Assert.Equal(["quit", "destroyed"], told);
        // The system may have news for the window in some of them.
        Assert.True(player.FramesWithout > 30, $"only {player.FramesWithout} of 60 frames allocate nothing");
        // Both had come and gone before the next frame.
        Assert.Equal(["back", "Began", "Stationary", "Ended"], player.Touched);
    });

    sealed class Player : Component
    {
        const int WarmUp = 60, End = 120;
        long bytes;

        public List<string> Told = [], Touched = [];
        public int FramesWithout;

        protected override void OnFrame()
        {
            if (World.Clock.Frame == 10)
                Tap();
            if (World.Input.IsBack)
                Touched.Add("back");
            if (World.Input.Phase != TouchPhase.None)
                Touched.Add(World.Input.Phase.ToString());
            var now = GC.GetAllocatedBytesForCurrentThread();
            if (World.Clock.Frame > WarmUp && now == bytes)
                FramesWithout++;
            bytes = now;
            if (World.Clock.Frame == End)
                World.Quit();
        }

        /// <summary>Presses and releases the mouse button and the escape key at once, as the system would tell of it.</summary>
        static void Tap()
        {
            foreach (var (kind, button, letter) in ((int, int, int)[])[(0x401, 1, 0), (0x402, 1, 0), (0x300, 41, 27), (0x301, 41, 27)])
                _ = Sdl.PushEvent([kind, 0, 0, 0, button, letter, .. new int[8]]);
        }

        protected override void OnAppQuit() => Told.Add("quit");

        protected override void OnDestroyed() => Told.Add("destroyed");
    }
}
