namespace Tavi.Framework;

/// <summary>A timer that reads the fixed clock, with the game's speed or without. A pause does not count.</summary>
public abstract class ClockTimer : StepTimer
{
    double startTime, pauseStartTime;

    /// <summary>Follows the wall clock instead of the game's speed.</summary>
    public bool IsUnScale { get; set; }

    /// <summary>The clock as it stands now, in seconds.</summary>
    public float Time => (float)Now;

    public override void Pause()
    {
        if (!IsEnable || IsPause)
            return;
        base.Pause();
        pauseStartTime = Now;
    }

    public override void RePause()
    {
        if (!IsPause)
            return;
        base.RePause();
        startTime += Now - pauseStartTime;
    }

    private protected double Elapsed => (IsPause ? pauseStartTime : Now) - startTime;

    private protected void BeginAt(double elapsed = 0)
    {
        Begin();
        RestartClock(elapsed);
    }

    /// <summary>Counts from now on, with some time over already.</summary>
    private protected void RestartClock(double elapsed = 0) => startTime = Now - elapsed;

    double Now => IsUnScale ? World.Current.Clock.FixedUnscaledTime : World.Current.Clock.FixedTime;
}
