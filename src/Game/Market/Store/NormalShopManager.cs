using Tavi.Framework;
using Tavi.Online;
using Tavi.Storage;
using static Tavi.Online.ShopController;

namespace Tavi.Store;

/// <summary>The coin shop's goods, asked of the server once a minute at most.</summary>
public sealed class NormalShopManager(StoreManager store)
{
    static readonly TimeSpan Lasting = TimeSpan.FromMinutes(1);

    DateTime expirTime;
    LanguageType language;
    NormalShopItem[] goods = [];

    /// <summary>One of the goods with its price in the store.</summary>
    public sealed record GetProductItems(NormalShopItem ShopItem, string Price, string TitleName, float PriceValue, string Currency);

    /// <summary>What is known still holds, and is in the player's language.</summary>
    public bool IsExpiration => TimeManager.Instance.ServerUTCTime() < expirTime && language == ParameterManager.Instance.GetLanguage();

    public List<GetProductItems> GetPublishItems() => [.. goods.Select(item =>
        new GetProductItems(item, store.PurchasePrice(item.ProductID), item.ItemName,
            store.PurchasePriceFromValue(item.ProductID), store.GetCurrencyCode(item.ProductID)))];

    public void UpdateDefaultData(Action<bool, List<GetProductItems>?> action)
    {
        if (SDKManager.Instance.Variables.IsOffline)
            action(false, null);
        else if (IsExpiration)
            action(true, GetPublishItems());
        else
        {
            var asked = ParameterManager.Instance.GetLanguage();
            WebAccessor.Instance.Shop.GetNormalShopList(reply =>
            {
                if (reply is not { IsSuccess: true, Data: { } list })
                {
                    action(false, null);
                    return;
                }
                (goods, expirTime, language) = (list, TimeManager.Instance.ServerUTCTime() + Lasting, asked);
                store.Initialize();
                RoutineManager.Instance.StartIE(Tell(action));
            });
        }
    }

    /// <summary>Goods are shown with their prices. Known ones need no wait.</summary>
    IEnumerator<Wait> Tell(Action<bool, List<GetProductItems>?> action)
    {
        while (store.State == StoreListenerState.Initializing && goods.Any(item => store.PurchasePrice(item.ProductID).Length == 0))
            yield return Wait.Frame;
        action(true, GetPublishItems());
    }

    /// <summary>False when there is no such product, or another purchase is under way.</summary>
    public bool Purchase(string productID, Action<StoreManager.Result, string> successOrFaileCallback) =>
        Array.Find(goods, item => item.ProductID == productID) is { } item
            && store.Purchase(productID, item.ItemName, successOrFaileCallback);
}
