namespace Tavi.Framework;

/// <summary>Seconds that run out while its owner asks for them, once a frame.</summary>
public struct Countdown
{
    float left;

    public void Set(float seconds) => left = seconds;

    /// <summary>Takes off the frame's time. True while some is left.</summary>
    public bool Step() => (left -= Global.DeltaTime) > 0;
}
