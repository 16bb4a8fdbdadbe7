using Tavi.Services.Cloud;

namespace Tavi.Services.Store;

/// <summary>Sells coins for no money at all. A purchase stays open until the game has confirmed it, as in any shop.</summary>
sealed class PurchaseService(Database database, Identities people, Sales sales)
{
    /// <summary>Dynamite and star without limit, for so many minutes.</summary>
    const int FreeDynamite = 10;

    const string Heap = "Common/Images/Reward/Coins";

    /// <param name="Badge">What its badge says: 1 best value, 2 most loved; 0 without one.</param>
    /// <param name="Items">What it gives: item and number.</param>
    public sealed record Product(
        string Id, string English, string Japanese, decimal Price, int Yen, string Picture, int Badge, params (int Item, int Count)[] Items)
    {
        /// <summary>The name under which the store knows it.</summary>
        public string StoreId => "tavi." + Id;

        /// <summary>What it gives, as the game reads it.</summary>
        public IEnumerable<object> Contents => Items.Select(static given => new { ItemID = given.Item, ItemNum = given.Count });
    }

    /// <summary>What always stands in the shop.</summary>
    public static readonly Product[] Products =
    [
        new("garden_set", "Gardener’s basket", "庭師のバスケット", 4.99m, 700, "Common/Images/Reward/Basket", 1,
            (CloudSaves.PaidCoins, 2500), (1, 3), (2, 3), (4, 3)),
        new("detective_set", "Detective’s case", "探偵のかばん", 19.99m, 3000, "Common/Images/Reward/Bag", 0,
            (CloudSaves.PaidCoins, 12000), (1, 5), (2, 5), (4, 5), (FreeDynamite, 60)),
        new("village_set", "Village fair", "村のお祭り", 39.99m, 6000, "Common/Images/Reward/ChestOpen", 0,
            (CloudSaves.PaidCoins, 28000), (1, 10), (2, 10), (4, 10), (FreeDynamite, 180)),
        new("coins_500", "A handful of coins", "ひとにぎりのコイン", 0.99m, 150, Heap + 1, 0, (CloudSaves.PaidCoins, 500)),
        new("coins_1100", "A pot of coins", "つぼいっぱいのコイン", 1.99m, 300, Heap + 2, 0, (CloudSaves.PaidCoins, 1100)),
        new("coins_3000", "A barrow of coins", "手押し車のコイン", 4.99m, 700, Heap + 3, 2, (CloudSaves.PaidCoins, 3000)),
        new("coins_6500", "A sack of coins", "袋いっぱいのコイン", 9.99m, 1500, Heap + 4, 0, (CloudSaves.PaidCoins, 6500)),
        new("coins_14000", "A chest of coins", "宝箱のコイン", 19.99m, 3000, Heap + 5, 0, (CloudSaves.PaidCoins, 14000)),
        new("coins_32000", "A cartload of coins", "荷車いっぱいのコイン", 39.99m, 6000, Heap + 6, 1, (CloudSaves.PaidCoins, 32000))
    ];

    /// <summary>With what is on sale at times.</summary>
    public static readonly Product[] All =
    [
        .. Products,
        Products[0] with { Id = "garden_sale", Price = 2.49m, Yen = 350 },
        Products[1] with { Id = "detective_sale", Price = 9.99m, Yen = 1500 }
    ];

    /// <param name="Transaction">An id that the game has drawn: an order that comes twice is one purchase.</param>
    sealed record Order(string Transaction, string Product);

    sealed record Receipt(string Transaction);

    public void Map(WebApplication app)
    {
        app.MapGet("/store/products", static (string? language) => Results.Json(All.Select(product =>
        {
            var (price, text, currency) = language == "ja_jp"
                ? (product.Yen, $"¥{product.Yen:N0}", "JPY") : (product.Price, $"${product.Price}", "USD");
            return new { Id = product.StoreId, Price = price, PriceText = text, Currency = currency };
        }), Json.AsWritten));
        app.Post("/store/buy", async context =>
        {
            if (people.WhoAsks(context) is not { } person)
                return Results.Unauthorized();
            var order = await context.Request.ReadFromJsonAsync<Order>(Json.AsWritten);
            if (Array.Find(All, product => product.StoreId == order?.Product) is not { } bought)
                return Results.NotFound();
            if (!Guid.TryParseExact(order!.Transaction, "D", out _))
                return Results.BadRequest();
            return database.Together(() => Find(person, order.Transaction) is not null || sales.Take(person, bought.Id)
                && database.Run($"INSERT OR IGNORE INTO purchases VALUES ({order.Transaction}, {person}, {bought.Id}, 0, 0)") > 0)
                ? Results.Ok() : Results.Conflict();
        });
        app.MapGet("/store/open", (HttpContext context) => people.WhoAsks(context) is { } person
            ? Results.Json(database.Read($"SELECT id, product FROM purchases WHERE person = {person} AND isConfirmed = 0 ORDER BY rowid")
                .Select(static row => new
                {
                    Transaction = row[0],
                    Product = Get((string?)row[1])?.StoreId
                }), Json.AsWritten)
            : Results.Unauthorized());
        app.Post("/store/confirm", async context =>
        {
            if (people.WhoAsks(context) is not { } person)
                return Results.Unauthorized();
            var receipt = await context.Request.ReadFromJsonAsync<Receipt>(Json.AsWritten);
            database.Run($"UPDATE purchases SET isConfirmed = 1 WHERE id = {receipt?.Transaction} AND person = {person} AND isGranted = 1");
            return Results.Ok();
        });
    }

    public static Product? Get(string? id) => Array.Find(All, product => product.Id == id);

    /// <summary>What a receipt entitles its buyer to; none for a receipt of somebody else, or one that was never written here.</summary>
    public (Product Product, bool IsGranted)? Find(string person, string transaction) =>
        database.Read($"SELECT product, isGranted FROM purchases WHERE id = {transaction} AND person = {person}")
            is [[string id, long granted]]
        && Get(id) is { } product ? (product, granted != 0) : null;

    public void MarkGranted(string transaction) => database.Run($"UPDATE purchases SET isGranted = 1 WHERE id = {transaction}");
}
