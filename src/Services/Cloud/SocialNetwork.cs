using System.Collections.Concurrent;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Tavi.Services.Cloud;

/// <summary>
/// A small network: whoever plays on this machine is one account, with three friends who like the game, and others who come to play once
/// they are invited. Its password lies with the services' data, where nobody else reads it.
/// </summary>
sealed class SocialNetwork(Database database, TimeProvider clock)
{
    const string Account = "1000";

    /// <summary>Mia always has her telephone at hand, Ben looks at it when he gets off the train, and Noor after work.</summary>
    public static readonly Friend[] Friends =
    [
        new("2001", "Mia Sommer", TimeSpan.FromMinutes(1)), new("2002", "Ben Okafor", TimeSpan.FromMinutes(20)),
        new("2003", "Noor Haddad", TimeSpan.FromHours(3))
    ];

    /// <summary>Sam tries everything at once, Yuki waits for the evening, and Greta for the weekend.</summary>
    static readonly (Friend Friend, TimeSpan JoinsAfter)[] Others =
    [
        (new("2004", "Sam Lindqvist", TimeSpan.FromMinutes(5)), TimeSpan.FromMinutes(30)),
        (new("2005", "Yuki Tanaka", TimeSpan.FromMinutes(40)), TimeSpan.FromHours(8)),
        (new("2006", "Greta Moreau", TimeSpan.FromHours(1)), TimeSpan.FromDays(2))
    ];

    /// <param name="AnswersAfter">So long a life, or a plea for one, waits for an answer.</param>
    public sealed record Friend(string Id, string Name, TimeSpan AnswersAfter);

    readonly ConcurrentDictionary<string, string> accessTokens = [];

    sealed record Login(string Password);

    public string Password { get; } = FindPassword(database);

    public void Map(WebApplication app)
    {
        app.Post("/social/login", async context =>
        {
            if (await context.Request.ReadFromJsonAsync<Login>(Json.AsWritten) is not { } login || !IsPassword(login.Password))
                return Results.Unauthorized();
            var token = Guid.NewGuid().ToString("N");
            accessTokens[token] = Account;
            return Results.Json(new { UserID = Account, AccessToken = token }, Json.AsWritten);
        });
        app.MapGet("/social/me/friends", (HttpContext context) => Tell(context, Playing));
        app.MapGet("/social/me/invitable", (HttpContext context) => Tell(context, Invitable));
        app.MapGet("/social/{id}", static (string id) => NameOf(id) is { } name ? Results.Json(new { id, name }) : Results.NotFound());
        app.MapGet("/social/{id}/picture",
            static (string id) => NameOf(id) is null ? Results.NotFound() : Results.Bytes(Portrait.Draw(id), "image/png"));
        app.Post("/social/requests", async context =>
        {
            if (!IsLoggedIn(context))
                return Results.Unauthorized();
            var request = await context.Request.ReadFromJsonAsync<JsonElement>();
            if (Words("filters").Contains("app_non_users"))
                Invite(Words("to"));
            return Results.Ok();

            string[] Words(string name) => [.. request.GetProperty(name).EnumerateArray().Select(static word => word.GetString() ?? "")];
        });
    }

    /// <summary>The friends who play, with those who have followed an invitation.</summary>
    public IReadOnlyList<Friend> Playing => [.. Friends, .. Joined];

    /// <summary>Who has followed one.</summary>
    public IEnumerable<Friend> Joined
    {
        get
        {
            var now = clock.GetUtcNow();
            foreach (var row in database.Read($"SELECT friend, joins FROM invitations ORDER BY joins"))
                if (Array.Find(Others, one => one.Friend.Id == (string)row[0]!) is { Friend: { } friend } one
                    && DateTimeOffset.Parse((string)row[1]!, CultureInfo.InvariantCulture) - now is var wait
                    // Nobody takes longer than they said: the clock was put back since.
                    && (wait <= TimeSpan.Zero || wait > one.JoinsAfter))
                    yield return friend;
        }
    }

    IReadOnlyList<Friend> Invitable
    {
        get
        {
            var invited = database.Read($"SELECT friend FROM invitations").Select(static row => (string)row[0]!).ToHashSet();
            return [.. Others.Select(static one => one.Friend).Where(friend => !invited.Contains(friend.Id))];
        }
    }

    /// <summary>Invites some, or all who do not play yet where nobody is named. Each comes in their own time.</summary>
    void Invite(string[] chosen)
    {
        foreach (var (friend, joinsAfter) in Others.Where(one => chosen.Length == 0 || chosen.Contains(one.Friend.Id)))
        {
            var joins = (clock.GetUtcNow() + joinsAfter).ToString("O", CultureInfo.InvariantCulture);
            database.Run($"INSERT OR IGNORE INTO invitations VALUES ({friend.Id}, {joins})");
        }
    }

    IResult Tell(HttpContext context, IReadOnlyList<Friend> people) => IsLoggedIn(context)
        ? Results.Json(new
        {
            data = people.Select(static friend => new { name = friend.Name, id = friend.Id }),
            summary = new { total_count = people.Count }
        })
        : Results.Json(new { error = new { message = "Log in first", type = "login", code = 190 } });

    /// <summary>The account that an access token proves.</summary>
    public string? AccountOf(string accessToken) => accessTokens.GetValueOrDefault(accessToken);

    public static string? NameOf(string id) => id == Account
        ? "You" : Friends.Concat(Others.Select(static one => one.Friend)).FirstOrDefault(friend => friend.Id == id)?.Name;

    static string FindPassword(Database database)
    {
        if (database.GetSetting("account") is { } known)
            return known;
        var drawn = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
        database.SetSetting("account", drawn);
        return drawn;
    }

    /// <summary>Whether somebody knows what only this machine's player is told.</summary>
    public bool IsPassword(string? word) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(word ?? ""), Encoding.UTF8.GetBytes(Password));

    bool IsLoggedIn(HttpContext context) => context.Credential() is { } token && accessTokens.ContainsKey(token);
}
