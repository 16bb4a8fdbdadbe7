using System.Text.Json;
using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Store;

/// <summary>
/// Buys coins. What was bought is handed to the game server, which puts it into the player's save in the cloud; the save then comes back
/// from there. A purchase that the server has not taken yet is kept and handed over again.
/// </summary>
public sealed class StoreManager : Singleton<StoreManager>
{
    const float HandOverAgain = 10, Pause = 5, LongestWait = 8;

    const int Delivered = 200, RefusedForGood = 402, MostTries = 3;

    readonly PurchasingService service = new();

    /// <summary>The store's names of the products, by key.</summary>
    Dictionary<string, ShopController.Publishers> products = [];

    /// <summary>Purchases that the server has not taken yet.</summary>
    readonly List<PurchasingService.Purchase> receipts = [];

    /// <summary>What has arrived in this run, or never will. The store brings it again when it has not heard of that.</summary>
    readonly HashSet<string> finished = [];

    Action<Result, string>? request;

    /// <summary>What the listener has bought. Kept purchases are handed over beside it, and their ends are none of its business.</summary>
    string? requested;

    bool isFinalizing;

    public StoreManager() => NormalShopManager = new NormalShopManager(this);

    public enum Result
    {
        Success = 0, Cancel = 2, Failed = 3,

        /// <summary>Somebody else has changed the save in the cloud. The purchase is not lost.</summary>
        SyncError = 4
    }

    public StoreListenerState State { get; private set; }

    public NormalShopManager NormalShopManager { get; }

    /// <summary>A purchase is under way; there is one at a time.</summary>
    public bool IsBuying => request is not null;

    protected override void OnMade() => RoutineManager.Instance.StartIE(UpdateReceipts());

    /// <summary>Learns what can be bought, and for how much.</summary>
    public void Initialize()
    {
        if (State == StoreListenerState.Initializing)
            return;
        State = StoreListenerState.Initializing;
        RoutineManager.Instance.StartIE(InitializeRoutine());
    }

    public string PurchasePrice(string productID) => Find(productID)?.PriceText ?? "";

    public float PurchasePriceFromValue(string productID) => Find(productID)?.Value ?? 0;

    public string GetCurrencyCode(string productID) => Find(productID)?.Currency ?? "";

    /// <summary>Begins a purchase. The listener is told once how it ended, and the transaction's id.</summary>
    /// <param name="name">What the player reads in the store's dialog.</param>
    /// <returns>False while another one is under way.</returns>
    public bool Purchase(string productID, string name, Action<Result, string> successOrFaileCallback)
    {
        if (IsBuying)
            return false;
        request = successOrFaileCallback;
        Log.Info($"Call Purchase ProductID:{productID}");
        if (Find(productID) is not { } price)
        {
            SDKManager.Instance.SmartBeat.SendLog(
                State == StoreListenerState.Initialized ? $"{productID} product is null." : $"StoreListenerState not initialized.{State}");
            End(Result.Failed, "");
            return true;
        }
        SaveDataManager.Instance.Save();
        // Who tries again has paid already.
        if (receipts.Find(kept => kept.Product == price.Id) is { } paid)
            Bought(paid, Result.Success);
        else
            service.Buy(price, name, Bought);
        return true;

        void Bought(PurchasingService.Purchase? purchase, Result reason)
        {
            if (purchase is null)
            {
                End(reason, "");
                return;
            }
            requested = purchase.Transaction;
            Deliver(purchase);
        }
    }

    PurchasingService.Price? Find(string productID) =>
        products.TryGetValue(productID, out var product) ? service.Find(product.GooglePlay) : null;

    void Deliver(PurchasingService.Purchase purchase)
    {
        if (finished.Contains(purchase.Transaction))
        {
            PurchasingService.Confirm(purchase);
            if (purchase.Transaction == requested)
                End(Result.Success, purchase.Transaction);
            return;
        }
        if (!receipts.Exists(known => known.Transaction == purchase.Transaction))
            receipts.Add(purchase);
        RoutineManager.Instance.StartIE(FinalizeProcessPurchase(purchase));
    }

    void Finish(PurchasingService.Purchase purchase)
    {
        receipts.Remove(purchase);
        finished.Add(purchase.Transaction);
    }

    void End(Result result, string transactionID)
    {
        var listener = request;
        (request, requested) = (null, null);
        listener?.Invoke(result, transactionID);
    }

    IEnumerator<Wait> InitializeRoutine()
    {
        var known = new Answer<ResultJSON<Dictionary<string, ShopController.Publishers>>?>(WebAccessor.Instance.Shop.GetProductIdItems);
        yield return Wait.For(known);
        var isReady = new Answer<bool>();
        if (known.Value is { IsSuccess: true, Data: { } list })
        {
            products = list;
            yield return Wait.For(RoutineManager.Instance.StartIE(service.Initialize(isReady, Deliver)));
        }
        State = isReady.Value ? StoreListenerState.Initialized : StoreListenerState.InitializeFailure;
    }

    /// <summary>
    /// Hands what is kept over again, from time to time, while nobody else is at the save: it would come back without the end of a stage,
    /// and at the title it may be about to become another player's. A store that has not answered at the start may keep more.
    /// </summary>
    IEnumerator<Wait> UpdateReceipts()
    {
        while (true)
        {
            yield return Wait.Seconds(HandOverAgain);
            if (isFinalizing || GameSceneManager.Instance.CurrentSceneType != GameSceneType.ADVENTURE)
                continue;
            if (State == StoreListenerState.InitializeFailure && !SDKManager.Instance.Variables.IsOffline)
                Initialize();
            foreach (var purchase in receipts.ToArray())
                RoutineManager.Instance.StartIE(FinalizeProcessPurchase(purchase));
        }
    }

    /// <summary>Sends the save, hands the purchase over, and fetches the save with the goods. One purchase at a time.</summary>
    IEnumerator<Wait> FinalizeProcessPurchase(PurchasingService.Purchase purchase)
    {
        while (isFinalizing)
            yield return Wait.Frame;
        if (!receipts.Contains(purchase))
            yield break;
        isFinalizing = true;
        try
        {
            // When an answer is missing all of it begins anew: the server delivers once, and nothing that was played meanwhile is lost.
            var (result, clock) = (new Answer<Result>(), World.Current.Clock);
            var begun = clock.UnscaledTime;
            for (var tries = 1; !result.IsDone; tries++)
            {
                yield return Wait.For(RoutineManager.Instance.StartIE(HandOver(purchase, result)));
                if (result.IsDone)
                    continue;
                if (tries == MostTries || clock.UnscaledTime - begun > LongestWait || SDKManager.Instance.Variables.IsOffline)
                    result.Take(Result.Failed);
                else
                    yield return Wait.Seconds(Pause);
            }
            if (purchase.Transaction == requested)
                End(result.Value, purchase.Transaction);
        }
        finally
        {
            isFinalizing = false;
        }
    }

    /// <param name="result">Stays open when an answer is missing.</param>
    IEnumerator<Wait> HandOver(PurchasingService.Purchase purchase, Answer<Result> result)
    {
        var (saves, state) = (SyncSaveDataManager.Instance, ParameterManager.Instance.GameParameter);
        SaveDataManager.Instance.SaveInPlay();
        var upload = new Answer<SyncSaveDataManager.Result>(saves.UploadSaveData);
        yield return Wait.For(upload);
        if (upload.Value == SyncSaveDataManager.Result.NotSyncd)
            result.Take(Result.SyncError);
        if (upload.Value != SyncSaveDataManager.Result.Success)
            yield break;

        var taken = new Answer<ResultJSON<JsonElement>?>(take => WebAccessor.Instance.Shop.CheckReceipt(purchase.Transaction, take));
        yield return Wait.For(taken);
        if (taken.Value is not { } reply)
            yield break;
        if (reply.Status != Delivered)
        {
            if (reply.Status == RefusedForGood)
                Finish(purchase);
            SDKManager.Instance.SmartBeat.SendLog($"CheckReceiptServer Status=={reply.Status} StoreManager.Result.Failed");
            result.Take(Result.Failed);
            yield break;
        }

        var download = new Answer<SyncSaveDataManager.Result>(take =>
            saves.DownloadSaveData(state.UserParameter.UserID, state.UserParameter.RDBZoneNumber, take));
        yield return Wait.For(download);
        if (download.Value == SyncSaveDataManager.Result.NotSyncd)
            result.Take(Result.SyncError);
        if (download.Value != SyncSaveDataManager.Result.Success)
            yield break;
        Finish(purchase);
        state.EtcParameter.UpdateBuyParameter(service.Find(purchase.Product)?.Value ?? 0);
        UserAttributeManager.Instance.UpdateBuyCoin();
        SaveDataManager.Instance.Save();
        PurchasingService.Confirm(purchase);
        // The shop may have closed long ago: the coins are counted all the same.
        IWindowHost.Current?.ComeBack();
        result.Take(Result.Success);
    }
}
