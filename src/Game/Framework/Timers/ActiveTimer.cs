namespace Tavi.Framework;

/// <summary>
/// Calls its action at every step with the progress so far, for an animation that follows it. The last call sees progress 1 and a timer
/// that runs no more.
/// </summary>
public sealed class ActiveTimer : ClockTimer
{
    float activeTime;

    public ActiveTimer(bool isUnScale = false) => IsUnScale = isUnScale;

    public void SetAction(Action<ActiveTimer> callback) => SetAction(() => callback(this));

    public void Start(float activeTime)
    {
        this.activeTime = activeTime;
        BeginAt();
    }

    private protected override void Step()
    {
        Progress = activeTime == 0 ? 1 : Math.Min(1, (float)(Elapsed / activeTime));
        if (Progress >= 1)
        {
            RestartClock();
            IsEnable = false;
        }
        CallFunction();
    }
}
