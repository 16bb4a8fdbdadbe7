namespace Tavi.Drive;

/// <summary>How a journey runs.</summary>
public sealed record JourneyOptions
{
    /// <summary>In a window, to be watched.</summary>
    public bool Shows { get; init; }

    /// <summary>As fast as a player sees it instead of as fast as the machine allows.</summary>
    public bool IsRealTime { get; init; }

    /// <summary>Work is done beside the frames, as players have it; then a run does not always go the same way.</summary>
    public bool UsesThreads { get; init; }

    /// <summary>Where pictures go.</summary>
    public string Pictures { get; init; } = "out/pictures";

    /// <summary>Where the game keeps its files; none for a new game in a folder that goes afterwards.</summary>
    public string? Home { get; init; }

    public Action<string> Tell { get; init; } = static _ => { };
}
