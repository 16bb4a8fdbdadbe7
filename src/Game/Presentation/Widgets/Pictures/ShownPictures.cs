namespace Tavi.Presentation;

/// <summary>What an object shows, for whoever wants it to come with all its pictures.</summary>
public static class ShownPictures
{
    /// <summary>
    /// The pixels of everything that the object and what is below it show are there, also of what is still hidden. Begins to fetch what
    /// is not.
    /// </summary>
    public static bool HasPictures(this SceneObject thing)
    {
        var hasAll = true;
        foreach (var picture in thing.FindPictures())
            hasAll &= picture.Prepare() is null or { IsDone: true };
        return hasAll;
    }

    public static IEnumerable<Texture> FindPictures(this SceneObject thing) =>
        thing.GetAllInChildren<Renderer>(withInactive: true)
            .Select(static part => part switch
            {
                Image image => image.Sprite?.Texture,
                SpriteRenderer sprite => sprite.Sprite?.Texture,
                _ => null
            })
            .OfType<Texture>().Distinct();
}
