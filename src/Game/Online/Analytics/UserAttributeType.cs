/*
 * Pairs each attribute of a player with the name under which reports know it. The enum members
 * have no numbers written to them, so they count up from 0, and a member's value is its index in
 * userAttributeNameList; the two lists must change together and at the same place.
 * UserAttributeManager stores its values under Name, and ShortReport looks the same names up and
 * gives a chosen few back under ShortName. Two runs of members are also reckoned with as numbers,
 * the purchase counters with their first times and the Adjust group, so their inner order matters
 * as well.
 */
namespace Tavi.Online;

/// <summary>What reports tell of a player.</summary>
public enum UserAttributeType
{
    RegistedDate, UpdateDate, RegistedDatetime, UpdateDatetime, RegistedMonth, UpdateMonth, CurrentStage, ClearCurrentStage,
    CurrentStageChallengeNum, AverageChallengeNum, CurrentSeasonClearNum, CurrentCasefileClearNum, CurrentEpisodeClearNum,
    CurrentScenarioClearNum, LoginDays, TotalPlayTimes, PuzzlePlayTimes, ScenarioPlayTimes, FlashHave, FlashMaxhave, Booster1Have,
    Booster2Have, Booster3Have, ScoopHave, RakeHave, CoinHave, HeartHave, LoginCount, ContinuityLoginCount, PastDay, ChargeTotal,
    /// <summary>
    /// From ContinueChargeTimes to UseCampaign stand seven counters, followed by three runs of
    /// seven in the same order: stage, play time and login count at the first time.
    /// UserAttributeManager.Count relies on this: HeartChargeTimes lies 4 behind
    /// ContinueChargeTimes, and FirstContinueChargeCurrentStage + 4 is
    /// FirstHeartChargeCurrentStage. A new counter needs a place in all four runs.
    /// </summary>
    FirstChargeLoginCount, ChargeTimes, ChargeAmount, FirstChargeCategory, ContinueChargeTimes, Booster1ChargeTimes, Booster2ChargeTimes,
    Booster3ChargeTimes, HeartChargeTimes, HammerChargeTimes, UseCampaign, FirstContinueChargeCurrentStage, FirstBooster1ChargeCurrentStage,
    FirstBooster2ChargeCurrentStage, FirstBooster3ChargeCurrentStage, FirstHeartChargeCurrentStage, FirstHammerChargeCurrentStage,
    FirstUseCampaignCurrentStage, FirstContinueChargePlayTime, FirstBooster1ChargePlayTime, FirstBooster2ChargePlayTime,
    FirstBooster3ChargePlayTime, FirstHeartChargePlayTime, FirstHammerChargePlayTime, FirstUseCampaignPlayTime,
    FirstContinueChargeLoginCount, FirstBooster1ChargeLoginCount, FirstBooster2ChargeLoginCount, FirstBooster3ChargeLoginCount,
    FirstHeartChargeLoginCount, FirstHammerChargeLoginCount, FirstUseCampaignLoginCount, Sex, Age, FirstdayPuzzleProgress,
    FirstdayPuzzleChallengeNum, FirstdayScenarioProgress, LoginCountPerWeek, LoginCountPerMonth, SmartNum, BrightNum, IntelligentNum,
    /// <summary>
    /// The Adjust members must stay together and last. UpdateAdjust steps from AdjustTrackerToken
    /// to AdjustClickLabel and sets whatever lies between, and ShortName takes everything from
    /// AdjustTrackerToken on as having no number in its name.
    /// </summary>
    WiseNum, AssetBundleVer, FunnelProgress, AdvertiseId, AdjustTrackerToken, AdjustTrackerName, AdjustNetwork, AdjustCampaign,
    AdjustAdgroup, AdjustCreative, AdjustClickLabel
}

/// <summary>
/// ShortName cuts nine characters, eight digits and the underscore, so "21010000_current_stage"
/// becomes "current_stage"; a numbered name of another shape would be cut wrongly. ShortReport uses
/// the results as dictionary keys, so those it sends must differ from one another.
/// </summary>
public static class UserAttributeTypeExtension
{
    /// <summary>By type; reports know the attributes by these names.</summary>
    static readonly string[] userAttributeNameList =
    [
        "21000000_registed_date", "21000000_update_date", "21000000_registed_datetime", "21000000_update_datetime",
        "21000000_registed_month", "21000000_update_month", "21010000_current_stage", "21010000_clear_current_stage",
        "21010001_current_stage_challenge_num", "21010001_average_challenge_num", "21020002_current_season_clear_num",
        "21020002_current_casefile_clear_num", "21020002_current_episode_clear_num", "21020002_current_scenario_clear_num",
        "21000000_login_days", "21000000_total_play_times", "21010000_puzzle_play_times", "21020000_scenario_play_times",
        "33020000_flash_have", "33020000_flash_maxhave", "33010000_booster1_have", "33010000_booster2_have", "33010000_booster3_have",
        "33010000_scoop_have", "33010000_rake_have", "33010000_coin_have", "33010000_heart_have", "21000000_login_count",
        "21000000_continuity_login_count", "21000000_past_day", "11000000_charge_total", "11000000_first_charge_login_count",
        "11000000_charge_times", "11000000_charge_amount", "11000000_first_charge_category", "11000000_continue_charge_times",
        "11000000_booster1_charge_times", "11000000_booster2_charge_times", "11000000_booster3_charge_times", "11000000_heart_charge_times",
        "11000000_hammer_charge_times", "11000000_use_campaign", "11000000_first_continue_charge_current_stage",
        "11000000_first_booster1_charge_current_stage", "11000000_first_booster2_charge_current_stage",
        "11000000_first_booster3_charge_current_stage", "11000000_first_heart_charge_current_stage",
        "11000000_first_hammer_charge_current_stage", "11000000_first_use_campaign_current_stage",
        "11000000_first_continue_charge_play_time", "11000000_first_booster1_charge_play_time", "11000000_first_booster2_charge_play_time",
        "11000000_first_booster3_charge_play_time", "11000000_first_heart_charge_play_time", "11000000_first_hammer_charge_play_time",
        "11000000_first_use_campaign_play_time", "11000000_first_continue_charge_login_count", "11000000_first_booster1_charge_login_count",
        "11000000_first_booster2_charge_login_count", "11000000_first_booster3_charge_login_count",
        "11000000_first_heart_charge_login_count", "11000000_first_hammer_charge_login_count", "11000000_first_use_campaign_login_count",
        "41000000_sex", "41000000_age", "41000000_firstday_puzzle_progress", "41000000_firstday_puzzle_challenge_num",
        "41000000_firstday_scenario_progress", "41000000_login_count_per_week", "41000000_login_count_per_month", "21010000_smart_num",
        "21010000_bright_num", "21010000_intelligent_num", "21010000_wise_num", "41000000_assetbundle_ver", "41000000_funnel_progress",
        "00030000_advertise_id", "adjust_tracker_token", "adjust_tracker_name", "adjust_network", "adjust_campaign", "adjust_adgroup",
        "adjust_creative", "adjust_click_label"
    ];

    /// <summary>
    /// CurrentStage is 6, for example, and finds the seventh entry. A value beyond the table throws
    /// an IndexOutOfRangeException.
    /// </summary>
    public static string Name(this UserAttributeType userAttributeType) => userAttributeNameList[(int)userAttributeType];

    /// <summary>The name without its number, for the short report.</summary>
    public static string ShortName(this UserAttributeType userAttributeType) => userAttributeType switch
    {
        UserAttributeType.CurrentEpisodeClearNum => "current_episode_clear",
        >= UserAttributeType.AdjustTrackerToken => userAttributeType.Name(),
        _ => userAttributeType.Name()[9..]
    };
}
