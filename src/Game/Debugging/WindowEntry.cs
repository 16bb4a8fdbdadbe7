using Tavi.Framework;

namespace Tavi.Debugging;

/// <summary>A window or a screen that can be looked at by itself.</summary>
/// <param name="Name">Names its pictures too; a slash makes a group.</param>
/// <param name="Place">The scene in which it is at home; UNKNOWN for any.</param>
/// <param name="Open">Opens it as the game does; none for a screen that is there already.</param>
public sealed record WindowEntry(string Name, GameSceneType Place, Action? Open = null)
{
    /// <summary>The stage that runs, for what belongs to the puzzle.</summary>
    public int Stage { get; init; } = 12;

    /// <summary>Seconds until it shows what is worth a look.</summary>
    public float After { get; init; } = 1.5f;
}
