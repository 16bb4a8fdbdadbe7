/*
 * Guards the JSON that GameParameter writes with GetJson and reads with SetJson. One test holds
 * the whole text of a new game fixed, others read documents back, refuse bad ones or fill in what
 * is missing. The last one follows rewards that are staged in that state until SaveParameter hands
 * them out. The flags are packed into a text of their own, which Flags picks out of a document so
 * that a test can insert, spoil or replace it.
 */
using System.Text.Json;
using Tavi.Storage;

namespace Tavi.Tests.Storage.Parameters;

public class DocumentTests : GameTest
{
    /// <summary>The form that stored saves have: members, order and values.</summary>
    const string NewGame =
        """
        {"saveHeader":{"version":3,"saveCount":0},
        "scenarioParameter":{"scenarioFlag":"FLAGS","scenarioFlagSize":2,"scenarioVariable":{},"scenarioProgress":0,
        "downloadScenarioProgress":0,"scenarioSeason":0,"scenarioFile":0,"scenarioEpisode":0,"latestMainMenuKeyDataIndex":0,
        "isStopProgress":false},
        "statusParameter":{"puzzleStageType":0,"puzzleStageNo":1,"bombNum":0,"rainbowNum":0,"dynamiteAndRainbowNum":0,"spoonNum":0,
        "sparkleNum":0,"stagePlayCount":0,"recommendBoosterType":0},
        "heartParameter":{"recoveryTime":0,"infinity":false},
        "bombInfinityParametar":{"infinityTime":0},"rbInfinityParametar":{"infinityTime":0},
        "dynamiteAndRBInfinityParametar":{"infinityTime":0},
        "coinParameter":{"freeCoin":0,"payCoin":0},
        "userParameter":{"userID":"","rdbZoneNumber":-1,"lastLoginTime":0,"createTime":0,"loginCount":0,"loginCountInDay":1,
        "continuityLoginCount":0,"comebackLoginCount":0,"lastLoginDateTime":"","createDateTime":"","facebookUserID":"",
        "lastHomeInUTCTime":"0001-01-01T00:00:00","variable":"","isEnableDownload":false},
        "playTimerParameter":{"adventureTimer":0,"puzzleTimer":0,"etcTimer":0},
        "etcParameter":{"puzzlePlayCount":0,"puzzleClearCount":0,"puzzleStageCharrangeNum":0,"sparkleMaxNum":0,"puzzleGameOverCount":0,
        "puzzleStraightClearCount":0,"currentStage":0,"currentClearStage":0,"currentEpisodeClearNum":-1,"currentCasefileClearNum":-1,
        "currentSeasonClearNum":-1,"currentScenarioClearNum":-1,"buyCount":0,"chargeTotal":0.0,"useCampaignCount":0,"continueChargeTimes":0,
        "booster1ChargeTimes":0,"booster2ChargeTimes":0,"booster3ChargeTimes":0,"heartChargeTimes":0,"hammerChargeTimes":0,"coolNum":0,
        "greatNum":0,"wonderfulNum":0,"funnelIndex":0,"isPuzzleComebackHelp":false,"puzzleComebackHelpClearCount":0,
        "puzzleComebackHelpStartComebackDays":0,"isCanStartPuzzleComebackHelp":false,"readInformationID":[],
        "lastPuzzleClearDate":"0001-01-01T00:00:00","puzzleClearStateTempHistoryPrev":0,"puzzleClearStateTempHistory":0,
        "adRewardLifePlayCount":0,"adRewardBoosterIndex":-1},
        "optionParameter":{"language":1,"masterVolume":100,"bgmVolume":100,"seVolume":100,"voiceVolume":100,"muteMaster":false,
        "muteBGM":false,"muteSE":false,"muteVoice":false,"disablePushNotification":false,"disableLoginPlayGameServices":false},
        "tutorialParameter":{"isGameOver":false,"isCreateDynamite":false,"isCreateBarrel":false,"isCreateDoubleRainbow":false,
        "isCreateMatchRainbow":false,"stageTutorialEnd":{"-100":true}},
        "eventDataSaveParameter":{"startedEventData":{},"startedPancakeEvent":null,"startedBankEvent":null,"bankTotalUnlockNum":0,
        "ClearedScheduleIDList":[]},
        "puzzleCounterStopParameter":{"isCounterStop":false,"stageNum":1,"roundNum":0,"counterStopDataID":"",
        "endUTCTime":"9999-12-31T23:59:59.9999999","isDoneSetToEndTime":false,"selectedBindID":{},"collectedItemNum":0,
        "beforeCollectedItemNum":0,"selectedStageData":null,"endUTCWaitTime":"0001-01-01T00:00:00"},
        "setRewardParameterSaveProperty":{"setRewardDatas":{},"rewardKeyDatas":{},"getType":0},
        "puzzleResultParameter":{"puzzleType":0,"resultType":0},
        "serverParameter":{"isMaintenance":false}}
        """;

    /// <summary>
    /// Takes the packed flags from a document that was just written, so no test has to know what
    /// the packing gives.
    /// </summary>
    static string Flags(string document) =>
        JsonDocument.Parse(document).RootElement.GetProperty("scenarioParameter").GetProperty("scenarioFlag").GetString()!;

    [Fact]
    public void A_new_game_is_written_in_the_form_that_stored_saves_have()
    {
        var written = Player.GameParameter.GetJson();
        // The texts are compared as a whole, so a member that is added, renamed or moved in one of
        // the parameter classes fails here. NewGame has line breaks only for reading, and they are
        // removed first. The flags come from the written text itself, so their content is not
        // checked.
        Assert.Equal(NewGame.Replace("\n", "").Replace("FLAGS", Flags(written)), written);
    }

    [Fact]
    public void What_was_written_is_read_back_in_full()
    {
        var state = Player.GameParameter;
        Run();
        // The values below cover different kinds of members: flags, a dictionary, a float, a list,
        // a date with milliseconds, events and rewards with comments.
        state.SetScenarioFlag("met_lily", true);
        state.SetScenarioVariable("clues", 3);
        state.EtcParameter.UpdateBuyParameter(1.5f);
        state.EtcParameter.ReadNews("n1");
        state.UserParameter.LastHomeInUTCTime = new DateTime(2026, 5, 1, 3, 4, 5, 250, DateTimeKind.Utc);
        state.EventDataSaveParameter.SetBankEventData("b", "s", 2, "p", 30, true);
        state.PuzzleCounterStopParameter.SetSelectedBindID("g", "x");
        state.SetRewardParameterSaveProperty.SetRewardData(
            [new(eScenarioRewardType.Coin, 5, FluctuationType.BankEventReward, ["a", "b"])], BoosterGetType.Pancake);
        state.UserParameter.IsEnableDownload = true;
        var written = state.GetJson();

        state.Reset();
        // Shows that the reset has really emptied the state, so what is found below can only come
        // from the document.
        Assert.False(state.GetScenarioFlag("met_lily"));
        Assert.True(state.SetJson(written));
        // Writing again must give the same text; a value that was written but not read would be
        // missing here.
        Assert.Equal(written, state.GetJson());
        Assert.True(state.GetScenarioFlag("met_lily"));
        // The document has no member for the sell type, so reading must leave the object with the
        // one that belongs to it.
        Assert.Equal(SellType.RainbowStar, state.RBInfinityParametar.SellType);
        Assert.Contains("\"chargeTotal\":1.5", written);
        Assert.Contains("\"2026-05-01T03:04:05.25Z\"", written);
    }

    [Fact]
    public void Documents_that_are_refused_change_nothing()
    {
        var state = Player.GameParameter;
        // A state that differs from a new game shows whether a refusal has reset anything.
        state.SetScenarioVariable("kept", 1);
        var written = state.GetJson();
        // Callers meet two kinds of refusal: false for an empty text, a null document or another
        // version, and an exception for a document that is damaged.
        Assert.False(state.SetJson(""));
        Assert.False(state.SetJson("null"));
        Assert.False(state.SetJson(written.Replace("\"version\":3", "\"version\":2")));
        // Without its last 20 characters the JSON is never closed.
        Assert.Throws<JsonException>(() => state.SetJson(written[..^20]));
        Assert.Throws<InvalidDataException>(() => state.SetJson(written.Replace(Flags(written), "!")));
        // A size of two billion flags must be refused as bad data, not lead to an attempt to make
        // room for them.
        Assert.Throws<InvalidDataException>(() =>
            state.SetJson(written.Replace("\"scenarioFlagSize\":2", "\"scenarioFlagSize\":2000000000")));
        // This holds after the exceptions, too: the flags lie inside the document, so it has to be
        // read completely before any of it is taken over.
        Assert.Equal(written, state.GetJson());
    }

    [Fact]
    public void An_edited_document_may_hold_its_flags_in_the_open_and_lack_parts()
    {
        var state = Player.GameParameter;
        var written = state.GetJson();
        // The quotes are replaced along with the flags, so that an object stands where the packed
        // text was. Of its values, 1 means set and 2 does not.
        Assert.True(state.SetJson(written
            .Replace($"\"{Flags(written)}\"", """{"a":1,"b":2}""")
            .Replace("\"bgmVolume\":100,", "")
            .Replace("\"coinParameter\":{\"freeCoin\":0,\"payCoin\":0},", "")));
        Assert.Equal((true, false), (state.GetScenarioFlag("a"), state.GetScenarioFlag("b")));
        // Parts that are missing get the values of a new game, here no coins and full volume.
        Assert.Equal((0, 100), (state.CoinParameter.Coins, state.OptionParameter.BGMVolume));
        // The next save goes back to the packed form, whichever form was read.
        Assert.NotEqual('{', Flags(state.GetJson())[0]);
    }

    [Fact]
    public void Staged_rewards_are_given_once()
    {
        var staged = Player.GameParameter.SetRewardParameterSaveProperty;
        staged.SetRewardData([new(eScenarioRewardType.Life, 1, default, null), new(eScenarioRewardType.Coin, 50, default, ["why"])],
            BoosterGetType.Scenario);
        staged.SetRewardData([new(eScenarioRewardType.Coin, 7, default, null)], BoosterGetType.Pancake);
        // The second call adds to what is staged and replaces nothing, and the order stays.
        Assert.Equal([50, 7], staged.GetRewardData(eScenarioRewardType.Coin));

        var given = new List<string>();
        // Trim removes the space that is left over when a reward has no comment.
        void Give(IReadOnlyList<StagedReward> rewards, BoosterGetType type) =>
            given.Add($"{type}: {string.Join(", ", rewards.Select(r => $"{r.Type} {r.Amount} {r.Comments?[0]}".Trim()))}");
        // Hands out only rewards of the named types and leaves the coins for the next call, which
        // names none and gives the rest. The third finds nothing more.
        staged.SaveParameter(Give, eScenarioRewardType.Life, eScenarioRewardType.InfinityLife);
        staged.SaveParameter(Give);
        staged.SaveParameter(Give);
        // The source is stored once for everything that is staged, so the last one set, Pancake,
        // also goes with the rewards that came with Scenario. Each SetRewardData call keeps its
        // own group, which is why the coins arrive in two calls.
        Assert.Equal(["Pancake: Life 1", "Pancake: Coin 50 why", "Pancake: Coin 7"], given);
    }
}
