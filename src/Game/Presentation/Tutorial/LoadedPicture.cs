using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>A picture that is loaded for one place and given back when another takes it.</summary>
sealed class LoadedPicture
{
    string path = "";
    Routine? load;

    public bool IsLoaded => load is null;

    public void Load(string spritePath, Action<Sprite?> show)
    {
        Release();
        path = spritePath;
        load = ConvertToSprite.LoadSprite(spritePath, sprite =>
        {
            load = null;
            show(sprite);
        });
    }

    public void Release()
    {
        ConvertToSprite.StopLoadSprite(load);
        load = null;
        if (path.Length > 0)
            ResourceManager.Instance.UnLoadResource(path);
        path = "";
    }
}
