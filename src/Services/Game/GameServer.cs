/*
 * Answers the game's requests over HTTP. The constructor fills a table of paths with its own
 * answers and those of Gifts, Shop and Ledger; Map then binds the routes to it. SignIn checks a
 * player's envelope, version and token, and begins a session with the key that the game sent
 * along. Later requests go through Serve, which finds that session, checks the signature with its
 * key where the endpoint asks for one, and runs the answer. Both use the same Sessions object, so
 * a player has to pass SignIn before Serve finds anything.
 */
using System.Security.Cryptography;
using System.Text.Json;
using Tavi.Services.Cloud;
using Tavi.Services.Store;

namespace Tavi.Services.Game;

/// <summary>
/// The game server. Every answer comes with code 200; its own "status" tells how it went: 200 well, 401 sign in first, 426
/// the game is too old.
/// </summary>
sealed class GameServer
{
    const int Unauthorized = 401, Upgrade = 426;

    readonly Sessions sessions;
    readonly Database database;
    readonly Identities people;
    readonly Configuration configuration;
    readonly ServiceOptions options;
    /// <summary>
    /// A path added twice throws while the constructor runs, so a clash shows at the start and not
    /// at some request.
    /// </summary>
    readonly Endpoints endpoints = new();

    public GameServer(
        Database database, Identities people, SocialNetwork network, CloudSaves saves, PurchaseService shop, Sales sales,
        Configuration configuration, ServiceOptions options)
    {
        (this.database, this.people, this.configuration, this.options) = (database, people, configuration, options);
        sessions = new Sessions(database);

        endpoints.Add("account/getutc", (_, _) => Now, signsAnswer: true);
        endpoints.Add("account/getzonetime", (_, _) => Now, signsAnswer: true);
        endpoints.Add("account/getrdbzonenumber", (user, _) => database.ReadOne($"SELECT zone FROM players WHERE id = {user}"));
        endpoints.Add("account/facebookcollaboration", (user, request) =>
        {
            var account = request.Text("FacebookID");
            if (people.AccountOf(user) != account)
                throw new Refusal(400, "This account is not linked with the player");
            // False means that a row was changed, true that no player has this id.
            return database.Run($"UPDATE players SET social = {account} WHERE id = {user}") == 0;
        }, isSigned: true);
        endpoints.Add(
            "account/facebookuncollaboration", (user, _) => database.Run($"UPDATE players SET social = NULL WHERE id = {user}") == 0);
        endpoints.Add("account/remove", Remove, isSigned: true);
        new Gifts(database, network, saves, options.Clock, options.Chance).AddTo(endpoints);
        new Shop(saves, shop, sales).AddTo(endpoints);
        new Ledger(database).AddTo(endpoints);
        endpoints.Add("information/get", (user, request) =>
            News.Get(request.Number("Language"), saves.StageOf(user), options.Clock.GetUtcNow()));
    }

    string Now => options.Clock.GetUtcNow().ToString("yyyy-MM-dd'T'HH:mm:ss'Z'");

    public void Map(WebApplication app)
    {
        app.MapGet("/v1/account/getpublickey", () => Reply(200, sessions.PublicKey));
        app.Post("/v1/account/auth", async context => SignIn(await Read<Sessions.Envelope>(context)));
        // Literal routes win over this one, so a sign-in does not get here. The table is looked up
        // with regard to case, although routing itself has none, and the body is read only once an
        // endpoint is found.
        app.MapPost("/v1/{category}/{action}", async (HttpContext context, string category, string action) =>
            endpoints.Find($"{category}/{action}") is { } endpoint
                ? Serve(endpoint, await Read<JsonElement>(context), $"{category}/{action}")
                : Results.NotFound());
    }

    IResult Serve(Endpoint endpoint, JsonElement request, string path)
    {
        Sessions.Envelope? envelope = null;
        // The envelope has to be opened before its signature can be checked: the key belongs to
        // the session, and the session is found by the user named inside.
        if (endpoint.IsSigned)
        {
            envelope = request.Deserialize<Sessions.Envelope>(Json.AsWritten) ?? throw new JsonException("There is no envelope.");
            using var inner = JsonDocument.Parse(Convert.FromBase64String(envelope.Data));
            // The document is disposed at the end of this block, and its elements with it. The
            // clone outlives it.
            request = inner.RootElement.Clone();
        }
        var user = request.Text("FireBaseID");
        if (sessions.Find(user, request.GetProperty("ProjectToken").GetString()) is not { } session)
            return Reply(Unauthorized, null, "Sign in first");
        if (envelope is not null && !Sessions.IsSignedWith(envelope, session.Key))
        {
            options.Log($"{path}: a request with a wrong signature was refused");
            return Reply(403, null, "The signature is wrong");
        }
        try
        {
            // A Refusal thrown by the answer becomes a reply with its own status and message.
            // Other exceptions leave this method.
            var data = database.Together(() => endpoint.Answer(user, request));
            return endpoint.SignsAnswer
                ? Results.Json(Sessions.Sign(new { status = 200, message = "", data }, session.Key), Json.AsWritten)
                : Reply(200, data);
        }
        catch (Refusal refusal)
        {
            return Reply(refusal.Status, null, refusal.Message);
        }
    }

    /// <summary>Signs a person in whom the identity service vouches for. Whoever is new gets an account.</summary>
    IResult SignIn(Sessions.Envelope envelope)
    {
        using var inner = JsonDocument.Parse(Convert.FromBase64String(envelope.Data));
        var request = inner.RootElement;
        byte[] key;
        try
        {
            key = sessions.ReadKey(request.Text("Salt"));
        }
        catch (CryptographicException)
        {
            return Refuse("its key was not meant for this server");
        }
        if (!Sessions.IsSignedWith(envelope, key))
            return Refuse("its signature is wrong");
        if (request.Number("AppVersion") < configuration.OldestAppVersion)
            return Reply(Upgrade, null, "There is a newer version");
        var user = request.Text("FireBaseID");
        if (user.Length == 0 || people.Redeem(request.Text("UserToken")) != user)
            return Refuse("its token is not valid for this player");
        // For a known player the insert is ignored and changes no row, so the right side is not
        // run, and the welcome presents come only with a new account. A negative zone is stored as
        // 0.
        database.Together(() =>
            database.Run($"INSERT OR IGNORE INTO players VALUES ({user}, {Math.Max(0, request.Number("RDBZoneNumber"))}, NULL, NULL)") > 0
                && Gifts.Welcome(database, user, options.Clock));
        // Signed with the key from this very request, which the game already holds, so it can
        // check the answer before it uses the token.
        return Results.Json(Sessions.Sign(new { status = 200, message = "", data = sessions.Begin(user, key).Token }, key), Json.AsWritten);

        IResult Refuse(string why)
        {
            options.Log($"A sign-in was refused: {why}");
            return Reply(403, null, "The sign-in was refused");
        }
    }

    object? Remove(string user, JsonElement request)
    {
        if (request.Text("Confirmation") != "delete")
            throw new Refusal(400, "Not confirmed");
        // The cast gives the list its type and keeps each user id as an argument, apart from the
        // SQL text.
        foreach (var statement in (FormattableString[])[
            $"DELETE FROM players WHERE id = {user}", $"DELETE FROM saves WHERE user = {user}", $"DELETE FROM given WHERE user = {user}",
            $"DELETE FROM gifts WHERE user = {user}", $"DELETE FROM ledger WHERE user = {user}", $"DELETE FROM hearts WHERE user = {user}",
            $"DELETE FROM sales WHERE user = {user}",
            $"DELETE FROM documents WHERE person = {user}"])
            database.Run(statement);
        sessions.End(user);
        return null;
    }

    /// <summary>
    /// The throw is for a body that is the JSON word null, read as an envelope. As a JsonElement,
    /// null is a value and passes; an empty body already fails in the deserializer.
    /// </summary>
    static async Task<T> Read<T>(HttpContext context) =>
        await JsonSerializer.DeserializeAsync<T>(context.Request.Body, Json.AsWritten) ?? throw new JsonException("There is no body.");

    static IResult Reply(int status, object? data, string message = "") => Results.Json(new { status, message, data }, Json.AsWritten);
}
