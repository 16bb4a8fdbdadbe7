/*
 * Plays particle effects by slot: the numbered methods count from one and hand a zero-based index
 * to OnPlayEffects, which does the lookup.
 */
using Tavi.Presentation;

namespace Tavi.Toolkit;

/// <summary>Lets animations play up to five particle effects.</summary>
public sealed class AnimationEffect : Component
{
    [Setting] public ParticleSystem?[] effects { get; set; } = new ParticleSystem?[AnimationEvent.eventsCount];

    public void OnPlayEffects(int eventNumber)
    {
        // With three slots, OnPlayEffect05 passes 4 and nothing plays; an empty slot is skipped
        // too.
        if (eventNumber >= 0 && eventNumber < effects.Length)
            effects[eventNumber]?.Play(withChildren: true);
    }

    public void OnPlayEffect01() => OnPlayEffects(0);

    public void OnPlayEffect02() => OnPlayEffects(1);

    public void OnPlayEffect03() => OnPlayEffects(2);

    public void OnPlayEffect04() => OnPlayEffects(3);

    public void OnPlayEffect05() => OnPlayEffects(4);
}
