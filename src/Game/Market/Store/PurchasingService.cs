using System.Text.Json.Serialization;
using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Store;

/// <summary>
/// The store itself: knows the prices, asks the player, and keeps each purchase open until the game has confirmed it. It takes
/// no money, and says so.
/// </summary>
sealed class PurchasingService
{
    const int MostTries = 3;

    /// <summary>Seconds after which nobody is kept waiting for another try.</summary>
    const float LongestTries = 5;

    /// <summary>By the store's name of the product.</summary>
    readonly Dictionary<string, Price> prices = [];

    /// <summary>An order of which the store may have heard or not.</summary>
    Purchase? unanswered;

    public sealed record Price(string Id, [property: JsonPropertyName("Price")] float Value, string PriceText, string Currency);

    /// <param name="Transaction">The id by which store and server know the purchase.</param>
    public sealed record Purchase(string Transaction, string Product);

    static string? Credential => SDKManager.Instance.Auth.Credential;

    public Price? Find(string storeID) => prices.GetValueOrDefault(storeID);

    /// <summary>Fetches the prices, and purchases that were never finished.</summary>
    public IEnumerator<Wait> Initialize(Answer<bool> isReady, Action<Purchase> deliver)
    {
        var list = new Answer<Price[]?>(static take =>
            ServiceRequest.Send(
                "GET", $"/store/products?language={ParameterManager.Instance.GetLanguage()}", null,
                answer => take(answer.Read<Price[]>()), Credential));
        yield return Wait.For(list);
        var open = new Answer<Purchase[]?>(static take =>
            ServiceRequest.Send("GET", "/store/open", null, answer => take(answer.Read<Purchase[]>()), Credential));
        yield return Wait.For(open);
        foreach (var price in list.Value ?? [])
            prices[price.Id] = price;
        if (list.Value is null)
            SDKManager.Instance.SmartBeat.SendLog("call OnInitializeFailed:no prices");
        isReady.Take(list.Value is not null && open.Value is not null);
        if (open.Value is null)
            yield break;
        unanswered = null;
        foreach (var purchase in open.Value)
            deliver(purchase);
    }

    /// <summary>Asks the player and buys. Told the purchase; none with the reason when there is none.</summary>
    public void Buy(Price price, string name, Action<Purchase?, StoreManager.Result> answered)
    {
        // Without an answer it is ordered once more, under the same id: it is one purchase all the same. So it is when
        // the player tries again.
        var purchase = unanswered?.Product == price.Id ? unanswered : new Purchase(Guid.NewGuid().ToString(), price.Id);
        var (clock, begun) = (World.Current.Clock, 0.0);
        MessageDialogCreator.Purchase(() =>
        {
            begun = clock.UnscaledTime;
            Order(MostTries);
        }, () => answered(null, StoreManager.Result.Cancel), name, price.PriceText);

        void Order(int tries) => ServiceRequest.Send("POST", "/store/buy", purchase, answer =>
        {
            if (answer.IsNetworkError && tries > 1 && clock.UnscaledTime - begun < LongestTries)
            {
                Order(tries - 1);
                return;
            }
            unanswered = answer.IsNetworkError ? purchase : null;
            if (answer.HasFailed)
                SDKManager.Instance.SmartBeat.SendLog(
                    $"call OnPurchaseFailed:{(answer.IsNetworkError ? answer.Problem : answer.StatusCode)} {price.Id} "
                        + $"Receipt:{purchase.Transaction}");
            answered(answer.HasFailed ? null : purchase, StoreManager.Result.Failed);
        }, Credential);
    }

    /// <summary>The server has delivered: the purchase is over.</summary>
    public static void Confirm(Purchase purchase) =>
        ServiceRequest.Send("POST", "/store/confirm", new { purchase.Transaction }, static _ => { }, Credential);
}
