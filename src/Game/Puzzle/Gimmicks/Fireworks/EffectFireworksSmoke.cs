/*
 * Makes a particle effect from its template and shows it at the given position; a rocket calls
 * this when its dive ends.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>A rocket has hit.</summary>
[Template(EffectFireworksSmoke.Template)]
public sealed class EffectFireworksSmoke : ParticleEffect
{
    public const string Template = "Puzzle/Prefabs/Objects/Fireworks/EffectFireworksSmoke";

    protected override int Order => RelativePriority.LAWNMOWER_DUST.Order();

    public static void Instantiate(Vector2 position) => PuzzleManager.Make<EffectFireworksSmoke>(Template).Show(position);
}
