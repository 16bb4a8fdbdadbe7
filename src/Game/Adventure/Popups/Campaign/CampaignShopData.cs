using System.Globalization;
using Tavi.Framework;
using Tavi.Market;
using Tavi.Online;
using Tavi.Store;

namespace Tavi.Adventure;

/// <summary>A sale, as the player sees it.</summary>
/// <param name="ClosedDate">Its end by the server's clock, UTC.</param>
/// <param name="ProductID">What is bought, for <paramref name="DiscountPrice"/>.</param>
public sealed record CampaignShopData(
    string UpperID, string DownerID, string Title, string Text, ProductItem Contents, string ProductID,
    string DiscountPrice, string BasePrice,
    string DiscountRate, DateTime OpenedDate, DateTime ClosedDate)
{
    /// <summary>Never below zero, and none when it has not begun: the clock by which it had was put back.</summary>
    public TimeSpan TimeLeft =>
        TimeManager.Instance.ServerUTCTime() is var now && now >= OpenedDate && now < ClosedDate ? ClosedDate - now : TimeSpan.Zero;

    /// <summary>None for an offer that holds nothing.</summary>
    public static CampaignShopData? From(ShopController.SaleShopItem item)
    {
        if (item.SaleShopProductions is not [var goods, ..])
            return null;
        var (store, closes) = (StoreManager.Instance, TimeManager.Instance.ServerUTCTime().AddSeconds(item.SecondsLeft));
        return new CampaignShopData(
            item.UpperID, item.DownerID, item.Name, item.Text, new ProductItem(goods.ProductItems), goods.DiscountProductID,
            store.PurchasePrice(goods.DiscountProductID), store.PurchasePrice(goods.ProductID),
            (item.DiscountRate * 100).ToString("0", CultureInfo.InvariantCulture) + "%", closes.AddSeconds(-item.OpenTime), closes);
    }

    public bool IsSame(CampaignShopData other) => (UpperID, DownerID) == (other.UpperID, other.DownerID);
}
