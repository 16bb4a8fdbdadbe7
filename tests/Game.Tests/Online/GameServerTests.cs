/*
 * Starts the real services on a temporary folder and a manual clock, then sends them raw HTTP
 * requests, both proper and forged. A test usually creates a person, trades the person's secret
 * for a token and signs in with a salt of its own choosing; that salt then serves as the signing
 * key of the session. The sign-in reply carries the project token that later requests must show.
 * The helpers at the end hold these steps, and their order matters because each needs the result
 * of the one before. Two tests open the database directly, without the services.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Net.Http.Json;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tavi.Engine;
using Tavi.Online;
using Tavi.Services;
using Tavi.Services.Game;

namespace Tavi.Tests.Online;

/// <summary>Talks to the services as somebody might who is not the game.</summary>
public sealed class GameServerTests : IAsyncLifetime
{
    readonly Folder folder = new();
    /// <summary>
    /// Moves when a test advances it, so days can pass without waiting.
    /// </summary>
    readonly ManualTime time = new(new DateTimeOffset(2026, 5, 10, 12, 0, 0, TimeSpan.Zero));
    readonly List<string> log = [];
    /// <summary>
    /// Skips any system proxy, as the services run on this machine. ExpectContinue lets the server
    /// refuse a large body before it is sent, so the 413 answer is not lost in a broken upload.
    /// </summary>
    readonly HttpClient client = new(new SocketsHttpHandler { UseProxy = false }) { DefaultRequestHeaders = { ExpectContinue = true } };
    /// <summary>
    /// Set by InitializeAsync, which xUnit awaits before the test body runs.
    /// </summary>
    ServiceHost services = null!;

    sealed record Person(string UserID, string Secret);

    public async Task InitializeAsync()
    {
        services = await TestServices.Start(new ServiceOptions(folder.Path, folder.Path) { Log = log.Add, Clock = time });
        client.BaseAddress = new Uri(services.Address);
    }

    /// <summary>
    /// The services stop first because their database lies in the folder that is removed last.
    /// </summary>
    public async Task DisposeAsync()
    {
        await services.DisposeAsync();
        client.Dispose();
        folder.Dispose();
    }

    [Theory]
    [InlineData("", 200)]
    [InlineData("signature", 403)]
    [InlineData("server key", 403)]
    [InlineData("player", 403)]
    [InlineData("replay", 403)]
    [InlineData("version", 426)]
    public async Task Only_a_genuine_sign_in_is_taken(string forged, int status)
    {
        var (me, other) = (await NewPerson(), await NewPerson());
        var (token, salt) = (await TokenOf(me), Guid.NewGuid().ToString());
        // Spends the token once, so that the sign-in below is its second use. The salt differs, so
        // the refusal depends on the token alone.
        if (forged == "replay")
            Assert.Equal(200, await SignIn(me.UserID, token, "an older key", forged: ""));
        // SignIn reports version 98, so a minimum of 99 turns it away.
        if (forged == "version")
            services.Configuration.OldestAppVersion = 99;
        Assert.Equal(status, await SignIn(forged == "player" ? other.UserID : me.UserID, token, salt, forged));
        // Refusals with 403 leave one line in the log; a success or an outdated version leaves
        // none.
        Assert.Equal(status == 403 ? 1 : 0, log.Count);
        Assert.DoesNotContain(log, line => line.Contains(me.UserID) || line.Contains(token) || line.Contains(salt));
    }

    [Theory]
    [InlineData(true, "localhost", HttpStatusCode.OK)]
    [InlineData(false, "localhost", HttpStatusCode.Unauthorized)]
    [InlineData(true, "a-page-in-a-browser.example", HttpStatusCode.MisdirectedRequest)]
    public async Task Only_this_machines_player_opens_the_account(bool isKnown, string host, HttpStatusCode expected)
    {
        // The part of the entrance address after # is the password, which NewPerson also sends as
        // its bearer value.
        var password = isKnown ? services.Entrance.Split('#')[1] : "guessed";
        // A foreign host name is refused even with the right password. The default serializer
        // options keep the member name "Password" as written, where JsonContent would otherwise
        // send it in camel case.
        using var login = new HttpRequestMessage(HttpMethod.Post, "/social/login")
        {
            Headers = { Host = host }, Content = JsonContent.Create(new { Password = password }, options: JsonSerializerOptions.Default)
        };
        Assert.Equal(expected, (await client.SendAsync(login)).StatusCode);
    }

    [Fact]
    public async Task Each_change_of_coins_is_counted_once_and_only_from_its_owner()
    {
        var (me, salt) = (await NewPerson(), "the key of this session");
        var granted = "";
        // The callback receives the project token out of the verified reply.
        Assert.Equal(200, await SignIn(me.UserID, await TokenOf(me), salt, "", token => granted = token));
        var request = JsonSerializer.Serialize(new
        {
            FireBaseID = me.UserID,
            ProjectToken = granted,
            ConsumeItems = new[]
            {
                new { SequenceID = "a", ConsumeMoney = "5", Comment = "" }, new { SequenceID = "b", ConsumeMoney = "7", Comment = "" }
            }
        });
        // The same request is sent twice, as after a lost answer. Both are accepted, but the
        // sequence IDs a and b are entered once.
        Assert.Equal(200, await Post("vc/consumemoney", SignResult.Sign(request, salt)));
        Assert.Equal(200, await Post("vc/consumemoney", SignResult.Sign(request, salt)));
        // Sequence ID c would add a third entry, but the signature does not fit the session's key.
        Assert.Equal(403, await Post("vc/consumemoney", SignResult.Sign(request.Replace("\"a\"", "\"c\""), "another key")));
        // The signature is right here and the project token is wrong, which gives 401 instead of
        // 403.
        Assert.Equal(401, await Post("vc/consumemoney", SignResult.Sign(request.Replace(granted, "guessed"), salt)));
        using var database = new Database(folder["services.db"]);
        // Two entries remain after four requests: a and b, each counted once.
        Assert.Equal(2L, database.ReadOne($"SELECT COUNT(*) FROM ledger"));
    }

    [Fact]
    public async Task What_is_given_arrives_once_whatever_answers_are_lost()
    {
        var (me, token) = (await NewPerson(), "");
        await SignIn(me.UserID, await TokenOf(me), "the key", "", granted => token = granted);
        // Other services have given something before; these know nothing of it.
        const string Document = """
            {"saveHeader":{"saveCount":1},"coinParameter":{"freeCoin":7},
             "scenarioParameter":{"scenarioVariable":{"SERVER_GRANT":2000000000}}}
            """;
        await Save(me, Document);
        var gift = (await Ask("gift/list", new { Language = 1, RequestMaxCount = 1 }))["Items"]![0]!;
        const string Stamp = "20260510120000";
        // The gift is expected to be coins, so its count is added to the 7 in the document.
        var expected = 7 + (int)gift["ItemCount"]!;
        // Repeating both requests with the same gift and the same time stamp must succeed again,
        // for the first answers may have been lost.
        for (var tries = 0; tries < 2; tries++)
        {
            await Ask("gift/receiveitem", new { Item = new { SUID = me.UserID, SDID = (string)gift["SDID"]! } });
            Assert.True((bool)(await Ask("gift/loginbonus", new { TimeStamp = Stamp }))["IsSuccess"]!);
        }
        // Another time stamp on the same day is a new request, not a repeat, and the day's bonus
        // is already taken.
        Assert.False((bool)(await Ask("gift/loginbonus", new { TimeStamp = "20260510120100" }))["IsSuccess"]!);

        // The game ends before it has fetched them, and sends what it had; then it fetches them, and sends that.
        await Save(me, Document);
        // What was given must be in the fetched copy although the older document was sent again
        // just before. Sending the copy back and fetching once more must change nothing, or the
        // gifts would be added twice.
        var copy = await Save(me);
        await Save(me, copy);
        Assert.Equal(copy, await Save(me));
        // Asking again with the first time stamp gives the same bonus, which tells how many coins
        // to expect. Item 5 is summed because it ends up in freeCoin.
        var bonus = (await Ask("gift/loginbonus", new { TimeStamp = Stamp }))["LoginBonusData"]!["ProductItems"]!.AsArray();
        Assert.Equal(expected + bonus.Where(static item => (int)item!["ItemID"]! == 5).Sum(static item => (int)item!["ItemNum"]!),
            (int)JsonNode.Parse(copy)!["coinParameter"]!["freeCoin"]!);

        // Adds the caller's ID and project token to the members and returns the answer's data, or
        // an empty object if there is none.
        async Task<JsonNode> Ask(string path, object members)
        {
            var request = JsonSerializer.SerializeToNode(members)!;
            (request["FireBaseID"], request["ProjectToken"]) = (me.UserID, token);
            JsonNode? data = null;
            Assert.Equal(200, await Post(path, request.ToJsonString(), taken: answer => data = answer["data"]));
            return data ?? new JsonObject();
        }
    }

    /// <summary>Boosters alone come once all of them can be used.</summary>
    [Theory]
    [InlineData(13, false)]
    [InlineData(14, true)]
    public async Task The_wheel_brings_something_else_each_day(int stage, bool hasBoosters)
    {
        var (me, token, last) = (await NewPerson(), "", "");
        await SignIn(me.UserID, await TokenOf(me), "the key", "", granted => token = granted);
        await Save(me, $$$"""{"saveHeader":{"saveCount":1},"statusParameter":{"puzzleStageNo":{{{stage}}}}}""");
        // The clock moves on after each round, so every round falls on a new day.
        for (var day = 0; day < 20; day++, time.Advance(TimeSpan.FromDays(1)))
        {
            await SignIn(me.UserID, await TokenOf(me), $"key {day}", "", granted => token = granted);
            var today = "";
            await Post("gift/loginbonus",
                $$"""{"FireBaseID":"{{me.UserID}}","ProjectToken":"{{token}}","TimeStamp":"{{time.GetUtcNow():yyyyMMddHHmmss}}"}""",
                taken: answer =>
                {
                    today = answer["data"]!["LoginBonusData"]!["ProductItems"]!.ToJsonString();
                    // Looks for a place on the wheel that holds exactly one prize, and that prize
                    // neither item 4 nor 5. At stage 13 there must be none, at stage 14 at least
                    // one.
                    Assert.Equal(hasBoosters, answer["data"]!["LoginBonusItems"]!.AsObject().Any(
                        static place => place.Value!.AsArray() is [{ } prize] && (int)prize["ItemID"]! is not (4 or 5)));
                });
            // Compares with the day before only; prizes may return after a longer gap.
            Assert.NotEqual(last, today);
            last = today;
        }
    }

    /// <summary>
    /// One part has the wrong type, and the other names the same member twice, which parsers may
    /// read differently.
    /// </summary>
    [Theory]
    [InlineData("\"heartParameter\":5")]
    [InlineData("\"heartParameter\":{},\"heartParameter\":{}")]
    public async Task A_save_that_cannot_be_right_is_refused_and_the_log_does_not_name_its_player(string part)
    {
        var me = await NewPerson();
        const string Sound = "{\"saveHeader\":{\"saveCount\":1}}";
        await Save(me, Sound);
        // The save count of 2 is newer than the stored 1, so the damaged part must be the reason
        // for the refusal. Save throws on any status that is not a success.
        await Assert.ThrowsAsync<HttpRequestException>(() => Save(me, $"{{\"saveHeader\":{{\"saveCount\":2}},{part}}}"));
        // The earlier document must still be there, character for character.
        Assert.Equal(Sound, await Save(me));
        Assert.DoesNotContain(me.UserID, Assert.Single(log));
    }

    [Theory]
    [InlineData("not JSON", HttpStatusCode.BadRequest)]
    [InlineData("[]", HttpStatusCode.BadRequest)]
    [InlineData("null", HttpStatusCode.BadRequest)]
    [InlineData("{\"Signature\":\"AAAA\"}", HttpStatusCode.BadRequest)]
    [InlineData("{\"Signature\":\"?\",\"Data\":\"?\"}", HttpStatusCode.BadRequest)]
    [InlineData(null, HttpStatusCode.RequestEntityTooLarge)]
    public async Task What_cannot_be_understood_is_refused(string? body, HttpStatusCode expected)
    {
        // A null body stands for three million spaces, which is over the size limit.
        var answer = await client.PostAsync("/v1/account/auth", new StringContent(body ?? new string(' ', 3_000_000)));
        Assert.Equal(expected, answer.StatusCode);
        // The services must still answer after a refusal.
        Assert.Equal(HttpStatusCode.OK, (await client.GetAsync("/v1/account/getpublickey")).StatusCode);
    }

    [Fact]
    public void Services_whose_data_are_damaged_anywhere_begin_anew()
    {
        var file = folder["damaged.db"];
        // The values stand in the SQL without quotes because they are passed as parameters, not
        // pasted into the text. The long document spreads over many pages, and the block closes
        // the database before its bytes are read.
        using (var before = Database.Open(file, log.Add))
            before.Run($"INSERT INTO saves VALUES ({"me"}, {new string('a', 50_000)})");
        var bytes = File.ReadAllBytes(file);
        // Keeps the first 4096 bytes, where SQLite has its header, so the file still looks like a
        // database and the damage lies deeper.
        bytes.AsSpan(4096).Clear();
        File.WriteAllBytes(file, bytes);
        using var after = Database.Open(file, log.Add);
        // The query itself must work, so the saves table exists again but holds no row. The one
        // log line comes from the second opening.
        Assert.Null(after.ReadOne($"SELECT document FROM saves"));
        Assert.Single(log);
    }

    [Fact]
    public void A_key_that_could_not_be_kept_is_drawn_again()
    {
        using var database = new Database(folder["full.db"]);
        var sessions = new Sessions(database);
        // Makes SQLite refuse writes, so the new key cannot be stored. The failure must not be
        // remembered: once writing works, the same Sessions object gives a key.
        database.Run($"PRAGMA query_only = 1");
        Assert.ThrowsAny<Exception>(() => sessions.PublicKey);
        database.Run($"PRAGMA query_only = 0");
        Assert.NotNull(sessions.PublicKey);
    }

    async Task<Person> NewPerson()
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, "/identity/create")
        {
            Headers = { Authorization = new AuthenticationHeaderValue("Bearer", services.Entrance.Split('#')[1]) }
        };
        return (await (await client.SendAsync(request)).Content.ReadFromJsonAsync<Person>())!;
    }

    /// <summary>
    /// Trades the person's secret for a token. Fetch a new one for each sign-in, as a token is
    /// taken once.
    /// </summary>
    async Task<string> TokenOf(Person person)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, "/identity/token")
        {
            Headers = { { "Authorization", $"Bearer {person.UserID}:{person.Secret}" } }
        };
        return (string)(await (await client.SendAsync(request)).Content.ReadFromJsonAsync<JsonNode>())!["Token"]!;
    }

    /// <summary>
    /// Encrypts the salt with the server's public key and signs the request with the salt itself,
    /// so the server must decrypt before it can check. "server key" encrypts for a key the server
    /// does not have, and "signature" signs with something other than the salt.
    /// </summary>
    async Task<int> SignIn(string user, string token, string salt, string forged, Action<string>? granted = null)
    {
        var known = (await client.GetFromJsonAsync<JsonNode>("/v1/account/getpublickey"))!["data"]!;
        using var key = forged == "server key"
            ? RSA.Create(2048)
            : RSA.Create(new RSAParameters { Modulus = Convert.FromBase64String((string)known["Module"]!), Exponent = [1, 0, 1] });
        var request = JsonSerializer.Serialize(new
        {
            FireBaseID = user,
            UserToken = token,
            RDBZoneNumber = 0,
            AppVersion = 98, // newer than any release
            Salt = Convert.ToBase64String(key.Encrypt(Encoding.UTF8.GetBytes(salt), RSAEncryptionPadding.Pkcs1))
        });
        return await Post("account/auth", SignResult.Sign(request, forged == "signature" ? "guessed" : salt), answer =>
        {
            // Runs when the answer has no status of its own, which means it came in a signed
            // envelope. It must verify under the salt, proving that the server could decrypt it.
            var signed = new SignResult(answer.ToJsonString());
            Assert.True(signed.Verify(salt));
            var reply = JsonNode.Parse(signed.JSONData)!;
            granted?.Invoke((string)reply["data"]!);
            return reply;
        });
    }

    /// <summary>Sends the player's document, if there is one, or fetches it.</summary>
    async Task<string> Save(Person person, string? document = null)
    {
        // Throws HttpRequestException when refused, which tests use to detect a rejected document.
        using var request = new HttpRequestMessage(document is null ? HttpMethod.Get : HttpMethod.Put, $"/saves/0/0/{person.UserID}")
        {
            Headers = { { "Authorization", $"Bearer {person.UserID}:{person.Secret}" } },
            Content = document is null ? null : new StringContent(document)
        };
        return await (await client.SendAsync(request)).EnsureSuccessStatusCode().Content.ReadAsStringAsync();
    }

    /// <summary>The answer's own status.</summary>
    async Task<int> Post(string path, string json, Func<JsonNode, JsonNode>? open = null, Action<JsonNode>? taken = null)
    {
        var answer = await (await client.PostAsync("/v1/" + path, new StringContent(json, Encoding.UTF8, "application/json"))).Content
            .ReadFromJsonAsync<JsonNode>();
        taken?.Invoke(answer!);
        // Reads the status from the body, not from HTTP. A signed answer has none on the outside,
        // so it is opened first.
        return (int)(answer!["status"] is null && open is not null ? open(answer) : answer)["status"]!;
    }
}
