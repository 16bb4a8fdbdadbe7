namespace Tavi.Framework;

/// <summary>Calls its action once, after a time. The action may start the timer again.</summary>
public sealed class Timer : ClockTimer
{
    float endTime;

    /// <summary>Multiplies the progress: at 2 the timer takes half its time.</summary>
    public float TimerScale { get; set; } = 1;

    /// <param name="endTime">Seconds that it takes.</param>
    /// <param name="offsetTime">Seconds of them that count as over already.</param>
    public void Start(float endTime, float offsetTime = 0)
    {
        this.endTime = endTime;
        BeginAt(offsetTime);
    }

    private protected override void Step()
    {
        if (endTime > 0)
        {
            Progress = (float)(Elapsed / endTime) * TimerScale;
            if (Progress < 1)
                return;
        }
        Stop();
        CallFunction();
    }
}
