using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>What stands behind everything: the place of the story or, in a scene, a picture that takes its stead.</summary>
public sealed class AdventureBackground : Component
{
    [Part("Sprite")] readonly SpriteRenderer picture = null!;

    SceneObject? area;

    public void SetArea(SceneObject next)
    {
        area?.Destroy();
        area = next;
        picture.Sprite = null;
    }

    /// <summary>Shows a picture until the next change of place.</summary>
    public void ChangeBackground(string stBackgroundID) =>
        ResourceManager.Instance.LoadResourceRequest<Sprite>(
            AdventureTexturePathGetter.GetPath(stBackgroundID), LoadCategory.ADVENTURE, LoadType.SPRITE, sprite =>
            {
                if (!IsDestroyed)
                    picture.Sprite = sprite;
            });

    public void SetColor(Color color) => picture.Color = color;
}
