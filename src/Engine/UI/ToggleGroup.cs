namespace Tavi.Engine;

/// <summary>Lets only one of its toggles stand on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Whether the one that stands on can be turned off by a click.</summary>
    [Setting] public bool AllowsNone { get; set; }

    internal List<Toggle> Members { get; } = [];

    internal bool Exists => !IsDestroyed;

    internal void TurnOffOthers(Toggle chosen)
    {
        foreach (var toggle in Members.ToArray())
            if (toggle != chosen)
                toggle.IsOn = false;
    }
}
