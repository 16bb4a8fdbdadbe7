/*
 * Checks the rules by which setting scripts change the story: missions, side missions, person
 * files, progress, flags and presents. A test opens a small set of master data with `Open`, puts
 * the player somewhere in it and lets `Do` run commands; results are read from `Story`, `Player`
 * or the script. `Open` comes first, since the commands look up their keys in that data.
 */
using System.Text;
using Tavi.Adventure;
using Tavi.Engine;
using Tavi.MasterData;
using Tavi.Tests.MasterData;

namespace Tavi.Tests.Adventure;

/// <summary>Scripts fill the story's state, as the setting scripts do.</summary>
public class StoryStateTests : MasterDataTest
{
    /// <summary>
    /// Field initializers run before the base class's constructor, so a controller created directly
    /// would come before the test's surroundings are set up. It is made when the first script needs
    /// it and shared by the later ones of the same test.
    /// </summary>
    readonly Lazy<LuaEventController> bridge = new(static () => new LuaEventController());

    static AdventureParameter Story => AdventureManager.Instance.AdvParameter;

    /// <summary>Runs a script with all commands.</summary>
    ScriptObject Do(string source)
    {
        // Each call gets a new script, so Lua variables do not carry over from one call to the
        // next; what the commands change in the story and the player does.
        var script = new ScriptObject();
        script.Initialize(bridge.Value);
        return ScriptManager.Instance.DoStream(script, new TextAsset("Setting", Encoding.UTF8.GetBytes(source)));
    }

    static ScenarioProgressDataBase.ProgressData Step(string key, int value) => new(key, value, "", "", "", "");

    /// <summary>
    /// The mission hangs on a progress step and on the flag "F_" plus its ID, which a test must
    /// open as well if it sets it.
    /// </summary>
    static ScenarioDataBase.ScenarioItem Mission(string id, string step) =>
        new(id, id, "", "", "", 1, 1, 0, 1, step, "F_" + id, "", 0, true);

    /// <summary>
    /// The index is 7 for any key, the number that `GetScenarioFlagIndex` is expected to return.
    /// </summary>
    static ScenarioFlagDataBase.FlagData Flag(string key) => new(key, 7, true, "", "");

    [Theory]
    [InlineData(9, true, false, false)]
    [InlineData(10, true, false, false)]
    [InlineData(10, false, false, true)]
    [InlineData(11, true, false, true)]
    [InlineData(9, true, true, true)]
    public void A_side_mission_opens_after_its_main_mission_and_stays_once_it_was_played(
        int now, bool isMainOpen, bool isPlayed, bool canRead)
    {
        // The main mission belongs to step 10. At 9 the side mission is closed; at 10 it opens if
        // the main mission's flag is off; at 11 it is open whatever the flag says. Once played it
        // can be read even at 9.
        Open(Step("P10", 10), Mission("M", "P10"), Flag("F_M"), new SubScenarioDataBase.ScenarioData("SSI_A", "", "", "", "READ_A", "M", 0),
            new SubScenarioDataBase.ScenarioData("SSI_LOST", "", "", "", "", "None", 0));
        Player.SetScenarioProgress(now);
        Player.SetScenarioFlag("READ_A", isPlayed);
        Do($"SetScenarioFlag('F_M', {(isMainOpen ? "true" : "false")}) AddSubScenario 'SSI_A' "
            + "AddSubScenario 'SSI_LOST' AddSubScenario 'SSI_B'");
        // "SSI_LOST" names a mission that does not exist: it is listed but cannot be read. "SSI_B"
        // has no data at all and is left out.
        Assert.Equal([("SSI_A", canRead), ("SSI_LOST", false)],
            Story.GetSubScenarioInfoList().Select(static side => (side.ScenarioData.DataID, side.CanRead)));
    }

    [Fact]
    public void A_scene_that_is_read_again_gives_nothing_and_changes_nothing()
    {
        Open(Step("P10", 10), Step("P20", 20), Flag("F"));
        // Played from the notebook, the scene counts as read again, and its commands must leave
        // coins, items, hearts, progress and flags alone.
        AdventureManager.Instance.Scenes.BeginPlaying("SI", AfterScene.Notebook);
        const string Script =
            "AddCoinNum(5) AddItemNum(1, 1, 1, 1) AddHeartInfinity(5) SetScenarioProgress 'P20' SetScenarioFlag('F', true)";
        var before = State();
        Do(Script);
        Assert.Equal(before, State());
        AdventureManager.Instance.Scenes.EndPlaying();
        // The same script after the end of the scene shows that its commands do work, so the
        // unchanged state above was not due to a mistake in them.
        Do(Script);
        Assert.Equal((before.Item1 + 5, before.Item2 + 1, true, 20, true), State());

        static (long, int, bool, int, bool) State() => (
            Player.GetCoinNum(), Player.GetBoosterBombNum(), Player.GameParameter.HeartParameter.IsInfinity, Player.GetScenarioProgress(),
            Player.GetScenarioFlag("F"));
    }

    [Fact]
    public void Missions_stand_once_and_files_have_one_slot_each()
    {
        Open(Step("P10", 10), Mission("M", "P10"), Mission("N", "P10"));
        Do("""
            for _, id in ipairs { "M", "N", "M", "None" } do AddScenario(id) end
            RemoveScenario "N"
            AddPersonFileInfo(1, "", "", "", "one")
            AddPersonFileInfo(1, "", "", "", "two")
            AddPersonFileInfo(2, "", "", "", "two")
            SetInvestigationNum(40)
            """);
        Story.BeforeInvestigationNum = 20;
        // "M" is added twice and stands once, "None" is unknown and skipped, "N" is removed again.
        Assert.Equal(["M"], Story.CopyScenarioInfoList().Select(static mission => mission.ID));
        // The second call replaces "one" in slot 1. The third brings "two" for slot 2, but that
        // file already has its slot, so nothing is added.
        Assert.Equal([(1, "two")], Story.CopyPersonFileInfoList().Select(static file => (file.PersonFileIndex, file.InfoID)));
        // 40 - 45 gives -5: the number itself may fall below zero, while the earlier one, set to
        // 20, ends at 0.
        Do("AddInvestigationNum(-45)");
        Assert.Equal((-5, 0), (Story.InvestigationNum, Story.BeforeInvestigationNum));
        Story.Reset();
        Assert.Empty(Story.CopyScenarioInfoList());
    }

    [Theory]
    [InlineData(false, 30, 1, 0, 3)]
    [InlineData(true, 20, 1, 0, 2)]
    public void While_the_story_is_held_back_it_stands_at_the_last_step_that_is_there(bool isStopped, int progress,
        int season, int file, int episode)
    {
        // The last entry ties the steps from 10 to 20 to season 1, file 0, episode 2. Held back
        // with a limit of 25, a player at 30 stands at 20, the last step not beyond it, and gets
        // that episode; otherwise his own 30 and episode 3 count.
        Open(Step("P10", 10), Step("P20", 20), Step("P30", 30), new ScenarioNumberSyncProgressDataBase.Data(1, "P10", "P20", 1, 0, 2));
        Player.SetScenarioProgress(30);
        Player.SetScenarioNumber(1, 0, 3);
        Player.LocalParameter.SecurityLastestProgress = 25;
        Player.GameParameter.ScenarioParameter.IsStopProgress = isStopped;
        Assert.Equal((progress, season, file, episode), (
            AdventureParameter.GetScenarioProgressAffectedByStopProgress(), AdventureParameter.GetScenarioSeasonAffectedByStopProgress(),
            AdventureParameter.GetScenarioFileAffectedByStopProgress(), AdventureParameter.GetScenarioEpisodeAffectedByStopProgress()));
    }

    /// <summary>The step at which the story stops belongs to a casefile that does not exist yet.</summary>
    [Fact]
    public void Whoever_has_played_everything_stays_in_the_last_casefile()
    {
        Open(Step("P10", 10), Step("END", 20), new ScenarioNumberSyncProgressDataBase.Data(1, "P10", "P10", 1, 0, 1),
            new ScenarioNumberSyncProgressDataBase.Data(2, "END", "END", 1, 1, 1),
            new LimitContentsTimeSettingDataBase.Data("1", LimitContentsTimeSettingDataBase.LimitType.Adventure, "END", DateTime.MaxValue));
        Player.TempParameter.LimitContentsValueData.UpdateLimitValues(new(), default);
        Player.SetScenarioProgress(20);
        // With the highest possible value this limit holds nothing back, so it is the content
        // limit at "END" that counts. "END" belongs to file 1, and the expected answer is file 0,
        // the one before.
        Player.LocalParameter.SecurityLastestProgress = int.MaxValue;
        Player.GameParameter.ScenarioParameter.IsStopProgress = true;
        Assert.Equal(0, AdventureParameter.GetScenarioFileAffectedByStopProgress());
    }

    [Fact]
    public void The_story_notes_what_lies_behind_and_gives_presents()
    {
        Open(Step("P10", 10), Flag("F"));
        var (notes, stock) = (Player.GameParameter.EtcParameter, Player.GameParameter.StatusParameter);
        Player.SetItemNum(1, 1, 1, 1);
        var script = Do("""
            SetScenarioNumber(1, 0, 1)
            SetScenarioProgress "P10"
            SetScenarioNumber(1, 0, 2)
            AddItemNum(0, 2, 0, 0)
            SubItemNum(3, 0, 0, 0)
            AddCoinNum(50)
            index = GetScenarioFlagIndex "F"
            """);
        // Progress stood at 10 when the episode went from 1 to 2, so 10 is noted for the episode.
        // File and season stayed the same, and their notes keep -1. The order of the commands in
        // the script matters for this.
        Assert.Equal((10, -1, -1), (notes.CurrentEpisodeClearNum, notes.CurrentCasefileClearNum, notes.CurrentSeasonClearNum));
        // The player began with one of each: 1 - 3 leaves -2 bombs, as the stock is not held at
        // zero, and 1 + 2 makes three rainbows.
        Assert.Equal((-2, 3, 1, 1, 50, 7), (stock.BombNum, stock.RainbowNum, stock.DynamiteAndRainbowNum, stock.SpoonNum,
            Player.GetCoinNum(), script.GetIntValue("index")));
        Assert.Empty(Errors);
        // An unknown step is reported by its key and leaves the progress where it was.
        Do("SetScenarioProgress 'P99'");
        Assert.Contains("P99", Assert.Single(Errors));
        Assert.Equal(10, Player.GetScenarioProgress());
    }
}
