namespace Tavi.Adventure;

/// <summary>The stage on which the story's scenes are played.</summary>
public sealed class AdventureScenarioPart : Component
{
    /// <summary>Whoever takes part.</summary>
    [Part("Character")] public ScenarioCharacterManager CharaManager { get; } = null!;

    public void OnScenarioEnd() => CharaManager.OnScenarioEnd();
}
