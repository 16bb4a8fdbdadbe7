/*
 * Runs a reusable light through dark, brightening, shining and dimming. RequestFlash only leaves a
 * flag and switches the object on; OnFrame takes up the flag, advances State and switches the
 * object off once it is dark again.
 */
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>Light under a cell that flashes when the cell is hit, and stays while it is hit again.</summary>
[Template("Puzzle/Prefabs/Effect/EffectLightBlock")]
public sealed class EffectLightBlock : EffectBehaviour
{
    const int IsDark = 0, Brightens = 1, Shines = 2, Dims = 3;

    const float Lit = 0.5f;

    bool requestFlash;

    public static EffectLightBlock Instantiate(BlockPosition blockPosition, Transform parent)
    {
        var light = PuzzleManager.Instance.Make<EffectLightBlock>();
        light.Transform.SetParent(parent);
        light.Begin(light.PuzzleController.CalcBlockWorldPosition(blockPosition));
        light.SortingOrderControl.SetSortingOrder(Priority.LIGHT_BLOCK.Order());
        light.Alpha = 0;
        light.Object.SetActive(false);
        return light;
    }

    public void RequestFlash()
    {
        requestFlash = true;
        Object.SetActive(true);
    }

    protected override void OnFrame()
    {
        // A request during brightening stays pending and is taken up in the frame after Shines is
        // reached, which renews the time of shining.
        if (requestFlash && State != Brightens)
        {
            requestFlash = false;
            SetTimer(0.4f);
            // Lasts as long as there is light to gain: from dark 0.5 * 0.12 = 0.06 seconds, from
            // 0.25 half of that, and 0 from Lit upwards.
            StartAlpha(Alpha, Lit, Math.Max(0, Lit - Alpha) * 0.12f, Linear);
            State = Brightens;
        }
        switch (State)
        {
            case Brightens when UpdateAlpha():
                State = Shines;
                break;
            case Shines when !DecTimer():
                StartAlpha(Lit, 0, 0.1f, CubicEasingIn);
                State = Dims;
                break;
            case Dims when UpdateAlpha():
                State = IsDark;
                Object.SetActive(false);
                break;
        }
    }
}
