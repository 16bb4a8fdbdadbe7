/*
 * Starts each timed thing in Moments, moves the clock and asks how much time is left. Begin and
 * Left form a pair, so one theory can treat lives, pauses and unlimited periods alike. SetClock
 * does what a device goes through: it saves, changes the time, lets TimeManager notice and, if
 * asked, loads the save as after a restart. Apart from these jumps the clock stands still, so an
 * hour stays exactly an hour.
 */
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Tests.Storage.Parameters;

/// <summary>The device's clock was wrong, and is put right: nothing is lost by that, and nobody waits for longer.</summary>
public class ClockTests : StorageTest
{
    static readonly TimeSpan Hour = TimeSpan.FromHours(1), Year = TimeSpan.FromDays(365);

    /// <summary>Each lasts an hour, or brings something after one.</summary>
    static readonly Dictionary<string, (Action Begin, Func<TimeSpan> Left)> Moments = new()
    {
        ["lives"] = (static () => State.HeartParameter.UseHeart(2), static () => State.HeartParameter.TimeToRecovery),
        ["challenge's pause"] = (
            static () => State.PuzzleCounterStopParameter.EndUTCWaitTime = Now + Hour,
            static () => State.PuzzleCounterStopParameter.EndRemainingWaitTime),
        ["unlimited lives"] = (
            static () => State.HeartParameter.SetInfinityTime(Hour),
            static () => State.HeartParameter.IsInfinity ? State.HeartParameter.TimeToRecovery : TimeSpan.Zero),
        ["free bombs"] = (
            static () => State.BombInfinityParametar.SetInfinityTime(Hour),
            static () => State.BombInfinityParametar.IsInfinity ? State.BombInfinityParametar.RemainingToInfinityTime : TimeSpan.Zero),
        ["challenge's end"] = (
            static () => (State.PuzzleCounterStopParameter.EndUTCTime, State.PuzzleCounterStopParameter.IsDoneSetToEndTime) =
                (Now + Hour, true),
            static () => State.PuzzleCounterStopParameter.EndRemainingTime)
    };

    static GameParameter State => Player.GameParameter;

    static DateTime Now => TimeManager.Instance.CurrentUTCTime();

    /// <param name="isWait">It may come sooner; the others are the player's for their whole time.</param>
    [Theory]
    [InlineData("lives", true)]
    [InlineData("challenge's pause", true)]
    [InlineData("unlimited lives", false)]
    [InlineData("free bombs", false)]
    [InlineData("challenge's end", false)]
    public void What_has_begun_by_a_wrong_clock_lasts_as_long_as_it_should(string what, bool isWait)
    {
        var (begin, left) = Moments[what];
        // Twelve cases follow for each row: with and without a restart, three errors, and the
        // clock being wrong either before or after the beginning.
        var right = Time.GetUtcNow();
        foreach (var isRestarted in (bool[])[false, true])
            foreach (var error in (TimeSpan[])[Year, -Year, 5 * Hour])
                foreach (var isWrongFirst in (bool[])[true, false])
                {
                    // Each case needs a clean state, since a period left over from the last one
                    // would be added to or mistaken for the new one. With 1800 seconds for a life,
                    // the two that are used take one hour.
                    State.Reset();
                    (State.HeartParameter.HeartMaxCount, State.HeartParameter.HeartHeelTime) = (5, 1800);
                    SetClock(isWrongFirst ? right + error : right, isRestarted: false);
                    begin();
                    if (!isWrongFirst)
                        SetClock(right + error, isRestarted);
                    SetClock(right, isRestarted);
                    // What belongs to the player has to last exactly its hour. A wait may have
                    // become shorter but never longer.
                    Assert.True(left() == Hour || isWait && left() < Hour, $"{error}, {isRestarted}, {isWrongFirst}: {left()}");
                }
    }

    void SetClock(DateTimeOffset to, bool isRestarted)
    {
        // Both the save and its text are made under the old clock, as they would be on a device
        // that is switched off before its clock changes.
        SaveDataManager.Instance.Save();
        var saved = State.GetJson();
        Time.Set(to);
        // Reading the time lets TimeManager see the jump before the state is loaded. The heart
        // limits are set again afterwards because the document does not contain them.
        _ = Now;
        if (isRestarted)
            State.SetJson(saved);
        (State.HeartParameter.HeartMaxCount, State.HeartParameter.HeartHeelTime) = (5, 1800);
    }

    [Fact]
    public void What_has_run_out_does_not_come_back()
    {
        foreach (var what in (string[])["unlimited lives", "free bombs"])
        {
            Moments[what].Begin();
            Time.Advance(2 * Hour);
            // Asking here lets the end be noticed. Set back by two hours, the clock is where the
            // period began, yet nothing may be left of it.
            Assert.Equal(TimeSpan.Zero, Moments[what].Left());
            Time.Set(Time.GetUtcNow() - 2 * Hour);
            Assert.Equal(TimeSpan.Zero, Moments[what].Left());

            // Nobody has seen it run out, and an empty battery takes the clock years back.
            Moments[what].Begin();
            Time.Advance(2 * Hour);
            // Saving in SetClock still happens after the two hours, so that is the last chance to
            // record the end before the clock goes back.
            SetClock(Time.GetUtcNow() - 20 * Year, isRestarted: true);
            Assert.Equal(TimeSpan.Zero, Moments[what].Left());
        }
    }

    [Fact]
    public void A_life_that_was_given_to_somebody_who_lacked_none_does_no_harm_after_a_long_pause()
    {
        SaveDataManager.Instance.Save();
        var given = State.GetJson().Replace("\"recoveryTime\":0", "\"recoveryTime\":-12000000000");
        // Makes sure that Replace has found its text; otherwise the test would pass with an
        // ordinary save. The value is minus 20 minutes in ticks.
        Assert.Contains("-12000000000", given);
        Time.Advance(Year);
        Assert.True(State.SetJson(given));
        Assert.Equal(TimeSpan.Zero, State.HeartParameter.TimeToRecovery);
    }
}
