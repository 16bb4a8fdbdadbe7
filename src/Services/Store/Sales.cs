using System.Globalization;
using Tavi.Services.Cloud;

namespace Tavi.Services.Store;

/// <summary>
/// On every other weekend one of the shop's sets costs half as much, once for everybody. Whoever has only just begun to play is left in
/// peace.
/// </summary>
sealed class Sales(Database database, CloudSaves saves, TimeProvider clock)
{
    const int FirstStage = 15, DaysBetween = 14;

    static readonly DateTimeOffset FirstBeginning = new(2026, 1, 3, 0, 0, 0, TimeSpan.Zero);

    static readonly TimeSpan Lasting = TimeSpan.FromHours(48);

    static readonly Offer[] Offers =
    [
        new("garden_set", "garden_sale", ("週末のガーデンセール", "コインとアイテムが、週末だけ半額です。"),
            ("Garden weekend", "Coins and boosters at half price, this weekend only.")),
        new("detective_set", "detective_sale", ("週末の探偵セール", "長い捜査に欠かせないものが、週末だけ半額です。"),
            ("Detective’s weekend", "Everything a long case needs, at half price, this weekend only."))
    ];

    /// <param name="Product">What it is otherwise sold as.</param>
    /// <param name="Reduced">The same for less.</param>
    sealed record Offer(string Product, string Reduced, params (string Name, string Text)[] Words);

    sealed record Sale(string Id, DateTimeOffset Ends, Offer Offer);

    /// <summary>The sale of these days.</summary>
    Sale? Current
    {
        get
        {
            var now = clock.GetUtcNow();
            var number = (int)Math.Floor((now - FirstBeginning).TotalDays / DaysBetween);
            var begins = FirstBeginning.AddDays(DaysBetween * number);
            return number >= 0 && now < begins + Lasting
                ? new Sale(begins.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture), begins + Lasting, Offers[number % Offers.Length])
                : null;
        }
    }

    /// <summary>What is offered to a player now.</summary>
    public object Get(string user, int language)
    {
        if (Current is not { } sale || saves.StageOf(user) < FirstStage || StateOf(user, sale) is { IsBought: true })
            return new { IsActive = false };
        var (offer, (name, text)) = (sale.Offer, sale.Offer.Words[language == 0 ? 0 : 1]);
        var (full, reduced) = (PurchaseService.Get(offer.Product)!, PurchaseService.Get(offer.Reduced)!);
        return new
        {
            IsActive = true,
            SaleShopItem = new
            {
                UpperID = offer.Product,
                DownerID = sale.Id,
                Name = name,
                Text = text,
                DiscountRate = 1 - reduced.Price / full.Price,
                Time = sale.Ends.ToString("yyyy-MM-dd'T'HH:mm:ss'Z'", CultureInfo.InvariantCulture),
                OpenTime = Lasting.TotalSeconds,
                SecondsLeft = (sale.Ends - clock.GetUtcNow()).TotalSeconds,
                IsCreated = StateOf(user, sale) is null,
                SaleShopProductions = new[]
                {
                    new { ProductID = full.Id, DiscountProductID = reduced.Id, ProductItems = reduced.Contents }
                }
            }
        };
    }

    /// <summary>The player has seen the offer.</summary>
    public object? MarkSeen(string user, string sale)
    {
        database.Run($"INSERT OR IGNORE INTO sales VALUES ({user}, {sale}, 0)");
        return null;
    }

    /// <summary>True when a player may order this product now, and for what is reduced it was the one time.</summary>
    public bool Take(string user, string product)
    {
        if (!Array.Exists(Offers, offer => offer.Reduced == product))
            return true;
        return Current is { } sale && sale.Offer.Reduced == product && StateOf(user, sale) is not { IsBought: true }
            && database.Run($"INSERT OR REPLACE INTO sales VALUES ({user}, {sale.Id}, 1)") > 0;
    }

    sealed record State(bool IsBought);

    State? StateOf(string user, Sale sale) =>
        database.ReadOne($"SELECT isBought FROM sales WHERE user = {user} AND sale = {sale.Id}") is long state
            ? new State(state != 0) : null;
}
