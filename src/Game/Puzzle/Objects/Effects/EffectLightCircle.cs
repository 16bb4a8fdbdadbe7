/*
 * Shrinks a ring from 2.5 times its size to nothing within half a second. Instantiate starts both
 * easings, OnFrame runs them side by side, and the scale alone decides when the object goes.
 */
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>A ring that closes on a cell where a special piece appears.</summary>
[Template("Puzzle/Prefabs/Effect/EffectLightCircle")]
public sealed class EffectLightCircle : EffectBehaviour
{
    public static void Instantiate(BlockPosition blockPosition)
    {
        var light = PuzzleManager.Instance.Make<EffectLightCircle>();
        light.SortingOrderControl.SetSortingOrder(Priority.EFFECT.Order());
        light.Begin(light.PuzzleController.CalcBlockWorldPosition(blockPosition), 2.5f);
        light.StartScale(2.5f, 0, 0.5f, CubicEasingOut);
        // Fully visible after 0.125 seconds, a quarter of the shrinking.
        light.StartAlpha(0, 1, 0.125f, Linear);
    }

    protected override void OnFrame()
    {
        UpdateAlpha();
        if (UpdateScale())
            DestroySelf();
    }
}
