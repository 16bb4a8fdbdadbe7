/*
 * Shows the running sale and lets the player buy it. On the first frame it takes the sale from the
 * CampaignShopController, fills the window and checks the sync; OnFrame then counts down the time
 * and decides whether the buy button works. A tap on it makes OnClickBuy ask the server again, and
 * only if the same sale still runs does Purchase go to the store. The field sale stays the offer
 * on display, while isAsking marks a question to the server that is still open.
 */
using System.Globalization;
using Tavi.Framework;
using Tavi.Market;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;
using Tavi.Store;

namespace Tavi.Adventure;

/// <summary>The running sale: what it holds, what it costs otherwise, and how long it lasts.</summary>
[Template("Adventure/Prefabs/Popup/Campaign/SpecialCampaign")]
public sealed class UICampaignShop : MarketWindow
{
    const string Pictures = "Adventure/Images/Sale/";

    [Part("Title")] readonly Text title = null!;
    [Part("Text_Exp")] readonly Text words = null!;
    [Part("Picture")] readonly Image picture = null!;
    [Part("Coin_Text")] readonly Text coins = null!;
    [Part("DiscountPrice_Text")] readonly Text price = null!;
    [Part("Text_OriginalPrice")] readonly Text otherwise = null!;
    [Part("Discount_Number")] readonly Text discount = null!;
    [Part("Time")] readonly Text time = null!;
    [Part("Button_Buy")] readonly Button buy = null!;

    /// <summary>Copied for each thing beside the coins.</summary>
    [Part("Slot")] readonly ItemSlot slot = null!;

    CampaignShopData? sale;
    bool isInStep, isAsking;
    /// <summary>
    /// Starts below any real value, so that the first frame writes the time even when 0 seconds are
    /// left.
    /// </summary>
    int shownSeconds = -1;

    static CampaignShopController? Controller => AdventureManager.Running?.CampaignShopController;

    protected override void OnCreate()
    {
        base.OnCreate();
        buy.Clicked.Add(OnClickBuy);
    }

    protected override void OnFirstFrame()
    {
        // A sale that has been set already is not set again, since each call of
        // SetCampaignShopData adds another row of copied slots.
        if (sale is not null)
            return;
        if (Controller?.CampaignShopData is not { } running)
        {
            Close();
            return;
        }
        SetCampaignShopData(running);
        StartRoutine(CheckSync());
    }

    /// <summary>
    /// isInStep stays false until the answer has come, and the buy button stays off with it.
    /// </summary>
    IEnumerator<Wait> CheckSync()
    {
        var answer = new Answer<bool>();
        StartRoutine(CheckSync(answer));
        yield return Wait.For(answer);
        isInStep = answer.Value;
    }

    public void SetCampaignShopData(CampaignShopData data)
    {
        sale = data;
        (title.Words, words.Words) = (data.Title, data.Text);
        // The server may sell sets that this version has no picture of.
        if (World.Assets.Has(Pictures + data.UpperID))
            picture.Sprite = World.Assets.Load<Sprite>(Pictures + data.UpperID);
        coins.Words = data.Contents.Coins.ToString("#,0", CultureInfo.CurrentCulture);
        (price.Words, otherwise.Words, discount.Words) = (data.DiscountPrice, data.BasePrice, "-" + data.DiscountRate);
        foreach (var (item, number) in data.Contents.Items)
            slot.Object.Copy(slot.Transform.Parent).Get<ItemSlot>()?.Show(item, number);
    }

    protected override void OnFrame()
    {
        buy.IsInteractable = isInStep && !isAsking && !StoreManager.Instance.IsBuying;
        if (sale is { TimeLeft: var left } && (int)left.TotalSeconds is var seconds && seconds != shownSeconds)
        {
            shownSeconds = seconds;
            time.Words = UICampaignShopButton.Format(left);
            // Reached only when the whole second changes, so the notice does not come up every
            // frame. With 0.9 seconds left the count is already 0. A question or purchase under
            // way is not interrupted.
            if (seconds == 0 && !isAsking && !StoreManager.Instance.IsBuying)
                End();
        }
        base.OnFrame();
    }

    /// <summary>
    /// The window closes through the callback given to the notice, not at once.
    /// </summary>
    void End()
    {
        if (!IsClosing)
            MessageDialogCreator.EndCampaignShop(Close);
    }

    // ---- the purchase

    /// <summary>It may have ended, or given way to another, since the window was opened.</summary>
    public void OnClickBuy()
    {
        if (IsClosing || isAsking || sale is null || Controller is not { } controller)
            return;
        isAsking = true;
        BeginWait();
        // The answer also renews the controller's sale. It is compared with the one on display by
        // its two IDs, and the purchase goes on with the fresh data; no sale at all counts as
        // ended.
        controller.CheckCampaignShop((isKnown, running) =>
        {
            EndWait();
            isAsking = false;
            // The window may have gone while the server was asked. The wait is ended before this
            // test, so it does not outlast the window.
            if (IsDestroyed || IsClosing)
                return;
            // A retry goes through OnClickBuy from the start, which works because isAsking has
            // been cleared above.
            if (!isKnown)
                MessageDialogCreator.NetworkError(OnClickBuy, null);
            else if (running?.IsSame(sale) == true)
                Purchase(running);
            else
                End();
        });
    }

    void Purchase(CampaignShopData goods)
    {
        BeginWait();
        // Each BeginWait needs its EndWait: the callback does it when the store reports a result,
        // the last line when Purchase returns false. Results not named here only end the wait.
        if (!StoreManager.Instance.Purchase(goods.ProductID, goods.Title, (result, transaction) =>
            {
                EndWait();
                if (result == StoreManager.Result.Success)
                {
                    SendLog(goods);
                    ItemArrival.Show(goods.Contents.Items);
                    // With the controller's sale gone, UICampaignShopButton finds no time left and
                    // hides itself.
                    Controller?.EndCampaignShop();
                    Close();
                }
                else if (result == StoreManager.Result.SyncError)
                    MessageDialogCreator.SyncSaveData(TaviMarket.BackToTitle, nameof(UICampaignShop));
                else if (result == StoreManager.Result.Failed && transaction.Length == 0 && goods.TimeLeft == TimeSpan.Zero)
                    End();
                else if (result == StoreManager.Result.Failed)
                    // It may be paid already, and then it still arrives, whatever the sale does.
                    MessageDialogCreator.PaymentError(() => Purchase(goods), null);
            }))
            EndWait();
    }

    /// <summary>
    /// The log gets the whole minutes since the sale began: opened at 10:00:00 and bought at
    /// 11:30:40 gives 90.
    /// </summary>
    static void SendLog(CampaignShopData goods)
    {
        var store = StoreManager.Instance;
        ParameterManager.Instance.GameParameter.EtcParameter.IncrementUseCampaignCount();
        LogEventManager.Instance.BuyCoinLogEvent(goods.Title, ChargeGods.None, goods.ProductID,
            store.PurchasePriceFromValue(goods.ProductID),
            (int)(TimeManager.Instance.ServerUTCTime() - goods.OpenedDate).TotalMinutes, store.GetCurrencyCode(goods.ProductID));
        UserAttributeManager.Instance.UpdateCampaign();
        goods.Contents.NoteBoosters();
    }
}
