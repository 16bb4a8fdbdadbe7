/*
 * Checks the story tables against small sets of rows that each test hands to Open before its first
 * lookup. Progress is a number while rows name steps by key, so the progress table turns keys into
 * numbers for missions, guests and episode ranges. Missions combine that number with a player
 * flag, and the jigsaw test builds on missions in turn. The last test covers pictures and puzzle
 * messages, which need no progress.
 */
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Tests.MasterData;

public class StoryTablesTests : MasterDataTest
{
    /// <summary>
    /// Built before a test calls Open, so these tables cannot depend on rows being there at
    /// construction.
    /// </summary>
    readonly ScenarioDataBase scenarios = new();
    readonly ScenarioFlagDataBase flags = new();
    readonly ScenarioProgressDataBase progress = new();

    static ScenarioProgressDataBase.ProgressData Step(string key, int value) => new(key, value, "", "", "", "");

    /// <summary>
    /// Ties the mission to the flag "F_" plus its id, so tests that ask whether mission M was read
    /// also add the flag row F_M.
    /// </summary>
    static ScenarioDataBase.ScenarioItem Mission(string id, string progress) =>
        new(id, id, "", "", "", 1, 1, 0, 1, progress, "F_" + id, "", 0, true);

    static ScenarioFlagDataBase.FlagData Flag(string key) => new(key, 0, true, "", "");

    static LoginBonusCharacterParameterDataBase.ParamData Guest(string id, string start, string end, int weight) =>
        new(id, id, start, end, weight);

    [Fact]
    public void Ranges_of_progress_include_both_ends()
    {
        // The steps are given out of order, so the results below must come from their values and
        // not from row order.
        Open(Step("P20", 20), Step("P10", 10), Step("P30", 30), new ScenarioNumberSyncProgressDataBase.Data(1, "P10", "P20", 1, 0, 1),
            new ScenarioNumberSyncProgressDataBase.Data(2, "P20", "P30", 1, 0, 2));
        Assert.Equal(
            [false, true, true, true, false], new[] { 9, 10, 15, 20, 21 }.Select(now => progress.IsWithinRange("P10", "P20", now)));
        Assert.False(progress.IsWithinRange("", "P20", 15));
        // The step before must be strictly lower: 20 gives P10, while 10, the lowest, gives null.
        Assert.Equal("P10", progress.GetBeforeScenarioProgress(20)?.Key);
        Assert.Null(progress.GetBeforeScenarioProgress(10));
        Assert.True(progress.TryGetData(30, out var step));
        Assert.Equal("P30", step.Key);
        var numbers = new ScenarioNumberSyncProgressDataBase();
        // At 20 both episode ranges match and the first row, episode 1, is returned; an unknown
        // key gives null.
        Assert.Equal((1, 2, null), (numbers.GetSyncData(20, progress)?.Episode,
            numbers.GetSyncData("P30", progress)?.Episode, numbers.GetSyncData("P40", progress)));
    }

    /// <summary>
    /// A set flag keeps a mission open at its own step: at 10 it can be read and does not count as
    /// read, and clearing the flag reverses both. At 9 neither holds, and at 11 it counts as read
    /// even with the flag set.
    /// </summary>
    [Theory]
    [InlineData(9, true, false, false)]
    [InlineData(10, true, true, false)]
    [InlineData(10, false, false, true)]
    [InlineData(11, true, true, true)]
    public void A_mission_opens_at_its_step_and_is_over_with_its_flag_or_the_next_step(int now, bool flag, bool canRead, bool isRead)
    {
        Open(Step("P10", 10), Mission("M", "P10"), Flag("F_M"));
        Player.SetScenarioFlag("F_M", flag);
        Assert.Equal(ScenarioDataBase.Result.OK, scenarios.SearchScenarioTable("M", out var mission));
        Assert.Equal((canRead, isRead), (mission!.CanRead(Player, flags, progress, now), mission.IsReaded(Player, flags, progress, now)));
    }

    [Fact]
    public void Pieces_of_a_jigsaw_appear_with_their_missions()
    {
        Open(
            Step("P10", 10), Step("P12", 12), Mission("S1", "P10"), Mission("S2", "P12"), Flag("F_S1"), Flag("F_S2"),
            new AdventurePieceDataBase.SummaryData("J", "", 1, 2, 1, 0, ""),
            new AdventurePieceDataBase.SummaryData("Empty", "", 0, 0, 1, 0, ""),
            new AdventurePieceDataBase.DetailsData(1, "J", 0, "", "", "", ["S1", "S2"]),
            new AdventurePieceDataBase.DetailsData(2, "J", 1, "", "", "", []));
        var pictures = new AdventurePieceDataBase();
        // S2 starts at 12 with its flag set, so it is unfinished at 11 and 12. Naming it as the
        // one being played, moving on to 13 or clearing the flag completes the picture. Piece 2
        // has no missions and holds nothing back.
        Player.SetScenarioFlag("F_S2", true);
        Assert.False(IsComplete(11));
        Assert.False(IsComplete(12));
        Assert.True(IsComplete(12, "S2"));
        Assert.True(IsComplete(13));
        Player.SetScenarioFlag("F_S2", false);
        Assert.True(IsComplete(12));
        // A picture without pieces is complete even at progress 0.
        Assert.True(pictures.GetData("Empty")!.IsComplete(0, scenarios, flags, progress, Player, ""));

        bool IsComplete(int now, string playing = "") =>
            pictures.GetData("J")!.IsComplete(now, scenarios, flags, progress, Player, playing);
    }

    /// <summary>
    /// Percentages are cut, not rounded: 2 of 3 is 66. With nothing to play the answer is 100.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 100)]
    [InlineData(1, 3, 33)]
    [InlineData(2, 3, 66)]
    [InlineData(3, 3, 100)]
    public void The_part_of_side_scenarios_that_was_played(int played, int all, int expected)
    {
        Open([
            Step("P10", 10), Mission("M", "P10"), .. Enumerable.Range(0, all).Select(static i => Flag($"R{i}")),
            .. Enumerable.Range(0, all).Select(static i => new SubScenarioDataBase.ScenarioData($"SSI_{i}", "", "", "", $"R{i}", "M", i))]);
        var side = new SubScenarioDataBase();
        side.CountScenarioNumInScenarioNumber(scenarios);
        // Here a set flag means played, the reverse of a mission's flag.
        for (var i = 0; i < played; i++)
            Player.SetScenarioFlag($"R{i}", true);
        Assert.Equal(expected, side.GetReadIntPercent(1, 0, flags));
        Assert.Empty(side.GetScenarioDataList(1, 1));
    }

    [Fact]
    public void Only_guests_whose_time_has_come_are_drawn()
    {
        // Bounds are inclusive, and at 10 and at 20 just one guest with a weight above 0 is in
        // range, so the random draw has a certain result. At 15 no such guest is left and the draw
        // fails.
        Open(Step("P10", 10), Step("P20", 20), Guest("early", "", "P10", 70), Guest("late", "P20", "", 30), Guest("never", "", "", 0));
        var guests = new LoginBonusCharacterParameterDataBase();
        Assert.True(guests.TryGetLotteryData(progress, 10, out var guest));
        Assert.Equal("early", guest.ID);
        Assert.True(guests.TryGetLotteryData(progress, 20, out guest));
        Assert.Equal("late", guest.ID);
        Assert.False(guests.TryGetLotteryData(progress, 15, out _));
    }

    [Fact]
    public void Pictures_are_found_by_their_number_in_a_group()
    {
        Open(
            new CharacterPatternDataBase.FaceIcon("FI_B", "G", 5), new CharacterPatternDataBase.FaceIcon("FI_A", "G", 0),
            new PopUpMessageDataBase.FromPuzzleData("1", true, "", "", "", "ギリギリクリア", "C", 0, "", ""));
        var patterns = new CharacterPatternDataBase();
        Assert.Equal("FI_B", patterns.GetData("G", CharacterPatternDataBase.eDataType.FaceIcon, 5)?.ID);
        Assert.Equal([0, 5], patterns.GetData("G", CharacterPatternDataBase.eDataType.FaceIcon)!.Keys.Order());
        // A kind of picture the group lacks gives null, not an empty set.
        Assert.Null(patterns.GetData("G", CharacterPatternDataBase.eDataType.Chara));
        Assert.Equal(
            PuzzleClearStateTemp.Clear | PuzzleClearStateTemp.Barely, new PopUpMessageDataBase().GetFromPuzzleDataArray()[0].TriggerState);
    }
}
