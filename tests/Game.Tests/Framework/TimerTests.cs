/*
 * Checks the timers by stepping a world in tenths of a second and noting at which steps their
 * action ran. A timer acts when its Update is called, so CalledAt steps the world, calls Update
 * and compares the shared call counter before and after. Most durations lie between two tenths,
 * which keeps rounding from moving a call to a neighbouring step.
 */
using Tavi.Engine;
using Tavi.Framework;
using Tavi.Toolkit;
using Timer = Tavi.Framework.Timer;

namespace Tavi.Tests.Framework;

public sealed class TimerTests : IDisposable
{
    readonly World world = new();
    int calls;

    public void Dispose() => world.Dispose();

    /// <summary>Steps tenths of a second and tells after how many of them the action was called.</summary>
    string CalledAt(StepTimer timer, int steps, Action<int>? before = null)
    {
        // A step is listed once per call, so two calls in one Update would show as the same number
        // twice.
        var at = new List<int>();
        for (var step = 1; step <= steps; step++)
        {
            // Runs before time moves, so a pause made in step 3 already leaves out that step.
            before?.Invoke(step);
            // Two frames, since none is as long as a tenth.
            world.Step(0.05f);
            world.Step(0.05f);
            var known = calls;
            timer.Update();
            at.AddRange(Enumerable.Repeat(step, calls - known));
        }
        return string.Join(" ", at);
    }

    Timer Once()
    {
        var timer = new Timer();
        timer.SetAction(() => calls++);
        return timer;
    }

    [Fact]
    public void A_timer_calls_once_after_its_time()
    {
        var timer = Once();
        // 0.45 is passed at the fifth tenth. The remaining steps show that no second call follows.
        timer.Start(0.45f);
        Assert.Equal("5", CalledAt(timer, 12));
        // The second argument is time already spent: 0.2 plus three tenths passes 0.45.
        timer.Start(0.45f, 0.2f);
        timer.Update();
        Assert.Equal(0.2f / 0.45f, timer.Progress, 1e-5f);
        Assert.Equal("3", CalledAt(timer, 12));
        // At scale 3 each tenth counts as 0.3, so 0.9 takes three steps.
        timer.TimerScale = 3;
        timer.Start(0.9f);
        Assert.Equal("3", CalledAt(timer, 12));
        // Even without a duration the call waits for the first Update and does not come from
        // Start.
        timer.Start(0);
        Assert.Equal("1", CalledAt(timer, 3));
    }

    [Fact]
    public void A_pause_does_not_count()
    {
        var timer = Once();
        timer.Start(0.45f);
        Assert.Equal("9", CalledAt(timer, 12, step =>
        {
            // Steps 3 to 6 do not count: two tenths before and three after make 0.5 at step 9. The
            // second Pause must not disturb the first.
            if (step is 3 or 4)
                timer.Pause();
            if (step == 7)
                timer.RePause();
        }));
    }

    [Fact]
    public void The_unscaled_clock_does_not_follow_the_game_speed()
    {
        var (scaled, unscaled) = (Once(), Once());
        unscaled.IsUnScale = true;
        world.Clock.Scale = 0.5f;
        // The scaled timer is not updated during the first five steps, yet their 0.25 counts, as
        // it measures from Start. Five more steps bring it to 0.5, past 0.47.
        scaled.Start(0.47f);
        unscaled.Start(0.45f);
        Assert.Equal("5", CalledAt(unscaled, 5));
        Assert.Equal("5", CalledAt(scaled, 5));
    }

    [Fact]
    public void An_active_timer_tells_its_progress_to_the_end()
    {
        var heard = new List<(float, bool)>();
        var timer = new ActiveTimer();
        timer.SetAction(t => heard.Add((MathF.Round(t.Progress, 3), t.IsEnable)));
        timer.Start(0.25f);
        CalledAt(timer, 6);
        // The third step would give 1.2 and is held at 1. The timer is already off when it makes
        // that last call.
        Assert.Equal([(0.4f, true), (0.8f, true), (1f, false)], heard);
        Assert.Equal(1, timer.Progress);
    }

    /// <summary>
    /// The interval starts anew at the step that fired, so 0.25 gives 3, 6, 9 and not 3, 5, 8. A
    /// negative count has no end, and zero still calls once. StartOnCall calls at once, beyond the
    /// count, then again at the first Update.
    /// </summary>
    [Theory]
    [InlineData(false, 3, "3 6 9")]
    [InlineData(false, -1, "3 6 9 12")]
    [InlineData(false, 0, "3")]
    [InlineData(true, 2, "1 4")]
    public void An_interval_timer_repeats(bool onCall, int count, string expected)
    {
        var timer = new IntervalTimer();
        timer.SetAction(() => calls++);
        if (onCall)
            timer.StartOnCall(0.25f, count);
        else
            timer.Start(0.25f, count);
        Assert.Equal(onCall ? 1 : 0, calls);
        Assert.Equal(expected, CalledAt(timer, 12));
        Assert.Equal(count < 0, timer.IsEnable);
    }

    [Fact]
    public void A_frame_timer_counts_steps_that_are_not_paused()
    {
        // Steps 1, 4 and 5 count; 2 and 3 fall in the pause.
        var timer = new FrameTimer();
        timer.SetAction(() => calls++);
        timer.Start(3);
        Assert.Equal("5", CalledAt(timer, 8, step =>
        {
            if (step == 2)
                timer.Pause();
            if (step == 4)
                timer.RePause();
        }));
    }

    [Fact]
    public void A_tween_timer_alternates()
    {
        var timer = new TweenTimer();
        timer.SetAction(() => calls++);
        // The action runs at each Update of the first phase and rests in the second. Rounded up to
        // whole steps, 0.15 lasts two and 0.25 lasts three, giving a cycle of five.
        timer.Start(0.15f, 0.25f, true);
        Assert.Equal("1 2 6 7 11 12", CalledAt(timer, 12));
    }
}
