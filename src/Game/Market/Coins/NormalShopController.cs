/*
 * Shows the coin shop's goods and starts their purchase. Instantiate notes what the coins are for,
 * and the first frame starts Connect, which checks the save, asks for the goods and passes those
 * with a price to Show. Show copies a template for each product and hides the later ones until
 * ShowAll. Purchase hands a product to the shop manager, and its End callback shows what came,
 * writes the log or offers another try. OnFrame keeps the buy buttons in step with the store.
 */
using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;
using Tavi.Store;
using static Tavi.Store.NormalShopManager;

namespace Tavi.Market;

/// <summary>
/// The coin shop. What is bought arrives with the save that the server has changed; the window only shows it. It opens wherever coins are
/// missing, in stages too.
/// </summary>
[Template("Resident/Shop/Prefabs/NormalShop")]
public sealed class NormalShopController : MarketWindow
{
    /// <summary>
    /// Differs from the name MarketWindow uses for its own waits, so the EndWait in OnDestroyed
    /// does not name a purchase still under way.
    /// </summary>
    const string PURCHASE_CONNECTING_NAME = "NormalShopControllerPurchase";

    /// <summary>So many products are shown at first.</summary>
    const int FirstSets = 2, FirstCoins = 4;

    /// <summary>Copied for each product.</summary>
    [Part("Set")] readonly ShopItemContent set = null!;
    [Part("Coin")] readonly ShopItemContent coin = null!;

    /// <summary>Below everything else, so that nothing moves when they appear.</summary>
    [Part("MoreSets")] readonly SceneObject moreSets = null!;

    [Part("More")] readonly SceneObject moreRow = null!;
    [Part("Button_More")] readonly Button more = null!;

    [Part("Bar")] readonly Slider bar = null!;

    readonly List<ShopItemContent> products = [];
    bool canBuy = true;

    static TempParameter Visit => ParameterManager.Instance.TempParameter;

    /// <param name="reason">What the coins are for.</param>
    public static NormalShopController? Instantiate(ChargeGods reason, Action? callToCloseDone)
    {
        Visit.OpenNormalShopFromChargeGods = reason;
        var window = World.Current.Make<NormalShopController>();
        window?.Closed = callToCloseDone;
        return window;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        more.Clicked.Add(ShowAll);
    }

    protected override void OnFirstFrame()
    {
        // Show is public; if it has already filled the shelves, nothing is asked.
        if (products.Count == 0)
            StartRoutine(Connect());
    }

    protected override void OnDestroyed()
    {
        Visit.OpenNormalShopFromChargeGods = ChargeGods.None;
        base.OnDestroyed();
    }

    // ---- the goods

    IEnumerator<Wait> Connect()
    {
        var isInStep = new Answer<bool>();
        StartRoutine(CheckSync(isInStep));
        yield return Wait.For(isInStep);
        // CheckSync has by then closed the window or asked the player back to the title, so there
        // is nothing more to say here.
        if (!isInStep.Value)
            yield break;
        // Should the window go before EndWait is reached below, OnDestroyed in MarketWindow ends
        // this wait.
        BeginWait();
        var lineup = new Answer<List<GetProductItems>?>(static take =>
            StoreManager.Instance.NormalShopManager.UpdateDefaultData((_, goods) => take(goods)));
        yield return Wait.For(lineup);
        EndWait();
        // Without a price nobody can say what it would cost.
        var goods = lineup.Value?.FindAll(static item => item.Price.Length > 0);
        // Null means that the shop was offline or the request failed; an empty list means that
        // goods came but none had a price. Each has its own message.
        if (goods is { Count: > 0 })
            Show(goods);
        else if (goods is null)
            MessageDialogCreator.ShopClose(Close);
        else
            MessageDialogCreator.StoreInitializeError(Close);
    }

    /// <summary>Puts these goods on the shelves.</summary>
    public void Show(IEnumerable<GetProductItems> goods)
    {
        var (sets, coins) = (0, 0);
        foreach (var item in goods.OrderBy(static item => item.ShopItem.Priority))
        {
            var contents = new ProductItem(item.ShopItem.ProductItems);
            // Only the counter of the chosen kind goes up. Of 3 sets and 6 coin products, 2 sets
            // and 4 coin products are shown; the third set goes below into moreSets, while the
            // other 2 coin products wait hidden in their usual row.
            var (kind, isFirst) = contents.IsCoinOnly ? (coin, coins++ < FirstCoins) : (set, sets++ < FirstSets);
            var parent = isFirst || contents.IsCoinOnly ? kind.Transform.Parent : moreSets.Transform;
            var product = kind.Object.Copy(parent).Get<ShopItemContent>()!;
            product.Show(item, contents, () => Purchase(item));
            // Has to follow product.Show, which ends by making the object active.
            product.Object.SetActive(isFirst);
            products.Add(product);
        }
        set.Transform.Parent!.Object.SetActive(sets > 0);
        moreRow.SetActive(products.Exists(static product => !product.Object.IsActive));
    }

    void ShowAll()
    {
        moreRow.SetActive(false);
        moreSets.SetActive(true);
        foreach (var product in products)
            product.Object.SetActive(true);
    }

    // ---- a purchase

    protected override void OnFrame()
    {
        bar.Object.SetActive(bar.Share < 1);
        // The two are opposites while in step, so being equal means that a purchase has just begun
        // or ended. The buttons are then touched once, not in each frame.
        if (canBuy == StoreManager.Instance.IsBuying)
        {
            canBuy = !canBuy;
            foreach (var product in products)
                product.CanBuy = canBuy;
        }
        base.OnFrame();
    }

    void Purchase(GetProductItems goods)
    {
        if (IsClosing)
            return;
        if (SDKManager.Instance.Variables.IsOffline)
        {
            MessageDialogCreator.NetworkError(() => Purchase(goods), null);
            return;
        }
        // Kept now because OnDestroyed sets it back to None, and End may run after that.
        var reason = Visit.OpenNormalShopFromChargeGods;
        LoadingGimmick.Instance.StartSmallConnecting(PURCHASE_CONNECTING_NAME);
        // False means that the product is unknown or another purchase is under way, so the sign
        // started above is taken down here.
        if (!StoreManager.Instance.NormalShopManager.Purchase(goods.ShopItem.ProductID, End))
            LoadingGimmick.Instance.EndSmallPerform(PURCHASE_CONNECTING_NAME);

        // The window may have been closed meanwhile; the goods arrive all the same.
        void End(StoreManager.Result result, string _)
        {
            LoadingGimmick.Instance.EndSmallPerform(PURCHASE_CONNECTING_NAME);
            // Results other than the three handled here only end the waiting sign, without a
            // message.
            if (result == StoreManager.Result.Success)
            {
                var contents = new ProductItem(goods.ShopItem.ProductItems);
                ItemArrival.Show(contents.Items);
                SendLog(goods, contents, reason);
            }
            else if (result == StoreManager.Result.SyncError)
                MessageDialogCreator.SyncSaveData(TaviMarket.BackToTitle, nameof(NormalShopController));
            else if (result == StoreManager.Result.Failed)
                MessageDialogCreator.PaymentError(() => Purchase(goods), null);
        }
    }

    static void SendLog(GetProductItems goods, ProductItem contents, ChargeGods reason)
    {
        LogEventManager.Instance.BuyCoinLogEvent("0", reason, goods.ShopItem.ProductID, goods.PriceValue, 0, goods.Currency);
        contents.NoteBoosters();
    }
}
