/*
 * Makes a particle effect from its template and shows it at the given position; FlowerBehaviour
 * calls this just before its cell changes.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Petals where a piece becomes a flower.</summary>
[Template(EffectFlower.Template)]
public sealed class EffectFlower : ParticleEffect
{
    public const string Template = "Puzzle/Prefabs/Objects/Flower/Flower_Effect";

    protected override int Order => Priority.EFFECT.Order();

    public static void Instantiate(Vector2 position) => PuzzleManager.Make<EffectFlower>(Template).Show(position);
}
