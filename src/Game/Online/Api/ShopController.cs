using System.Text.Json;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>The coin shop's goods, and the delivery of what was bought.</summary>
public sealed class ShopController(WebAccessor webAccessor) : ApiController(webAccessor, "shop")
{
    public sealed record NormalShopItem(
        string ProductID, long Priority, string ItemName, string ImagePath,
        long BadgePriority, long FrameNumber, GiftController.ProductItem[] ProductItems);

    /// <param name="IsActive">An offer runs for this player.</param>
    public sealed record SaleShop(bool IsActive, SaleShopItem? SaleShopItem);

    /// <param name="UpperID">Names the offer together with <paramref name="DownerID"/>.</param>
    /// <param name="Time">When it ends, by the server's clock, as <paramref name="SecondsLeft"/> says for every other.</param>
    /// <param name="OpenTime">The seconds that it lasts altogether.</param>
    /// <param name="IsCreated">The player has not seen it yet.</param>
    public sealed record SaleShopItem(
        string UpperID, string DownerID, string Name, string Text, double DiscountRate,
        string Time, float OpenTime, double SecondsLeft, bool IsCreated, List<SaleShopProduction> SaleShopProductions);

    public sealed record SaleShopProduction(string ProductID, string DiscountProductID, List<GiftController.ProductItem> ProductItems);

    /// <summary>The names under which the stores know a product.</summary>
    public sealed record Publishers(string GooglePlay, string AppleStore);

    static int Language => (int)ParameterManager.Instance.GetLanguage();

    public void GetNormalShopList(Action<ResultJSON<NormalShopItem[]>?> action) =>
        Ask("getshopitems", new { Platform = URLConfig.PlatformNumber, Language }, action);

    public void GetSaleShop(Action<ResultJSON<SaleShop>?> action) => Ask("getsaleshop", new { Language }, action);

    /// <summary>All products that can be bought, by their key.</summary>
    public void GetProductIdItems(Action<ResultJSON<Dictionary<string, Publishers>>?> action) => Ask("getpublishers", null, action);

    /// <summary>The player has seen an offer.</summary>
    public void OpenedSaleShop(string UpperID, string DownerID, Action<ResultJSON<JsonElement>?> action) =>
        Ask("saleshopopened", new { UpperID, DownerID }, action);

    /// <summary>
    /// Hands a purchase over. 200: the server has put the goods into the player's save; 402: it never will; any other answer: later.
    /// </summary>
    public void CheckReceipt(string receipt, Action<ResultJSON<JsonElement>?> action) =>
        Ask("grantitem", new { Receipt = receipt }, action);
}
