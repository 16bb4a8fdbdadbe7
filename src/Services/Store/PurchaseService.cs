using Tavi.Services.Cloud;

namespace Tavi.Services.Store;

/// <summary>Sells coins for no money at all. A purchase stays open until the game has confirmed it, as in any shop.</summary>
sealed class PurchaseService(Database database, Identities people)
{
    /// <param name="Items">What it gives: item and number.</param>
    public sealed record Product(
        string Id, string English, string Japanese, decimal Price, string Picture, bool IsBest, params (int Item, int Count)[] Items)
    {
        /// <summary>The name under which the store knows it.</summary>
        public string StoreId => "tavi." + Id;
    }

    public static readonly Product[] Products =
    [
        new("garden_set", "Gardener's basket", "ガーデナーのバスケット", 4.99m,
            "Common/Images/Coins", true, (CloudSaves.PaidCoins, 3000), (1, 3), (2, 3), (4, 3)),
        new("coins_500", "A handful of coins", "ひとにぎりのコイン", 0.99m, "Common/Images/Coin", false, (CloudSaves.PaidCoins, 500)),
        new("coins_1100", "A pot of coins", "つぼいっぱいのコイン", 1.99m, "Common/Images/Coins", false, (CloudSaves.PaidCoins, 1100)),
        new("coins_3000", "A barrow of coins", "手押し車のコイン", 4.99m, "Common/Images/Coins", false, (CloudSaves.PaidCoins, 3000)),
        new("coins_6500", "A chest of coins", "宝箱のコイン", 9.99m, "Common/Images/Coins", false, (CloudSaves.PaidCoins, 6500))
    ];

    /// <param name="Transaction">An id that the game has drawn: an order that comes twice is one purchase.</param>
    sealed record Order(string Transaction, string Product);

    sealed record Receipt(string Transaction);

    public void Map(WebApplication app)
    {
        app.MapGet("/store/products", static () => Results.Json(Products.Select(static product => new
        {
            Id = product.StoreId, Price = product.Price, PriceText = $"${product.Price}", Currency = "USD"
        }), Json.AsWritten));
        app.Post("/store/buy", async context =>
        {
            if (people.WhoAsks(context) is not { } person)
                return Results.Unauthorized();
            var order = await context.Request.ReadFromJsonAsync<Order>(Json.AsWritten);
            if (Array.Find(Products, product => product.StoreId == order?.Product) is not { } bought)
                return Results.NotFound();
            if (!Guid.TryParseExact(order!.Transaction, "D", out _))
                return Results.BadRequest();
            database.Run($"INSERT OR IGNORE INTO purchases VALUES ({order.Transaction}, {person}, {bought.Id}, 0, 0)");
            return Find(person, order.Transaction) is null ? Results.Conflict() : Results.Ok();
        });
        app.MapGet("/store/open", (HttpContext context) => people.WhoAsks(context) is { } person
            ? Results.Json(database.Read($"SELECT id, product FROM purchases WHERE person = {person} AND isConfirmed = 0 ORDER BY rowid")
                .Select(static row => new
                {
                    Transaction = row[0], Product = Array.Find(Products, product => product.Id == (string?)row[1])?.StoreId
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

    /// <summary>What a receipt entitles its buyer to; none for a receipt of somebody else, or one that was never written here.</summary>
    public (Product Product, bool IsGranted)? Find(string person, string transaction) =>
        database.Read($"SELECT product, isGranted FROM purchases WHERE id = {transaction} AND person = {person}")
            is [[string id, long granted]]
        && Array.Find(Products, product => product.Id == id) is { } product ? (product, granted != 0) : null;

    public void MarkGranted(string transaction) => database.Run($"UPDATE purchases SET isGranted = 1 WHERE id = {transaction}");
}
