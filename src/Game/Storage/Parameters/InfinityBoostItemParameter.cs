using Tavi.Framework;

namespace Tavi.Storage;

/// <summary>A period in which one booster may be used without limit.</summary>
public sealed class InfinityBoostItemParameter
{
    [Saved] long infinityTime;

    /// <summary>The period was seen to run. Only then has it really run out, whatever the clock says later.</summary>
    bool isRunning;

    public SellType SellType { get; set; }

    /// <summary>Name of the member that holds it.</summary>
    public string ParameterName { get; set; } = "";

    /// <summary>Below zero once the period is over.</summary>
    public TimeSpan RemainingToInfinityTime => -TimeSpan.FromTicks(Now - infinityTime);

    public bool IsInfinity
    {
        get
        {
            var isOn = RemainingToInfinityTime > TimeSpan.Zero;
            if (isRunning && !isOn)
                infinityTime = 0;
            return isRunning = isOn;
        }
    }

    public void SetInfinityTime(TimeSpan span) => (infinityTime, isRunning) = (Now + span.Ticks, true);

    /// <summary>Prolongs the period, or starts one.</summary>
    public void AddInfinityTime(TimeSpan span) => SetInfinityTime(IsInfinity ? RemainingToInfinityTime + span : span);

    public void Follow(ClockChange change) => infinityTime = change.KeepPeriod(new DateTime(infinityTime)).Ticks;

    public string RemainingToInfinityTimeToString()
    {
        var span = RemainingToInfinityTime;
        if (span < TimeSpan.Zero)
            span = TimeSpan.Zero;
        var hours = (int)span.TotalHours;
        return hours >= 1 ? $"{hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}" : $"{span.Minutes:D2}:{span.Seconds:D2}";
    }

    // Read first: it may tell that the clock was set, which moves the moments that it is compared with.
    static long Now => TimeManager.Instance.CurrentUTCTime().Ticks;
}
