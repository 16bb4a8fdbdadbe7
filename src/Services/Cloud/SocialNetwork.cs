using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Tavi.Services.Cloud;

/// <summary>
/// A small network: whoever plays on this machine is one account, with three friends who like the game. Its password lies with the services'
/// data, where nobody else reads it.
/// </summary>
sealed class SocialNetwork(Database database)
{
    const string Account = "1000";

    /// <summary>Mia always has her telephone at hand, Ben looks at it when he gets off the train, and Noor after work.</summary>
    public static readonly (string Id, string Name, TimeSpan AnswersAfter)[] Friends =
    [
        ("2001", "Mia Sommer", TimeSpan.FromMinutes(1)), ("2002", "Ben Okafor", TimeSpan.FromMinutes(20)),
        ("2003", "Noor Haddad", TimeSpan.FromHours(3))
    ];

    readonly ConcurrentDictionary<string, string> accessTokens = [];

    sealed record Login(string Password);

    public string Password { get; } = FindPassword(database);

    public void Map(WebApplication app)
    {
        app.Post("/social/login", async context =>
        {
            if (await context.Request.ReadFromJsonAsync<Login>(Json.AsWritten) is not { } login
                || !CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(login.Password), Encoding.UTF8.GetBytes(Password)))
                return Results.Unauthorized();
            var token = Guid.NewGuid().ToString("N");
            accessTokens[token] = Account;
            return Results.Json(new { UserID = Account, AccessToken = token }, Json.AsWritten);
        });
        app.MapGet("/social/me/friends", (HttpContext context) => IsLoggedIn(context)
            ? Results.Json(new
            {
                data = Friends.Select(static friend => new { name = friend.Name, id = friend.Id }),
                summary = new { total_count = Friends.Length }
            })
            : Results.Json(new { error = new { message = "Log in first", type = "login", code = 190 } }));
        app.MapGet("/social/{id}", static (string id) => NameOf(id) is { } name ? Results.Json(new { id, name }) : Results.NotFound());
        app.MapGet("/social/{id}/picture",
            static (string id) => NameOf(id) is null ? Results.NotFound() : Results.Bytes(Portrait.Draw(id), "image/png"));
        app.MapPost("/social/requests", (HttpContext context) => IsLoggedIn(context) ? Results.Ok() : Results.Unauthorized());
    }

    /// <summary>The account that an access token proves.</summary>
    public string? AccountOf(string accessToken) => accessTokens.GetValueOrDefault(accessToken);

    public static string? NameOf(string id) => id == Account ? "You" : Array.Find(Friends, friend => friend.Id == id).Name;

    static string FindPassword(Database database)
    {
        if (database.GetSetting("account") is { } known)
            return known;
        var drawn = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
        database.SetSetting("account", drawn);
        return drawn;
    }

    bool IsLoggedIn(HttpContext context) => context.Credential() is { } token && accessTokens.ContainsKey(token);
}
