/*
 * Numbers the events of the log and turns each number into the name used in reports. The enum and
 * LogEventNameList are bound by position only: EventName takes the value of the type as an index
 * into the list. A new event therefore needs an entry at the same place in both, and a change of
 * order in one needs the same change in the other. ShortEventName works on the text that EventName
 * gives.
 */
namespace Tavi;

/// <summary>Everything that is noted of how the game is played. The steps of a new player's way in are the "funnel".</summary>
public enum LogEventType
{
    /// <summary>
    /// Values count up from 0 without gaps, to 91 for AddReward, and the list of names has 92
    /// entries to match. A member put in the middle moves the values of those after it.
    /// </summary>
    PuzzleStart, PuzzleEnd, StartUp, DispTitle, TapTitle, AchievementAuth, AchievementUnlock, UseCoin, GetCoin, UseHeart, GetHeart,
    UseBooster1, GetBooster1, UseBooster2, GetBooster2, UseBooster3, GetBooster3, UseHummer, GetHummer, EpisodeStart, EpisodeEnd,
    CoinLessThan900, HeartEmply, WindowClose, BuyCoin, LoginBonus, PancakeEventResult, PancakeEvent, SafeEvent, SafeEventOpen,
    SafeEventUnlock, PushInApp, CsPuzzleStart, CsPuzzleEnd, FirstFunnel01, FirstFunnel02, FirstFunnel03, FirstFunnel04, FirstFunnel05,
    /// <summary>
    /// The order is that of the list of names, not of the numbers in them: FirstFunnel05_5 is 59
    /// and follows FirstFunnel05_100, which is 58.
    /// </summary>
    FirstFunnel05_05, FirstFunnel05_10, FirstFunnel05_15, FirstFunnel05_20, FirstFunnel05_25, FirstFunnel05_30, FirstFunnel05_35,
    FirstFunnel05_40, FirstFunnel05_45, FirstFunnel05_50, FirstFunnel05_55, FirstFunnel05_60, FirstFunnel05_65, FirstFunnel05_70,
    FirstFunnel05_75, FirstFunnel05_80, FirstFunnel05_85, FirstFunnel05_90, FirstFunnel05_95, FirstFunnel05_100, FirstFunnel05_5,
    FirstFunnel06, FirstFunnel07, FirstFunnel08, FirstFunnel09, FirstFunnel101, FirstFunnel102, FirstFunnel103, FirstFunnel104,
    FirstFunnel105, FirstFunnel106, FirstFunnel107, FirstFunnel108, FirstFunnel109, FirstFunnel110, FirstFunnel111, FirstFunnel112,
    FirstFunnel113, FirstFunnel114, FirstFunnel115, FirstFunnel116, FirstFunnel117, FirstFunnel118, FirstFunnel119, FirstFunnel120,
    FirstFunnel121, FirstFunnel122, FirstFunnel123, FirstFunnel124, FirstFunnel125, FirstFunnel126, AddInterstitial, AddReward,

    /// <summary>
    /// These are second names for existing values, 34 and 89, which enclose the funnel steps and
    /// nothing else, so they need no entries in the list of names. A step added after
    /// FirstFunnel126 lies outside the range until FirstFunnelBottom is moved to it. A member
    /// placed behind these two without a value would count on from 89 and share 90 with
    /// AddInterstitial.
    /// </summary>
    FirstFunnelTop = FirstFunnel01, FirstFunnelBottom = FirstFunnel126
}

/// <summary>
/// For example, FirstFunnel05_10 has the value 40 and so the name "2100_first_funnel_05.10".
/// ShortEventName cuts the first five characters, here the number and its underscore, and replaces
/// the dot, which leaves "first_funnel_05_10".
/// </summary>
public static class LogEventTypeExtension
{
    /// <summary>By type; reports know the events by these names.</summary>
    static readonly string[] LogEventNameList =
    [
        "2101_puzzle_start", "2101_puzzle_end", "2100_startup", "2100_disp_title", "2100_tap_title", "2100_achievement_auth",
        "2100_achievement_unlock", "3100_use_coin", "3200_get_coin", "3100_use_heart", "3200_get_heart", "3100_use_booster1",
        "3200_get_booster1", "3100_use_booster2", "3200_get_booster2", "3100_use_booster3", "3200_get_booster3", "3100_use_hummer",
        "3200_get_hummer", "2102_episode_start", "2102_episode_end", "coin_less_than_900", "heart_empty", "2102_window_close",
        "3200_buy_coin", "3200_login_bonus", "2100_pancake_event_result", "2100_pancake_event", "2100_safe_event",
        "2100_safe_event_open", "2100_safe_event_unlock", "2100_push_in_app", "2101_cs_puzzle_start", "2101_cs_puzzle_end",
        "2100_first_funnel_01", "2100_first_funnel_02", "2100_first_funnel_03", "2100_first_funnel_04", "2100_first_funnel_05",
        "2100_first_funnel_05.05", "2100_first_funnel_05.10", "2100_first_funnel_05.15", "2100_first_funnel_05.20",
        "2100_first_funnel_05.25", "2100_first_funnel_05.30", "2100_first_funnel_05.35", "2100_first_funnel_05.40",
        "2100_first_funnel_05.45", "2100_first_funnel_05.50", "2100_first_funnel_05.55", "2100_first_funnel_05.60",
        "2100_first_funnel_05.65", "2100_first_funnel_05.70", "2100_first_funnel_05.75", "2100_first_funnel_05.80",
        "2100_first_funnel_05.85", "2100_first_funnel_05.90", "2100_first_funnel_05.95", "2100_first_funnel_05.100",
        "2100_first_funnel_05.5", "2100_first_funnel_06", "2100_first_funnel_07", "2100_first_funnel_08", "2100_first_funnel_09",
        "2100_first_funnel_101", "2100_first_funnel_102", "2100_first_funnel_103", "2100_first_funnel_104", "2100_first_funnel_105",
        "2100_first_funnel_106", "2100_first_funnel_107", "2100_first_funnel_108", "2100_first_funnel_109", "2100_first_funnel_110",
        "2100_first_funnel_111", "2100_first_funnel_112", "2100_first_funnel_113", "2100_first_funnel_114", "2100_first_funnel_115",
        "2100_first_funnel_116", "2100_first_funnel_117", "2100_first_funnel_118", "2100_first_funnel_119", "2100_first_funnel_120",
        "2100_first_funnel_121", "2100_first_funnel_122", "2100_first_funnel_123", "2100_first_funnel_124", "2100_first_funnel_125",
        "2100_first_funnel_126", "5101_add_interstitial", "5101_add_reward"
    ];

    /// <summary>
    /// The spelling of the member plays no part, so renaming one does not alter the reports. A
    /// value outside the list throws an IndexOutOfRangeException.
    /// </summary>
    public static string EventName(this LogEventType type) => LogEventNameList[(int)type];

    /// <summary>The name without its number.</summary>
    public static string ShortEventName(string logEventName) => logEventName[5..].Replace('.', '_');
}
