namespace Tavi.Engine;

/// <summary>What a routine yields: how long it sleeps.</summary>
public readonly struct Wait
{
    internal enum Kind : byte
    {
        Frame, EndOfFrame, FixedStep, Seconds, Routine, Load
    }

    internal readonly Kind Until;
    internal readonly float Time;
    internal readonly object? Target;

    Wait(Kind until, float time = 0, object? target = null) => (Until, Time, Target) = (until, time, target);

    /// <summary>Until the next frame.</summary>
    public static Wait Frame => default;

    /// <summary>Until this frame has been drawn.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    /// <summary>Until the fixed clock moves.</summary>
    public static Wait FixedStep => new(Kind.FixedStep);

    /// <summary>Until that much game time has passed; 0 or less still waits for the next frame.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);

    /// <summary>Until the other routine has ended; one that has ended already, or none, waits a frame.</summary>
    public static Wait For(Routine? routine) => routine is { IsRunning: true } ? new(Kind.Routine, 0, routine) : Frame;

    /// <summary>Until a load has ended, in whichever way.</summary>
    public static Wait For(ILoad? load) => load is null ? Frame : new(Kind.Load, 0, load);
}
