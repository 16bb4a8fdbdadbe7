namespace Tavi.Framework;

/// <summary>Waits for a batch of resources.</summary>
public static class ResourceLoader
{
    /// <summary>Ends once every listed resource has been loaded or has failed.</summary>
    public static IEnumerator<Wait> Run(LoadProperty[] loadProperties)
    {
        if (ResourceManager.Instance.IsResourcesLoaded(loadProperties))
            yield break;
        var isLoaded = false;
        ResourceManager.Instance.LoadResourceRequests(loadProperties, () => isLoaded = true);
        while (!isLoaded)
            yield return Wait.Frame;
    }
}
