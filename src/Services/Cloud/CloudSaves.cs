using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tavi.Services.Cloud;

/// <summary>Keeps a copy of each player's document. Only the player reads and writes it, and the game server adds what it gives.</summary>
sealed class CloudSaves(Database database, Identities people)
{
    /// <summary>What can be given: by number, the part of the document and its member.</summary>
    static readonly Dictionary<int, (string Part, string Member)[]> Items = new()
    {
        [0] = [("statusParameter", "bombNum"), ("statusParameter", "rainbowNum"), ("statusParameter", "dynamiteAndRainbowNum")],
        [1] = [("statusParameter", "bombNum")],
        [2] = [("statusParameter", "rainbowNum")],
        [3] = [("statusParameter", "dynamiteAndRainbowNum")],
        [4] = [("statusParameter", "spoonNum")],
        [5] = [("coinParameter", "freeCoin")],
        [PaidCoins] = [("coinParameter", "payCoin")]
    };

    public const int Life = -1, PaidCoins = 6;

    const long LifeTicks = 1200 * TimeSpan.TicksPerSecond;

    public void Map(WebApplication app)
    {
        app.MapGet("/saves/{zone:int}/{shard:int}/{user}", (HttpContext context, string user) =>
            people.WhoAsks(context) != user ? Results.Unauthorized() : Find(user) is { } document ? Results.Text(document, "application/json") : Results.NoContent());
        app.MapGet("/saves/{zone:int}/{shard:int}/{user}/saveHeader/saveCount", (HttpContext context, string user) =>
            people.WhoAsks(context) != user ? Results.Unauthorized() : Results.Json(Find(user) is { } document ? CountOf(document) : 0));
        app.MapPut("/saves/{zone:int}/{shard:int}/{user}", async (HttpContext context, string user) =>
        {
            if (people.WhoAsks(context) != user)
                return Results.Unauthorized();
            var document = await new StreamReader(context.Request.Body).ReadToEndAsync();
            CountOf(document);
            database.Run($"INSERT OR REPLACE INTO saves VALUES ({user}, {document})");
            return Results.Ok();
        });
    }

    public string? Find(string user) => (string?)database.ReadOne($"SELECT document FROM saves WHERE user = {user}");

    /// <summary>Adds items to the player's document. False when there is none, or the item is unknown.</summary>
    public bool Grant(string user, int item, int count)
    {
        if (count is < 1 or > 1_000_000 || Find(user) is not { } text || JsonNode.Parse(text) is not JsonObject document)
            return false;
        if (item == Life)
            Add(document, "heartParameter", "recoveryTime", -count * LifeTicks);
        else if (Items.TryGetValue(item, out var members))
            foreach (var (part, member) in members)
                Add(document, part, member, count);
        else
            return false;
        database.Run($"UPDATE saves SET document = {document.ToJsonString()} WHERE user = {user}");
        return true;
    }

    static void Add(JsonObject document, string part, string member, long count)
    {
        var owner = (JsonObject)(document[part] ??= new JsonObject());
        owner[member] = (owner[member]?.GetValue<long>() ?? 0) + count;
    }

    /// <exception cref="InvalidOperationException">It is no player's document.</exception>
    static int CountOf(string document)
    {
        using var parsed = JsonDocument.Parse(document);
        return parsed.RootElement.GetProperty("saveHeader").GetProperty("saveCount").GetInt32();
    }
}
