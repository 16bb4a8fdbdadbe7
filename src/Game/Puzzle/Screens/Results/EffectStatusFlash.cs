using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>A flash where something was counted.</summary>
public sealed class EffectStatusFlash : EffectBehaviour
{
    public static void Instantiate(PuzzleController board, Vector2 position)
    {
        var flash = board.PuzzleManager.Make<EffectStatusFlash>(TemplateID.EFFECT_PARAMETER_UI_HIT);
        flash.SortingOrderControl.SetSortingOrder(Priority.SUB_UI_EFFECT.Order());
        flash.Begin(position);
    }

    protected override void OnFrame() => EndWithParticles();
}
