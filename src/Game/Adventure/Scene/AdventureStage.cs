namespace Tavi.Adventure;

/// <summary>
/// The world of the adventure: the place behind everything, and in front of it either who is there or a scene of the story.
/// </summary>
public sealed class AdventureStage : Component
{
    [Part("AdventureBackground")] public AdventureBackground Background { get; } = null!;

    /// <summary>Whom and what the player can tap.</summary>
    [Part("MainPart")] public SceneObject MainPart { get; } = null!;

    [Part("ScenarioPart")] public AdventureScenarioPart ScenarioPart { get; } = null!;

    [Part("MapPart")] readonly SceneObject mapPart = null!;

    [Part("AreaFadeObject")] public AreaFadeObject Fade { get; } = null!;

    public void Show(ePartState part)
    {
        MainPart.SetActive(part == ePartState.MainPart);
        ScenarioPart.Object.SetActive(part == ePartState.ScenarioPart);
        mapPart.SetActive(part == ePartState.MapPart);
    }
}
