/*
 * Puts a flash at the given position in the SUB_UI_EFFECT order; the caller gets no reference
 * back, since OnFrame leaves its end to EndWithParticles.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>A flash where something was counted.</summary>
[Template("Puzzle/Prefabs/Effect/EffectParameterUIHit")]
public sealed class EffectStatusFlash : EffectBehaviour
{
    public static void Instantiate(PuzzleController board, Vector2 position)
    {
        var flash = board.PuzzleManager.Make<EffectStatusFlash>();
        flash.SortingOrderControl.SetSortingOrder(Priority.SUB_UI_EFFECT.Order());
        flash.Begin(position);
    }

    protected override void OnFrame() => EndWithParticles();
}
