namespace Tavi.Framework;

/// <summary>
/// Calls its action at the end of every interval, for ever or a number of times. An interval that ends late makes the next one begin late.
/// </summary>
public sealed class IntervalTimer : ClockTimer
{
    const int Endless = -1;

    float interval;
    int intervalCount = Endless;

    /// <summary>Intervals that have ended since the start.</summary>
    public int IntervalCounter { get; private set; }

    public void Start(float interval, int intervalCount = Endless)
    {
        (this.interval, this.intervalCount, IntervalCounter) = (interval, intervalCount, 0);
        BeginAt();
    }

    /// <summary>Starts and calls the action at once.</summary>
    public void StartOnCall(float interval)
    {
        Start(interval);
        CallFunction();
    }

    /// <summary>Starts, calls the action at once, and lets the first interval end at the next step.</summary>
    public void StartOnCall(float interval, int intervalCount)
    {
        StartOnCall(interval);
        RestartClock(interval);
        this.intervalCount = intervalCount;
    }

    public override void Stop()
    {
        base.Stop();
        IntervalCounter = 0;
    }

    private protected override void Step()
    {
        if (interval == 0)
        {
            CallFunction();
            Progress = 1;
            return;
        }
        Progress = (float)(Elapsed / interval);
        if (Progress < 1)
            return;
        CallFunction();
        RestartClock();
        IntervalCounter++;
        if (intervalCount >= 1)
            intervalCount--;
        if (intervalCount == 0)
            Stop();
    }
}
