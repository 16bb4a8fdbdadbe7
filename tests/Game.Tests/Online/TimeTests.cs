/*
 * Checks how server times are converted and how the countdown runs, in a world whose local time is
 * five hours ahead of UTC.
 */
using Tavi.Framework;

namespace Tavi.Tests.Online;

public class TimeTests : GameTest
{
    [Fact]
    public void Server_times_are_read_as_local_ones_and_written_as_they_stand()
    {
        var local = TimeUtility.StringToDateTime("2019-05-01T12:00:00Z");
        Assert.Equal((new DateTime(2019, 5, 1, 17, 0, 0), DateTimeKind.Local), (local, local.Kind));
        Assert.Equal("2019/05/01 17:00", TimeUtility.StringToVisualTimeExcludingSeconds("2019-05-01T12:00:00Z"));
        // Writing does not convert back: 17:00 local stays 17:00 despite the Z, whereas the Unix
        // time below is the true moment, 12:00 UTC.
        Assert.Equal("2019-05-01T17:00:00Z", TimeUtility.DateTimeToString(local));
        Assert.False(TimeUtility.TryStringToDateTime("2019-05-01T12:00:00", out _));
        Assert.False(TimeUtility.TryStringToDateTime("19-05-01T12:00:00Z", out _));
        Assert.Equal(1556712000, TimeUtility.DateTimeToUnixTime(local));
    }

    [Theory]
    [InlineData(0.1f, 3)]
    [InlineData(0, 0)]
    [InlineData(-1, 0)]
    public void The_countdown_ends_after_its_time(float seconds, int frames)
    {
        var time = TimeManager.Instance;
        time.StartWaitTime(9);
        // The second start replaces the nine seconds. With frames of 0.05 seconds, 0.1 is over
        // after three.
        time.StartWaitTime(seconds);
        var waited = 0;
        for (; !time.IsWaitTimeDone() && waited < 99; waited++)
            Run(1, 0.05f);
        Assert.Equal(frames, waited);
    }
}
