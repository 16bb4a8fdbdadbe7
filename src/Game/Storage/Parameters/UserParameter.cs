using System.Globalization;
using Tavi.Framework;

namespace Tavi.Storage;

/// <summary>The account's ids, and the days on which the player came. Days are those of the device's own calendar.</summary>
public sealed class UserParameter
{
    [Saved] public string UserID { get; set; } = "";
    [Saved] public int RDBZoneNumber { get; set; } = -1;
    [Saved] long lastLoginTime;
    [Saved] long createTime;
    [Saved] public int LoginCount { get; set; }
    [Saved] int loginCountInDay = 1;
    [Saved] public int ContinuityLoginCount { get; set; }

    /// <summary>Whole days of absence before the last counted login.</summary>
    [Saved] public int ComebackLoginCount { get; set; }

    [Saved] string lastLoginDateTime = "";
    [Saved] string createDateTime = "";
    [Saved] public string FacebookUserID { get; set; } = "";
    [Saved] DateTime lastHomeInUTCTime;
    [Saved] public string Variable { get; private set; } = "";
    [Saved] bool isEnableDownload;

    /// <summary>Local time of the last counted login in ticks; 0 for none yet.</summary>
    public long LastLoginTime
    {
        get => lastLoginTime;
        set => (lastLoginTime, lastLoginDateTime) = (value, UtcText(value));
    }

    /// <summary>Local time of the account's creation in ticks; 0 when it is not known.</summary>
    public long CreateTime
    {
        get => createTime;
        set => (createTime, createDateTime) = (value, UtcText(value));
    }

    /// <summary>The latest time at which the adventure's home was entered; it never moves back.</summary>
    public DateTime LastHomeInUTCTime
    {
        get => lastHomeInUTCTime;
        set => lastHomeInUTCTime = value > lastHomeInUTCTime ? value : lastHomeInUTCTime;
    }

    /// <summary>Always true, whatever is stored.</summary>
    public bool IsEnableDownload
    {
        get => true;
        set => isEnableDownload = value;
    }

    public void Follow(ClockChange change)
    {
        var here = new ClockChange(TimeUtility.ToLocal(change.Before), TimeUtility.ToLocal(change.Now));
        if (lastLoginTime > here.Now.Ticks)
            LastLoginTime = here.KeepPast(new DateTime(lastLoginTime)).Ticks;
        if (createTime > here.Now.Ticks)
            CreateTime = here.KeepPast(new DateTime(createTime)).Ticks;
    }

    /// <summary>True once a day, at its first login, which it counts.</summary>
    public bool CheckLoginBonus()
    {
        if (!IsLoginBonus())
            return false;
        UpdateLoginTime();
        ParameterManager.Books?.NoteDay();
        return true;
    }

    /// <summary>Whether this is the first login of the day. If so, it counts the day; the time of the login stays as it was.</summary>
    public bool IsLoginBonus()
    {
        var (today, last) = (Now.Date, new DateTime(lastLoginTime).Date);
        if (today <= last)
        {
            // No journey leads that far back: the clock ran ahead then. Days count again from now on.
            if (last > today.AddDays(1))
                LastLoginTime = Now.Ticks;
            return false;
        }
        LoginCount++;
        ContinuityLoginCount = today == last.AddDays(1) ? ContinuityLoginCount + 1 : 1;
        return true;
    }

    /// <summary>Makes now the last login and works out the days of absence before it.</summary>
    public void UpdateLoginTime()
    {
        var previous = lastLoginTime != 0 ? lastLoginTime : createTime;
        LastLoginTime = Now.Ticks;
        // Who was never here has not been away.
        ComebackLoginCount = previous == 0 ? 0 : Math.Max(0, (Now.Date - new DateTime(previous).Date).Days);

        var counters = ParameterManager.Instance.GameParameter.EtcParameter;
        if (ComebackLoginCount >= 1)
        {
            counters.PuzzleComebackHelpClearCount = 0;
            counters.IsCanStartPuzzleComebackHelp |= !counters.IsPuzzleComebackHelp;
        }
        counters.AdRewardLifePlayCount = 0;
    }

    /// <summary>Counts a login of the current day and tells which one it is.</summary>
    public int UpdateLoginCountInDay()
    {
        var last = lastLoginTime != 0 ? lastLoginTime : createTime;
        if (last == 0)
            return 1;
        return loginCountInDay = Now.Date > new DateTime(last).Date ? 1 : loginCountInDay + 1;
    }

    public int GetPastDay() => DaysSince(createTime);

    public int GetLastLoginPastDay() => DaysSince(lastLoginTime);

    public string GetRegistedDate() => new DateTime(createTime).ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);

    public string GetRegistedMonth() => new DateTime(createTime).ToString("yyyy/MM", CultureInfo.InvariantCulture);

    public long GetRegistedUnixTime() => TimeUtility.DateTimeToUnixTime(new DateTime(createTime, DateTimeKind.Local));

    public float LoginCountPerWeek => LoginCount / 7f;

    public float LoginCountPerMonth => LoginCount / 30f;

    /// <summary>The device's clock was set back.</summary>
    public bool IsRewindTime => TimeManager.Instance.CurrentUTCTime() < lastHomeInUTCTime;

    static DateTime Now => TimeManager.Instance.CurrentLocalTime();

    static int DaysSince(long ticks) => ticks == 0 ? 0 : (Now.Date - new DateTime(ticks).Date).Days;

    static string UtcText(long localTicks) =>
        TimeUtility.DateTimeToString(TimeUtility.ToUtc(new DateTime(localTicks, DateTimeKind.Local)));
}
