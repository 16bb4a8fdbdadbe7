using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>Today's wheel, while it has not been turned. Now and then it hops.</summary>
public sealed class UILoginBonusOpenController : BaseNormalUIAdventure
{
    const float HopPause = 3;

    float left = HopPause;

    public override void CheckParameter() => Object.SetActive(Hub.IsLoginBonus);

    protected override void OnTap()
    {
        Hub.DoLoginBonus();
        Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (!IsActiveAnimState("Wait") || (left -= Global.DeltaTime) > 0)
            return;
        left = HopPause;
        SetAnimationTrigger("Highlighting");
    }
}
