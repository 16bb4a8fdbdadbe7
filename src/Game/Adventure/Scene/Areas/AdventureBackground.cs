using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>What stands behind everything: the place of the story or, in a scene, a picture that takes its stead.</summary>
public sealed class AdventureBackground : Component
{
    [Part("Sprite")] readonly SpriteRenderer picture = null!;

    readonly List<(SpriteRenderer Picture, Color Own)> pictures = [];
    SceneObject? area;

    public void SetArea(SceneObject next)
    {
        area?.Destroy();
        area = next;
        picture.Sprite = null;
        picture.Color = Color.White;
        pictures.Clear();
    }

    /// <summary>Shows a picture until the next change of place.</summary>
    public void ChangeBackground(string stBackgroundID) =>
        ResourceManager.Instance.LoadResourceRequest<Sprite>(
            AdventureTexturePathGetter.GetPath(stBackgroundID), LoadCategory.ADVENTURE, LoadType.SPRITE, sprite =>
            {
                if (!IsDestroyed)
                    picture.Sprite = sprite;
            });

    /// <summary>Another light falls on the whole place, until the next change of place.</summary>
    public void SetColor(Color color)
    {
        if (pictures.Count == 0)
            foreach (var part in Object.GetAllInChildren<SpriteRenderer>(withInactive: true))
                pictures.Add((part, part.Color));
        foreach (var (part, own) in pictures)
            if (part.Exists())
                part.Color = new Color(own.R * color.R, own.G * color.G, own.B * color.B, own.A);
        // Rain and dust have their own light; without any they are not seen either.
        foreach (var particles in Object.GetAllInChildren<ParticleSystem>(withInactive: true))
            particles.Object.SetActive(MathF.Max(color.R, MathF.Max(color.G, color.B)) > 0.1f);
    }
}
