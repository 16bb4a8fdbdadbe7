namespace Tavi.Toolkit;

/// <summary>Switches a list of objects on or off, for templates and animations.</summary>
public sealed class ActiveControlToSpecificObjects : Component
{
    [Setting] public List<SceneObject?> sceneObjects { get; set; } = [];

    public void Active() => SetActive(true);

    public void Inactive() => SetActive(false);

    public void SetActive(bool isActive)
    {
        foreach (var thing in sceneObjects)
            thing.OrNull()?.SetActive(isActive);
    }
}
