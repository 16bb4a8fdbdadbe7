using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tavi.Services.Cloud;

/// <summary>
/// Keeps a copy of each player's document, which only the player reads and writes. What the game server gives waits beside it: every copy
/// that is fetched holds it, and whoever sends one without it gets it back with it, until a document comes that says so itself. So it
/// arrives, and once, whatever answers are lost on the way.
/// </summary>
sealed class CloudSaves(Database database, Identities people, Configuration configuration, TimeProvider clock)
{
    /// <summary>The last thing given that a document holds. The game keeps it among the story's variables.</summary>
    const string LastGrant = "SERVER_GRANT";

    public const int Life = -1, PaidCoins = 6, UnlimitedLives = 7;

    /// <summary>From here on players can use all boosters.</summary>
    public const int AllBoosters = 14;

    /// <summary>So many things are remembered after they have arrived.</summary>
    const int MostGrants = 1000;

    /// <summary>A document takes several times its size while it is looked at.</summary>
    readonly SemaphoreSlim turns = new(4);

    /// <summary>
    /// What can be given: by number, where it stands in the document, and how much one of it is there. Lives count in time.
    /// </summary>
    static readonly Dictionary<int, (string Part, string Member, long Unit)[]> Items = new()
    {
        [Life] = [("heartParameter", "recoveryTime", -1)],
        [0] =
        [
            ("statusParameter", "bombNum", 1), ("statusParameter", "rainbowNum", 1), ("statusParameter", "dynamiteAndRainbowNum", 1),
            ("statusParameter", "spoonNum", 1)
        ],
        [1] = [("statusParameter", "bombNum", 1)],
        [2] = [("statusParameter", "rainbowNum", 1)],
        [3] = [("statusParameter", "dynamiteAndRainbowNum", 1)],
        [4] = [("statusParameter", "spoonNum", 1)],
        [5] = [("coinParameter", "freeCoin", 1)],
        [PaidCoins] = [("coinParameter", "payCoin", 1)]
    };

    /// <summary>
    /// What can be had without limit for a time, counted in minutes: lives and boosters. Each stands in the document by the moment of its
    /// end.
    /// </summary>
    static readonly Dictionary<int, (string Part, string Member)> Periods = new()
    {
        [UnlimitedLives] = ("heartParameter", "recoveryTime"),
        [8] = ("bombInfinityParametar", "infinityTime"),
        [9] = ("rbInfinityParametar", "infinityTime"),
        [10] = ("dynamiteAndRBInfinityParametar", "infinityTime")
    };

    public void Map(WebApplication app)
    {
        app.MapGet("/saves/{zone:int}/{shard:int}/{user}", (HttpContext context, string user) =>
            people.WhoAsks(context) != user ? Results.Unauthorized()
                : Find(user) is { } document ? Results.Text(AddGrants(user, document, TimeOf(context)), "application/json")
                : Results.NoContent());
        app.MapGet("/saves/{zone:int}/{shard:int}/{user}/saveHeader/saveCount", (HttpContext context, string user) =>
            people.WhoAsks(context) != user ? Results.Unauthorized() : Results.Json(Find(user) is { } document ? CountOf(document) : 0));
        app.MapPut("/saves/{zone:int}/{shard:int}/{user}", async (HttpContext context, string user) =>
        {
            if (people.WhoAsks(context) != user)
                return Results.Unauthorized();
            await turns.WaitAsync(context.RequestAborted);
            try
            {
                return Keep(
                    user, await new StreamReader(context.Request.Body).ReadToEndAsync(), context.Request.Headers.IfMatch, TimeOf(context));
            }
            finally
            {
                turns.Release();
            }
        });
    }

    /// <param name="known">The save count of the copy that this one builds on; whoever says nothing of that writes over any.</param>
    IResult Keep(string user, string document, string? known, DateTimeOffset now)
    {
        CountOf(document);
        return database.Together(() =>
        {
            // Two devices may send at the same moment, and an old request may have been held up on its way.
            if (!string.IsNullOrEmpty(known) && Find(user) is { } before && known != $"\"{CountOf(before)}\"")
                return Results.StatusCode(StatusCodes.Status412PreconditionFailed);
            var completed = AddGrants(user, document, now);
            database.Run($"INSERT OR REPLACE INTO saves VALUES ({user}, {document})");
            // Somebody may go back to an older save, which lacks some of what was given since.
            database.Run($"DELETE FROM given WHERE user = {user} AND number < {LastIn(document) - MostGrants}");
            return completed != document ? Results.Text(completed, "application/json") : Results.Ok();
        });
    }

    /// <summary>Gives items to the player. False when there is no document yet, or no such item.</summary>
    public bool Grant(string user, int item, int count)
    {
        if (count is < 1 or > 1_000_000 || !Items.ContainsKey(item) && !Periods.ContainsKey(item) || Find(user) is not { } document)
            return false;
        // The document may come from a time before these data began anew, and have higher numbers.
        return database.Run($"""
            INSERT INTO given SELECT {user}, 1 + MAX({LastIn(document)}, IFNULL(MAX(number), 0)), {item}, {count}
            FROM given WHERE user = {user}
            """) > 0;
    }

    /// <summary>Whoever cannot use all boosters yet gets some to keep in place of free ones: one for each half hour.</summary>
    public (int Item, int Count) Suit(string user, (int Item, int Count) given) =>
        given.Item > UnlimitedLives && StageOf(user) < AllBoosters ? (given.Item - UnlimitedLives, given.Count / 30) : given;

    /// <summary>The stage that a player has reached, as far as the copy tells.</summary>
    public int StageOf(string user) =>
        Find(user) is { } document ? (int)Math.Max(1, NumberIn(PartOf(JsonNode.Parse(document)!, "statusParameter"), "puzzleStageNo")) : 1;

    string? Find(string user) => (string?)database.ReadOne($"SELECT document FROM saves WHERE user = {user}");

    /// <summary>Moments in a document are those of the device's clock, which may be wrong by hours. The device tells what it says.</summary>
    DateTimeOffset TimeOf(HttpContext context) => context.Request.GetTypedHeaders().Date ?? clock.GetUtcNow();

    /// <param name="now">By the clock of whoever gets the document.</param>
    string AddGrants(string user, string text, DateTimeOffset now)
    {
        var document = JsonNode.Parse(text)!;
        var variables = VariablesOf(document);
        var grants = database.Read(
            $"SELECT number, item, count FROM given WHERE user = {user} AND number > {NumberIn(variables, LastGrant)} ORDER BY number");
        var hasUnlimitedLives = PartOf(document, "heartParameter")["infinity"]?.GetValue<bool>() == true;
        foreach (var grant in grants)
        {
            var (item, count) = ((int)(long)grant[1]!, (long)grant[2]!);
            variables[LastGrant] = (long)grant[0]!;
            if (Periods.TryGetValue(item, out var period))
            {
                var owner = PartOf(document, period.Part);
                // A period that runs already is prolonged; the moment at which missing lives are back is none.
                var isRunning = item != UnlimitedLives || hasUnlimitedLives;
                var start = Math.Max(now.UtcTicks, isRunning ? NumberIn(owner, period.Member) : 0);
                owner[period.Member] = start + count * TimeSpan.TicksPerMinute;
                if (item == UnlimitedLives)
                    owner["infinity"] = hasUnlimitedLives = true;
                continue;
            }
            if (item == Life)
                // The moment at which all lives are back is the end of an unlimited period, which a life must not bring nearer.
                count *= hasUnlimitedLives ? 0 : configuration.LifeTime.Ticks;
            foreach (var (part, member, unit) in Items[item])
                PartOf(document, part)[member] = NumberIn(PartOf(document, part), member) + count * unit;
        }
        return grants.Count > 0 ? document.ToJsonString() : text;
    }

    static long LastIn(string document) => NumberIn(VariablesOf(JsonNode.Parse(document)!), LastGrant);

    static JsonObject VariablesOf(JsonNode document) => PartOf(PartOf(document, "scenarioParameter"), "scenarioVariable");

    static JsonObject PartOf(JsonNode owner, string name) => (owner[name] ??= new JsonObject()).AsObject();

    static long NumberIn(JsonObject part, string member) => part[member]?.GetValue<long>() ?? 0;

    /// <exception cref="InvalidOperationException">It is no player's document.</exception>
    static int CountOf(string document)
    {
        using var parsed = JsonDocument.Parse(document);
        return parsed.RootElement.GetProperty("saveHeader").GetProperty("saveCount").GetInt32();
    }
}
