/*
 * Writes the start and end events of an attempt and moves the player's counters along with them.
 * SaveStartLog has to run first: it keeps the boosters that SaveEndLog reports again, raises the
 * challenge count and clears the count of bought hammers. Both build their event with Begin and
 * AddEvents, which choose other types and fields on a counter stop stage. For a won stage
 * SaveEndLog also writes the bank and pancake logs.
 */
using System.Globalization;
using Tavi.Events;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>Tells how an attempt began and how it ended.</summary>
public sealed partial class PuzzleLogger
{
    /// <summary>
    /// Holds three unset boosters until SaveStartLog puts the caller's array here.
    /// </summary>
    bool[] usedBoosters = new bool[3];

    enum PuzzleResult
    {
        Faild = 0, Success = 1, RetireMarathon = 2, GiveUp = 9
    }

    static ParameterManager Player => ParameterManager.Instance;

    static bool IsCounterStop => Player.TempParameter.CounterStopStageData.IsPuzzleCounterStop;

    /// <param name="level">The number that players read.</param>
    /// <param name="useBoosters">Which boosters are on the board.</param>
    public void SaveStartLog(string? level, StageType stageType, bool[] useBoosters)
    {
        var (number, state, stocks) = (NumberOf(level), Player.GameParameter, Player.GameParameter.StatusParameter);
        usedBoosters = useBoosters;
        // Raised before the event is built, so challange_num includes this attempt.
        Player.AddPuzzleStageCharrangeNum();
        state.EtcParameter.CurrentStage = number;
        var start = Begin(LogEventType.PuzzleStart, LogEventType.CsPuzzleStart, LogEventManager.Instance.BeginPuzzle(), number);
        start.WithBoosters(useBoosters).With("booster1_stocks", stocks.BombNum).With("booster2_stocks", stocks.RainbowNum)
            .With("booster3_stocks", stocks.DynamiteAndRainbowNum).With("hummer_stocks", stocks.SpoonNum)
            .With("is_infinie_life", state.HeartParameter.IsInfinity).With("is_infinie_rainbow_blast", state.RBInfinityParametar.IsInfinity)
            .With("challange_num", Player.GetPuzzleStageCharrangeNum());
        AddEvents(start.Then("data_amount", 1), number, stageType);
        LogEventManager.Instance.PuzzleStartLogEvent(start, number);
        if (!IsCounterStop)
            UserAttributeManager.Instance.UpdatePuzzleStart(number, Player.GetPuzzleStageCharrangeNum());
        // Starts from 0 for this attempt; SaveEndLog reports it as buy_hummer.
        Player.TempParameter.BuyHammer = 0;
    }

    public void SaveEndLog(string? level, StageType stageType, int continueCount, PuzzleController board)
    {
        var (number, counters, isClear) = (NumberOf(level), Player.GameParameter.EtcParameter, board.IsStageClear);
        // Adding 0.5 before the cut rounds to the nearest second: 61.4 gives 61 and 61.5 gives 62.
        var (moves, seconds) = (MoveNum, (int)(board.PlayTime + 0.5f));
        // The first match decides. An attempt without a move is RetireMarathon even when its limit
        // is reached, and GiveUp is what remains.
        var result = isClear ? PuzzleResult.Success
            : !board.IsMoved ? PuzzleResult.RetireMarathon
            : board.IsLimit ? PuzzleResult.Faild
            : PuzzleResult.GiveUp;
        // Has to come before the end event is filled, so that straight_clear includes this win. A
        // win after a continue leaves the count as it is.
        if (isClear && continueCount == 0)
            counters.IncrementPuzzleStraightClearCount();
        // Two goals are read by index, so the list needs at least two entries; an unused second
        // one has a Max of 0. Progress runs from 0 upwards: 3 of 12 gives 0.25, and a gnome goal
        // with 4 of 10 lawns left gives 0.6. A Max or lawn count of 0 gives 0 instead of a
        // division by zero.
        var goals = board.PuzzleTargetManager.TargetInformations;
        // On the way to a gnome all lawn counts, not only what has set it free.
        float[] parts = [.. goals.Select(goal => goal.TargetType == TargetType.Gnome
            ? lawnAtStart == 0 ? 0 : 1 - (float)lawnLeft / lawnAtStart
            : goal.Max == 0 ? 0 : (float)goal.Count / goal.Max)];
        // A single goal counts twice.
        var (first, second) = (parts[0], goals[1].Max == 0 ? parts[0] : parts[1]);

        var end = Begin(LogEventType.PuzzleEnd, LogEventType.CsPuzzleEnd, LogEventManager.Instance.PuzzleSeqID, number)
            .With("result", result).With("continue_count", continueCount).With("moves", moves)
            .With("moves_left", board.MoveCount).With("play_time", seconds)
            .With("get_stars", StarNum).With("get_coins", CoinNum);
        // The order of the names must match the indexes of BombGenerateCount and BombUseCount, or
        // the counts go out under the wrong piece.
        string[] pieces = ["firecracker", "bomb", "dynamite", "tnt", "rainbow_blast"];
        for (var i = 0; i < pieces.Length; i++)
            end.With($"generate_{pieces[i]}_num", BombGenerateCount[i]);
        for (var i = 0; i < pieces.Length; i++)
            end.With($"use_{pieces[i]}_num", BombUseCount[i]);
        // Without moves the average is 0 instead of a division by zero. The time left is 0 where
        // moves are the limit, and is otherwise rounded like the play time.
        end.With("use_hummer_num", UseHummerNum).With("max_combo_num", MaxComboNum)
            .With("avg_combo_num", moves == 0 ? 0f : (float)TotalComboNum / moves)
            .With("clear_pieces", ClearPieceCount).With("event_point", 0).With("invisible_coefficient", 0).With("use_skill", SkillUseCount)
            .With("time_left", board.LimitType == LimitType.Move ? 0 : (int)(board.LimitTimer + 0.5f));
        // Reports what is still missing: 14 of 20 gives 6.
        for (var i = 0; i < 2; i++)
            end.With($"target{i + 1}", goals[i].TargetType).With($"target{i + 1}_left", goals[i].Max - goals[i].Count);
        // The win is stamped with the device's local time. The invariant culture keeps the format
        // the same whatever the device's language; an attempt that was not won gets an empty text.
        end.With("current_coin_have", (int)Player.GetCoinNum()).With("challange_num", Player.GetPuzzleStageCharrangeNum())
            .With("clear_day", isClear
                ? World.Current.DeviceTime.GetLocalNow().ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture)
                : "")
            .With("cool_num", PraiseCount[0]).With("great_num", PraiseCount[1]).With("wonderful_num", PraiseCount[2]);
        // The challenging_kpi is seconds per available move times the mean of both goals: 60
        // seconds, 20 moves and goals at 1 and 0.5 give 3 * 1.5 * 0.5 = 2.25. It is 0 when
        // MoveCountMax is 0.
        end.WithBoosters(usedBoosters).With("straight_clear", counters.PuzzleStraightClearCount).With("use_wrb", UseWrb)
            .With("move_can", board.MoveCountMax).With("target1_per", first).With("target2_per", second)
            .With("refreshing_kpi", GetRefreshingKpi(moves))
            .With("challenging_kpi", board.MoveCountMax == 0 ? 0f : (float)seconds / board.MoveCountMax * (first + second) * 0.5f)
            .With("buy_hummer", Player.TempParameter.BuyHammer);
        AddEvents(end.Then("total_play_times", null).Then("data_amount", 1), number, stageType);
        LogEventManager.Instance.PuzzleEndLogEvent(end, number, isClear);
        LogEventManager.Instance.GetCoinLogEvent(CoinNum, GetCoinType.PuzzleClear);
        if (isClear)
        {
            SaveBankLog(continueCount, board.ResultInfo.BankEventAddCoin);
            SavePancakeLog(continueCount);
        }
        // Only a win on an ordinary stage moves the cleared stage on; the logs above are written
        // on counter stop stages too.
        if (!isClear || IsCounterStop)
            return;
        counters.CurrentClearStage = number;
        UserAttributeManager.Instance.UpdatePuzzleClear(number);
    }

    void SaveBankLog(int continueCount, int saved)
    {
        var events = Player.GameParameter.EventDataSaveParameter;
        // Counts each win passed in, even when no coins were saved. The event itself needs saved
        // coins, a started bank event and its schedule.
        events.IncrementBankStageClearCount();
        if (saved > 0 && events.GetStartedBankEventData() is { } bank
            && events.TryGetEventScheduleParameter(bank.GetScheduleID, out var schedule))
            LogEventManager.Instance.SafeEventLogEvent(bank.GetID, Player.GetPuzzleStageNo(),
                bank.StageClearCount, bank.SavingsCoinNum, saved, usedBoosters, continueCount,
                BankEventController.LimitValue, events.GetEventPastDay(schedule));
    }

    void SavePancakeLog(int continueCount)
    {
        if (PancakeEventController.WonRun is { } run)
            LogEventManager.Instance.PancakeEventLogEvent(
                run.State.GetID, Player.GetPuzzleStageNo(), run.State.NowGaugeNum, continueCount, usedBoosters, CoinNum,
                Player.GameParameter.EventDataSaveParameter.GetEventPastDay(run.Schedule));
    }

    /// <summary>How much was going on in each move.</summary>
    float GetRefreshingKpi(int moves)
    {
        // Weights for BombUseCount, index by index, so both must keep the same order. For example,
        // 10 moves with two uses at index 1, 60 cleared pieces and one praise at index 0 give (40
        // + 60 + 34) / 10 = 13.4.
        int[] weights = [4, 20, 36, 56, 22];
        return moves == 0 ? 0 : (BombUseCount.Zip(weights, static (count, weight) => count * weight).Sum()
            + UseWrb * 108 + ClearPieceCount + SkillUseCount * 20
            + PraiseCount[0] * 34 + PraiseCount[1] * 45 + PraiseCount[2] * 67) / (float)moves;
    }

    static LogEvent Begin(LogEventType normal, LogEventType endless, uint sequence, int level)
    {
        // Callers pass both types and the choice is made here; the stage number then goes out as
        // counter_stop_stage_no in place of level_id.
        var begun = new LogEvent(IsCounterStop ? endless : normal).With("seq_id", sequence);
        return (IsCounterStop
            ? begun.With("counter_stop_stage_no", Player.GameParameter.PuzzleCounterStopParameter.GetStageNum)
            : begun.With("level_id", level))
            .With("life_num", Player.GameParameter.HeartParameter.Value);
    }

    /// <summary>Tells of what runs beside the stages.</summary>
    static void AddEvents(LogEvent note, int level, StageType stageType)
    {
        var events = Player.GameParameter.EventDataSaveParameter;
        if (events.GetStartedBankEventData() is { } bank)
            note.Then("safe_event_id", bank.GetID)
                .Then("safe_upper_limit", BankEventController.LimitValue)
                .Then("safe_coins_amount", bank.SavingsCoinNum);
        if (events.GetStartedPancakeEventData() is { } pancakes)
            note.Then("pancace_event_id", pancakes.GetID).Then("pancace_progress", pancakes.NowGaugeNum);
        // The original id is the level with a letter for its stage type, so level 12 of type Extra
        // becomes 12e; types not listed add no letter.
        if (IsCounterStop)
            note.Then("round_num", Player.GameParameter.PuzzleCounterStopParameter.GetRoundNum)
                .Then("limit_stage", Player.GetPuzzleStageNo())
                .Then("original_level_id",
                    level + stageType switch { StageType.Normal => "a", StageType.Extra => "e", StageType.Normal_B => "b", _ => "" });
    }

    /// <summary>
    /// Null or text that is not a whole number gives 0, so a missing level does not stop the log.
    /// </summary>
    static int NumberOf(string? level) => int.TryParse(level, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
