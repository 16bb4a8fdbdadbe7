/*
 * Checks the names, order and values in the analytics reports written to the data folder. A test
 * sets up the player, triggers events through the game's singletons and then calls Notes, which
 * starts the analytics, runs the game briefly and reads the report file back. Because readers rely
 * on the place of each name, the tests compare whole key lists, and the misspelled names in them
 * are part of the format.
 */
using System.Text.Json.Nodes;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Tests.MasterData;

namespace Tavi.Tests.Online;

/// <summary>What stands in the reports, whose readers know each name and its place.</summary>
public sealed class ReportTests : MasterDataTest
{
    /// <summary>
    /// The run of names that several events share, in report order.
    /// </summary>
    const string Profile = "registed_date registed_month current_stage clear_current_stage current_stage_challenge_num "
        + "current_scenario_clear_num coin_have login_count login_count_per_week login_count_per_month assetbundle_ver";

    /// <summary>
    /// The data folder must exist before a report is written. The bank step opened here has the
    /// upper limit 600 that the first test expects.
    /// </summary>
    public ReportTests()
    {
        Directory.CreateDirectory(World.Folders.Data);
        Player.GameParameter.UserParameter.UserID = "me";
        Open(new EventDataBase.FreeBankSavingsDetailsData("step", "bank", EventDataBase.OverLimitConditionType.None, "", "", 600));
    }

    static LogEventManager Events => LogEventManager.Instance;

    [Fact]
    public void An_attempt_at_a_stage_tells_what_runs_beside_it()
    {
        var state = Player.GameParameter;
        // Puts 40 coins in the bank event at the step whose limit is 600; both numbers return in
        // the report.
        state.EventDataSaveParameter.SetBankEventData("safe", "", 0, "step", 40, false);
        state.EventDataSaveParameter.SetPancakeEventData("pancakes", "", 0);
        Player.TempParameter.CounterStopStageData.IsPuzzleCounterStop = true;
        new PuzzleLogger().SaveStartLog("12", StageType.Normal_B, [true, false, true]);
        var (name, values) = Assert.Single(Notes());
        Assert.Equal("2101_cs_puzzle_start", name);
        Assert.Equal("user_id seq_id counter_stop_stage_no life_num use_booster1 use_booster2 use_booster3 booster1_stocks "
            + "booster2_stocks booster3_stocks hummer_stocks is_infinie_life is_infinie_rainbow_blast challange_num "
            + $"{Profile} data_amount safe_event_id safe_upper_limit safe_coins_amount pancace_event_id pancace_progress "
            + "round_num limit_stage original_level_id", Keys(values));
        string[] told = ["use_booster1", "use_booster2", "use_booster3", "safe_upper_limit", "safe_coins_amount", "original_level_id"];
        // A used booster is reported by its own number and an unused one by 0, so true, false,
        // true becomes 1, 0, 3. The B stage type turns level 12 into 12b.
        Assert.Equal("1 0 3 600 40 12b", string.Join(' ', told.Select(key => values[key])));
    }

    [Fact]
    public void A_reward_for_an_advert_tells_the_episodes_in_their_place()
    {
        Events.AddRewardLogEvent(6, "Booster2");
        // This event has one more name in the middle of the shared run, so the order differs from
        // the puzzle event.
        var profile = Profile.Replace("clear_current_stage ", "clear_current_stage current_episode_clear_num ");
        Assert.Equal($"user_id play_time tap item_type {profile} data_amount", Keys(Assert.Single(Notes()).Values));
    }

    /// <summary>
    /// What counts is the balance after spending. 1000 less 100 leaves 900, which is noted despite
    /// the event's name; 901 is not. Spending 0 notes nothing, even at 900.
    /// </summary>
    [Theory]
    [InlineData(0, 900, "")]
    [InlineData(100, 1000, "3100_use_coin coin_less_than_900")]
    [InlineData(100, 1001, "3100_use_coin")]
    public void Few_coins_are_noted_when_some_are_spent(int amount, int owned, string expected)
    {
        Player.AddCoinNum(owned - amount);
        Events.UseCoinLogEvent(amount, UseCoinType.Contiune);
        Assert.Equal(expected, string.Join(' ', Notes().Select(static note => note.Name)));
    }

    /// <summary>
    /// A campaign value ends at a second equals sign, so spring=2 gives spring. Seven attributes
    /// come without any parameters, and an empty campaign still counts as an eighth. An address
    /// without the game's scheme adds nothing.
    /// </summary>
    [Theory]
    [InlineData("tavi://open?notification=4&adjust_campaign=spring=2&b&33010000_coin_have=9", "2100_push_in_app", 9, "spring")]
    [InlineData("tavi://open?notification=9&adjust_campaign=", "", 8, "")]
    [InlineData("tavi://open?", "", 7, null)]
    [InlineData("spring?adjust_campaign=spring", "", 7, null)]
    public void The_address_that_opens_the_game_tells_where_the_player_comes_from(
        string address, string events, int count, string? campaign)
    {
        // Set first, because the calls below read the address from here.
        Player.TempParameter.UrlScheme = address;
        PushNotificationManager.Instance.CheckStartUpPushNotification();
        UserAttributeManager.Instance.UpdateAdjust();
        UserAttributeManager.Instance.UrlScheme();
        // Splits the attribute record from the events, which arrive in the same file.
        var notes = Notes().ToLookup(static note => note.Name == "attributes");
        Assert.Equal(events, string.Join(' ', notes[false].Select(static note => note.Name)));
        var attributes = Assert.Single(notes[true]).Values;
        Assert.Equal((count, campaign), (attributes.Count, (string?)attributes["adjust_campaign"]));
    }

    [Fact]
    public void The_short_report_tells_little_of_the_player()
    {
        UserAttributeManager.Instance.UpdateUserAttributes();
        UserAttributeManager.Instance.UpdatePuzzleStart(12, 3);
        // Both updates end in one line. Values are strings, and current_episode_clear holds the
        // text "null", not a JSON null.
        Assert.Equal(
            """{"assetbundle_ver":"0","funnel_progress":"2100_first_funnel_01","current_stage":"12","current_episode_clear":"null"}""",
            Assert.Single(Notes("analytics-short.jsonl")).Values.ToJsonString());
    }

    /// <summary>
    /// JsonObject keeps its members in the order read, so comparing this text also checks their
    /// places.
    /// </summary>
    static string Keys(JsonObject values) => string.Join(' ', values.Select(static pair => pair.Key));

    /// <summary>Hands over all that was noted.</summary>
    List<(string Name, JsonObject Values)> Notes(string report = "analytics.jsonl")
    {
        // Events were noted before this start, so they must be held back until the user is known.
        SDKManager.Instance.Analytics.Start("me");
        Run(5);
        // Shares reading and writing, as the analytics may still have the file open.
        using var file = new StreamReader(
            new FileStream(Path.Combine(World.Folders.Data, report), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        // Each line is an object with a single member: the event's name and its values. Single
        // throws if a line has another shape.
        return [.. file.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(static line => JsonNode.Parse(line)!.AsObject().Single())
            .Select(static note => (note.Key, note.Value!.AsObject()))];
    }
}
