/*
 * Checks when routines run, wait and end within the world's frames, and how the clock divides
 * elapsed time into frames and fixed steps. Most tests start a routine that writes words into
 * heard, move the world on with Run, and use Take to read and empty the list, so each comparison
 * covers what happened since the last one. Small private components hook into OnFrame and
 * OnFixedStep for the tests that need to act or count there.
 */
using Tavi.Engine;

namespace Tavi.Tests.Routines;

public class RoutineTests : WorldTest
{
    sealed class Runner : Component;

    readonly Runner runner;
    readonly List<string> heard = [];

    public RoutineTests() => runner = new SceneObject("runner").Add<Runner>();

    string Take()
    {
        var text = string.Join(" ", heard);
        heard.Clear();
        return text;
    }

    /// <summary>
    /// Adds each word and then waits, so a word appears when the wait before it is over, and "end"
    /// when the last one is. Without lines it ends in its very first step.
    /// </summary>
    IEnumerator<Wait> Say(params (string Word, Wait Then)[] lines)
    {
        foreach (var (word, then) in lines)
        {
            heard.Add(word);
            yield return then;
        }
        heard.Add("end");
    }

    [Fact]
    public void The_first_step_runs_inside_the_start_call_and_one_that_ends_there_has_no_handle()
    {
        Assert.Null(runner.StartRoutine(Say()));
        Assert.Equal("end", Take());
        var handle = runner.StartRoutine(Say(("a", Wait.Frame)));
        Assert.Equal("a", Take());
        Assert.True(handle!.IsRunning);
        Run();
        Assert.Equal("end", Take());
        Assert.False(handle.IsRunning);
        // Stopping a routine that has ended, or null, must do nothing.
        runner.StopRoutine(handle);
        runner.StopRoutine(null);
    }

    sealed class Starter : Component
    {
        public Action? Frame;
        protected override void OnFrame() => Frame?.Invoke();
    }

    [Fact]
    public void A_wait_for_the_next_frame_that_begins_in_a_step_ends_in_the_next_frame()
    {
        var starter = runner.Object.Add<Starter>();
        starter.Frame = () =>
        {
            // Cleared first, so that the second frame does not start another routine.
            starter.Frame = null;
            starter.StartRoutine(Say(("a", Wait.Frame)));
        };
        Run();
        Assert.Equal("a", Take());
        Run();
        Assert.Equal("end", Take());
    }

    [Fact]
    public void Seconds_are_game_time()
    {
        World.Clock.Scale = 2;
        runner.StartRoutine(Say(("a", Wait.Seconds(0.1f)), ("b", Wait.Seconds(0))));
        // At double speed a frame brings 2/60 second: two frames make 0.067, and the third reaches
        // 0.1.
        Run(2);
        Assert.Equal("a", Take());
        Run();
        Assert.Equal("b", Take());
        World.Clock.Scale = 0;
        Run();
        // A wait of zero seconds ends in the next frame even when game time stands still.
        Assert.Equal("end", Take());
    }

    [Fact]
    public void A_routine_that_another_waits_for_resumes_first()
    {
        IEnumerator<Wait> Child()
        {
            for (var i = 1; i <= 2; i++)
            {
                heard.Add($"child{i}");
                yield return Wait.Frame;
            }
        }

        IEnumerator<Wait> Parent()
        {
            var child = runner.StartRoutine(Child());
            heard.Add("parent");
            yield return Wait.Frame;
            heard.Add("parent");
            // The child ends in the next frame before the parent has its turn, so the parent goes
            // on in that same frame and not one later.
            yield return Wait.For(child);
            heard.Add("parent after");
        }

        runner.StartRoutine(Parent());
        Assert.Equal("child1 parent", Take());
        Run();
        Assert.Equal("child2 parent", Take());
        Run();
        Assert.Equal("parent after", Take());
    }

    [Fact]
    public void Routines_end_for_good_when_their_object_sleeps_and_whoever_waits_for_them_goes_on()
    {
        var other = new SceneObject("other").Add<Runner>();
        var handle = runner.StartRoutine(Say(("a", Wait.Seconds(99))));
        other.StartRoutine(Say(("waiting", Wait.For(handle))));
        // Sleeping ends the routine, and waking the object does not bring it back. The other
        // runner, waiting for it, goes on in the next Run and not at once.
        runner.Object.SetActive(false);
        runner.Object.SetActive(true);
        Assert.False(handle!.IsRunning);
        Take();
        Run();
        Assert.Equal("end", Take());
        runner.Object.SetActive(false);
        // A sleeping object starts nothing: the handle is null and one error is told.
        Assert.Null(runner.StartRoutine(Say(("never", Wait.Frame))));
        Assert.Single(Errors);
    }

    [Fact]
    public void A_routine_may_stop_itself_and_its_clean_up_still_runs()
    {
        Routine? self = null;

        IEnumerator<Wait> Steps()
        {
            try
            {
                // This wait must come before self is used: the first step runs inside
                // StartRoutine, when self has not been assigned yet.
                yield return Wait.Frame;
                // Stop does not break off the step in progress. The code runs on to the next
                // yield, and there the routine is disposed, which runs the finally block.
                self!.Stop();
                heard.Add("rest of the step");
                yield return Wait.Frame;
                heard.Add("never");
            }
            finally
            {
                heard.Add("clean");
            }
        }

        self = runner.StartRoutine(Steps());
        Run(3);
        Assert.Equal("rest of the step clean", Take());
    }

    [Fact]
    public void End_of_frame_comes_after_drawing_and_destruction()
    {
        World.View = new View(() => heard.Add("draw"));
        var doomed = new SceneObject("doomed");
        doomed.Destroy();
        // The condition is evaluated here, before the frame runs, so "b" shows that Destroy has
        // not yet taken the object away. By the end of Run it is gone.
        runner.StartRoutine(Say(("a", Wait.EndOfFrame), (doomed.Exists() ? "b" : "", Wait.FixedStep)));
        Run();
        Assert.Equal("a draw b", Take());
        Assert.False(doomed.Exists());
        Run();
        // The wait for a fixed step ends before the next picture is drawn.
        Assert.Equal("end draw", Take());
    }

    sealed class View(Action draw) : IWorldView
    {
        public void Draw(World world) => draw();
    }

    /// <summary>
    /// Time is cut into frames of 1/60 second, at least one and at most four, so two whole seconds
    /// still give four. Whatever the number, one picture is drawn.
    /// </summary>
    [Theory]
    [InlineData(1 / 144f, 1)]
    [InlineData(1 / 60f, 1)]
    [InlineData(1 / 30f, 2)]
    [InlineData(2, 4)]
    public void A_slow_picture_stands_for_as_many_frames_as_usual(float elapsed, int frames)
    {
        var pictures = 0;
        World.View = new View(() => pictures++);
        World.Advance(elapsed);
        Assert.Equal((frames, 1), (World.Clock.Frame, pictures));
    }

    [Fact]
    public void Who_follows_the_tempo_does_as_much_in_each_step_as_ever()
    {
        var (hasty, calm) = (new SceneObject("hasty").Add<Counter>(), new SceneObject("calm").Add<Counter>());
        var (hastySeconds, calmSeconds) = (0f, 0f);
        hasty.Step = () => hastySeconds += World.Clock.Delta;
        calm.Step = () => calmSeconds += World.Clock.Delta;
        hasty.FollowsTempo = true;
        World.Clock.Tempo = 2;
        World.Advance(1 / 60f);
        // At a tempo of 2, the component that follows it gathers 2/60 second of Delta in a single
        // frame's time, the other 1/60.
        Assert.Equal((2 / 60f, 1 / 60f), (hastySeconds, calmSeconds));
    }

    [Fact]
    public void The_fixed_clock_moves_every_frame_and_never_by_much()
    {
        var before = World.Clock.FixedTime;
        // A frame of a thousandth of a second is far shorter than usual, yet the fixed clock must
        // still move.
        Run(1, 0.001f);
        Assert.True(World.Clock.FixedTime > before);
        var steps = 0;
        var counter = runner.Object.Add<Counter>();
        counter.Step = () => steps++;
        Run(1, 10);
        // Ten seconds are cut down to LongestFrame, which allows four fixed steps, so a long halt
        // causes no flood of them.
        Assert.Equal(Clock.LongestFrame, World.Clock.Delta);
        Assert.Equal(4, steps);
    }

    sealed class Counter : Component
    {
        public Action? Step;
        protected override void OnFixedStep() => Step?.Invoke();
    }
}
