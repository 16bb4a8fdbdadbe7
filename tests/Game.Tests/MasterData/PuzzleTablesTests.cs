/*
 * Checks what the game reads from its parameter tables: stages, lotteries, rewards, limits,
 * events, variables and sounds. Most tests write rows into a packaged copy with Open, which also
 * loads it, and then ask through Tables or the player's state. Remote stands in for the remote
 * configuration, which is asked before the tables once it is set. Sound rows lie in a second
 * database that must be written and loaded separately.
 */
using Tavi.Engine;
using Tavi.MasterData;
using Tavi.Puzzle;
using RewardRow = Tavi.MasterData.RewardDataBase.RewardData;

namespace Tavi.Tests.MasterData;

public class PuzzleTablesTests : MasterDataTest
{
    [Fact]
    public void A_stage_number_leads_to_its_stage()
    {
        Open(
            new PuzzleStageNumberDataBase.Data(12, StageType.Extra, "E3"), new PuzzleExtraStageDataBase.Data("E3", 3),
            new PuzzleTutorialDataBase.TutorialData("Tutorial0002", 2), new PuzzleTutorialDataBase.TutorialData("Tutorial0001", 1));
        // The number gives a type and an id, and the id leads to the row in the table of that
        // type: 12, then E3, then stage 3.
        Assert.True(Tables.PuzzleStageNumberDataBase.TryGetData(12, out var number));
        Assert.Equal(StageType.Extra, number.PuzzleDataType);
        Assert.True(Tables.PuzzleExtraStageDataBase.TryGetData(number.PuzzleStageID, out var stage));
        Assert.Equal(3, stage.StageNumber);
        Assert.False(Tables.PuzzleStageNumberDataBase.TryGetData(13, out _));
        // Finding some of the ids is enough for true, and the list then holds just those. It is
        // false when none is found.
        Assert.True(Tables.PuzzleTutorialDataBase.TryGetData(["Tutorial0001", "Tutorial0002", "Tutorial0003"], out var tutorials));
        Assert.Equal(2, tutorials.Count);
        Assert.False(Tables.PuzzleTutorialDataBase.TryGetData(["Tutorial0003"], out _));
        // The table holds words, and one that nobody knows is no stage type.
        Files.ParametersRepository.UnloadDatabase();
        // The file is unloaded before it is changed and closed again before loading. Case matters:
        // normal is not Normal and is read as Max. The 1 is the number of changed rows, which
        // proves that the type is stored as a word.
        using (var file = SqliteFile.Open(Files.ParametersRepository.StreamAssetsFilePath, Files.Password, isWritable: true))
            Assert.Equal(1, file.Execute($"UPDATE PuzzleStageNumberData SET PuzzleDataType = 'normal' WHERE PuzzleDataType = 'Extra'"));
        Files.ParametersRepository.LoadDatabase();
        Assert.True(Tables.PuzzleStageNumberDataBase.TryGetData(12, out number));
        Assert.Equal(StageType.Max, number.PuzzleDataType);
    }

    /// <summary>
    /// The normal row holds two file numbers, 7 for the plain stage and 9 for its B variant. The
    /// name of a normal stage is given without asking whether its file exists, while the variant
    /// and the extra stage need theirs.
    /// </summary>
    [Fact]
    public void The_next_stage_follows_from_the_tables()
    {
        Open(
            new PuzzleStageNumberDataBase.Data(1, StageType.Normal, "N1"), new PuzzleStageNumberDataBase.Data(2, StageType.Extra, "E1"),
            new PuzzleNormalStageDataBase.Data("N1", 7, 9), new PuzzleExtraStageDataBase.Data("E1", 3));
        Assert.Equal("Puzzle/Stage/Normal/std_n00007", PuzzleResourceDefine.GetStageDataFileName());
        // Remote puts stage 1 on the B variant, but std_b00009 does not exist yet, so the plain
        // file stays.
        Tables.Remote = new Remote();
        // A variant or an extra stage that does not exist holds nobody up.
        Assert.Equal("Puzzle/Stage/Normal/std_n00007", PuzzleResourceDefine.GetStageDataFileName());
        // The extra stage has no file yet, so the stage number itself, 2, becomes the number of a
        // normal one.
        Player.SetPuzzleStageNo(2);
        Assert.Equal("Puzzle/Stage/Normal/std_n00002", PuzzleResourceDefine.GetStageDataFileName());
        foreach (var file in (string[])["NormalB/std_b00009", "Extra/std_e00003"])
        {
            // An empty file will do, since the name is chosen by whether the file exists and not
            // by its content.
            var path = Path.Combine(World.Folders.Content, "Puzzle", "Stage", file + ".stage");
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, "");
        }
        // The files are found through the world's assets, so the folder has to be mounted before
        // they count.
        World.Assets.Mount(new FolderSource(World.Folders.Content));
        Assert.Equal("Puzzle/Stage/Extra/std_e00003", PuzzleResourceDefine.GetStageDataFileName());
        Player.SetPuzzleStageNo(1);
        Assert.Equal("Puzzle/Stage/NormalB/std_b00009", PuzzleResourceDefine.GetStageDataFileName());
        // No row has number 3, and then the name is empty.
        Player.SetPuzzleStageNo(3);
        Assert.Empty(PuzzleResourceDefine.GetStageDataFileName());
    }

    [Fact]
    public void Asking_again_costs_nothing()
    {
        Open(new PuzzleStageNumberDataBase.Data(1, StageType.Normal, "N1"), new VariableData("A", "1"));
        var variables = new VariableDataBase();
        // The first round may allocate for caches and compiled code, so it runs before the
        // measurement.
        Ask();
        // Counts the allocations of this thread alone, so work on other threads does not disturb
        // the result.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            Ask();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        // Covers a hit, a missing row, a table whose database is not loaded and a variable. Called
        // directly and not through a delegate, it adds no allocation of its own.
        void Ask()
        {
            Tables.PuzzleStageNumberDataBase.TryGetData(1, out _);
            Tables.PuzzleStageNumberDataBase.TryGetData(2, out _);
            Tables.SoundParameterDataBase.TryGetData("SE", out _);
            variables.SearchVariableData("A", out _);
        }
    }

    [Fact]
    public void A_challenge_draws_every_set_once_before_any_comes_again()
    {
        // G1 names B1 twice and B2 once, so it holds two different sets. B1 leads to stage 7 and
        // B2 to stage 8. R1 has no reward row on purpose.
        Open(
            new PuzzleCounterStopData.Definition("C", 60, ["G1", "G2", "G1"], "EX", 2, ["R1/10", "R2/25"], 5),
            new RewardRow("1", "R2", eScenarioRewardType.Coin, 50),
            new PuzzleCounterStopData.GroupRow(1, "B1", "G1"),
            new PuzzleCounterStopData.GroupRow(2, "B2", "G1"), new PuzzleCounterStopData.GroupRow(3, "B1", "G1"),
            new PuzzleCounterStopData.GroupRow(4, "B1", "G2"),
            new PuzzleCounterStopData.BindRow(1, StageType.Normal, 7, "B1"),
            new PuzzleCounterStopData.BindRow(2, StageType.Extra, 8, "B2"));
        Assert.True(Tables.PuzzleCounterStopData.TryGetData("C", out var challenge));
        // The number of stages is the number of groups, and the last collected number comes from
        // the last reward entry, R2/25.
        Assert.Equal((3, 25), (challenge.StageNum, challenge.LastCollectedNum));
        // A reward id without rows keeps its step with an empty list, so the steps stay in line
        // with the definition.
        Assert.Equal([0, 1], challenge.RewardData.Select(static step => step.RewardList.Count));
        // A group that is named twice is the same object in both places.
        Assert.Same(challenge.LotteryGroup[0], challenge.LotteryGroup[2]);
        var state = Player.GameParameter.PuzzleCounterStopParameter;
        for (var round = 0; round < 20; round++)
        {
            // Stages count from 1, so 1 and 3 both draw from G1 and share its memory of drawn
            // sets. Two draws must therefore give 7 and 8, in either order.
            PuzzleCounterStopData.TryLotteryStageData(1, challenge, out var first);
            PuzzleCounterStopData.TryLotteryStageData(3, challenge, out var second);
            Assert.Equal([7, 8], new[] { first.PuzzleStageNum, second.PuzzleStageNum }.Order());
            // Stays at two over twenty rounds: once both sets are used up the memory starts anew,
            // and the doubled B1 does not count twice.
            Assert.Equal(2, state.GetSelectedBindID("G1")!.Count);
        }
        // Stage 5 lies beyond the three groups and still gets a stage.
        PuzzleCounterStopData.TryLotteryStageData(5, challenge, out var beyond);
        Assert.Equal(7, beyond.PuzzleStageNum);
        Assert.False(Tables.PuzzleCounterStopData.TryGetData("D", out _));
    }

    [Fact]
    public void Rewards_reach_the_player_and_are_told_one_by_one()
    {
        // The rows mix kinds that are told with kinds that are not: the jackpot and the infinity
        // reward do not raise Received.
        Open(
            new RewardRow("1", "R", eScenarioRewardType.Coin, 100),
            new RewardRow("2", "R", eScenarioRewardType.Bomb, 2), new RewardRow("3", "R", eScenarioRewardType.Coin, 50),
            new RewardRow("4", "R", eScenarioRewardType.Jackpot, 1), new RewardRow("5", "R", eScenarioRewardType.RBInfinity, 30));
        var told = new List<(eScenarioRewardType, long)>();
        var coins = new List<int>();
        // The handlers must be in place before the rewards are saved, as that is when they are
        // called.
        Tables.RewardDataBase.Received += (reward, total) => told.Add((reward.Type, total));
        Tables.RewardDataBase.CoinsReceived += coins.Add;
        Player.GameParameter.CoinParameter.FreeCoins = 10;
        // Read before the rewards are given, because the player may own some already.
        var bombs = Player.GetBoosterBombNum();
        Tables.RewardDataBase.SaveParameter(Player, BoosterGetType.Scenario,
            RewardDataBase.GetSetRewardDataList(FluctuationType.MaxScenarioReward, null, Tables.RewardDataBase.GetData("R")));
        // Each coin reward tells the total so far: 10 + 100 is 110, and 50 more is 160.
        Assert.Equal([(eScenarioRewardType.Coin, 110), (eScenarioRewardType.Bomb, bombs + 2), (eScenarioRewardType.Coin, 160)], told);
        // Coins are also told once as a sum, 100 + 50, without what the player had before.
        Assert.Equal([150], coins);
        Assert.True(Player.GameParameter.RBInfinityParametar.IsInfinity);
        Assert.False(Tables.RewardDataBase.TryGetData("none", out _));
    }

    /// <summary>
    /// A limit still holds at the very minute it ends: 10:00 gives 100 and 10:01 gives 200. When
    /// all have ended, as at 21:00, the last one to end remains.
    /// </summary>
    [Theory]
    [InlineData(9, 0, "100")]
    [InlineData(10, 0, "100")]
    [InlineData(10, 1, "200")]
    [InlineData(21, 0, "200")]
    public void The_limit_in_force_is_the_next_one_to_end(int hour, int minute, string expected)
    {
        var day = new DateTime(2026, 5, 10, 0, 0, 0, DateTimeKind.Utc);
        // The rows are out of order, so the answer cannot rest on their place in the table. The
        // adventure limit at 15:00 would win at 10:01 if the type were ignored.
        Open(
            new LimitContentsTimeSettingDataBase.Data("B", LimitContentsTimeSettingDataBase.LimitType.Puzzle, "200", day.AddHours(20)),
            new LimitContentsTimeSettingDataBase.Data("A", LimitContentsTimeSettingDataBase.LimitType.Puzzle, "100", day.AddHours(10)),
            new LimitContentsTimeSettingDataBase.Data("C", LimitContentsTimeSettingDataBase.LimitType.Adventure, "P", day.AddHours(15)));
        var limit = Tables.LimitContentsTimeSettingDataBase.GetSpecifiedTypeLimitData(
            LimitContentsTimeSettingDataBase.LimitType.Puzzle, day.AddHours(hour).AddMinutes(minute));
        Assert.Equal(expected, limit?.Value);
    }

    [Fact]
    public void Events_open_and_close_at_their_times()
    {
        // The second schedule has a thirteenth month and a 31st of April, to see what dates that
        // cannot be read turn into.
        Open(
            new EventScheduleData("1", "PEDI_1", "T", "", "2020/03/31_23:59"),
            new EventScheduleData("2", "FBED_1", "", "2020/13/01_00:00", "2020/04/31"),
            new EventScheduleTriggerDataBase.TriggerData("1", "T", EventScheduleTriggerDataBase.TriggerFlags.StartProgress, "P1"),
            new EventDataBase.PancakeDetailsData("PEDI_1", 60, EventDataBase.LoopFlags.Year | EventDataBase.LoopFlags.Week, "", 30, "B"),
            new BankEventUnlockConditionDataBase.UnlockData("1", "U", BankEventUnlockConditionDataBase.UnlockType.OverDays, "3"),
            new EventDataBase.FreeBankDetailsData("FBED_1", "", "", "", "", false, false, 2, "U", 60, 0, 7, "S"));
        var schedules = Tables.EventDataBase.GetScheduleDataList();
        // An empty or unreadable start means open since the beginning of time, and an unreadable
        // end means no end.
        Assert.Equal((DateTime.MinValue, new DateTime(2020, 3, 31, 23, 59, 0)), (schedules[0].StartDateTime, schedules[0].EndDateTime));
        Assert.Equal((DateTime.MinValue, DateTime.MaxValue), (schedules[1].StartDateTime, schedules[1].EndDateTime));
        // A group that does not exist does no harm to the one that does.
        Assert.Equal("P1", Assert.Single(Tables.EventScheduleTriggerDataBase.GetGroupDataList(["T", "none"])["T"]).Value);
        Assert.True(Tables.EventDataBase.TryGetPancakeDetailsData("PEDI_1", out var pancakes));
        // Two loop flags are stored together and come back as their sum.
        Assert.Equal(5, (int)pancakes.LoopFlag);
        Assert.True(Tables.EventDataBase.TryGetFreeBankDetailsData("FBED_1", out var bank));
        var start = new DateTime(2026, 1, 10, 23, 0, 0);
        // Days are counted by the calendar and not as 72 hours: from 23:00 on the 10th, three days
        // later is the start of the 13th.
        Assert.Equal(new DateTime(2026, 1, 13), bank.GetUnlockDate(start, Tables.BankEventUnlockConditionDataBase));
    }

    [Fact]
    public void The_remote_configuration_comes_before_the_tables()
    {
        Open(new VariableData("A", "table"), new VariableData("B", "table"));
        Tables.Remote = new Remote();
        var variables = new VariableDataBase();
        // Remote knows A and not B, so B falls through to the table. C is in neither place and is
        // reported as not found.
        variables.SearchVariableData("A", out var a);
        variables.SearchVariableData("B", out var b);
        Assert.Equal(("remote", "table"), (a, b));
        Assert.Equal(VariableDataBase.Result.NotFindData, variables.SearchVariableData("C", out _));
    }

    [Fact]
    public void A_value_that_is_asked_for_early_comes_when_the_tables_open()
    {
        var heard = new List<string?>();
        // No table is open yet, so the request has to wait and must not answer with null in the
        // meantime.
        Player.VariableDataBase.SearchRequestVariableTable("A", heard.Add);
        Run(3);
        Assert.Empty(heard);
        Open(new VariableData("A", "1"), new VariableData("VARIABLE_HEART_MAX", "7"));
        Run(3);
        // The waiting request is answered once, although several frames have passed since the
        // tables opened.
        Assert.Equal(["1"], heard);
        // Lives are asked for while the player's state is made.
        var lives = Player.GameParameter.HeartParameter;
        Assert.Equal(7, lives.HeartMaxCount);
        Tables.Remote = new Remote();
        // Makes the lives read their limit again, now from Remote. The text 9.0 has a decimal part
        // and must still become the whole number 9.
        lives.FollowTuning();
        Assert.Equal(9, lives.HeartMaxCount);
    }

    [Fact]
    public void Sounds_are_as_loud_as_their_row_says()
    {
        // With its database not loaded, this table answers false and does not throw.
        Assert.False(Tables.SoundParameterDataBase.TryGetData("BGM", out _));
        // Sound rows belong to the built-in parameters, which have a repository of their own that
        // Open does not touch.
        Write(Files.BuildInParametersRepository, MasterTables.BuildInParameters, 1, new SoundParameterDataBase.SoundParameter("BGM", 0.8f));
        Files.BuildInParametersRepository.LoadDatabase();
        Assert.True(Tables.SoundParameterDataBase.TryGetData("BGM", out var row));
        Assert.Equal(0.8f, row.MasterVolume);
    }

    /// <summary>
    /// Changes two variables and the variant of stage 1, and hands event rows back as they came, so
    /// tests that set it differ from the tables in known places.
    /// </summary>
    sealed class Remote : IRemoteTables
    {
        /// <summary>
        /// The result tells whether the key is known here. False sends the search on to the table.
        /// </summary>
        public bool ChangeVariableData(string key, out string? variableData) =>
            (variableData = key switch { "A" => "remote", "VARIABLE_HEART_MAX" => "9.0", _ => null }) is not null;

        public bool IsPuzzleStageTypeB(int stage) => stage == 1;

        public EventScheduleData ChangeEventScheduleData(EventScheduleData row) => row;

        public EventDataBase.PancakeDetailsData ChangePancakeEventDetailsData(EventDataBase.PancakeDetailsData row) => row;
    }
}
