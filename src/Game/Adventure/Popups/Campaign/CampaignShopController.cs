using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;
using Tavi.Store;

namespace Tavi.Adventure;

/// <summary>Knows the sale that runs for this player. A new one shows itself, and again on the first arrival of each day.</summary>
public sealed class CampaignShopController(AdventureManager hub) : IAdventureStartPopup
{
    public CampaignShopData? CampaignShopData { get; private set; }

    /// <summary>Asks the server for the sale.</summary>
    /// <param name="answered">Told whether that worked, and the sale if there is one.</param>
    public void CheckCampaignShop(Action<bool, CampaignShopData?>? answered = null) => WebAccessor.Instance.Shop.GetSaleShop(reply =>
    {
        var store = StoreManager.Instance;
        var isKnown = reply is { IsSuccess: true, Data: not null } && store.State == StoreListenerState.Initialized;
        if (isKnown)
        {
            CampaignShopData = reply!.Data is { IsActive: true, SaleShopItem: { } item } ? CampaignShopData.From(item) : null;
            if (CampaignShopData is { } sale)
                Announce(sale, reply.Data!.SaleShopItem!.IsCreated);
        }
        else if (store.State != StoreListenerState.Initialized)
            store.Initialize();
        answered?.Invoke(isKnown, CampaignShopData);
    });

    /// <summary>The player has bought it: it is sold once.</summary>
    public void EndCampaignShop() => CampaignShopData = null;

    void Announce(CampaignShopData sale, bool isNew)
    {
        var device = ParameterManager.Instance.LocalParameter;
        if (isNew)
            WebAccessor.Instance.Shop.OpenedSaleShop(sale.UpperID, sale.DownerID, static _ => { });
        if (!isNew && !device.CampaignNotificationToday)
            return;
        device.CampaignNotificationToday = false;
        device.SaveInPlay();
        hub.Gate.EntryAdventureStartPopup(this);
    }

    // ---- on arrival

    public bool IsPopup() => true;

    /// <summary>It may have ended while other windows came first.</summary>
    public void DoPopup()
    {
        if (CampaignShopData is { TimeLeft: var left } && left > TimeSpan.Zero)
            hub.UI?.PopupUI.Open(ePopupUIType.CampaignShop);
    }

    public bool IsPopupEnd() => hub.UI?.PopupUI.IsActiveObject(ePopupUIType.CampaignShop) != true;

    public AdventureStartPopupPriority GetPriority() => AdventureStartPopupPriority.CampaignShop;
}
