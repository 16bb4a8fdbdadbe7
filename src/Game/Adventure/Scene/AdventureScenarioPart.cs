namespace Tavi.Adventure;

/// <summary>The stage on which the story's scenes are played.</summary>
public sealed class AdventureScenarioPart : Component
{
    /// <summary>Whoever takes part.</summary>
    public ScenarioCharacterManager CharaManager => field ??= Transform.Part<ScenarioCharacterManager>("Character");

    public void OnScenarioEnd() => CharaManager.OnScenarioEnd();
}
