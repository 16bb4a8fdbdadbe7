using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>A picture that fills the screen during a scene.</summary>
sealed class Still : IDisposable
{
    readonly SceneObject thing;
    readonly string path;

    public Still(string id, Transform parent)
    {
        path = AdventureTexturePathGetter.GetPath(id);
        thing = new SceneObject(id, parent);
        thing.SetActive(false);
        thing.Transform.SiblingIndex = 0;
        thing.Add<LayoutRect>().Stretch();
        var image = thing.Add<Image>();
        (image.TakesTouches, image.Covers) = (false, true);
        ConvertToSprite.LoadSprite(path, sprite =>
        {
            IsLoading = false;
            if (thing.IsDestroyed)
                return;
            if (sprite is null)
                Log.Error($"The picture {path} could not be loaded");
            image.Sprite = sprite;
        });
    }

    public bool IsLoading { get; private set; } = true;

    public void SetActive(bool isActive) => thing.SetActive(isActive);

    public void Dispose()
    {
        thing.Destroy();
        ResourceManager.Instance.UnLoadResource(path);
    }
}
