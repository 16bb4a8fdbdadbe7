/*
 * Shows a pooled-by-template particle burst at a given point, drawn at the frogs' priority;
 * FrogObject calls Instantiate once when a caught frog vanishes.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Water splashes where a frog has leapt.</summary>
[Template(EffectFrogSplash.Template)]
public sealed class EffectFrogSplash : ParticleEffect
{
    public const string Template = "Puzzle/Prefabs/Objects/Frog/EffectFrogSplash";

    protected override int Order => Priority.FROG.Order();

    public static void Instantiate(Vector2 position) => PuzzleManager.Make<EffectFrogSplash>(Template).Show(position);
}
