using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Jam runs into a jar, or its lid comes off.</summary>
[Template(EffectJamJar.Fill, EffectJamJar.Open)]
public sealed class EffectJamJar : ParticleEffect
{
    public const string Fill = "Puzzle/Prefabs/Objects/JamJar/EffectJamJarFill", Open = "Puzzle/Prefabs/Objects/JamJar/EffectJamJarOpen";

    protected override int Order => Priority.EFFECT.Order();

    public static void Instantiate(string template, Vector2 position) => PuzzleManager.Make<EffectJamJar>(template).Show(position);
}
