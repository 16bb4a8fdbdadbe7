namespace Tavi.Engine;

/// <summary>
/// One sound that plays. The engine keeps its time, so that a run without a sound device goes the same way; the sounding side, which
/// runs on a thread of its own, reads how it is to be heard.
/// </summary>
public sealed class Voice
{
    volatile float gain, pitch;
    volatile bool paused, stopped;

    internal Voice(Sound sound, bool loops, int priority) => (Sound, Loops, Priority) = (sound, loops, priority);

    public Sound Sound { get; }

    public bool Loops { get; }

    /// <summary>0 is the most important, 255 the least.</summary>
    public int Priority { get; }

    /// <summary>Loudness, 1 as recorded; may go above.</summary>
    public float Gain { get => gain; internal set => gain = value; }

    /// <summary>Speed and with it height, 1 as recorded.</summary>
    public float Pitch { get => pitch; internal set => pitch = value; }

    public bool IsPaused { get => paused; internal set => paused = value; }

    /// <summary>It was cut off before its end.</summary>
    public bool IsStopped { get => stopped; internal set => stopped = value; }

    /// <summary>Where in the recording it begins, in seconds.</summary>
    public double From { get; internal init; }

    /// <summary>Seconds of the recording that have been played.</summary>
    internal double Position;

    internal bool HasEnded => IsStopped || !Loops && Position >= Sound.Seconds;
}
