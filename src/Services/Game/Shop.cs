/*
 * Answers the game's shop requests: the goods, their store ids, the current sale and the delivery.
 * A purchase is first made through PurchaseService; the game then sends its receipt to
 * shop/grantitem, where Grant puts the items into the save and marks the purchase. Only a marked
 * purchase can be confirmed afterwards.
 */
using Tavi.Services.Cloud;
using Tavi.Services.Store;

namespace Tavi.Services.Game;

/// <summary>The coin shop's goods, and the delivery of what was bought.</summary>
sealed class Shop(CloudSaves saves, PurchaseService purchases, Sales sales)
{
    /// <summary>
    /// Statuses for Refusal: the first for a receipt that matches no purchase of this user, the
    /// second for a save that is not there yet.
    /// </summary>
    const int RefusedForGood = 402, TryLater = 403;

    public void AddTo(Endpoints endpoints)
    {
        endpoints.Add("shop/getshopitems", (user, request) => PurchaseService.Products.Select((product, place) => new
        {
            ProductID = product.Id,
            Priority = place,
            ItemName = request.Number("Language") == 0 ? product.Japanese : product.English,
            ImagePath = product.Picture,
            BadgePriority = product.Badge,
            FrameNumber = product.Items.Length > 1 ? 1 : 0,
            ProductItems = Suit(user, product).Contents
        }));
        // Takes All and not Products, so that sale goods such as garden_sale have a store id here
        // too.
        endpoints.Add("shop/getpublishers", static (_, _) => PurchaseService.All.ToDictionary(
            static product => product.Id, static product => new { GooglePlay = product.StoreId, AppleStore = "" }));
        endpoints.Add("shop/getsaleshop", (user, request) => sales.Get(user, request.Number("Language")));
        endpoints.Add("shop/saleshopopened", (user, request) => sales.MarkSeen(user, request.Text("DownerID")));
        endpoints.Add("shop/grantitem", (user, request) => Grant(user, request.Text("Receipt")));
    }

    /// <summary>
    /// Makes a copy, because the products are static and shared by all players.
    /// </summary>
    PurchaseService.Product Suit(string user, PurchaseService.Product product) =>
        product with { Items = [.. product.Items.Select(given => saves.Suit(user, given))] };

    /// <summary>Delivers a purchase once, however often its receipt comes.</summary>
    object? Grant(string user, string receipt)
    {
        if (purchases.Find(user, receipt) is not var (product, isGranted))
            throw new Refusal(RefusedForGood, "There is no such purchase");
        if (isGranted)
            return null;
        foreach (var (item, count) in Suit(user, product).Items)
            if (!saves.Grant(user, item, count))
                throw new Refusal(TryLater, "The player's save has not arrived yet");
        // Reached only when each grant has succeeded; a refusal above leaves the purchase
        // unmarked, so its receipt can be sent again.
        purchases.MarkGranted(receipt);
        return null;
    }
}
