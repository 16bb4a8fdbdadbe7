using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>Light under a cell that flashes when the cell is hit, and stays while it is hit again.</summary>
[Template("Puzzle/Prefabs/Effect/EffectLightBlock")]
public sealed class EffectLightBlock : EffectBehaviour
{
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
        if (requestFlash && State != 1)
        {
            requestFlash = false;
            SetTimer(0.4f);
            StartAlpha(Alpha, Lit, Math.Max(0, Lit - Alpha) * 0.12f, Linear);
            State = 1;
        }
        switch (State)
        {
            case 1 when UpdateAlpha():
                State = 2;
                break;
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
