namespace Tavi.Framework;

/// <summary>Pictures by their path, handed over as soon as they are there.</summary>
public static class ConvertToSprite
{
    /// <summary>The picture if it is loaded already. Loads nothing.</summary>
    public static Sprite? ResourceManagerToSprite(string dataPath) =>
        dataPath.Length > 0 && ResourceManager.Instance.GetResource(dataPath, out Sprite? sprite) ? sprite : null;

    public static Routine? LoadSprite(string dataPath, Action<Sprite?>? callback) => LoadSprite(dataPath, LoadCategory.ADVENTURE, callback);

    /// <summary>
    /// Loads a picture and gives it to the callback in a later frame, or none when there is no such picture. Whoever
    /// loads it gives it back.
    /// </summary>
    public static Routine? LoadSprite(string dataPath, LoadCategory loadCategory, Action<Sprite?>? callback)
    {
        return RoutineManager.Instance.StartIE(Load());

        IEnumerator<Wait> Load()
        {
            ResourceManager.Instance.LoadResourceRequest(dataPath, loadCategory, LoadType.SPRITE);
            do
                yield return Wait.Frame;
            while (ResourceManager.Instance.IsResourceLoading(dataPath));
            callback?.Invoke(ResourceManagerToSprite(dataPath));
        }
    }

    /// <summary>The callback of a stopped load is never called.</summary>
    public static void StopLoadSprite(Routine? load) => load?.Stop();
}
