using Tavi.Online;

namespace Tavi.Storage;

/// <summary>A period in which one booster may be used without limit.</summary>
public sealed class InfinityBoostItemParameter
{
    [Saved] long infinityTime;

    public SellType SellType { get; set; }

    /// <summary>Name of the member that holds it.</summary>
    public string ParameterName { get; set; } = "";

    /// <summary>Below zero once the period is over.</summary>
    public TimeSpan RemainingToInfinityTime => TimeSpan.FromTicks(infinityTime - Now);

    public bool IsInfinity => infinityTime > Now;

    public void SetInfinityTime(TimeSpan span) => infinityTime = Now + span.Ticks;

    /// <summary>Prolongs the period, or starts one.</summary>
    public void AddInfinityTime(TimeSpan span) => SetInfinityTime(IsInfinity ? RemainingToInfinityTime + span : span);

    public string RemainingToInfinityTimeToString()
    {
        var span = RemainingToInfinityTime;
        if (span < TimeSpan.Zero)
            span = TimeSpan.Zero;
        var hours = (int)span.TotalHours;
        return hours >= 1 ? $"{hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}" : $"{span.Minutes:D2}:{span.Seconds:D2}";
    }

    static long Now => TimeManager.Instance.CurrentUTCTime().Ticks;
}
