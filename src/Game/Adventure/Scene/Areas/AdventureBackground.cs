using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>What stands behind everything: the place of the story or, in a scene, a picture that takes its stead.</summary>
public sealed class AdventureBackground : Component
{
    [Part("Sprite")] readonly SpriteRenderer picture = null!;

    /// <summary>How much of a scene's own light falls on people: one must still see who they are.</summary>
    const float ShareOfPeople = 0.55f;

    readonly List<(SpriteRenderer Picture, Color Own)> pictures = [];
    SceneObject? area;
    Color ownLight = Color.White;
    string pictureID = "";
    int arriving;

    /// <summary>Everything that was to be added stands there.</summary>
    public bool IsComplete => arriving == 0;

    /// <summary>The light in which people stand now.</summary>
    public Color PeopleLight { get; private set; } = Color.White;

    /// <param name="peopleLight">The light that falls on people there.</param>
    public void SetArea(SceneObject next, Color peopleLight)
    {
        area?.Destroy();
        area = next;
        PeopleLight = ownLight = peopleLight;
        (picture.Sprite, pictureID) = (null, "");
        picture.Color = Color.White;
        pictures.Clear();
    }

    /// <summary>Adds a thing to the place as soon as it is loaded, if the place still stands then.</summary>
    public void Add(string template, string spot)
    {
        if (area?.Transform.FindInChildren(spot) is not { } place)
        {
            Log.Warning($"{area?.Name} has no spot {spot} for {template}");
            return;
        }
        arriving++;
        if (!ResourceManager.Instance.LoadResourceRequest<SceneObject>(template, LoadCategory.ADVENTURE, LoadType.DEFAULT, Put))
            Put(null);

        void Put(SceneObject? thing)
        {
            arriving--;
            if (place.Object.Exists())
                thing?.Copy(place);
        }
    }

    /// <summary>Shows a picture until the next change of place. The one that was asked for last counts.</summary>
    public void ChangeBackground(string stBackgroundID)
    {
        pictureID = stBackgroundID;
        ResourceManager.Instance.LoadResourceRequest<Sprite>(
            AdventureTexturePathGetter.GetPath(stBackgroundID), LoadCategory.ADVENTURE, LoadType.SPRITE, sprite =>
            {
                if (!IsDestroyed && pictureID == stBackgroundID)
                    picture.Sprite = sprite;
            });
    }

    /// <summary>Another light falls on the whole place, until the next change of place.</summary>
    public void SetColor(Color color)
    {
        PeopleLight = new Color(ownLight.R * OnPeople(color.R), ownLight.G * OnPeople(color.G), ownLight.B * OnPeople(color.B));
        if (pictures.Count == 0)
            foreach (var part in Object.GetAllInChildren<SpriteRenderer>(withInactive: true))
                pictures.Add((part, part.Color));
        foreach (var (part, own) in pictures)
            if (part.Exists())
                part.Color = new Color(own.R * color.R, own.G * color.G, own.B * color.B, own.A);
        // Rain and dust have their own light; without any they are not seen either.
        foreach (var particles in Object.GetAllInChildren<ParticleSystem>(withInactive: true))
            particles.Object.SetActive(MathF.Max(color.R, MathF.Max(color.G, color.B)) > 0.1f);

        static float OnPeople(float light) => 1 + (light - 1) * ShareOfPeople;
    }
}
