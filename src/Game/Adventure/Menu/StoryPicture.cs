using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Shows a picture of the story by its id as soon as it is there, and gives it back with the next one.</summary>
sealed class StoryPicture : Component
{
    [Part] readonly Image image = null!;
    readonly LoadedPicture picture = new();
    string? id;

    /// <summary>An empty id shows nothing.</summary>
    public void Show(string spriteID, Action<Sprite>? shown = null)
    {
        if (spriteID == id)
            return;
        id = spriteID;
        Take(null);
        if (id.Length == 0)
            picture.Release();
        else
            picture.Load(AdventureTexturePathGetter.GetPath(id), sprite =>
            {
                Take(sprite);
                if (sprite is not null)
                    shown?.Invoke(sprite);
            });
    }

    void Take(Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Enabled = sprite is not null;
    }

    protected override void OnDestroyed() => picture.Release();
}
