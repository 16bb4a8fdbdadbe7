using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Sparks over a piece that has matched under chains or ice.</summary>
[Template(EffectChainMatch.Template)]
public sealed class EffectChainMatch : ParticleEffect
{
    public const string Template = PuzzleResourceDefine.TEMPLATE_FOLDER_NAME + "Objects/Chain/EffectChainMatch";

    protected override int Order => Priority.EFFECT.Order();

    public static void Instantiate(Vector2 position) => PuzzleManager.Make<EffectChainMatch>(Template).Show(position);
}
