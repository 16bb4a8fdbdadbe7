/*
 * Drives GameSceneManager with scenes that only write down which of their methods were called. The
 * constructor gives the manager a maker for each scene type, a test asks for a change, and Run
 * steps the world and returns the words heard in those frames. The fields ready and fails let a
 * test hold up a change or make every recorded call throw.
 */
using Tavi.Engine;
using Tavi.Framework;

namespace Tavi.Tests.Framework;

public sealed class GameSceneManagerTests : IDisposable
{
    readonly World world = new();
    readonly List<string> heard = [];
    readonly GameSceneManager manager;
    bool ready = true, fails;

    public GameSceneManagerTests()
    {
        // The world is a field and so exists before this line. The manager lives in it, and
        // Instance is null once the world has quit.
        manager = GameSceneManager.Instance;
        foreach (var type in Enum.GetValues<GameSceneType>().Except([GameSceneType.UNKNOWN]))
            manager.Makers[type] = () => new Scene(this, type.ToString());
    }

    public void Dispose() => world.Dispose();

    string Run(int frames = 1)
    {
        // What was heard earlier is dropped, so each result covers only its own frames.
        heard.Clear();
        for (var i = 0; i < frames; i++)
            world.Step(1 / 60f);
        return string.Join(" ", heard);
    }

    sealed class Scene(GameSceneManagerTests test, string name) : SceneBase
    {
        void Say(string word)
        {
            // The word is noted before the throw, so a failing scene still shows how far the
            // change went.
            test.heard.Add($"{name}.{word}");
            if (test.fails)
                throw new InvalidOperationException();
        }

        public override void OnInitialize() => Say("initialize");
        public override bool IsInitialized() => test.ready;
        public override void OnUpdate() => Say("update");
        public override void OnDeactiveScene() => Say("deactive");
        public override void OnActiveScene() => Say("active");
        public override void OnExit() => Say("exit");
        public override void OnEnter() => Say("enter");
    }

    [Fact]
    public void A_change_walks_both_scenes_through_it_one_state_a_frame()
    {
        manager.ChangeScene(GameSceneType.BOOT);
        Assert.Equal("BOOT.initialize BOOT.active BOOT.enter", Run(4));
        Assert.Equal("BOOT.update", Run());
        manager.ChangeScene(GameSceneType.TITLE);
        // The new scene is initialized before the old one leaves, and the old one gets no more
        // updates meanwhile.
        Assert.Equal("TITLE.initialize BOOT.exit BOOT.deactive TITLE.active TITLE.enter", Run(5));
        Assert.Equal("TITLE.update", Run());
        Assert.Equal((GameSceneType.BOOT, GameSceneType.TITLE), (manager.PrevSceneType, manager.CurrentSceneType));
    }

    [Fact]
    public void What_is_asked_for_during_a_change_is_dropped()
    {
        manager.ChangeScene(GameSceneType.BOOT);
        ready = false;
        // Until IsInitialized is true the change waits in this state, and OnInitialize is not
        // repeated.
        Assert.Equal("BOOT.initialize", Run(5));
        manager.ChangeScene(GameSceneType.PUZZLE);
        ready = true;
        // PUZZLE is neither begun nor kept for later: once ready, BOOT goes on to its first
        // update.
        Assert.Equal("BOOT.active BOOT.enter BOOT.update", Run(4));
    }

    [Fact]
    public void A_scene_that_fails_on_its_way_does_not_hold_the_change()
    {
        manager.ChangeScene(GameSceneType.BOOT);
        Run(4);
        fails = true;
        manager.ChangeScene(GameSceneType.TITLE);
        // All six calls throw, yet the order is that of a healthy change, and no exception leaves
        // Step.
        Assert.Equal("TITLE.initialize BOOT.exit BOOT.deactive TITLE.active TITLE.enter TITLE.update", Run(6));
    }

    [Fact]
    public void There_is_one_manager_and_a_copy_removes_itself()
    {
        var copy = new SceneObject("copy").Add<GameSceneManager>();
        // The copy must not take over Instance, neither when it is added nor when it is removed a
        // frame later.
        Assert.Same(manager, GameSceneManager.Instance);
        Run();
        Assert.False(copy.Object.Exists());
        Assert.Same(manager, GameSceneManager.Instance);
        Assert.Equal("GameSceneManager", manager.Object.Name);
        world.Quit();
        Assert.Null(GameSceneManager.Instance);
    }

    [Fact]
    public void A_delayed_call_comes_once_and_not_when_it_was_stopped()
    {
        var runner = RoutineManager.Instance;
        runner.DoAfterTime(0.05f, () => heard.Add("a"));
        var stopped = runner.DoAfterTime(0.05f, () => heard.Add("b"));
        runner.StopDoAfterTime(stopped);
        // Ten frames are about 0.17 seconds, well past the delay of 0.05, so a repeated or
        // unstopped call would show.
        Assert.Equal("a", Run(10));
    }
}
