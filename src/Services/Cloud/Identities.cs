using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Tavi.Services.Cloud;

/// <summary>
/// Knows who somebody is. A person is made without being asked for anything, and shows itself with a secret from then on; what others get
/// to see is a token that holds once and for a short time.
/// </summary>
sealed class Identities(Database database, SocialNetwork network)
{
    static readonly TimeSpan TokenLife = TimeSpan.FromMinutes(5);

    readonly ConcurrentDictionary<string, (string Person, DateTime Until)> tokens = [];

    public sealed record Credential(string UserID, string Secret);

    sealed record SocialCredential(string AccessToken);

    public void Map(WebApplication app)
    {
        // Only the games of this machine's player: others could fill the disk, and web pages can send such a request as well.
        app.MapPost("/identity/create", (HttpContext context) =>
            network.IsPassword(context.Credential()) ? Results.Json(Make(null), Json.AsWritten) : Results.Unauthorized());
        app.MapPost("/identity/token", (HttpContext context) =>
            WhoAsks(context) is { } person ? Results.Json(new { Token = MakeToken(person) }, Json.AsWritten) : Results.Unauthorized());
        app.Post("/identity/link", async context =>
        {
            if (WhoAsks(context) is not { } person || await ReadAccount(context) is not { } account)
                return Results.Unauthorized();
            if (database.ReadOne($"SELECT id FROM people WHERE social = {account}") is string other && other != person)
                return Results.Json(ProgressOf(other), Json.AsWritten, statusCode: StatusCodes.Status409Conflict);
            database.Run($"UPDATE people SET social = {account} WHERE id = {person}");
            return Results.Ok();
        });
        app.MapPost("/identity/unlink", (HttpContext context) =>
        {
            if (WhoAsks(context) is not { } person)
                return Results.Unauthorized();
            database.Run($"UPDATE people SET social = NULL WHERE id = {person}");
            return Results.Ok();
        });
        app.Post("/identity/social", async context =>
        {
            if (await ReadAccount(context) is not { } account)
                return Results.Unauthorized();
            if (database.ReadOne($"SELECT id FROM people WHERE social = {account}") is not string person)
                return Results.Json(Make(account), Json.AsWritten);
            // Another device: it shows itself with a secret of its own from now on.
            var secret = MakeSecret();
            database.Run($"UPDATE people SET secret = secret || ' ' || {Hash(secret)} WHERE id = {person}");
            return Results.Json(new Credential(person, secret), Json.AsWritten);
        });
    }

    /// <summary>How far somebody has come, so that whoever links the account knows what it holds.</summary>
    object ProgressOf(string person)
    {
        if (database.ReadOne($"SELECT document FROM saves WHERE user = {person}") is not string text)
            return new { Stage = 0 };
        using var document = JsonDocument.Parse(text);
        var save = document.RootElement;
        var (story, coins) = (save.GetProperty("scenarioParameter"), save.GetProperty("coinParameter"));
        return new
        {
            Stage = save.GetProperty("statusParameter").GetProperty("puzzleStageNo").GetInt32(),
            Casefile = story.GetProperty("scenarioFile").GetInt32(),
            Episode = story.GetProperty("scenarioEpisode").GetInt32(),
            IsStoryDone = story.GetProperty("isStopProgress").GetBoolean(),
            Coins = coins.GetProperty("freeCoin").GetInt64() + coins.GetProperty("payCoin").GetInt64(),
            SavedAt = save.GetProperty("saveHeader").TryGetProperty("savedAt", out var time) ? time.GetString() : null
        };
    }

    /// <summary>The person whose secret comes with a request.</summary>
    public string? WhoAsks(HttpContext context) => WhoIs(context.Credential());

    public string? WhoIs(string? credential)
    {
        if (credential?.Split(':') is not [var person, var secret])
            return null;
        return database.ReadOne($"SELECT secret FROM people WHERE id = {person}") is string known
            && known.Split(' ')
                .Any(hash => CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(hash), Encoding.ASCII.GetBytes(Hash(secret))))
            ? person
            : null;
    }

    /// <summary>The account of the social network that is linked with a person.</summary>
    public string? AccountOf(string person) => database.ReadOne($"SELECT social FROM people WHERE id = {person}") as string;

    /// <summary>Whom a token stands for. It is used up.</summary>
    public string? Redeem(string token) => tokens.TryRemove(token, out var held) && held.Until > DateTime.UtcNow ? held.Person : null;

    Credential Make(string? account)
    {
        var person = new Credential(
            Convert.ToBase64String(RandomNumberGenerator.GetBytes(21)).Replace('+', 'a').Replace('/', 'b'), MakeSecret());
        database.Run($"INSERT INTO people VALUES ({person.UserID}, {Hash(person.Secret)}, {account})");
        return person;
    }

    string MakeToken(string person)
    {
        foreach (var (old, held) in tokens)
            if (held.Until < DateTime.UtcNow)
                tokens.TryRemove(old, out _);
        var token = MakeSecret();
        tokens[token] = (person, DateTime.UtcNow + TokenLife);
        return token;
    }

    async Task<string?> ReadAccount(HttpContext context) =>
        await context.Request.ReadFromJsonAsync<SocialCredential>(Json.AsWritten) is { } credential
            ? network.AccountOf(credential.AccessToken)
            : null;

    static string MakeSecret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));

    static string Hash(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
