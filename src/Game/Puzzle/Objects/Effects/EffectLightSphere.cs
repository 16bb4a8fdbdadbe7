/*
 * Grows a light from nothing and fades it after a short wait. Instantiate sets up scale, fade and
 * timer; OnFrame advances them.
 */
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>Light that bursts from a cell where a special piece appears.</summary>
[Template("Puzzle/Prefabs/Effect/EffectLightSphere")]
public sealed class EffectLightSphere : EffectBehaviour
{
    public static void Instantiate(BlockPosition blockPosition)
    {
        var light = PuzzleManager.Instance.Make<EffectLightSphere>();
        light.SortingOrderControl.SetSortingOrder(Priority.EFFECT.Order());
        light.Begin(light.PuzzleController.CalcBlockWorldPosition(blockPosition), 0);
        light.StartScale(0, 2, 0.4f, CubicEasingOut);
        light.StartAlpha(1, 0, 0.1f, Linear);
        light.SetTimer(0.2f);
    }

    protected override void OnFrame()
    {
        UpdateScale();
        // The fade does not run while the timer has time left. It ends at about 0.2 + 0.1 = 0.3
        // seconds, so the light goes before its growth of 0.4 seconds is complete.
        if (!DecTimer() && UpdateAlpha())
            DestroySelf();
    }
}
