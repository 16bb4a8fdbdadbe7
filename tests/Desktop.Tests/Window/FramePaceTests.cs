/*
 * Checks how much time FramePace tells the world for each frame, on a clock moved by hand. A test
 * advances the clock by what the display takes, then WaitForFrame may call Sleep, which advances
 * the same clock, so no real time passes. The first call of WaitForFrame only sets the start and
 * its result is not checked.
 */
using Tavi.Engine;
using Tavi.Engine.Desktop;

namespace Tavi.Tests.Window;

public sealed class FramePaceTests
{
    readonly ManualTime time = new(default);

    /// <param name="display">Milliseconds from one picture of the display to the next, as it is measured.</param>
    [Theory]
    [InlineData(16.667)]
    [InlineData(6.944)]
    [InlineData(0)]
    public void The_world_goes_on_by_a_sixtieth_of_a_second_whatever_the_display(double display)
    {
        var pace = new FramePace(time, Sleep);
        pace.WaitForFrame();
        for (var frame = 0; frame < 600; frame++)
        {
            time.Advance(TimeSpan.FromMilliseconds(display));
            // With 6.944 or 0 ms from the display, the pace has to sleep through the rest of the
            // sixtieth itself.
            Assert.Equal(1 / 60f, pace.WaitForFrame());
        }
    }

    [Fact]
    public void A_display_that_is_a_little_too_fast_makes_nothing_faster()
    {
        var (pace, told) = (new FramePace(time, Sleep), 0.0);
        pace.WaitForFrame();
        for (var frame = 0; frame < 600; frame++)
        {
            time.Advance(TimeSpan.FromMilliseconds(15.5));
            told += pace.WaitForFrame();
        }
        // Telling a full sixtieth each time would make 10 s out of the 9.3 s that have passed.
        Assert.Equal(600 * 0.0155, told, 0.003);
    }

    [Fact]
    public void Time_that_a_long_frame_has_taken_is_told_once()
    {
        var pace = new FramePace(time, Sleep);
        pace.WaitForFrame();
        time.Advance(TimeSpan.FromMilliseconds(100));
        // The left call runs first and takes the whole 100 ms; the right one must be back at a
        // sixtieth.
        Assert.Equal((0.1, 0.0167), (Math.Round(pace.WaitForFrame(), 4), Math.Round(pace.WaitForFrame(), 4)));
    }

    /// <summary>As a busy system does, a little longer than asked.</summary>
    void Sleep(int milliseconds) => time.Advance(TimeSpan.FromMilliseconds(milliseconds + 0.2));
}
