using System.Globalization;
using Tavi.Framework;
using Tavi.MasterData;

namespace Tavi.Storage;

/// <summary>
/// The lives. Only the moment at which all of them are back is kept; how many there are now follows from it. The same moment ends a
/// period of unlimited lives.
/// </summary>
public sealed class HeartParameter
{
    /// <summary>Places of the digits that <see cref="ToIntArray"/> gives.</summary>
    public enum TimeNumArray
    {
        HoursHigh = 0, HoursLow = 1, MinutesHigh = 2, MinutesLow = 3, SecondsHigh = 4, SecondsLow = 5, Milliseconds = 6, Max = 7
    }

    const string HEART_MAX_TEXT_ID = "UT0150";

    static readonly WorldLocal<Action<HeartParameter>> Told = new();

    [Saved] long recoveryTime;
    [Saved] bool infinity;

    /// <summary>The period of unlimited lives was seen to run. Only then has it really run out, whatever the clock says later.</summary>
    bool isRunning;

    readonly int[] digits = new int[(int)TimeNumArray.Max];

    public HeartParameter() => ParameterManager.RequestActionAfterInstanceDone(FollowTuning);

    public static Action<HeartParameter>? Reminder { get => Told.Value; set => Told.Value = value; }

    /// <summary>The most lives that one can have; 0 until the tuning values are there.</summary>
    public int HeartMaxCount { get; set; }

    /// <summary>Seconds in which a life comes back.</summary>
    public double HeartHeelTime { get; set; } = TimeSpan.FromDays(365).TotalSeconds;

    /// <summary>Takes both from the tuning values, once the tables are there.</summary>
    public void FollowTuning()
    {
        var variables = ParameterManager.Instance.VariableDataBase;
        variables.SearchRequestVariableTable("VARIABLE_HEART_MAX",
            value => HeartMaxCount = VariableDataBase.TryReadNumber(value, out var count) && count > 0 ? count : 5);
        variables.SearchRequestVariableTable("VARIABLE_HEART_HEAL_TIME",
            value => HeartHeelTime = double.TryParse(value, CultureInfo.InvariantCulture, out var seconds) && seconds > 0 ? seconds : 1800);
    }

    public bool IsHeartMax => Value >= HeartMaxCount;

    /// <summary>How many lives there are now.</summary>
    public int Value
    {
        get
        {
            var missing = Math.Ceiling(TimeToRecovery.Ticks / (double)TicksPerLife);
            return (int)Math.Max(0, HeartMaxCount - missing);
        }
    }

    /// <summary>Whether lives are unlimited. The end of the period ends it.</summary>
    public bool IsInfinity
    {
        get
        {
            var isOn = IsAhead && infinity;
            if (isRunning && !isOn)
                (infinity, recoveryTime) = (false, 0);
            return isRunning = isOn;
        }
    }

    /// <summary>How long until all lives are back.</summary>
    public TimeSpan TimeToRecovery
    {
        get
        {
            var (now, longest) = (Now, HeartMaxCount * TicksPerLife);
            // It comes from a device whose clock ran ahead. Nobody waits longer than all lives take.
            if (!infinity && HeartMaxCount > 0 && recoveryTime - now > longest)
                recoveryTime = now + longest;
            return TimeSpan.FromTicks(Math.Max(0, recoveryTime - now));
        }
    }

    public void SetInfinityTime(TimeSpan span)
    {
        (infinity, recoveryTime) = (true, Now + span.Ticks);
        isRunning = IsAhead;
        Remind();
    }

    /// <summary>Prolongs a period of unlimited lives, or starts one.</summary>
    public void AddInfinityTime(TimeSpan span) => SetInfinityTime(IsInfinity ? TimeToRecovery + span : span);

    /// <summary>Gives lives back, up to the most that one can have. False when none was missing.</summary>
    public bool AddHeart(int count)
    {
        var isMissing = !IsHeartMax && !IsInfinity;
        if (isMissing)
            recoveryTime -= count * TicksPerLife;
        Remind();
        return isMissing;
    }

    public bool SetMaxHeart() => AddHeart(HeartMaxCount);

    /// <summary>Uses lives. False, and nothing changes, when there are too few.</summary>
    public bool UseHeart(int count)
    {
        if (IsInfinity)
            return true;
        if (Value < count)
            return false;
        (infinity, recoveryTime) = (false, (IsAhead ? recoveryTime : Now) + count * TicksPerLife);
        Remind();
        return true;
    }

    /// <summary>Lives that were back stay, and the others come as soon as they would have.</summary>
    public void Follow(ClockChange change)
    {
        // A life that was given to somebody who lacked none leads to before all time.
        var moment = new DateTime(Math.Max(0, recoveryTime));
        recoveryTime = (infinity ? change.KeepPeriod(moment) : change.KeepWait(moment)).Ticks;
    }

    /// <summary>Whoever reminds the player that all lives are back hears that this comes at another time now.</summary>
    public void Remind() => Reminder?.Invoke(this);

    /// <summary>The digits of the time until the next life or, while lives are unlimited, until the end of that.</summary>
    public int[] ToIntArray()
    {
        var span = Shown;
        var hours = (int)span.TotalHours;
        (digits[0], digits[1]) = (hours / 10, hours % 10);
        (digits[2], digits[3]) = (span.Minutes / 10, span.Minutes % 10);
        (digits[4], digits[5]) = (span.Seconds / 10, span.Seconds % 10);
        digits[6] = span.Milliseconds;
        return digits;
    }

    /// <summary>The same time as text, or that all lives are there.</summary>
    public override string ToString()
    {
        if (IsHeartMax && !IsInfinity)
            return TextManager.Instance.GetText(HEART_MAX_TEXT_ID);
        var span = Shown;
        var hours = (int)span.TotalHours;
        return hours < 1 ? $"{span.Minutes}:{span.Seconds:D2}" : $"{hours}:{span.Minutes:D2}:{span.Seconds:D2}";
    }

    /// <summary>At most what two digits of hours can show.</summary>
    TimeSpan Shown => IsInfinity
        ? TimeSpan.FromTicks(Math.Min(TimeToRecovery.Ticks, 100 * TimeSpan.TicksPerHour - 1))
        : TimeSpan.FromTicks(TimeToRecovery.Ticks % TicksPerLife);

    long TicksPerLife => Math.Max(1, TimeSpan.FromMilliseconds(Math.Round(HeartHeelTime * 1000)).Ticks);

    bool IsAhead => Now < recoveryTime;

    static long Now => TimeManager.Instance.CurrentUTCTime().Ticks;
}
