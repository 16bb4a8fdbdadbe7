using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>A special piece goes off, each kind in a way of its own.</summary>
[Template("Puzzle/Prefabs/Effect/EffectBomb")]
public sealed class EffectBomb : ParticleEffect
{
    [Part("Blast_0..3")] readonly SceneObject[] blasts = [];
    [Part("Blast_0/Alone")] readonly SceneObject alone = null!;
    [Part("Blast_4..5")] readonly SceneObject[] others = [];

    protected override int Order => Priority.EFFECT.Order();

    /// <param name="kind">From the cracker to the barrel.</param>
    public void Show(Vector2 position, int kind) => Show(position, blasts[kind]);

    /// <summary>What two of them add when they go off together.</summary>
    public void ShowTogether(Vector2 position) => Show(position, others[0]);

    /// <summary>A rainbow star takes a colour.</summary>
    public void ShowRainbow(Vector2 position) => Show(position, others[1]);

    void Show(Vector2 position, SceneObject shown)
    {
        alone.SetActive(!PuzzleController.IsClearBonus);
        foreach (var blast in blasts)
            blast.SetActive(shown == blast);
        foreach (var other in others)
            other.SetActive(shown == other);
        Begin(position);
    }
}
