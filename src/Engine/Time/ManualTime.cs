namespace Tavi.Engine;

/// <summary>A device clock that moves only when told to, for tests and drivers.</summary>
public sealed class ManualTime(DateTimeOffset start, TimeZoneInfo? zone = null) : TimeProvider
{
    DateTimeOffset now = start;
    TimeSpan passed;

    public override TimeZoneInfo LocalTimeZone { get; } = zone ?? TimeZoneInfo.Utc;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => now.ToUniversalTime();

    public override long GetTimestamp() => passed.Ticks;

    /// <summary>Lets time pass.</summary>
    public void Advance(TimeSpan by)
    {
        now += by;
        passed += by;
    }

    /// <summary>Sets the clock, as a player may do: stopwatches do not notice.</summary>
    public void Set(DateTimeOffset to) => now = to;
}
