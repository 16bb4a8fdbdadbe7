/*
 * Keeps a list of the drawn parts below its object with the order each had when the list was
 * built, and writes base plus that order back to them. The order setters and SetEnabled build the
 * list on first use through Parts. The particle methods read the field directly, so they find
 * nothing until Initialize or one of those has run. Parts destroyed later stay listed and are
 * skipped when orders or visibility are set.
 */
namespace Tavi.Presentation;

/// <summary>
/// Moves everything drawn below its object up or down in the drawing order, each part keeping the distance that the template gave it. Also
/// plays, stops and watches the particles there. The parts are found once.
/// </summary>
public sealed class SortingOrderControl : Component
{
    /// <summary>
    /// Order is the value read at the build, not the current one. BackOrder is filled for sprite
    /// masks only, where Order holds the front.
    /// </summary>
    readonly record struct Part(Component Drawn, int Order, int BackOrder = 0);

    readonly List<Part> parts = [];
    bool isBuilt;

    /// <summary>Finds the parts and notes their orders.</summary>
    public void Initialize()
    {
        // Running this again after orders were moved takes the moved values as the parts' own: 5
        // moved by 100 is noted as 105, and the next base of 100 gives 205.
        isBuilt = true;
        parts.Clear();
        foreach (var sprite in Object.GetAllInChildren<SpriteRenderer>(withInactive: true))
            parts.Add(new Part(sprite, sprite.Order));
        foreach (var group in Object.GetAllInChildren<SortingGroup>(withInactive: true))
            parts.Add(new Part(group, group.Order));
        foreach (var mask in Object.GetAllInChildren<SpriteMask>(withInactive: true))
            parts.Add(new Part(mask, mask.FrontOrder, mask.BackOrder));
        foreach (var particles in Object.GetAllInChildren<ParticleSystem>(withInactive: true))
            parts.Add(new Part(particles, particles.Order));
        foreach (var text in Object.GetAllInChildren<Text>(withInactive: true))
            parts.Add(new Part(text, text.Order));
    }

    /// <summary>Sets every part's order to the base plus its own.</summary>
    public void SetSortingOrder(int sortingOrder)
    {
        SetSpriteRendererSortingOrder(sortingOrder);
        SetSortingGroupSortingOrder(sortingOrder);
        SetSpriteMaskSortingOrder(sortingOrder);
        SetParticleSortingOrder(sortingOrder);
        SetTextComponentSortingOrder(sortingOrder);
    }

    public void SetSpriteRendererSortingOrder(int sortingOrder) => SetRenderers<SpriteRenderer>(sortingOrder);

    public void SetParticleSortingOrder(int sortingOrder) => SetRenderers<ParticleSystem>(sortingOrder);

    public void SetTextComponentSortingOrder(int sortingOrder) => SetRenderers<Text>(sortingOrder);

    public void SetSortingGroupSortingOrder(int sortingOrder)
    {
        foreach (var part in Parts)
            if (part.Drawn is SortingGroup { IsDestroyed: false } group)
                group.Order = sortingOrder + part.Order;
    }

    public void SetSpriteMaskSortingOrder(int sortingOrder)
    {
        // Front and back move by the same base, so the range that the mask covers keeps its width:
        // 5 and 2 with base 100 become 105 and 102.
        foreach (var part in Parts)
            if (part.Drawn is SpriteMask { IsDestroyed: false } mask)
                (mask.FrontOrder, mask.BackOrder) = (sortingOrder + part.Order, sortingOrder + part.BackOrder);
    }

    /// <summary>Shows or hides all parts but texts.</summary>
    public void SetEnabled(bool enabled)
    {
        foreach (var part in Parts)
            if (part.Drawn is not Text and { IsDestroyed: false })
                part.Drawn.Enabled = enabled;
    }

    public void PlayParticle()
    {
        foreach (var part in parts)
            (part.Drawn as ParticleSystem).OrNull()?.Play();
    }

    public void StopParticle()
    {
        foreach (var part in parts)
            (part.Drawn as ParticleSystem).OrNull()?.Stop();
    }

    public bool IsAliveParticle()
    {
        foreach (var part in parts)
            if (part.Drawn is ParticleSystem { IsAlive: true })
                return true;
        return false;
    }

    List<Part> Parts
    {
        get
        {
            if (!isBuilt)
                Initialize();
            return parts;
        }
    }

    void SetRenderers<T>(int sortingOrder) where T : Renderer
    {
        // Starts from the noted order, not the present one, so repeated calls don't add up: a part
        // of 5 given base 100 twice stays at 105.
        foreach (var part in Parts)
            if (part.Drawn is T { IsDestroyed: false } renderer)
                renderer.Order = sortingOrder + part.Order;
    }
}
