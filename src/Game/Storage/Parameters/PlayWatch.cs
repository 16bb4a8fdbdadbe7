/*
 * Sums its finished runs in held and adds the current one, whose start is in startedAt; null there
 * means that the watch stands still.
 */
namespace Tavi.Storage;

/// <summary>A stopwatch on the device's clock.</summary>
public sealed class PlayWatch
{
    TimeSpan held;
    long? startedAt;

    public TimeSpan Elapsed => held + (startedAt is { } start ? Clock.GetElapsedTime(start) : TimeSpan.Zero);

    public void Start() => startedAt ??= Clock.GetTimestamp();

    public void Stop()
    {
        // Has to come before startedAt is cleared, or the current run would be lost.
        held = Elapsed;
        startedAt = null;
    }

    /// <summary>Stops, and gives the time away.</summary>
    public TimeSpan Take()
    {
        Stop();
        var taken = held;
        held = TimeSpan.Zero;
        return taken;
    }

    static TimeProvider Clock => World.Current.DeviceTime;
}
