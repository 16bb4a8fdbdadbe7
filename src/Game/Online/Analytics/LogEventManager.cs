/*
 * Turns calls from the game into LogEvent notes that wait in one queue, first in, first out. The
 * named methods build a note, some with a funnel step behind it, and end in Add. On each frame the
 * Driver component calls Send, which takes the oldest note, fills its empty values through
 * AddParameter and passes it to the analytics of SDKManager. What a caller gives is therefore as
 * it was at the call, while the player's id, stage and coins are as they are at sending.
 * EpisodeStartLogEvent must come before EpisodeEndLogEvent, which subtracts the time it leaves.
 */
using System.Text;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>Notes what happens in the game and hands the notes over, one a frame, as soon as it is known whose they are.</summary>
public sealed class LogEventManager : Singleton<LogEventManager>
{
    /// <summary>
    /// Scenario progress 0 marks a first start, and 10001017 the point at which taps on the stage
    /// buttons count for the funnel. Both limits are inclusive: a balance of 900 coins or 0 hearts
    /// already counts as short.
    /// </summary>
    const int FIRST_STARTUP_SCENARIO_PROGRESS = 0, FIRST_PUZZLE_SCENARIO_PROGRESS = 10001017,
        COIN_LIMIT_NUM = 900, HEART_LIMIT_NUM = 0, FunnelStage = 12;

    const string FirstEpisode = "SI_S001_F000_E001_C010";

    /// <summary>Episodes whose beginning is a step of a new player's way.</summary>
    static readonly Dictionary<string, LogEventType> FunnelEpisodes = new()
    {
        [FirstEpisode] = LogEventType.FirstFunnel06, ["SI_S001_F000_E001_C020"] = LogEventType.FirstFunnel101,
        ["SI_S001_F000_E001_C030"] = LogEventType.FirstFunnel106, ["SI_S001_F000_E001_C040"] = LogEventType.FirstFunnel108,
        ["SI_S001_F000_E001_C050"] = LogEventType.FirstFunnel110, ["SI_S001_F000_E001_C060"] = LogEventType.FirstFunnel112,
        ["SI_S001_F000_E001_C070"] = LogEventType.FirstFunnel114, ["SI_S001_F000_E001_C080"] = LogEventType.FirstFunnel116,
        ["SI_S001_F000_E001_C090"] = LogEventType.FirstFunnel118, ["SI_S001_F000_E001_C100"] = LogEventType.FirstFunnel121,
        ["SI_S001_F000_E001_C110"] = LogEventType.FirstFunnel122, ["SI_S001_F001_E001_C901"] = LogEventType.FirstFunnel123,
        ["SI_S001_F001_E001_C010"] = LogEventType.FirstFunnel124, ["SI_S001_F001_E001_C900"] = LogEventType.FirstFunnel125
    };

    /// <summary>By stage, from the second on.</summary>
    static readonly LogEventType[] FunnelStages =
    [
        LogEventType.FirstFunnel102, LogEventType.FirstFunnel107, LogEventType.FirstFunnel109, LogEventType.FirstFunnel111,
        LogEventType.FirstFunnel113, LogEventType.FirstFunnel115, LogEventType.FirstFunnel117, LogEventType.FirstFunnel119,
        LogEventType.FirstFunnel120, LogEventType.FirstFunnel126
    ];

    readonly Queue<LogEvent> logEventParameters = [];
    /// <summary>
    /// Set by EpisodeStartLogEvent and read by EpisodeEndLogEvent; without a start before it, the
    /// end is measured from zero or from an earlier episode's start.
    /// </summary>
    TimeSpan scenarioStartTime;
    /// <summary>
    /// Progress at the last call as a fraction, 0 to 1, so that the next call can tell which marks
    /// lie between the two.
    /// </summary>
    float downloadRate;

    public enum UIType
    {
        PuzzleButton = 0, PuzzlePlayButton = 1, PopupWindow = 2
    }

    /// <summary>The player has hurried through the running episode.</summary>
    public bool UseScenarioSkip { get; set; }

    static ParameterManager Player => ParameterManager.Instance;

    static GameParameter State => Player.GameParameter;

    static bool IsFirstStart => Player.GetScenarioProgress() == FIRST_STARTUP_SCENARIO_PROGRESS;

    /// <summary>
    /// The driver's frames are what empties the queue; without it notes would pile up and none
    /// would be sent.
    /// </summary>
    protected override void OnMade() => MakeDriver<Driver>("LogEventManagerObject");

    // ---- start

    public void StartupLogEvent()
    {
        // These counts are worked out now and keep their values while the note waits. Without the
        // profile, user_id is all that is left to tell of the player at sending.
        Add(new LogEvent(LogEventType.StartUp, hasProfile: false).With("last_login_past_day", State.UserParameter.GetLastLoginPastDay())
            .With("past_day", State.UserParameter.GetPastDay()).With("login_count_in_day", State.UserParameter.UpdateLoginCountInDay()));
        AddFirstStartFunnel(LogEventType.FirstFunnel01);
    }

    public void DispTitleLogEvent()
    {
        Add(new LogEvent(LogEventType.DispTitle, hasProfile: false));
        AddFirstStartFunnel(LogEventType.FirstFunnel02);
    }

    public void TapTitleLogEvent()
    {
        Add(new LogEvent(LogEventType.TapTitle).With("past_day", State.UserParameter.GetPastDay()));
        AddFirstStartFunnel(LogEventType.FirstFunnel03);
    }

    /// <param name="pushID">The reminder that led the player here.</param>
    public void PushInAppLogEvent(int pushID) => Add(new LogEvent(LogEventType.PushInApp).With("push_id", pushID));

    public void AchievementAuthLogEvent() => Add(new LogEvent(LogEventType.AchievementAuth));

    public void AchievementUnlockLogEvent(string id) => Add(new LogEvent(LogEventType.AchievementUnlock).With("achievement_id", id));

    /// <summary>
    /// No check for a first start here or in MovieEndLogEvent: a call adds the step whatever the
    /// progress, so the caller decides when it applies.
    /// </summary>
    public void MovieStartLogEvent() => AddFunnelLog(LogEventType.FirstFunnel04);

    public void MovieEndLogEvent() => AddFunnelLog(LogEventType.FirstFunnel05);

    /// <summary>Notes each twentieth of a new player's first download.</summary>
    public void DownloadLogEvent(float progress)
    {
        if (!IsFirstStart || progress == downloadRate)
            return;
        var before = downloadRate;
        downloadRate = progress;
        // A mark counts when it lies above the old progress and not above the new one, so a jump
        // notes all those it passes. From 0.12 to 0.26 these are steps 3, 4 and 5 (0.15, 0.20,
        // 0.25), giving FirstFunnel05_05 + 2 to + 4. That sum needs the twenty members to stand in
        // a row in LogEventType.
        for (var step = 1; step <= 20; step++)
            if (before < 5 * step / 100f && 5 * step / 100f <= progress)
                AddFunnelLog(LogEventType.FirstFunnel05_05 + (step - 1));
    }

    public void DownloadEndLogEvent() => AddFirstStartFunnel(LogEventType.FirstFunnel05_5);

    // ---- stages

    /// <summary>Joins the beginning of an attempt to its end.</summary>
    public uint PuzzleSeqID { get; private set; }

    /// <summary>Draws the id of a new attempt.</summary>
    public uint BeginPuzzle() => PuzzleSeqID = MakeSeqID($"{State.UserParameter.UserID}{TimeManager.Instance.CurrentUTCTime().Ticks}");

    /// <param name="levelID">The number that players read.</param>
    public void PuzzleStartLogEvent(LogEvent start, int levelID)
    {
        Add(start);
        // The index is the level less 2: level 2 takes the first entry, FirstFunnel102, and level
        // 11 the last, FirstFunnel126. Level 1 gives -1 and level 12 gives 10, past the end, so
        // neither adds a step.
        if (levelID - 2 is >= 0 and var at && at < FunnelStages.Length)
            AddFunnelLog(FunnelStages[at]);
    }

    public void PuzzleEndLogEvent(LogEvent end, int levelID, bool isClear)
    {
        Add(end);
        if (isClear && levelID == 1)
            AddFunnelLog(LogEventType.FirstFunnel09);
        // An event with a plain name and the profile; it does not go through AddFunnelLog and so
        // leaves the funnel index alone.
        if (isClear && levelID == FunnelStage)
            Add(new LogEvent("stage12_clear"));
    }

    // ---- coins, lives and items

    public void UseCoinLogEvent(int amount, UseCoinType useCoinType)
    {
        // Nothing spent means no shortage note either, even if the balance is low.
        if (amount < 1)
            return;
        // The log numbers the uses in its own way; a shortage is told by what it was spent on: 0 going on, 1 lives, 2 boosters.
        (int use, int reason) = useCoinType switch
        {
            UseCoinType.HeartMax => (4, 1),
            UseCoinType.Hammer => (5, 2),
            UseCoinType.Contiune => (99, 0),
            _ => ((int)useCoinType, 2)
        };
        // Hammer, for example, goes out as use_type 5, and with reason 2 if coins are short; a use
        // without a case of its own keeps its enum number. The balance is read at this call, so
        // the spending shows in it if the coins were taken off before.
        Add(new LogEvent(LogEventType.UseCoin).With("amount", amount).With("use_type", use));
        if (Player.GetCoinNum() <= COIN_LIMIT_NUM)
            Add(new LogEvent(LogEventType.CoinLessThan900).With("reason", reason).With("level_id", Player.GetPuzzleStageNo()));
    }

    public void GetCoinLogEvent(int amount, GetCoinType getCoinType) => AddAmount(LogEventType.GetCoin, amount, getCoinType);

    public void UseHeartLogEvent(int amount)
    {
        AddAmount(LogEventType.UseHeart, amount);
        // AddAmount returns quietly on an amount below 1, but that does not end this method, so
        // the amount is tested again here.
        if (amount > 0 && State.HeartParameter.Value <= HEART_LIMIT_NUM)
            Add(new LogEvent(LogEventType.HeartEmply).With("level_id", Player.GetPuzzleStageNo()));
    }

    public void GetHeartLogEvent(int amount) => AddAmount(LogEventType.GetHeart, amount);

    /// <param name="use">Such as <see cref="LogEventType.UseBooster1"/>.</param>
    public void UseItemLogEvent(LogEventType use, int amount) => AddAmount(use, amount);

    /// <param name="get">Such as <see cref="LogEventType.GetBooster1"/>.</param>
    public void GetItemLogEvent(LogEventType get, int amount, BoosterGetType boosterGetType) => AddAmount(get, amount, boosterGetType);

    // ---- the rest

    public void EpisodeStartLogEvent(string scenarioID, int useHiramekiNum, int puzzleLevelID, TimeSpan scenarioStartTime)
    {
        Add(new LogEvent(LogEventType.EpisodeStart).With("scenario_progress_num", scenarioID)
            .With("use_hirameki_num", useHiramekiNum).With("level_id", puzzleLevelID));
        if (FunnelEpisodes.TryGetValue(scenarioID, out var step))
            AddFunnelLog(step);
        this.scenarioStartTime = scenarioStartTime;
    }

    public void EpisodeEndLogEvent(string scenarioID, int hiramekiNum, int puzzleLevelID, TimeSpan scenarioEndTime)
    {
        // The skip flag turns into 1 or 0 as With takes it, so clearing it below leaves the
        // waiting note as it is. Play time is cut to whole seconds, 65.9 becoming 65, and both
        // times must come from one clock.
        Add(new LogEvent(LogEventType.EpisodeEnd).With("scenario_end_num", scenarioID)
            .With("hirameki_num", hiramekiNum).With("use_skip", UseScenarioSkip)
            .With("play_time", (int)(scenarioEndTime - scenarioStartTime).TotalSeconds).With("level_id", puzzleLevelID));
        UseScenarioSkip = false;
    }

    /// <summary>
    /// A new player has tapped the way into the first stage, the button that begins it, or the first scene's window away.
    /// </summary>
    public void TapUILogEvent(UIType uiType, string scenarioID = "")
    {
        // Windows are told apart by scenario, the two buttons by progress: a button tapped at
        // another progress than 10001017 adds nothing.
        if (uiType == UIType.PopupWindow)
        {
            if (scenarioID == FirstEpisode)
                Add(new LogEvent(LogEventType.WindowClose, hasProfile: false).With("scenario_progress_num", scenarioID)
                    .With("close_count", 1));
        }
        else if (Player.GetScenarioProgress() == FIRST_PUZZLE_SCENARIO_PROGRESS)
            AddFunnelLog(uiType == UIType.PuzzlePlayButton ? LogEventType.FirstFunnel08 : LogEventType.FirstFunnel07);
    }

    /// <summary>
    /// BuyCount is read as the note is made, so times includes this purchase if the count was
    /// raised before the call.
    /// </summary>
    public void BuyCoinLogEvent(
        string campaignName, ChargeGods chargeGods, string goodsID, float payAmount, int pastTime, string currency) =>
        Add(new LogEvent(LogEventType.BuyCoin).With("campaign_name", campaignName)
            .With("goods_id", goodsID).With("charge_gods", chargeGods).With("pay_amount", payAmount)
            .With("times", State.EtcParameter.BuyCount)
            .With("play_time", (int)State.PlayTimerParameter.TotalTime.TotalSeconds).With("past_time", pastTime)
            .With("currency_unit", currency));

    public void LoginBonusLogEvent(int getThings, int getAmount) =>
        Add(new LogEvent(LogEventType.LoginBonus).With("past_day", State.UserParameter.GetPastDay())
            .With("get_things", getThings).With("get_amount", getAmount));

    /// <param name="eventPastDay">Days since the event began.</param>
    public void PancakeEventLogEvent(
        string eventID, int puzzleLevelNum, int pancakeNum, int continueCount, bool[] useBoosters, int getCoins, int eventPastDay) =>
        Add(new LogEvent(LogEventType.PancakeEvent).With("event_id", eventID)
            .With("level_id", puzzleLevelNum).With("clear_stage_count", pancakeNum)
            .With("continue_count", continueCount).WithBoosters(useBoosters)
            .With("get_coins", getCoins).With("event_past_day", eventPastDay));

    public void PancakeEventResultLogEvent(string eventID, bool isSuccess, int clearStageNum, int eventPastDay) =>
        Add(new LogEvent(LogEventType.PancakeEventResult).With("event_id", eventID)
            .With("past_day", State.UserParameter.GetPastDay()).With("result", isSuccess)
            .With("clear_stage_num", clearStageNum).With("event_past_day", eventPastDay));

    /// <param name="saveCoinsSum">Coins in the bank, of which this stage has added <paramref name="saveCoins"/>.</param>
    public void SafeEventLogEvent(
        string eventID, int levelID, int clearStageCount, int saveCoinsSum, int saveCoins,
        bool[] useBoosters, int continueCount, int upperLimit, int eventPastDay) =>
        Add(new LogEvent(LogEventType.SafeEvent).With("event_id", eventID)
            .With("level_id", levelID).With("clear_stage_count", clearStageCount)
            .With("save_coins_sum", saveCoinsSum).With("save_coins", saveCoins)
            .WithBoosters(useBoosters).With("continue_count", continueCount)
            .With("upper_limit", upperLimit).With("event_past_day", eventPastDay));

    /// <summary>
    /// The day is text in the format of the current culture, so its look varies with the player's
    /// settings; pay_amount and free_event are fixed at 0.
    /// </summary>
    public void SafeEventOpenLogEvent(
        string eventID, int continueCount, int eventPastDay, int saveCoinsAmount, int openTimes, int upperLimit) =>
        Add(new LogEvent(LogEventType.SafeEventOpen).With("event_id", eventID)
            .With("day", $"{TimeManager.Instance.CurrentLocalTime()}").With("continue_count", continueCount)
            .With("past_day", State.UserParameter.GetPastDay())
            .With("event_past_day", eventPastDay).With("save_coins_amount", saveCoinsAmount)
            .With("open_times", openTimes).With("pay_amount", 0).With("free_event", 0).With("upper_limit", upperLimit));

    public void AddInterstitialLogEvent(float playTime) =>
        Add(new LogEvent(LogEventType.AddInterstitial).With("play_time", playTime).With("tap", false));

    /// <param name="itemType">What was to be had for it, as "Booster1" or "Heart".</param>
    public void AddRewardLogEvent(float playTime, string itemType) =>
        Add(new LogEvent(LogEventType.AddReward) { EpisodeClearNum = State.EtcParameter.CurrentEpisodeClearNum }
            .With("play_time", playTime).With("tap", false).With("item_type", itemType));

    public void Add(LogEvent note) => logEventParameters.Enqueue(note);

    /// <summary>A step of a new player's way. The furthest one is remembered.</summary>
    public void AddFunnelLog(LogEventType step)
    {
        // Kept as the distance from FirstFunnelTop; UserAttributeManager adds it to FirstFunnelTop
        // again to get the event's name, so both rest on the order of LogEventType.
        State.EtcParameter.UpdateFunnelIndex(step - LogEventType.FirstFunnelTop);
        Add(new LogEvent(step, hasProfile: false));
    }

    /// <summary>FNV-1 over a text's letters.</summary>
    public static uint MakeSeqID(string text)
    {
        // Starts from the 32-bit offset basis and multiplies by the prime before the XOR; the
        // other order would be FNV-1a and give other ids. The product is meant to wrap, hence
        // unchecked. For the text "a" it wraps to 84696351, and XOR with 97 gives 84696446.
        // Letters outside ASCII count as question marks.
        var hash = 2166136261u;
        foreach (var letter in Encoding.ASCII.GetBytes(text))
            hash = unchecked(hash * 16777619) ^ letter;
        return hash;
    }

    void AddFirstStartFunnel(LogEventType step)
    {
        if (IsFirstStart)
            AddFunnelLog(step);
    }

    void AddAmount(LogEventType type, int amount, Enum? how = null)
    {
        // Zero and negative amounts leave no note, so callers can pass 0 for what did not change.
        if (amount < 1)
            return;
        var note = new LogEvent(type).With("amount", amount);
        Add(how is null ? note : note.With("get_type", how));
    }

    /// <summary>Says who the player is and how far they have come, as it is now.</summary>
    static void AddParameter(Dictionary<string, object?> parameters)
    {
        var (user, counters) = (State.UserParameter, State.EtcParameter);
        // The empty keys are copied to an array first, because the loop writes to the dictionary
        // they are read from. Values already set stay, and a key without a case here stays empty,
        // as does the count of cleared scenarios while it is negative.
        foreach (var key in parameters.Where(static pair => pair.Value is null).Select(static pair => pair.Key).ToArray())
            parameters[key] = key switch
            {
                "user_id" => user.UserID,
                "registed_date" => user.GetRegistedDate(),
                "registed_month" => user.GetRegistedMonth(),
                "current_stage" => counters.CurrentStage,
                "clear_current_stage" => counters.CurrentClearStage,
                "current_stage_challenge_num" => Player.GetPuzzleStageCharrangeNum(),
                "current_scenario_clear_num" => counters.CurrentScenarioClearNum >= 0 ? $"{counters.CurrentScenarioClearNum}" : null,
                "coin_have" => Player.GetCoinNum(),
                "login_count" => user.LoginCount,
                "login_count_per_week" => user.LoginCountPerWeek,
                "login_count_per_month" => user.LoginCountPerMonth,
                "assetbundle_ver" => SDKManager.Instance.Variables.ResourceVersion,
                "total_play_times" => State.PlayTimerParameter.TotalTime.TotalMinutes,
                _ => null
            };
    }

    void Send()
    {
        var analytics = SDKManager.Instance.Analytics;
        // The order matters: IsStarted is asked first, so no note is taken from the queue before
        // it can be sent.
        if (!analytics.IsStarted || !logEventParameters.TryDequeue(out var next))
            return;
        var parameters = next.MakeParameter();
        AddParameter(parameters);
        analytics.LogEvent(next.EventName, parameters);
    }

    sealed class Driver : Component
    {
        protected override void OnFrame() => Instance.Send();
    }
}
