using System.Collections.Concurrent;

namespace Tavi.Services.Cloud;

/// <summary>A small network: whoever plays on this machine is one account, with three friends who like the game.</summary>
sealed class SocialNetwork
{
    const string Account = "1000";

    public static readonly (string Id, string Name)[] Friends = [("2001", "Mia Sommer"), ("2002", "Ben Okafor"), ("2003", "Noor Haddad")];

    readonly ConcurrentDictionary<string, string> accessTokens = [];

    public void Map(WebApplication app)
    {
        app.MapPost("/social/login", () =>
        {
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

    bool IsLoggedIn(HttpContext context) => context.Credential() is { } token && accessTokens.ContainsKey(token);
}
