namespace Tavi.Adventure;

/// <summary>A script that the hub has started, or is about to.</summary>
public sealed class ScriptVariable
{
    /// <summary>None while it is loading, and when it could not be loaded.</summary>
    public ScriptObject? Script { get; set; }

    public bool IsLoading { get; set; } = true;
}
