/*
 * Three lights for cells, each driven by its own OnFrame. EffectLightBlock lasts: it is made once,
 * sleeps switched off, and RequestFlash wakes it for a round through the states lighting up (1),
 * lit (2) and fading (3), back to 0. The sphere and the circle are made anew for each call and
 * destroy themselves when their last change is done.
 */
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>Light under a cell that flashes when the cell is hit, and stays while it is hit again.</summary>
public sealed class EffectLightBlock : EffectBehaviour
{
    const float Lit = 0.5f;

    /// <summary>
    /// Kept until OnFrame can take it up, so a request that comes while the light is still rising
    /// is not lost.
    /// </summary>
    bool requestFlash;

    public static EffectLightBlock Instantiate(BlockPosition blockPosition, Transform parent)
    {
        var light = PuzzleManager.Instance.Make<EffectLightBlock>(TemplateID.EFFECT_LIGHT_BLOCK);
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
        // A request in state 2 or 3 begins again from the present alpha. In state 1 it waits, and
        // is served in the frame after the light is up.
        if (requestFlash && State != 1)
        {
            requestFlash = false;
            SetTimer(0.4f);
            // The time follows the light that is missing: from 0 it takes 0.5 * 0.12 = 0.06
            // seconds, from 0.25 only 0.03, and from full light none.
            StartAlpha(Alpha, Lit, Math.Max(0, Lit - Alpha) * 0.12f, Linear);
            State = 1;
        }
        switch (State)
        {
            case 1 when UpdateAlpha():
                State = 2;
                break;
            // The timer is counted down only here, so the 0.4 seconds begin once the light is up.
            case 2 when !DecTimer():
                StartAlpha(Lit, 0, 0.1f, CubicEasingIn);
                State = 3;
                break;
            case 3 when UpdateAlpha():
                State = 0;
                Object.SetActive(false);
                break;
        }
    }
}

/// <summary>Light that bursts from a cell where a special piece appears.</summary>
public sealed class EffectLightSphere : EffectBehaviour
{
    public static void Instantiate(BlockPosition blockPosition)
    {
        var light = PuzzleManager.Instance.Make<EffectLightSphere>(TemplateID.EFFECT_LIGHT_SPHERE);
        light.SortingOrderControl.SetSortingOrder(Priority.EFFECT.Order());
        light.Begin(light.PuzzleController.CalcBlockWorldPosition(blockPosition), 0);
        light.StartScale(0, 2, 0.4f, CubicEasingOut);
        light.StartAlpha(1, 0, 0.1f, Linear);
        light.SetTimer(0.2f);
    }

    protected override void OnFrame()
    {
        UpdateScale();
        // The fade waits for the timer: 0.2 seconds at full light and 0.1 of fading, so it is gone
        // before the 0.4 seconds of growing are over.
        if (!DecTimer() && UpdateAlpha())
            DestroySelf();
    }
}

/// <summary>A ring that closes on a cell where a special piece appears.</summary>
public sealed class EffectLightCircle : EffectBehaviour
{
    public static void Instantiate(BlockPosition blockPosition)
    {
        var light = PuzzleManager.Instance.Make<EffectLightCircle>(TemplateID.EFFECT_LIGHT_CIRCLE);
        light.SortingOrderControl.SetSortingOrder(Priority.EFFECT.Order());
        light.Begin(light.PuzzleController.CalcBlockWorldPosition(blockPosition), 2.5f);
        light.StartScale(2.5f, 0, 0.5f, CubicEasingOut);
        light.StartAlpha(0, 1, 0.125f, Linear);
    }

    protected override void OnFrame()
    {
        UpdateAlpha();
        // The closing decides the end; the light is full after 0.125 of the 0.5 seconds.
        if (UpdateScale())
            DestroySelf();
    }
}
