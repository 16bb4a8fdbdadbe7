using Tavi.Online;

namespace Tavi.Market;

/// <summary>What a product holds, summed up from the server's list. Of an item that is named twice the last number counts.</summary>
public sealed class ProductItem
{
    static readonly MarketItem[] Each = [MarketItem.Bomb, MarketItem.RainbowBlast, MarketItem.DynamiteAndRB, MarketItem.Spoon];

    readonly SortedDictionary<MarketItem, int> counts = [];

    public ProductItem(IEnumerable<GiftController.ProductItem> items)
    {
        foreach (var (id, number) in items)
            foreach (var item in (MarketItem)id switch
            {
                MarketItem.AllItem => Each,
                >= MarketItem.Bomb and <= MarketItem.InfinityDynamiteAndRainbowBlast and var one => [one],
                _ => []
            })
                counts[item] = Math.Max(0, number);
    }

    public int this[MarketItem item] => counts.GetValueOrDefault(item);

    public int Coins => this[MarketItem.FreeCoin] + this[MarketItem.PayCoin];

    /// <summary>Everything but the coins.</summary>
    public IEnumerable<(MarketItem Item, int Count)> Items => counts
        .Where(static pair => pair.Value > 0 && pair.Key is not (MarketItem.FreeCoin or MarketItem.PayCoin))
        .Select(static pair => (pair.Key, pair.Value));

    public bool IsCoinOnly => !Items.Any();

    /// <summary>Tells the reports of the boosters that came with a purchase.</summary>
    public void NoteBoosters()
    {
        var log = LogEventManager.Instance;
        log.GetItemLogEvent(LogEventType.GetBooster1, this[MarketItem.Bomb], BoosterGetType.Bonus);
        log.GetItemLogEvent(LogEventType.GetBooster2, this[MarketItem.RainbowBlast], BoosterGetType.Bonus);
        log.GetItemLogEvent(LogEventType.GetBooster3, this[MarketItem.DynamiteAndRB], BoosterGetType.Bonus);
        log.GetItemLogEvent(LogEventType.GetHummer, this[MarketItem.Spoon], BoosterGetType.Bonus);
    }
}
