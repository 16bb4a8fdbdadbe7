using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>A rocket has hit.</summary>
[Template(EffectFireworksSmoke.Template)]
public sealed class EffectFireworksSmoke : ParticleEffect
{
    public const string Template = "Puzzle/Prefabs/Objects/Fireworks/EffectFireworksSmoke";

    protected override Priority Priority => Priority.EFFECT;

    public static void Instantiate(Vector2 position) => PuzzleManager.Make<EffectFireworksSmoke>(Template).Show(position);
}
