namespace Tavi.Services;

/// <param name="Data">The folder in which the services keep what they know.</param>
/// <param name="Packs">The folder with the content that can be downloaded, as the content's build makes it.</param>
public sealed record ServiceOptions(string Data, string Packs)
{
    /// <summary>Port 0 takes a free one.</summary>
    public string Address { get; init; } = "http://127.0.0.1:0";

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Decides what the daily wheel gives, and who asks for help.</summary>
    public Random Chance { get; init; } = Random.Shared;

    /// <summary>Told of everything that should not happen, without names or secrets.</summary>
    public Action<string> Log { get; init; } = static _ => { };
}
