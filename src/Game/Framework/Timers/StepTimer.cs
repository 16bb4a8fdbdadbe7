namespace Tavi.Framework;

/// <summary>
/// What all timers share: they run and pause, and move only when their owner calls <see cref="Update"/>. A start begins from scratch,
/// also on a timer that runs.
/// </summary>
public abstract class StepTimer
{
    Action? action;

    public bool IsEnable { get; private protected set; }

    public bool IsPause { get; private protected set; }

    /// <summary>The part that is over, from 0 to 1.</summary>
    public float Progress { get; private protected set; }

    public void SetAction(Action? callback) => action = callback;

    public void ClearAction() => action = null;

    public void CallFunction() => action?.Invoke();

    /// <summary>One step; does nothing while the timer does not run.</summary>
    public void Update()
    {
        if (IsEnable)
            Step();
    }

    /// <summary>Stops at once, without calling anyone.</summary>
    public virtual void Stop()
    {
        IsEnable = IsPause = false;
        Progress = 0;
    }

    public virtual void Pause() => IsPause |= IsEnable;

    public virtual void RePause() => IsPause = false;

    private protected abstract void Step();

    private protected void Begin()
    {
        IsEnable = true;
        IsPause = false;
        Progress = 0;
    }
}
