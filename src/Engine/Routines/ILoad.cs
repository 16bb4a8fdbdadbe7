namespace Tavi.Engine;

/// <summary>Something that goes on by itself and ends: loaded or failed.</summary>
public interface ILoad
{
    /// <summary>True once it has ended, in whichever way.</summary>
    bool IsDone { get; }

    /// <summary>True when it has ended without its result; the log tells why.</summary>
    bool HasFailed { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }
}
