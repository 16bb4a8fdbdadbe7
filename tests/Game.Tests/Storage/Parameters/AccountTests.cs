/*
 * Moves a test clock and checks what the player's parameters make of it: login days, event days,
 * play time and the counter-stop challenge. The clock starts at 07:00 UTC, which is noon on the
 * device, so twelve hours lead exactly to the next local day. Time passes only through
 * Time.Advance and Time.Set, which makes exact comparisons possible.
 */
using Tavi.Storage;

namespace Tavi.Tests.Storage.Parameters;

public class AccountTests : GameTest
{
    readonly UserParameter user;

    public AccountTests() => user = Player.GameParameter.UserParameter;

    [Fact]
    public void Login_days_are_counted_by_the_device_calendar()
    {
        user.CreateTime = Time.GetLocalNow().DateTime.Ticks;
        // CreateTime holds local ticks, but the document has UTC: noon here is written as
        // 07:00:00Z, which is twenty characters long.
        Assert.Equal("2026-05-10T07:00:00Z", SavedJson.Write(user).Split("createDateTime\":\"")[1][..20]);

        (bool, int, int, int) Login(double hours)
        {
            Time.Advance(TimeSpan.FromHours(hours));
            return (user.CheckLoginBonus(), user.LoginCount, user.ContinuityLoginCount, user.ComebackLoginCount);
        }

        Assert.Equal((true, 1, 1, 0), Login(0));
        // 11.9 hours after noon it is 23:54 and still the same day; 0.2 hours later it is 00:06
        // and a new one, although less than 24 hours have gone by.
        Assert.Equal((false, 1, 1, 0), Login(11.9));
        Assert.Equal((true, 2, 2, 1), Login(0.2));
        Assert.False(Player.GameParameter.EtcParameter.IsPuzzleComebackHelp);
        // Three days without a login start the run of days again at 1, while the total goes on to
        // 3.
        Assert.Equal((true, 3, 1, 3), Login(72));
        Assert.True(Player.GameParameter.EtcParameter.IsCanStartPuzzleComebackHelp);
        // Dates are counted, not spans of 24 hours: 84.1 hours have passed, but four midnights.
        Assert.Equal(4, user.GetPastDay());
    }

    [Fact]
    public void Who_was_never_here_has_not_been_away()
    {
        Assert.True(user.CheckLoginBonus());
        Assert.Equal(0, user.ComebackLoginCount);
    }

    [Fact]
    public void A_clock_that_once_ran_ahead_holds_up_no_later_day()
    {
        Time.Advance(TimeSpan.FromDays(365));
        Assert.True(user.CheckLoginBonus());
        Time.Set(Time.GetUtcNow().AddDays(-365));
        Assert.False(user.CheckLoginBonus());
        // The login from the year ahead must no longer count by now, or the bonus would be held
        // back until that date came round.
        Time.Advance(TimeSpan.FromDays(1));
        Assert.True(user.CheckLoginBonus());
    }

    [Fact]
    public void An_event_counts_the_days_of_the_device_calendar()
    {
        var events = Player.GameParameter.EventDataSaveParameter;
        // One o'clock in the night here.
        events.SetEventScheduleData("e", new DateTime(2026, 5, 9, 20, 0, 0, DateTimeKind.Utc), DateTime.MaxValue);
        Assert.True(events.TryGetEventScheduleParameter("e", out var schedule));
        Assert.Equal(0, events.GetEventPastDay(schedule));
        // This reaches midnight, only 23 hours after the event began, and already counts as a day.
        Time.Advance(TimeSpan.FromHours(12));
        Assert.Equal(1, events.GetEventPastDay(schedule));
    }

    [Fact]
    public void A_clock_that_was_set_back_is_noticed()
    {
        user.LastHomeInUTCTime = Time.GetUtcNow().UtcDateTime;
        Assert.False(user.IsRewindTime);
        Time.Set(Time.GetUtcNow().AddDays(-1));
        Assert.True(user.IsRewindTime);
        // Storing the earlier time does not take the sign back.
        user.LastHomeInUTCTime = Time.GetUtcNow().UtcDateTime;
        Assert.True(user.IsRewindTime);
    }

    [Fact]
    public void Play_time_is_kept_apart_by_what_is_played()
    {
        var timer = Player.GameParameter.PlayTimerParameter;
        Time.Advance(TimeSpan.FromSeconds(1));
        timer.SwitchTimer(PlayTimerParameter.Times.Puzzle);
        Time.Advance(TimeSpan.FromSeconds(10));
        timer.Save();
        Time.Advance(TimeSpan.FromSeconds(5));
        Assert.Equal((1, 15, 0), (timer.EtcTime.TotalSeconds, timer.PuzzleTime.TotalSeconds, timer.AdventureTime.TotalSeconds));
        // The document holds ticks of 100 ns, so this is ten seconds: the five after Save are in
        // PuzzleTime but not yet in the stored value.
        Assert.Contains("\"puzzleTimer\":100000000", SavedJson.Write(timer));

        // Another state has come from the cloud; the stage goes on.
        Player.GameParameter.SetJson(Player.GameParameter.GetJson());
        Time.Advance(TimeSpan.FromSeconds(2));
        // Ten stored seconds and two new ones. The five that were not saved are gone, but the
        // puzzle timer still runs without another SwitchTimer.
        Assert.Equal(12, Player.GameParameter.PlayTimerParameter.PuzzleTime.TotalSeconds);
    }

    [Fact]
    public void A_counter_stop_challenge_has_no_end_until_it_is_set()
    {
        var challenge = Player.GameParameter.PuzzleCounterStopParameter;
        Assert.True(challenge.IsCanPuzzleCounterStopForTime);
        (challenge.EndUTCTime, challenge.IsDoneSetToEndTime) = (Time.GetUtcNow().UtcDateTime.AddSeconds(3723), true);
        Assert.Equal("1:02:03", challenge.GetRemainingTimeString());
        Time.Advance(TimeSpan.FromHours(2));
        Assert.True(challenge.IsUnderZeroRemainingTime);
        challenge.AddRoundNum();
        challenge.EndCounterStop();
        // Ending the challenge keeps the round that was added and clears the end time, so that it
        // can be played again.
        Assert.Equal((1, 1, true), (challenge.GetStageNum, challenge.GetRoundNum, challenge.IsCanPuzzleCounterStopForTime));
    }
}
