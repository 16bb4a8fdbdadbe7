/*
 * Checks how tables and texts written by hand become the game's databases, and which mistakes are
 * told on the way. The tests write files below "content" in a folder of their own. Those about
 * results build into "out" beside it and read the rows back through the storage classes; those
 * about mistakes run only TableCheck, which needs no output. One test runs the same check over the
 * game's real content.
 */
using Tavi.Content.Tables;
using Tavi.Engine;
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Tests.Tables;

public sealed class TablesTests : IDisposable
{
    readonly Folder folder = new();

    string Output => folder["out"];

    void Write(string file, string text) => folder.Write("content/" + file, text);

    IReadOnlyList<Mistake> Build(List<string>? log = null) => TableBuilder.Build(folder["content"], Output, line => log?.Add(line));

    /// <summary>
    /// The database opens only with the key that belongs to this output folder, so a build has to
    /// come first.
    /// </summary>
    SqliteFile Open(string name) => SqliteFile.Open(Path.Combine(Output, name), BuildKeys.ForContent(Output).Database);

    [Fact]
    public void What_a_person_writes_becomes_rows()
    {
        // The indented rows take RewardGroupID from the line above them. No ID is written, so the
        // rows are numbered 1 and 2.
        Write("Tables/RewardData.table", """
            columns ContainsID ContainsNum    // an id is counted by itself
            RewardGroupID=R1
              Coin  100
              Bomb  2
            """);
        // The row is repeated for 9 and 10. A single # gives the plain number, and ### fills it up
        // to three digits, as in ST_009.
        Write("Tables/PuzzleNormalStageData.table", """
            columns ID StageNumber
            each 9..10
              ST_###  #
            """);
        // The heading's values are worked out for each row: A gets SI_A, READ_A and 1. The deeper
        // line below B adds a value to B alone.
        Write("Tables/ScenarioData.table", """
            columns LuaScriptID
            ID=SI_{LuaScriptID}  ScenarioReadFlag=READ_{LuaScriptID}  OrderNum={row}
              A
              B
                IsAddGauge=yes
            """);
        // One row comes from each ScenarioReadFlag of the table above, so this also checks that a
        // table can draw on values which another one has computed.
        Write("Tables/ScenarioFlagData.table", """
            columns Key
            InitValue=yes
              each ScenarioData.ScenarioReadFlag
                #
            """);
        // Brackets hold a list, and a single dash stands for an empty one.
        Write("Tables/AreaDeployCharacterData.table", """
            columns ID NotDeployMissionID
            X  [SI_A SI_B]
            Y  -
            """);
        Assert.Empty(Build());
        using var file = Open("parameters.db3");
        Assert.Equal([("1", eScenarioRewardType.Coin, 100), ("2", eScenarioRewardType.Bomb, 2)],
            file.Table<RewardDataBase.RewardData>().Select(static row => (row.ID, row.Type, row.Value)));
        Assert.Equal(
            [("ST_009", 9), ("ST_010", 10)], file.Table<PuzzleNormalStageDataBase.Data>().Select(static row => (row.ID, row.StageNumber)));
        Assert.Equal([("SI_A", 1, false), ("SI_B", 2, true)],
            file.Table<ScenarioDataBase.ScenarioItem>().Select(static row => (row.ID, row.OrderNum, row.IsAddGauge)));
        Assert.Equal([("READ_A", true), ("READ_B", true)],
            file.Table<ScenarioFlagDataBase.FlagData>().Select(static row => (row.Key, row.InitFlagValue)));
        Assert.Equal([["SI_A", "SI_B"], []], file.Table<AreaDeployDataBase.CharacterData>().Select(static row => row.NotDeployMissionID));
    }

    [Fact]
    public void Only_what_changed_is_built()
    {
        Write("Texts/Story.text", "prefix A_\nONE One\\nmore\n  いち\n");
        Write("Texts/BuildIn/Dialogs.text", "BT1 Yes\n  はい\n");
        Assert.Empty(Build());
        var log = new List<string>();
        // Nothing was written since the first build, so this one must not log a single line.
        Build(log);
        Assert.Empty(log);
        // The prefix is gone and the name written out, so the text keeps its name A_ONE and only
        // its words change.
        Write("Texts/Story.text", "A_ONE Two\n  に\n");
        Build(log);
        // A second line in the log would mean that something else was built as well.
        Assert.StartsWith("textparameter.db3", Assert.Single(log));
        using var file = Open("textparameter.db3");
        // The key is stored as two numbers. Asking with small letters shows that they do not
        // depend on the case in which the name is written.
        var (upper, lower) = Texts.StringToUperAndLower("a_one");
        Assert.Equal("に", Assert.Single(file.Query<Texts>($"WHERE TextUpperID = {upper} AND TextDownerID = {lower}")).JaJp);
        Assert.True(int.Parse(file.Table<DatabaseProperty>().Find(DatabaseProperty.Version)!.Value) > 0);
    }

    [Theory]
    [InlineData("Tables/RewardData.table", "columns ID\nA B", 2, "\"B\" has no column")]
    [InlineData("Tables/RewardData.table", "\nA ContainsNumber=1", 2, "did you mean \"ContainsNum\"?")]
    [InlineData("Tables/RewardData.table", "A ContainsID=Gold", 1, "ContainsID is one of None, Life")]
    [InlineData("Tables/RewardDate.table", "A", 1, "did you mean \"RewardData\"?")]
    [InlineData("Tables/SummaryData.table", "A TextID=NONE StartProgress=P EndProgress=P", 1, "there is no text \"NONE\"")]
    [InlineData("Tables/SummaryData.table", "TextID=NONE_{row}\n  A", 2, "there is no text \"NONE_1\"")]
    [InlineData("Tables/SummaryData.table", "A TextID=NONE StartProgress=P EndProgress=P", 1, "ScenarioProgressData has no Key \"P\"")]
    [InlineData("Tables/EXItemData.table", "A\nA", 2, "two rows with the ID \"A\"")]
    [InlineData("Tables/EventScheduleData.table", "A DetailsID=FBED_B", 1, "FreeBankEventDetailsData has no ID \"FBED_B\"")]
    [InlineData(
        "Tables/EventScheduleTriggerData.table", "A TriggerType=LogInTotalNum TriggerValue=two", 1, "\"two\" must be a whole number")]
    [InlineData("Tables/ScenarioData.table", "A SeasonNum=1", 1, "nobody at a place offers it")]
    [InlineData("Tables/PuzzleNormalStageData.table", "ST_0001 StageNumber=1", 1, "nobody meets ST_0001")]
    [InlineData("Tables/PuzzleTutorialData.table", "Tutorial9999 StageNumber=1", 1, "Tutorial9999 is never given")]
    [InlineData("Texts/Story.text", "A One", 1, "A lacks its Japanese words")]
    [InlineData("Texts/Story.text", "A Nobody\n  だれも", 1, "write \"誰も\"")]
    public void A_mistake_is_told_with_its_place_and_its_mend(string file, string text, int line, string expected)
    {
        // The file stands alone in the content, so a case can bring more mistakes than the one it
        // is about: the same SummaryData row is used for both a missing text and a missing
        // progress. That is why the test looks for one match and not for the only one.
        Write(file, text);
        Assert.Contains(
            TableCheck.Run(folder["content"]), mistake => mistake.File == file && mistake.Line == line && mistake.Text.Contains(expected));
    }

    [Fact]
    public void A_scene_that_comes_too_late_or_never_is_told()
    {
        // Twelve stages, of which the first brings two ideas and the others one each, make 13 in
        // all.
        Write("Tables/PuzzleStageNumberData.table", "columns StageNumber PuzzleStageID\neach 1..12\n  #  ST_#");
        Write("Tables/PuzzleNormalStageData.table", "columns ID StageNumber\neach 1..12\n  ST_#  #");
        Write("Puzzle/Stage/Normal/std_n00001.stage", "veryhard\nmoves 1\n");
        Write("Tables/ScenarioData.table", "columns ID IdeaPoint\nSeasonNum=1\n  A  8\n  B  8\n  C  0");
        // The first stage brings two ideas: seven won stages for the first scene, and too few are left for the second.
        Assert.Equal(["4: costs 3 ideas more than all stages bring: nobody can ever play it"], Late());
        Write("Tables/ScenarioData.table", "columns ID IdeaPoint\nSeasonNum=1\n  A  9\n  B  1\n  C  0");
        // Now 9 ideas take 2 + 7 * 1, eight stages and thus one too many. The sum of 10 stays
        // below 13, so B is not told.
        Assert.Equal(["3: comes 8 won stages after the scene before it; 7 are the most"], Late());

        // Keeps only the mistakes about stages in this one table, since such bare content can
        // bring others, and puts the line in front of the text.
        string[] Late() => [.. TableCheck.Run(folder["content"]).Where(static mistake => mistake.File == "Tables/ScenarioData.table")
            .Select(static mistake => $"{mistake.Line}: {mistake.Text}").Where(static text => text.Contains("stages"))];
    }

    [Fact]
    public void The_games_tables_are_sound() => Assert.Empty(TableCheck.Run(Folder.Content));

    [Fact]
    public void A_value_that_several_rows_share_is_wrong_once()
    {
        Write("Tables/MainMenuKeyData.table", "\nseasonNum=x8\n  A\n  B");
        Assert.Equal([new Mistake("Tables/MainMenuKeyData.table", 2, "seasonNum is a number, not \"x8\"")],
            TableCheck.Run(folder["content"]).Where(static mistake => mistake.Text.StartsWith("seasonNum is", StringComparison.Ordinal)));
    }

    public void Dispose() => folder.Dispose();
}
