using Tavi.Adventure;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Market;

/// <summary>Shows how many coins were earned in play and how many bought.</summary>
[Template("Resident/CheckCoin/UICheckCoin")]
public sealed class UICheckCoinController : ClosingWindow, IAdvPopupUI
{
    [Part("Free/Number")] readonly Text free = null!;
    [Part("Pay/Number")] readonly Text paid = null!;
    [Part("Total/Number")] readonly Text total = null!;

    public SceneObject? SceneObject => IsDestroyed ? null : Object;

    protected override void OnActivate()
    {
        var coins = ParameterManager.Instance.GameParameter.CoinParameter;
        free.Words = ParameterManager.GetCoinNumTextForNum(coins.FreeCoins);
        paid.Words = ParameterManager.GetCoinNumTextForNum(coins.PayCoins);
        total.Words = ParameterManager.GetCoinNumTextForNum(coins.Coins);
    }

    public bool IsAnimDone() => IsOpen;

    /// <summary>It opens over the notebook.</summary>
    public bool IsForceCloseOtherUI() => false;

    public void SetActive(bool isActive, bool isAnim)
    {
        if (!isActive)
            Close();
    }
}
