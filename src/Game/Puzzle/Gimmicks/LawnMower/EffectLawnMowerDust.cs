using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>What a lawn mower throws up.</summary>
[Template(EffectLawnMowerDust.Template)]
public sealed class EffectLawnMowerDust : ParticleEffect
{
    public const string Template = "Puzzle/Prefabs/Objects/LawnMower/EffectLawnMowerDust";

    protected override Priority Priority => Priority.BOMB_PARTICLE;

    public static void Instantiate(Vector2 position) => PuzzleManager.Make<EffectLawnMowerDust>(Template).Show(position);
}
