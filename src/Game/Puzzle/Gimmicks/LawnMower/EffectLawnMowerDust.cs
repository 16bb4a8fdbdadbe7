/*
 * Shows the dust particles at a given position in their own sorting order; LawnMowerObject calls
 * it for each cell that it breaks.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>What a lawn mower throws up.</summary>
[Template(EffectLawnMowerDust.Template)]
public sealed class EffectLawnMowerDust : ParticleEffect
{
    public const string Template = "Puzzle/Prefabs/Objects/LawnMower/EffectLawnMowerDust";

    protected override int Order => RelativePriority.LAWNMOWER_DUST.Order();

    public static void Instantiate(Vector2 position) => PuzzleManager.Make<EffectLawnMowerDust>(Template).Show(position);
}
