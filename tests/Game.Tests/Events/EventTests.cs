/*
 * Plays the coin jar (Bank) and the pancake days against tables that each test builds for itself.
 * Open writes the rows and puts the player on stage 10, so it has to come before the first
 * arrival. Events.Arrive then begins, renews or ends events by the clock, which is why tests move
 * the time first and arrive afterwards. Outcomes are read from the controllers and from the saved
 * parameters they work on.
 */
using Tavi.Events;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Storage;
using Tavi.Tests.MasterData;
using static Tavi.MasterData.BankEventUnlockConditionDataBase;
using static Tavi.MasterData.EventDataBase;
using static Tavi.MasterData.EventScheduleTriggerDataBase;

namespace Tavi.Tests.Events;

/// <summary>Events of limited time. Each test begins at noon on 10 May 2026, seven o'clock UTC.</summary>
public sealed class EventTests : MasterDataTest
{
    static EventDataSaveParameter Saved => Player.GameParameter.EventDataSaveParameter;

    static EventController Events => EventController.Instance;

    /// <summary>
    /// Each word in details becomes a schedule row, named S, S1, S2 in order, and all rows share
    /// the trigger group T. "PEDI_ FBED_" thus gives pancake days as S and a jar as S1. Without
    /// conditions the group asks for stage 1, which a player on stage 10 has passed. The other rows
    /// are the same for all tests: a jar that opens after 3 days and holds 100 coins, or 200 from
    /// day 2, and pancake days of 60 minutes with two boxes of 50 coins.
    /// </summary>
    void Open(string details, string start = "", string end = "", params TriggerData[] conditions)
    {
        Open(
        [
            .. details.Split(' ').Select((id, number) => new EventScheduleData(number == 0 ? "S" : $"S{number}", id, "T", start, end)),
            .. conditions.DefaultIfEmpty(new TriggerData("1", "T", TriggerFlags.PuzzleStageNum, "1")),
            new FreeBankDetailsData("FBED_", "", "", "", "", true, false, 2, "U", -1, 0, 2, "L"),
            new UnlockData("1", "U", UnlockType.OverDays, "3"),
            new FreeBankSavingsDetailsData("L1", "L", OverLimitConditionType.OverDays, "0", "", 100),
            new FreeBankSavingsDetailsData("L2", "L", OverLimitConditionType.OverDays, "2", "", 200),
            new PancakeDetailsData("PEDI_", 60, LoopFlags.None, "", 2, "B"),
            new PancakeEventRewardBoxDataBase.BoxData("1", "B", "Red", 1, "R"),
            new PancakeEventRewardBoxDataBase.BoxData("2", "B", "Red", 2, "R"),
            new LimitContentsTimeSettingDataBase.Data("1", LimitContentsTimeSettingDataBase.LimitType.Puzzle, "60", DateTime.MaxValue),
            new RewardDataBase.RewardData("1", "R", eScenarioRewardType.Coin, 50)
        ]);
        // Takes the limits from the tables just opened, so it must follow them. One test reads its
        // last stage from here.
        Player.TempParameter.LimitContentsValueData.UpdateLimitValues(Tables.LimitContentsTimeSettingDataBase, default);
        Player.SetPuzzleStageNo(10);
    }

    [Theory]
    [InlineData(TriggerFlags.PuzzleStageNum, "10", "", "", true)]
    [InlineData(TriggerFlags.PuzzleStageNum, "11", "", "", false)]
    [InlineData(TriggerFlags.LogInTotalNum, "1", "", "", false)]
    [InlineData(TriggerFlags.TotalChargesOver, "9", "", "", true)]
    [InlineData(TriggerFlags.DaysAfterInstall, "?", "", "", true)]
    [InlineData(TriggerFlags.StartProgress, "nowhere", "", "", false)]
    [InlineData(TriggerFlags.PuzzleStageNum, "1", "2026/05/10_07:00", "2026/05/10_07:01", true)]
    [InlineData(TriggerFlags.PuzzleStageNum, "1", "2026/05/10_07:01", "", false)]
    [InlineData(TriggerFlags.PuzzleStageNum, "1", "", "2026/05/10_07:00", false)]
    public void An_event_begins_when_its_first_condition_of_each_kind_and_its_time_say_so(
        TriggerFlags kind, string value, string start, string end, bool begins)
    {
        // The second condition of the same kind asks for 1000, which stage 10 does not reach. That
        // the stage "10" case still begins shows that only the first of a kind counts. The clock
        // stands at 07:00 UTC, so a start at 07:00 is already reached, while an end at 07:00 is
        // already past. An empty time leaves that side open.
        Open("FBED_", start, end, new("1", "T", kind, value), new("2", "T", kind, "1000"));
        Events.Arrive(isNewDay: false);
        Assert.Equal(begins, Events.Bank.IsEventStart);
    }

    [Fact]
    public void What_is_due_waits_until_the_other_event_is_over()
    {
        // Both are due at once, and the row that stands first begins. The pancake days last 60
        // minutes, so the arrival after 61 ends them and begins the jar in the same call.
        Open("PEDI_ FBED_");
        Events.Arrive(isNewDay: true);
        Assert.Equal((true, false), (Events.Pancakes.IsEventStart, Events.Bank.IsEventStart));
        Time.Advance(TimeSpan.FromMinutes(61));
        Events.Arrive(isNewDay: false);
        Assert.Equal((false, true), (Events.Pancakes.IsEventStart, Events.Bank.IsEventStart));
    }

    [Theory]
    [InlineData("", "S2")]
    [InlineData("S1", "S1")]
    public void Of_what_has_become_due_meanwhile_only_one_run_comes(string under, string runs)
    {
        // S, S1 and S2 are due together. With nothing under way the last one, S2, runs, while a
        // saved run of S1 is kept. In both cases the others lapse: after 61 minutes nothing
        // follows.
        Open("PEDI_ PEDI_ PEDI_");
        if (under.Length > 0)
        {
            Saved.SetEventScheduleData(under, Time.GetUtcNow().UtcDateTime, Time.GetUtcNow().UtcDateTime.AddHours(1));
            Saved.SetPancakeEventData("PEDI_", under, 10);
        }
        Events.Arrive(isNewDay: true);
        Assert.Equal(runs, Events.Pancakes.ScheduleID);
        Time.Advance(TimeSpan.FromMinutes(61));
        Events.Arrive(isNewDay: false);
        Assert.False(Events.Pancakes.IsEventStart);
    }

    [Fact]
    public void A_jar_that_nobody_empties_holds_up_the_pancake_days_only_until_it_has_been_seen_open()
    {
        Open("FBED_ PEDI_");
        Events.Arrive(isNewDay: true);
        // One coin keeps the jar from being empty, and three days later it is due to open.
        BankEventController.AddCoinNum(1);
        Time.Advance(TimeSpan.FromDays(3));
        Events.Arrive(isNewDay: true);
        Assert.Equal((true, false), (Saved.IsBankUnlock(), Events.Pancakes.IsEventStart));
        // TakeOpening marks the opening as seen. From the next arrival on, the pancake days run
        // beside the jar, which is still there because nobody has emptied it.
        Assert.True(Events.Bank.TakeOpening());
        Events.Arrive(isNewDay: false);
        Assert.Equal((true, true), (Events.Bank.IsEventStart, Events.Pancakes.IsEventStart));
    }

    [Fact]
    public void A_jar_grows_with_days_of_play_opens_on_its_day_and_is_emptied_once()
    {
        Open("FBED_");
        Events.Arrive(isNewDay: true);
        // The jar takes two for each coin, up to its limit of 100: 35 coins bring 70, the next 35
        // only the 30 that still fit, and one more brings 0. The calls run from left to right, so
        // their order matters.
        Assert.Equal((70, 30, 0), (BankEventController.AddCoinNum(35), BankEventController.AddCoinNum(35),
            BankEventController.AddCoinNum(1)));
        for (var day = 1; day <= 2; day++)
        {
            Time.Advance(TimeSpan.FromDays(1));
            Events.Arrive(isNewDay: true);
            // Arriving again on the same day must not add to LoginDays. The limit rises to 200 on
            // the second day.
            Events.Arrive(isNewDay: false);
            Assert.Equal((day, day == 2 ? 200 : 100), (Saved.GetStartedBankEventData()!.LoginDays, BankEventController.LimitValue));
        }
        // It is now 23:54 on the second day after the start. The jar is still shut and takes 20
        // more, which makes 120.
        Time.Advance(TimeSpan.FromHours(11.9));
        Events.Arrive(isNewDay: false);
        Assert.Null(BankEventController.DoUnlockAction());
        Assert.Equal(20, BankEventController.AddCoinNum(10));
        // Midnight, where the player is.
        Time.Advance(TimeSpan.FromHours(0.2));
        // At 00:06 on the third day the jar takes nothing more, even before the next arrival has
        // noticed the date.
        Assert.Equal(0, BankEventController.AddCoinNum(10));
        Events.Arrive(isNewDay: false);
        // The first call pays out all 120 and the second finds nothing, so the player's coins are
        // 120 and not 240.
        Assert.Equal((120, null), (BankEventController.DoUnlockAction(), BankEventController.DoUnlockAction()));
        Assert.Equal(120, Player.GetCoinNum());
        Events.Arrive(isNewDay: false);
        Assert.Equal((0, false), (Saved.GetStartedBankEventData()!.SavingsCoinNum, Saved.IsBankUnlock()));
    }

    [Fact]
    public void A_jar_that_made_way_for_another_comes_again()
    {
        Open("FBED_");
        // Schedule S is saved as running, but the saved jar belongs to the schedule OTHER. The
        // arrival has to notice the mismatch and set up a jar under S.
        Saved.SetEventScheduleData("S", Time.GetUtcNow().UtcDateTime, DateTime.MaxValue);
        Saved.SetBankEventData("FBED_", "OTHER", 0, "", 0, isGetCoinLimit: false);
        Events.Arrive(isNewDay: false);
        Assert.Equal("S", Saved.GetStartedBankEventData()!.GetScheduleID);
    }

    [Fact]
    public void An_empty_jar_stays_while_another_is_due()
    {
        Open("FBED_ FBED_");
        Events.Arrive(isNewDay: false);
        // A jar opens three days after it began, so one begun anew a day later would have a later
        // date. The same date proves that the first jar stayed.
        var opens = BankEventController.Run!.UnlockDate;
        Time.Advance(TimeSpan.FromDays(1));
        Events.Arrive(isNewDay: true);
        Assert.Equal(opens, BankEventController.Run!.UnlockDate);
    }

    [Fact]
    public void Each_pancake_is_booked_with_its_stage_and_the_last_one_ends_the_days_for_good()
    {
        Open("PEDI_");
        Events.Arrive(isNewDay: false);
        for (var stage = 10; stage < 12; stage++)
        {
            Assert.Equal(stage - 10, PancakeEventController.Run!.Count);
            // The result has to be set before AddPancake, which books a pancake only for a win.
            Player.GameParameter.PuzzleResultParameter.Set(PuzzleType.Normal, ResultType.Success);
            PancakeEventController.AddPancake();
            // As on the way home.
            Player.GameParameter.PuzzleResultParameter.Reset();
            Player.SetPuzzleStageNo(stage + 1);
            // With the result reset this call must add nothing, although the stage has moved on.
            // The count at the top of the next round would show a pancake booked twice.
            PancakeEventController.AddPancake();
            Events.Arrive(isNewDay: false);
        }
        // Two pancakes fill both boxes, with 50 coins each. The second one ends the days long
        // before their 60 minutes are up, and the arrival does not begin them again.
        Assert.Equal([50, 50], Player.GameParameter.SetRewardParameterSaveProperty.GetRewardData(eScenarioRewardType.Coin));
        Assert.False(Events.Pancakes.IsEventStart);
    }

    [Fact]
    public void After_the_last_stage_wins_in_the_challenge_bring_pancakes()
    {
        Open("PEDI_");
        // At the limit the stage number no longer rises. Wins are of the kind CounterStop, and the
        // challenge number goes up after each one where the test above raises the stage.
        Player.SetPuzzleStageNo(Player.TempParameter.LimitContentsValueData.LimitPuzzleStageNum);
        Events.Arrive(isNewDay: false);
        for (var won = 0; won < 2; won++)
        {
            Assert.Equal(won, PancakeEventController.Run!.Count);
            Player.GameParameter.PuzzleResultParameter.Set(PuzzleType.CounterStop, ResultType.Success);
            PancakeEventController.AddPancake();
            // As on the way home.
            Player.GameParameter.PuzzleResultParameter.Reset();
            Saved.IncrementPancakeChallengeNum();
            Events.Arrive(isNewDay: false);
        }
        Assert.Equal([50, 50], Player.GameParameter.SetRewardParameterSaveProperty.GetRewardData(eScenarioRewardType.Coin));
        Assert.False(Events.Pancakes.IsEventStart);
    }

    /// <summary>The clock was wrong when the days began, and is right now.</summary>
    [Theory]
    [InlineData(365)]
    [InlineData(-365)]
    public void Pancake_days_that_began_by_a_wrong_clock_have_their_whole_time_from_now_on(int days)
    {
        Open("PEDI_");
        Events.Arrive(isNewDay: false);
        // A jump of a year, forward or back, does not end the run as 61 minutes do in the tests
        // above. The arrival gives it a new end, exactly one hour from the corrected time.
        Time.Set(Time.GetUtcNow().AddDays(days));
        Events.Arrive(isNewDay: false);
        Assert.Equal(TimeSpan.FromHours(1), PancakeEventController.Run!.Schedule.EndDateTime - Time.GetUtcNow().UtcDateTime);
    }

    /// <summary>
    /// The run lasts 60 minutes by the server, so 59 goes on and 61 is over. The device is put 5000
    /// minutes, about three and a half days, off to the side that would give the opposite answer.
    /// </summary>
    [Theory]
    [InlineData(59, 0, true)]
    [InlineData(61, 0, false)]
    [InlineData(59, 5000, true)]
    [InlineData(61, -5000, false)]
    public void The_server_says_when_the_pancake_days_are_over_whatever_the_device_says(int minutes, int deviceIsWrongBy, bool goesOn)
    {
        Open("PEDI_");
        var begin = TimeManager.Instance.CurrentUTCTime();
        // The server's time has to be known before the arrival, so that the run begins by it.
        TimeManager.Instance.SetServerUTCTime(begin);
        Events.Arrive(isNewDay: false);
        Time.Set(Time.GetUtcNow().AddMinutes(deviceIsWrongBy));
        Assert.True(Events.Pancakes.IsEventStart);
        TimeManager.Instance.SetServerUTCTime(begin.AddMinutes(minutes));
        Events.Arrive(isNewDay: false);
        Assert.Equal(goesOn, Events.Pancakes.IsEventStart);
    }
}
