using Tavi.Storage;

namespace Tavi.Market;

/// <summary>Shows how many coins were earned in play and how many bought.</summary>
[Template("Resident/CheckCoin/UICheckCoin")]
public sealed class UICheckCoinController : MarketWindow
{
    [Part("Free/Number")] readonly Text free = null!;
    [Part("Pay/Number")] readonly Text paid = null!;
    [Part("Total/Number")] readonly Text total = null!;

    protected override void OnActivate()
    {
        var coins = ParameterManager.Instance.GameParameter.CoinParameter;
        free.Words = ParameterManager.GetCoinNumTextForNum(coins.FreeCoins);
        paid.Words = ParameterManager.GetCoinNumTextForNum(coins.PayCoins);
        total.Words = ParameterManager.GetCoinNumTextForNum(coins.Coins);
    }

    /// <summary>It opens over the notebook.</summary>
    public override bool IsForceCloseOtherUI() => false;
}
