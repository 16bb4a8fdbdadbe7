namespace Tavi.Adventure;

/// <summary>Today's wheel, while it has not been turned.</summary>
public sealed class UILoginBonusOpenController : BaseNormalUIAdventure
{
    public override void CheckParameter() => Object.SetActive(Hub.IsLoginBonus);

    protected override void OnTap()
    {
        Hub.DoLoginBonus();
        Object.SetActive(false);
    }
}
