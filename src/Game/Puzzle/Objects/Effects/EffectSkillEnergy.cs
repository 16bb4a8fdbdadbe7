/*
 * Flies from an explosion to the gauge while the main UI knows how much power is still under way.
 * Show adds the amount to that sum; the frames of FlyingEffect then call SetOut once and Arrive
 * once, which takes it off and reports the energy.
 */
using System.Numerics;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>Energy on its way from an explosion to the skill gauge.</summary>
[Template("Puzzle/Prefabs/Effect/EffectSkillEnergy")]
public sealed class EffectSkillEnergy : FlyingEffect
{
    int energyIndex;
    float gaugePower;

    /// <summary>A full gauge throws pieces.</summary>
    protected override bool IsOfTheBoard => PuzzleController.MainUI.IsGaugeAboutToFill;

    public void Show(Vector2 position, Vector2 destination, int energyIndex, float gaugePower)
    {
        Begin(position);
        (Destination, this.energyIndex, this.gaugePower) = (destination, energyIndex, gaugePower);
        PuzzleController.MainUI.ComingSkillPower += (decimal)gaugePower;
    }

    protected override void SetOut() =>
        StartMove(Destination, 0.95f, Any(SinusoidalEasingIn, SinusoidalEasingInOut), Any(SinusoidalEasingIn, SinusoidalEasingInOut));

    protected override void Arrive()
    {
        // The same cast as in Show, so the sum loses just what this energy added.
        PuzzleController.MainUI.ComingSkillPower -= (decimal)gaugePower;
        PuzzleController.NotifySkillEnergy(energyIndex, gaugePower);
    }
}
