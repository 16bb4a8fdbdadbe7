using Tavi.Framework;

namespace Tavi.Events;

/// <summary>Counts down to a time of the server's clock, and stays at zero.</summary>
public sealed class CountdownText : Component
{
    [Part("Time")] readonly Text text = null!;

    int shown = -1;

    /// <summary>In UTC.</summary>
    public DateTime End { get; set; }

    public bool IsOver => shown == 0;

    protected override void OnFrame()
    {
        var left = (int)Math.Clamp(Math.Ceiling((End - TimeManager.Instance.ServerUTCTime()).TotalSeconds), 0, int.MaxValue);
        if (left != shown)
            text.Words = NumConversionString.TimeToString(shown = left, ":");
    }
}
