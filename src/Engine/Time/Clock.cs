namespace Tavi.Engine;

/// <summary>
/// The time of the world. Frame time follows the time scale and never exceeds <see cref="LongestFrame"/>. The fixed clock moves
/// in equal steps of at most <see cref="LongestFixedStep"/>, at least one a frame, so that at 60 frames a second it runs
/// level with the frames.
/// </summary>
public sealed class Clock
{
    public const float LongestFrame = 0.067f;
    public const float LongestFixedStep = 0.02f;

    int stepTempo = 1;

    /// <summary>How fast game time runs: 1 as the wall clock, 0 not at all.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>
    /// How many steps the world takes in the time of a usual frame. For components that follow the tempo each of them lasts as long as a
    /// frame: so they do the same in less time, step by step.
    /// </summary>
    public int Tempo { get; set; } = 1;

    /// <summary>As long as there is one, nobody else who follows the tempo takes a step, from this very moment on.</summary>
    public Component? HeldBy { get; set; }

    /// <summary>Seconds of game time since the frame before, for whoever is being stepped.</summary>
    public float Delta => IsInTempo ? PlainDelta * stepTempo : PlainDelta;

    /// <summary>The same for everybody who does not follow the tempo.</summary>
    public float PlainDelta { get; private set; }

    /// <summary>Whoever is being stepped follows the tempo.</summary>
    internal bool IsInTempo { get; set; }

    /// <summary>The same without the time scale.</summary>
    public float UnscaledDelta { get; private set; }

    public double Time { get; private set; }

    public double UnscaledTime { get; private set; }

    /// <summary>Game time at which the latest fixed step began.</summary>
    public double FixedTime { get; private set; }

    /// <summary>The same without the time scale.</summary>
    public double FixedUnscaledTime { get; private set; }

    /// <summary>Length of the current fixed step in game time.</summary>
    public float FixedDelta { get; private set; }

    /// <summary>Number of the frame, from 1.</summary>
    public long Frame { get; private set; }

    /// <summary>Begins a frame and tells how many fixed steps it has.</summary>
    internal int Begin(float elapsed, int tempo)
    {
        Frame++;
        stepTempo = tempo;
        UnscaledDelta = Math.Clamp(elapsed, 0, LongestFrame);
        PlainDelta = Math.Clamp(elapsed * Scale, 0, LongestFrame / tempo);
        Time += PlainDelta;
        UnscaledTime += UnscaledDelta;
        return Math.Max(1, (int)MathF.Ceiling(Math.Max(PlainDelta, UnscaledDelta) / LongestFixedStep));
    }

    internal void BeginFixedStep(int step, int steps)
    {
        FixedDelta = PlainDelta / steps;
        FixedTime = Time - FixedDelta * (steps - 1 - step);
        FixedUnscaledTime = UnscaledTime - UnscaledDelta / steps * (steps - 1 - step);
    }
}
