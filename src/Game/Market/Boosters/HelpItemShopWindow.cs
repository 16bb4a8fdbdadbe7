/*
 * Sells one kind of booster, or the hammer, as a pack whose size and price come from the tuning
 * values. OpenWindow makes the window, notes the kind and fills in words, picture and price; all
 * later steps go by that kind. A tap runs Sell, which hands the cost to UseCoinNum together with
 * Give. On success Give adds the pack, writes log and counters, saves and closes; when coins are
 * short, Sell opens the coin shop instead.
 */
using System.Globalization;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Market;

/// <summary>Sells a pack of boosters or hammers for coins.</summary>
[Template("Resident/Market/HelpItemShop")]
public sealed class HelpItemShopWindow : ClosingWindow
{
    /// <summary>By <see cref="SellType"/>: how texts and tuning values call them.</summary>
    static readonly string[] Names = ["HUMMER", "BOMB", "RAINBOWSTAR", "DYNAMITE_AND_RAINBOWSTAR"];

    [Part("Title")] readonly Text title = null!;
    [Part("Words")] readonly Text body = null!;
    [Part("Picture")] readonly SpriteVariationControl picture = null!;
    [Part("PackCount")] readonly Text count = null!;
    [Part("Price")] readonly Text price = null!;
    [Part("Button_Buy")] readonly Button buy = null!;

    SellType type;

    static ParameterManager Player => ParameterManager.Instance;

    /// <summary>
    /// Only the hammer is matched by name. The boosters are cast by number, here and below, so
    /// their numbers in SellType have to agree with those in ItemType, ChargeGods and BoosterType.
    /// </summary>
    ItemType Item => type == SellType.Hammer ? ItemType.Hammer : (ItemType)type;

    public static HelpItemShopWindow? OpenWindow(SellType type, Action? closeAction = null)
    {
        if (World.Current.Make<HelpItemShopWindow>() is not { } window)
            return null;
        (window.type, window.Closed) = (type, closeAction);
        // The kind has to be set before this, since GetItemCount and GetPrice build their keys
        // from it.
        window.title.Words = TextManager.Instance.GetText("ITEMSHOP_TITLE_" + Names[(int)type]);
        window.body.Words = TextManager.Instance.GetText("ITEMSHOP_FEATURE_" + Names[(int)type]);
        window.picture.Select((int)type);
        window.count.Words = $"×{window.GetItemCount()}";
        window.price.Words = window.GetPrice().ToString("#,0", CultureInfo.CurrentCulture);
        // A missing price comes back as int.MaxValue and fails the last test, so the button stays
        // locked, as it does for an empty pack or a negative price. A price of 0 passes.
        window.buy.IsInteractable = window.GetItemCount() > 0 && window.GetPrice() is >= 0 and < int.MaxValue;
        return window;
    }

    /// <summary>What has no price cannot be paid.</summary>
    public int GetPrice() => Player.VariableDataBase.GetNumber("BOOSTER_" + Names[(int)type], int.MaxValue);

    public int GetItemCount() => Player.VariableDataBase.GetNumber($"BOOSTER_{Names[(int)type]}_COUNT");

    protected override void OnCreate()
    {
        base.OnCreate();
        buy.Clicked.Add(Sell);
    }

    void Sell()
    {
        // A second tap finds it closing.
        if (IsClosing)
            return;
        var cost = GetPrice();
        // Items, coins and books change hands within one frame, and one save has them all.
        var answer = Player.UseCoinNum(cost, (UseCoinType)Item, Give, FluctuationType.BuyAtShop);
        // At a cost of 900 with 650 coins owned, the coin shop is told that 250 are missing.
        if (answer == CoinParameter.Result.NotHaveCoinsError)
            TaviMarket.OpenCoinShop(
                type == SellType.Hammer ? ChargeGods.Hammer : (ChargeGods)type, cost - Player.GetCoinNum());
    }

    void Give(CoinParameter.Result result)
    {
        // Any other result leaves items, counters and window as they are; Sell deals with missing
        // coins through the returned answer.
        if (result != CoinParameter.Result.Success)
            return;
        var (pack, counters, attributes) = (GetItemCount(), Player.GameParameter.EtcParameter, UserAttributeManager.Instance);
        // Of gives the pack size for the kind sold and 0 for the others: a pack of 3 bombs is
        // passed as 3, 0, 0, 0. The hammer comes last.
        Player.AddItemNum(Of(SellType.Bomb), Of(SellType.RainbowStar), Of(SellType.DynamiteAndRainbowStar), Of(SellType.Hammer),
            BoosterGetType.Purchase);
        // Read after AddItemNum, so that the stock in the log includes this pack.
        InventoryLogManager.Instance.AddItemLog(Item, pack,
            type == SellType.Hammer ? Player.GetBoosterSpoonNum() : Player.GetBoosterNum((BoosterType)type), FluctuationType.BuyAtShop);
        switch (type)
        {
            case SellType.Hammer:
                Player.TempParameter.BuyHammer++;
                counters.IncrementHammerChargeTimes();
                attributes.UpdateHammerCharge();
                break;
            case SellType.Bomb:
                counters.IncrementBooster1ChargeTimes();
                attributes.UpdateBooster1Charge();
                break;
            case SellType.RainbowStar:
                counters.IncrementBooster2ChargeTimes();
                attributes.UpdateBooster2Charge();
                break;
            case SellType.DynamiteAndRainbowStar:
                counters.IncrementBooster3ChargeTimes();
                attributes.UpdateBooster3Charge();
                break;
        }
        SaveDataManager.Instance.SaveInPlay();
        Close();

        int Of(SellType other) => other == type ? pack : 0;
    }
}
