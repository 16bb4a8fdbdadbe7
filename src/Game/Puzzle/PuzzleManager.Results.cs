/*
 * Books what an attempt leaves behind: coins, hammers, ideas, play and clear counts, the last two
 * grades, rewards of the endless stages and the comeback help. The item methods change the
 * player's state first and log afterwards, so the log carries the balance after the change. Debug
 * mode leaves out the puzzle logs and the stored result, while the counters and timers still run.
 * For the endless stages AddCounterStopItem raises the count and SetCounterStopReward then works
 * on how far it has risen. UpdatePuzzleComebackHelp settles the help before a board is made, and
 * CountPuzzleComebackHelp relies on what it settled.
 */
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>What an attempt leaves in the player's state.</summary>
public sealed partial class PuzzleManager
{
    static EtcParameter Counters => Player.GameParameter.EtcParameter;

    /// <summary>Names the stage in the inventory log.</summary>
    string[] StageWords => [$"{Player.GetPuzzleStageNo()}", $"{StageNo}"];

    /// <param name="isRandom">They flew out of explosions after the win.</param>
    public void AddCoin(int coin, bool isRandom)
    {
        Player.AddCoinNum(coin);
        PuzzleLogger.GetCoins(coin);
        InventoryLogManager.Instance.AddItemLog(ItemType.FreeCoin, coin,
            Player.GameParameter.CoinParameter.FreeCoins, FluctuationType.PuzzleClear,
            StageWords[0], StageWords[1] + (isRandom ? " 爆弾ボーナスコイン" : ""));
    }

    /// <summary>A continue brings a hammer.</summary>
    public void AddHammer()
    {
        var status = Player.GameParameter.StatusParameter;
        // Raised before the log call reads it: from 2 hammers the log gets a change of 1 and a
        // balance of 3.
        status.SpoonNum++;
        InventoryLogManager.Instance.AddItemLog(ItemType.Hammer, 1, status.SpoonNum, FluctuationType.PuzzleContinue, StageWords);
    }

    /// <summary>A hammer has been swung.</summary>
    /// <param name="movesLeft">For the inventory log.</param>
    public void UseHammer(int movesLeft)
    {
        var status = Player.GameParameter.StatusParameter;
        status.SpoonNum--;
        // The moves left follow the two stage numbers as a third word, and the balance is the one
        // after the swing.
        InventoryLogManager.Instance.AddItemLog(
            ItemType.Hammer, -1, status.SpoonNum, FluctuationType.UseHammer, [.. StageWords, $"{movesLeft}"]);
        LogEventManager.Instance.UseItemLogEvent(LogEventType.UseHummer, 1);
    }

    /// <summary>
    /// Asks for boosters 1 to 3 through IsAvailableBooster, so it has to run before FinishBooster
    /// clears the flags; afterwards all three would read false. A debug attempt still counts as a
    /// play.
    /// </summary>
    public void SaveStartLog()
    {
        Player.GameParameter.PlayTimerParameter.SwitchTimer(PlayTimerParameter.Times.Puzzle);
        Counters.IncrementPuzzlePlayCount();
        if (!Player.TempParameter.PuzzleStartParameter.IsDebugMode)
            PuzzleLogger.SaveStartLog(
                OverrideStageName, StageType, [.. Enumerable.Range(1, 3).Select(i => IsAvailableBooster((BoosterType)i))]);
    }

    /// <summary>
    /// Hands on continueCount, which goes back to 0 when the next board is created, so the log has
    /// to be written before that.
    /// </summary>
    public void SaveEndLog(PuzzleController board)
    {
        Player.GameParameter.PlayTimerParameter.SwitchTimer(PlayTimerParameter.Times.Etc);
        if (!Player.TempParameter.PuzzleStartParameter.IsDebugMode)
            PuzzleLogger.SaveEndLog(OverrideStageName, StageType, continueCount, board);
    }

    /// <summary>How many ideas a stage brings.</summary>
    public static int GetClearSparkle(DifficultyType difficulty) => difficulty == DifficultyType.VeryHard ? 2 : 1;

    /// <summary>The endless stages give no ideas.</summary>
    public void AddSparkle(int number)
    {
        // Leaves before the count and both logs, so a win here shows up in none of them.
        if (Player.TempParameter.CounterStopStageData.IsPuzzleCounterStop)
            return;
        Player.AddSparkleNum(number);
        PuzzleLogger.GetStars(number);
        InventoryLogManager.Instance.AddItemLog(ItemType.Idea, number, Player.GetSparkleNum(), FluctuationType.PuzzleClear, StageWords);
    }

    /// <summary>The stage is won, and the next one begins its own count of tries.</summary>
    public static void ResultSuccess()
    {
        SetResult(ResultType.Success);
        // Counted in debug mode too; only the stored result is skipped there.
        Counters.IncrementClearCount();
        (Status.StagePlayCount, Status.RecommendBoosterType) = (0, 0);
    }

    public static void ResultFailed() => SetResult(ResultType.Failed);

    /// <summary>
    /// The result is kept under the puzzle type that the start parameters name, so those must still
    /// belong to this attempt.
    /// </summary>
    static void SetResult(ResultType result)
    {
        var start = Player.TempParameter.PuzzleStartParameter;
        if (!start.IsDebugMode)
            Player.GameParameter.PuzzleResultParameter.Set(start.PuzzleType, result);
    }

    /// <summary>Keeps how an attempt went, for those who speak of the last two.</summary>
    public static void SavePuzzleClearState(PuzzleClearStateTemp grade, bool isMoved)
    {
        (Player.TempParameter.PuzzleClearStateTemp, Player.TempParameter.IsPuzzleMoved) = (grade, isMoved);
        // A grade below zero is no clear, even when its bits include Clear.
        var isClear = grade > 0 && (grade & PuzzleClearStateTemp.Clear) != 0;
        // The && binds first: the history moves on only for an attempt with a move whose grade is
        // either None or a clear. Any other grade leaves both entries as they were.
        if (!isMoved || grade != PuzzleClearStateTemp.None && !isClear)
            return;
        (Counters.PuzzleClearStateTempHistoryPrev, Counters.PuzzleClearStateTempHistory) = (Counters.PuzzleClearStateTempHistory, grade);
        // A None grade has pushed the history along by now, but the date stays that of the last
        // clear.
        if (!isClear)
            return;
        var now = World.Current.DeviceTime.GetLocalNow().DateTime;
        // Compares calendar days by the device's local time, not hours passed: a clear at 23:50
        // and one at 00:10 fall on different days, so the earlier grade is dropped. Before the
        // first clear the date is default and nothing is dropped.
        if (Counters.LastPuzzleClearDate != default && Counters.LastPuzzleClearDate.Date != now.Date)
            Counters.PuzzleClearStateTempHistoryPrev = PuzzleClearStateTemp.None;
        Counters.LastPuzzleClearDate = now;
    }

    // ---- the endless stages

    /// <summary>A win of the endless stages gives some of what their rewards are counted by.</summary>
    public static void AddCounterStopItem()
    {
        // Only CollectedItemNum grows here; BeforeCollectedItemNum stays behind, and that gap is
        // what SetCounterStopReward looks for.
        if (Player.TempParameter.CounterStopStageData is { IsPuzzleCounterStop: true } stage)
            Player.GameParameter.PuzzleCounterStopParameter.CollectedItemNum += stage.PuzzleClearRewardNum;
    }

    /// <summary>Hands out the reward that the count has reached, and ends a round at its last one.</summary>
    public static void SetCounterStopReward()
    {
        var endless = Player.GameParameter.PuzzleCounterStopParameter;
        if (!endless.IsCounterStop)
            return;
        // Both are copied because the fields change below, even to 0 at the end of a round, while
        // the reward search still needs the old values.
        var (before, now) = (endless.BeforeCollectedItemNum, endless.CollectedItemNum);
        // Closes the gap before any return below, so a second call without new items finds before
        // equal to now and gives nothing.
        endless.BeforeCollectedItemNum = now;
        if (before >= now || !DataBaseManager.Instance.PuzzleCounterStopData.TryGetData(endless.CounterStopDataID, out var challenge))
            return;
        if (now >= challenge.LastCollectedNum)
        {
            if (endless.IsDoneSetToEndTime)
                endless.EndCounterStop();
            else
            {
                // Both go to 0 together; if only one did, the next round would start with a false
                // gap or none at all.
                endless.CollectedItemNum = endless.BeforeCollectedItemNum = 0;
                endless.EndUTCWaitTime = TimeManager.Instance.CurrentUTCTime().AddMinutes(challenge.WaitTime);
                endless.CounterStopDataID = PuzzleCounterStopData.FindNextID(challenge.ID);
            }
            // Counts the round whether the challenge ends for good or moves on to the next one.
            endless.AddRoundNum();
        }
        // The lower end is left out and the upper one included: going from 4 to 6 reaches a step
        // at 5 or 6, but not one at 4, which an earlier call has covered.
        if (challenge.RewardData.FirstOrDefault(step => step.CollectedNum > before && step.CollectedNum <= now) is not { } reached)
            return;
        Player.GameParameter.SetRewardParameterSaveProperty.SetRewardData(
            RewardDataBase.GetSetRewardDataList(FluctuationType.CounterStopPuzzle, [$"{reached.CollectedNum}"], reached.RewardList),
            BoosterGetType.Scenario);
        Player.TempParameter.CounterStopRewardPerformData = new TempCounterStopRewardPerformData(challenge, now, reached);
    }

    // ---- help for those who come back after a while

    /// <summary>Decides whether the coming attempt is helped.</summary>
    void UpdatePuzzleComebackHelp()
    {
        if (!TryRead("SUPER_HELP_BORDER", out var border))
            return;
        // The border stage itself still gets the super help.
        var isSuper = StageNo <= border;
        var kind = isSuper ? "SUPER" : "NORMAL";
        if (!TryRead(kind + "_HELP_START_TRIGGER", out var start) || !TryRead(kind + "_HELP_END_TRIGGER", out var end))
            return;
        var days = Player.GameParameter.UserParameter.ComebackLoginCount;
        // The end is tested first, and the else keeps a help that has just ended from starting
        // again in the same call. Starting also uses up IsCanStartPuzzleComebackHelp.
        if (Counters.IsPuzzleComebackHelp && Counters.PuzzleComebackHelpClearCount >= end)
            EndComebackHelp();
        else if (!Counters.IsPuzzleComebackHelp && Counters.IsCanStartPuzzleComebackHelp && days >= start)
            (Counters.IsPuzzleComebackHelp, Counters.PuzzleComebackHelpClearCount,
                Counters.PuzzleComebackHelpStartComebackDays, Counters.IsCanStartPuzzleComebackHelp) =
                (true, 0, days, false);
        // Copies the saved state into the parameter for this attempt. Whether it is super follows
        // the present stage, so it can change while the help runs.
        if (Counters.IsPuzzleComebackHelp)
            (PuzzleComebackHelpParameter.IsComeback, PuzzleComebackHelpParameter.IsSuper, PuzzleComebackHelpParameter.ComebackNum) =
                (true, isSuper, Counters.PuzzleComebackHelpStartComebackDays);
    }

    /// <summary>A win counts towards the end of the help.</summary>
    public void CountPuzzleComebackHelp()
    {
        // Only wins of helped attempts count. With an end trigger of 3, the third such win ends
        // the help at once.
        if (!PuzzleComebackHelpParameter.IsComeback)
            return;
        Counters.IncrementPuzzleComebackHelpClearCount();
        if (TryRead((PuzzleComebackHelpParameter.IsSuper ? "SUPER" : "NORMAL") + "_HELP_END_TRIGGER", out var end)
            && Counters.PuzzleComebackHelpClearCount >= end)
            EndComebackHelp();
    }

    /// <summary>
    /// Leaves IsCanStartPuzzleComebackHelp alone, so ending one help does not open the way to
    /// another.
    /// </summary>
    void EndComebackHelp()
    {
        (Counters.IsPuzzleComebackHelp, Counters.PuzzleComebackHelpClearCount, Counters.PuzzleComebackHelpStartComebackDays) =
            (false, 0, 0);
        PuzzleComebackHelpParameter.Clear();
    }

    /// <summary>
    /// The prefix is added here, so callers pass only the rest of the name, such as
    /// SUPER_HELP_BORDER.
    /// </summary>
    static bool TryRead(string key, out int value) => Player.VariableDataBase.TryGetNumber("VARIABLE_PUZZLE_COMEBACK_" + key, out value);
}
