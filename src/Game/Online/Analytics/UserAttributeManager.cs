using System.Globalization;
using Tavi.Framework;
using Tavi.Storage;
using static Tavi.Online.UserAttributeType;

namespace Tavi.Online;

/// <summary>
/// Describes the player to whoever reads the reports: days, progress, stocks and purchases. What has changed waits here and is handed over
/// together, as soon as it is known whose it is.
/// </summary>
public sealed class UserAttributeManager : Singleton<UserAttributeManager>
{
    /// <summary>Reports know by this name what the server has noted in the player's save.</summary>
    const string VariableKey = "test";

    const string Day = "yyyy/MM/dd", Month = "yyyy/MM/";

    readonly Dictionary<string, object?> userAttributeParameters = [];

    static ParameterManager Player => ParameterManager.Instance;

    static GameParameter State => Player.GameParameter;

    static UserParameter User => State.UserParameter;

    static EtcParameter Counters => State.EtcParameter;

    protected override void OnMade() => MakeDriver<UserAttributeManagerObject>("UserAttributeManagerObject");

    /// <summary>A new player has come.</summary>
    public void UpdateRegistedDate()
    {
        Set(RegistedDate, User.GetRegistedDate());
        Set(RegistedDatetime, User.GetRegistedUnixTime());
        Set(RegistedMonth, User.GetRegistedMonth());
        UpdateUpdateDate();
    }

    /// <summary>The player is here today.</summary>
    public void UpdateUpdateDate()
    {
        var now = TimeManager.Instance.CurrentLocalTime();
        Set(UserAttributeType.UpdateDate, now.ToString(Day, CultureInfo.InvariantCulture));
        Set(UpdateDatetime, TimeUtility.DateTimeToUnixTime(now));
        Set(UpdateMonth, now.ToString(Month, CultureInfo.InvariantCulture));
    }

    /// <summary>Desktops give nobody a number for adverts.</summary>
    public void UpdateAdvertisingID() => Set(AdvertiseId, null);

    /// <summary>Where a new player has the game from, as far as whoever gives it away says so in TAVI_SOURCE.</summary>
    public void UpdateAdjust()
    {
        for (var type = AdjustTrackerToken; type <= AdjustClickLabel; type++)
            Set(type, type == AdjustNetwork ? Environment.GetEnvironmentVariable("TAVI_SOURCE") : null);
    }

    /// <summary>
    /// The address with which the game was opened may say it too, and more. What the game itself tells, under names that begin with a
    /// number, is not for others to say.
    /// </summary>
    public void UrlScheme()
    {
        foreach (var (key, value) in Player.TempParameter.UrlValues)
            if (!char.IsAsciiDigit(key.FirstOrDefault()))
                userAttributeParameters[key] = value;
    }

    public void UpdatePuzzleStart(int stageID, int challengeNum)
    {
        Set(CurrentStage, stageID);
        Set(CurrentStageChallengeNum, challengeNum);
    }

    public void UpdatePuzzleClear(int stageID) => Set(ClearCurrentStage, stageID);

    /// <summary>How far the player has come and what they own, as of now.</summary>
    public void UpdateUserAttributes()
    {
        var (times, stocks) = (State.PlayTimerParameter, State.StatusParameter);
        Set(AverageChallengeNum,
            Counters.PuzzleClearCount > 0 ? (float)Counters.PuzzlePlayCount / Counters.PuzzleClearCount : Counters.PuzzlePlayCount);
        Set(TotalPlayTimes, (int)times.TotalTime.TotalMinutes);
        Set(PuzzlePlayTimes, (int)times.PuzzleTime.TotalMinutes);
        Set(ScenarioPlayTimes, (int)times.AdventureTime.TotalMinutes);
        Set(FlashHave, Player.GetSparkleNum());
        Set(FlashMaxhave, Counters.SparkleMaxNum);
        Set(Booster1Have, stocks.BombNum);
        Set(Booster2Have, stocks.RainbowNum);
        Set(Booster3Have, stocks.DynamiteAndRainbowNum);
        Set(ScoopHave, stocks.SpoonNum);
        Set(RakeHave, 0);
        Set(CoinHave, (int)Player.GetCoinNum());
        Set(HeartHave, State.HeartParameter.Value);
        Set(CurrentSeasonClearNum, Known(Counters.CurrentSeasonClearNum));
        Set(CurrentCasefileClearNum, Known(Counters.CurrentCasefileClearNum));
        Set(CurrentEpisodeClearNum, Known(Counters.CurrentEpisodeClearNum));
        Set(CurrentScenarioClearNum, Known(Counters.CurrentScenarioClearNum));
        Set(SmartNum, Counters.CoolNum);
        Set(BrightNum, Counters.GreatNum);
        Set(IntelligentNum, Counters.WonderfulNum);
        Set(WiseNum, 0);
        Set(AssetBundleVer, SDKManager.Instance.Variables.ResourceVersion);
        Set(FunnelProgress, (LogEventType.FirstFunnelTop + Counters.FunnelIndex).EventName());
        if (User.Variable.Length > 0)
            SDKManager.Instance.Analytics.SetUserAttributes(VariableKey, User.Variable);

        static string? Known(int number) => number < 0 ? null : number.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>A new day of play has been counted.</summary>
    public void UpdateDate()
    {
        Set(LoginDays, User.LoginCount);
        Set(LoginCount, User.LoginCount);
        Set(ContinuityLoginCount, User.ContinuityLoginCount);
        Set(PastDay, User.GetPastDay());
        Set(LoginCountPerWeek, User.LoginCountPerWeek);
        Set(LoginCountPerMonth, User.LoginCountPerMonth);
        if (User.LoginCount != 2)
            return;
        Set(FirstdayPuzzleProgress, Player.GetPuzzleStageNo());
        Set(FirstdayPuzzleChallengeNum, Counters.PuzzlePlayCount);
        Set(FirstdayScenarioProgress, Player.GetScenarioProgress());
    }

    public void UpdateBuyCoin()
    {
        Set(ChargeTotal, Counters.ChargeTotal);
        Set(ChargeAmount, Counters.ChargeTotal);
        Set(ChargeTimes, Counters.BuyCount);
        if (Counters.BuyCount != 1)
            return;
        Set(FirstChargeLoginCount, User.LoginCount);
        Set(FirstChargeCategory, (int)Player.TempParameter.OpenNormalShopFromChargeGods);
    }

    public void UpdateContinue() => Count(ContinueChargeTimes, Counters.ContinueChargeTimes);

    public void UpdateBooster1Charge() => Count(Booster1ChargeTimes, Counters.Booster1ChargeTimes);

    public void UpdateBooster2Charge() => Count(Booster2ChargeTimes, Counters.Booster2ChargeTimes);

    public void UpdateBooster3Charge() => Count(Booster3ChargeTimes, Counters.Booster3ChargeTimes);

    public void UpdateHeartCharge() => Count(HeartChargeTimes, Counters.HeartChargeTimes);

    public void UpdateHammerCharge() => Count(HammerChargeTimes, Counters.HammerChargeTimes);

    public void UpdateCampaign() => Count(UseCampaign, Counters.UseCampaignCount);

    /// <summary>Notes how often something was bought, and at its first time how far the player was by then.</summary>
    /// <param name="counter">The counters, and after them what belongs to their first times, stand in one order.</param>
    void Count(UserAttributeType counter, int times)
    {
        Set(counter, times);
        if (times != 1)
            return;
        var kind = counter - ContinueChargeTimes;
        Set(FirstContinueChargeCurrentStage + kind, Player.GetPuzzleStageNo());
        Set(FirstContinueChargePlayTime + kind, State.PlayTimerParameter.TotalTime.TotalMinutes);
        Set(FirstContinueChargeLoginCount + kind, User.LoginCount);
    }

    void Set(UserAttributeType type, object? value) => userAttributeParameters[type.Name()] = value;

    void Send()
    {
        if (userAttributeParameters.Count == 0 || !SDKManager.Instance.Analytics.IsStarted)
            return;
        SDKManager.Instance.Analytics.SetUserAttributes(userAttributeParameters);
        userAttributeParameters.Clear();
    }

    sealed class UserAttributeManagerObject : Component
    {
        protected override void OnFrame() => Instance.Send();
    }
}
