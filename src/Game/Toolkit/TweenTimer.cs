using Tavi.Framework;

namespace Tavi.Toolkit;

/// <summary>Alternates for ever between a phase in which it calls its action at every step and one in which it is silent.</summary>
public sealed class TweenTimer : ClockTimer
{
    float validInterval, invalidInterval;

    /// <summary>Whether the phase is the one with calls. The action may change it.</summary>
    public bool IsValid { get; set; }

    public void Start(float interval, bool isCall) => Start(interval, interval, isCall);

    public void Start(float validInterval, float invalidInterval, bool isCall)
    {
        (this.validInterval, this.invalidInterval, IsValid) = (validInterval, invalidInterval, isCall);
        BeginAt();
    }

    public override void Stop()
    {
        base.Stop();
        validInterval = invalidInterval = 0;
    }

    private protected override void Step()
    {
        if (IsValid)
            CallFunction();
        var length = IsValid ? validInterval : invalidInterval;
        Progress = length == 0 ? 1 : (float)(Elapsed / length);
        if (Progress < 1)
            return;
        IsValid = !IsValid;
        RestartClock();
    }
}
