/*
 * Runs the game's online code against services started for each test and checks what it makes of
 * good, damaged, late and lost answers. The constructor starts the services on the cache folder
 * and hands their entrance to the SDK, so a test begins with an initialised SDK and nobody signed
 * in. A test sets a fault for a path, makes a call and waits with Until for the callback; Told
 * wraps this for calls that answer through one callback. SignIn comes before whatever needs an
 * account, and Upload puts the player's save into the cloud for the tests that work on that copy.
 */
using System.Net;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tavi.Engine;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Services;
using Tavi.Storage;
using Tavi.Store;
using Tavi.Tests.Storage;
using Tavi.Toolkit;

namespace Tavi.Tests.Online;

/// <summary>The game's own requests against services that answer badly.</summary>
public sealed class RequestTests : StorageTest
{
    /// <summary>
    /// Started before the SDK and stopped before the base class is disposed; the services keep
    /// services.db in the world's cache folder, where some tests open it too.
    /// </summary>
    readonly ServiceHost services;

    public RequestTests()
    {
        // The start runs on a pool thread because this one blocks until it is done. The services
        // take the test's Time as their clock, so advancing Time also ages what they keep.
        services = Task.Run(() => TestServices.Start(new ServiceOptions(World.Folders.Cache, World.Folders.Cache) { Clock = Time }))
            .GetAwaiter().GetResult();
        Directory.CreateDirectory(World.Folders.Cache);
        // The entrance has to be known before the wait below, since the SDK reaches the services
        // through it.
        SDKManager.OutsideWorld = Task.FromResult(services.Entrance);
        Until(() => SDKManager.Instance.IsInitialized);
    }

    string Help => services.Address + "/help";

    [Fact]
    public void Requests_run_some_at_a_time_and_each_is_answered_once()
    {
        // Three of the six requests for the help page are held for 50 ms, so that requests overlap
        // and the limit on connections matters.
        services.Faults.Expect("/help", new Faults.Fault(Delay: TimeSpan.FromMilliseconds(50)), times: 3);
        // A success adds 1 and a failure 100, so a request answered twice would show as 2, 101 or
        // 200 instead of 1 or 100.
        var answers = new int[12];
        for (var i = 0; i < answers.Length; i++)
        {
            // The callbacks run after the loop has moved on. They need a copy of their own, for
            // they would all see i as 12 at the end and miss the array.
            var place = i;
            URIManager.Instance.GetAsync(
                i % 2 == 0 ? Help : services.Address + "/nowhere", result => answers[place] += result.IsSuccess ? 1 : 100);
        }
        // While it waits, the number of running requests must stay between none and
        // MaxConnectionCount.
        Until(() => answers.All(static count => count > 0),
            () => Assert.InRange(World.Network.Running, 0, URIManager.Instance.MaxConnectionCount));
        // Ten more frames give a second answer to the same request time to show itself.
        Run(10);
        Assert.Equal(answers.Select(static (_, i) => i % 2 == 0 ? 1 : 100), answers);
    }

    [Fact]
    public void Whoever_is_offline_reads_what_came_with_the_program_and_a_group_can_be_forgotten()
    {
        // With the network cut, the request for the help page must still be answered, as a
        // failure, while the local file is read as usual. Only the request in group 7 stays
        // silent.
        World.Network.IsCut = true;
        var told = new List<string>();
        URIManager.Instance.GetAsync(Help, _ => told.Add("forgotten"), group: 7);
        URIManager.Instance.GetAsync(Help, result => told.Add($"{result.IsSuccess}"));
        URIManager.Instance.GetLocalFileAsync(
            URLConfig.GetLocalResourcesURL("version.json"), result => told.Add(File.ReadAllText(result.TempCachePath)));
        // Cancelled before a frame has run, so the callback of group 7 must not be called at all.
        URIManager.Instance.CancelCommand(7);
        Until(() => told.Count >= 2);
        // Two answers end the wait; the extra frames would let the forgotten one appear as a
        // third.
        Run(5);
        Assert.Equal(["False", """{"AppVersion": 98}"""], told.Order());
    }

    [Fact]
    public void An_answer_that_stops_in_its_middle_is_given_up()
    {
        // The answer begins and never ends. Only the limit of 1 set below can end the request, and
        // it must do so through the callback, as a failure.
        services.Faults.Expect("/help", new Faults.Fault(GetsStuck: true));
        URIManager.Instance.TimeOut = 1;
        RequestResult? ended = null;
        URIManager.Instance.GetAsync(Help, result => ended = result);
        Until(() => ended is not null);
        Assert.False(ended!.IsSuccess);
    }

    [Fact]
    public void Only_a_change_whose_answer_is_missing_is_remembered()
    {
        Assert.True(SignIn());
        World.Network.IsCut = true;
        // A request that never left cannot have changed anything on the server, so the flag stays
        // down.
        Assert.False(IsMissing());
        World.Network.IsCut = false;
        services.Faults.Expect("/v1/gift/listcount", new Faults.Fault(LosesAnswer: true));
        // The three calls run from left to right and build on each other: the lost answer raises
        // the flag, an empty list of files leaves it raised, and a count that is answered lowers
        // it again.
        Assert.Equal((true, true, false), (IsMissing(), IsMissing(isEmpty: true), IsMissing()));

        // Makes one request, waits for its callback whatever the outcome, and reads the flag two
        // frames later.
        bool IsMissing(bool isEmpty = false)
        {
            Told<bool>(take =>
            {
                if (isEmpty)
                    URIManager.Instance.GetFilesAsync([], _ => take(true));
                else
                    WebAccessor.Instance.Gift.GetItemCount((_, _) => take(true));
            });
            Run(2);
            return Player.LocalParameter.IsSendWebRequest;
        }
    }

    /// <summary>
    /// Only the 401 ends well: the game signs in again and repeats the request, which meets no
    /// fault the second time. The answer with status 200 fails although its date is readable,
    /// because it carries no signature; the others are an error, a text cut off in the middle and
    /// an empty body.
    /// </summary>
    [Theory]
    [InlineData("{\"status\":401,\"message\":\"Sign in first\"}", true)]
    [InlineData("{\"status\":500,\"message\":\"\"}", false)]
    [InlineData("{\"status\":200,\"message\":\"\",\"data\":\"2026-05-01T00:00:00Z\"}", false)]
    [InlineData("{\"Signature\":\"AAAA\",\"Da", false)]
    [InlineData("", false)]
    public void An_answer_counts_when_it_is_whole_and_signed_and_a_lost_sign_in_is_renewed(string body, bool isGood)
    {
        Assert.True(SignIn());
        services.Faults.Expect("/v1/account/getutc", new Faults.Fault(Body: body));
        // Null means not yet answered, which keeps a failure apart from a callback that never
        // comes.
        bool? isKnown = null;
        WebAccessor.Instance.Account.GetServerUniversalTime((done, time) => isKnown = done && time.Kind == DateTimeKind.Utc);
        Until(() => isKnown is not null);
        Assert.Equal(isGood, isKnown);
    }

    /// <summary>
    /// The key lacks both fields, has an empty module, or has one that is far too short.
    /// </summary>
    [Theory]
    [InlineData("{\"status\":200,\"data\":{}}")]
    [InlineData("{\"status\":200,\"data\":{\"Module\":\"\",\"Exponent\":\"65537\"}}")]
    [InlineData("{\"status\":200,\"data\":{\"Module\":\"AQAB\",\"Exponent\":\"65537\"}}")]
    public void A_damaged_key_of_the_server_fails_one_sign_in_only(string body)
    {
        services.Faults.Expect("/v1/account/getpublickey", new Faults.Fault(Body: body));
        // The first sign-in must end with false, not with an exception or an endless wait. The
        // second asks for the key again, which works only if the damaged one was not kept.
        Assert.False(SignIn());
        Assert.True(SignIn());
    }

    [Fact]
    public void An_answer_that_names_nobody_makes_nobody()
    {
        // An answer without an identity must lead to Error. That state is not final: the login
        // inside SignIn starts over and gets a real identity.
        services.Faults.Expect("/identity/create", new Faults.Fault(Body: "{}"));
        SDKManager.Instance.Auth.Login();
        Until(() => SDKManager.Instance.Auth.UserLoginStatus != LoginStatus.NoLogin);
        Assert.Equal(LoginStatus.Error, SDKManager.Instance.Auth.UserLoginStatus);
        Assert.True(SignIn());
    }

    /// <summary>A backup program looks at the file, say.</summary>
    [Fact]
    public void Whose_identity_somebody_else_has_open_stays_who_they_are()
    {
        // Signing in first makes sure that the identity file exists and holds a known user.
        Assert.True(SignIn());
        AuthenticationSDKService next;
        // FileShare.None keeps others from opening the file. Login has to report Error at once,
        // since nothing waits here, and must not take the unreadable file for a missing one and
        // create a new user.
        using (new FileStream(Path.Combine(World.Folders.Data, "identity"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            next = new AuthenticationSDKService();
            next.Login();
            Assert.Equal(LoginStatus.Error, next.UserLoginStatus);
        }
        // The same service object tries again once the file is free; the equal UserID shows that
        // the identity was neither replaced nor overwritten.
        next.Login();
        Assert.Equal(SDKManager.Instance.Auth.UserID, next.UserID);
    }

    [Theory]
    [InlineData(-9)]
    [InlineData(9)]
    public void What_is_free_for_an_hour_is_so_on_a_device_whose_clock_is_wrong_by_hours(int hours)
    {
        // Only the device's clock is moved. The services stay on Time, so the two differ by nine
        // hours either way.
        World.DeviceTime = new ManualTime(Time.GetUtcNow().AddHours(hours));
        Assert.True(SignIn());
        Assert.Equal(SyncSaveDataManager.Result.Success, Upload());
        // The row is written straight into the services' database, and the connection is closed
        // before the download asks for it.
        using (var server = new Database(Path.Combine(World.Folders.Cache, "services.db")))
            server.Run($"INSERT INTO given VALUES ({SDKManager.Instance.Auth.UserID}, 1, 10, 60)");
        Assert.Equal(SyncSaveDataManager.Result.Success, Told<SyncSaveDataManager.Result>(take =>
            SyncSaveDataManager.Instance.DownloadSaveData(SDKManager.Instance.Auth.UserID, 0, take)));
        // The hour must be counted on the server's clock. If its end were compared with the
        // device's clock, nine hours slow would leave 600 minutes, and nine hours fast would leave
        // none.
        Assert.Equal(60, Player.GameParameter.DynamiteAndRBInfinityParametar.RemainingToInfinityTime.TotalMinutes, tolerance: 1);
    }

    /// <summary>
    /// Each body is damaged in another place. The first four leave the timeout at 8; a timeout of 9
    /// is taken even if the db_param beside it is unreadable; the last body has no timeout and ends
    /// with 60.
    /// </summary>
    [Theory]
    [InlineData("null", 8)]
    [InlineData("{\"status\":403}", 8)]
    [InlineData("{\"maintenance_time\":null}", 8)]
    [InlineData("{\"db_param\":null}", 8)]
    [InlineData("{\"timeout\":9,\"db_param\":\"{}\"}", 9)]
    [InlineData("{\"timeout\":9,\"db_param\":\"?\"}", 9)]
    [InlineData("{\"db_param\":\"?\",\"variables\":{\"variableData\":null}}", 60)]
    public void What_cannot_be_read_of_the_configuration_stays_as_it_was(string body, int timeout)
    {
        var variables = SDKManager.Instance.Variables;
        services.Faults.Expect("/configuration", new Faults.Fault(Body: body));
        variables.ForceFetch = true;
        Told<bool>(take => variables.Fetch(() => take(true)));
        // Apart from the timeout, nothing may change: no maintenance time, database number 1, zone
        // 0 and no value for the variable.
        Assert.Equal((timeout, "", 1, 0, false), (variables.Timeout, variables.MaintenanceTime,
            variables.GetDBNum(0), variables.RDBZoneNumber, variables.ChangeVariableData("VARIABLE_HEART_MAX", out _)));
    }

    [Fact]
    public void Requests_that_have_lost_the_same_sign_in_need_one_new_one()
    {
        Assert.True(SignIn());
        const string Lost = "{\"status\":401}";
        // Holds back the 401 for the gift count until the other request has already signed in
        // again.
        var isSignedInAgain = new TaskCompletionSource();
        services.Faults.Expect("/v1/account/getutc", new Faults.Fault(Body: Lost));
        services.Faults.Expect("/v1/gift/listcount", new Faults.Fault(Body: Lost, Until: isSignedInAgain.Task));
        bool? isKnown = null, isCounted = null;
        WebAccessor.Instance.Gift.GetItemCount((done, _) => isCounted = done);
        WebAccessor.Instance.Account.GetServerUniversalTime((done, _) => isKnown = done);
        Until(() => isKnown is not null);
        // Set only after the first renewal is through. If the late 401 led to another sign-in, it
        // would meet this 500 and isCounted would be false. The request must notice that the
        // sign-in is newer than its own and simply be repeated.
        services.Faults.Expect("/v1/account/auth", new Faults.Fault(Status: 500));
        isSignedInAgain.SetResult();
        Until(() => isCounted is not null);
        Assert.Equal((true, true), (isKnown, isCounted));
    }

    [Fact]
    public void A_document_in_the_cloud_belongs_to_whom_made_it()
    {
        Assert.True(SignIn());
        var (documents, key) = (new Firestore("garden"), SDKManager.Instance.Auth.Credential!);
        // The second attempt meets the document made by the first and is refused.
        Assert.Equal((true, false), (Told<bool>(Create), Told<bool>(Create)));
        Assert.True(Told<bool>(take => documents.Get("notes", "a/b", key, (isThere, _) => take(isThere))));
        // The slash in the name and the ampersand in the value have a meaning in addresses and
        // forms, so both must be escaped on the way to come back unchanged.
        Assert.True(Told<bool>(take => documents.Set("notes", "a/b", key, take, "who", "Lily & Co")));
        Assert.Equal("Lily & Co", Read(key));
        // Another credential gets no fields, although the document is there.
        Assert.Null(Read(key + "0"));

        void Create(Action<bool> take) => documents.CreateDocument("notes", "a/b", key, take);

        string? Read(string key) => Told<string?>(take =>
            documents.Get("notes", "a/b", key, (_, fields) => take(fields?["who"].GetProperty("stringValue").GetString())));
    }

    /// <summary>
    /// Each text appears in one language only, so a page in the wrong language fails. The answer is
    /// HTML and is decoded first, or escaped characters would not match.
    /// </summary>
    [Theory]
    [InlineData("help", "en_us", "How do I get new lives?")]
    [InlineData("help", "ja_jp", "ライフはどうすれば増えますか？")]
    [InlineData("terms", "en_us", "This game is yours to play")]
    [InlineData("terms", "ja_jp", "このゲームは、この端末で")]
    [InlineData("store/products", "en_us", "$0.99")]
    [InlineData("store/products", "ja_jp", "1,500")]
    public void Players_read_help_terms_and_prices_in_their_language(string page, string language, string expected) =>
        Assert.Contains(expected, Told<string>(take => URIManager.Instance.GetAsync(
            $"{services.Address}/{page}?language={language}", result => take(WebUtility.HtmlDecode(result.WebRequest.Text)))));

    [Fact]
    public void The_server_tells_the_news_and_the_goods_and_keeps_the_log_of_belongings()
    {
        Assert.True(SignIn());
        // Chosen before the lists are fetched, because the titles, names and prices expected below
        // are the English ones.
        Player.SetLanguage(LanguageType.en_us);
        var server = WebAccessor.Instance;
        var news = Told<List<InformationController.InformationData>?>(take => server.Information.GetList((_, list) => take(list)))!;
        Assert.Equal(("welcome", "Welcome to the garden!"), (news[0].ID, news[0].TitleText));
        var goods = Told<ResultJSON<ShopController.NormalShopItem[]>?>(server.Shop.GetNormalShopList)!.Data!;
        Assert.Equal(
            ("A handful of coins", 6, 500), (goods[3].ItemName, goods[3].ProductItems[0].ItemID, goods[3].ProductItems[0].ItemNum));
        var names = Told<ResultJSON<Dictionary<string, ShopController.Publishers>>?>(server.Shop.GetProductIdItems)!.Data!;
        Assert.All(goods, item => Assert.Equal("tavi." + item.ProductID, names[item.ProductID].GooglePlay));
        Assert.False(Told<ResultJSON<ShopController.SaleShop>?>(server.Shop.GetSaleShop)!.Data!.IsActive);
        var shop = StoreManager.Instance.NormalShopManager;
        Assert.Equal(
            "$0.99", Told<List<NormalShopManager.GetProductItems>?>(take => shop.UpdateDefaultData((_, list) => take(list)))![3].Price);
        // The refusal arrives as a status inside an answer that can be read, so the result is not
        // null.
        Assert.Equal(402, Told<ResultJSON<JsonElement>?>(take => server.Shop.CheckReceipt("of nobody", take))!.Status);

        // Success with null means that nothing has been logged yet, which differs from a failed
        // request.
        Assert.Equal(
            (true, null), Told<(bool, string?)>(take => server.InventoryLog.GetLastSequenceID((done, last) => take((done, last)))));
        Assert.True(Told<bool>(take =>
            server.InventoryLog.FluctuationItems(take, [new("a", 4, 1, "2", false, "{}"), new("b", 4, 1, "1", false, "{}")])));
        Assert.True(Told<bool>(take => server.VirtualCurrency.CreditorMoney(take, [new("c", "50", "{}")])));
        // Asked after the currency entry "c" was written: the two logs count separately, so the
        // inventory still ends with "b".
        Assert.Equal((true, "b"), Told<(bool, string?)>(take => server.InventoryLog.GetLastSequenceID((done, last) => take((done, last)))));
        Assert.Equal(
            (true, "c"), Told<(bool, string?)>(take => server.VirtualCurrency.GetLastSequenceID((done, last) => take((done, last)))));
    }

    [Fact]
    public void The_day_and_friends_bring_presents()
    {
        Assert.True(SignIn());
        var (network, gifts) = (SDKManager.Instance.Facebook, WebAccessor.Instance.Gift);
        Assert.True(Told<bool>(network.Login));
        // The account is linked with the network's token first, then the game server is told the
        // network's user ID.
        Assert.Equal(
            LinkFacebookStatus.Linked, Told<LinkFacebookStatus>(take => SDKManager.Instance.Auth.LinkFacebook(network.AccessToken, take)));
        Assert.True(Told<bool>(take => WebAccessor.Instance.Account.CollaborationFacebook(network.FacebookUserID, take)));
        // The presents hold lives, which must not shorten these.
        Player.GameParameter.HeartParameter.SetInfinityTime(TimeSpan.FromHours(12));
        // The upload creates the copy in the cloud into which the presents are put later.
        Assert.Equal(SyncSaveDataManager.Result.Success, Upload());

        Assert.False(Told<GiftController.ExistsLoginBonusResult?>(gifts.ExistsLoginBonus)!.Exists);
        var bonus = Told<GiftController.LoginBonusResult?>(take => gifts.LoginBonus(take, TimeManager.Instance.CurrentLocalTime()))!;
        Assert.True(bonus.IsSuccess);
        // The wheel must stop where the present says: RouletteIndex picks a table entry, and the
        // first item listed under that entry's ID has to be the item given.
        Assert.Equal(bonus.LoginBonusData.ProductItems[0].ItemID,
            bonus.LoginBonusItems[bonus.LoginBonusTables[(int)bonus.LoginBonusData.RouletteIndex].ItemID][0].ItemID);
        // The same question was answered with false before the bonus was taken.
        Assert.True(Told<GiftController.ExistsLoginBonusResult?>(gifts.ExistsLoginBonus)!.Exists);

        Assert.Equal((true, true),
            (Told<bool>(take => gifts.PresentHeart(["2001"], take)), Told<bool>(take => gifts.RequestHeart(["2002", "2003"], take))));
        Assert.Equal(["2001"], Told<IEnumerable<string>?>(take => gifts.GaveHeartList((_, friends) => take(friends)))!);
        Assert.Equal(["2002", "2003"], Told<IEnumerable<string>?>(take => gifts.RequestedHeartList((_, friends) => take(friends)))!);

        // Two from the beginning, a friend who asks for a life, and the three answers, which take their time.
        Assert.Equal(3, Told<int>(take => gifts.GetItemCount((_, count) => take(count))));
        // Three hours later the friends' answers have arrived, and the three presents have become
        // six.
        Time.Advance(TimeSpan.FromHours(3));
        var presents = Told<GiftController.GiftData?>(take => gifts.GetItems((_, list) => take(list)))!.Items;
        // The two from the beginning have the IDs 1 and 5. Negative IDs come from friends, whose
        // messages still contain the {0} to be filled in.
        Assert.Equal([-2, -1, -1, -1, 1, 5], presents.Select(static present => present.ItemID).Order());
        Assert.All(presents, static present =>
            Assert.Equal(present.ItemID < 0, present.FromName.StartsWith("200") && present.Message.Contains("{0}")));
        // Taking all six at once must empty the list, which the count of 0 confirms.
        Assert.Equal(6, Told<IReadOnlyList<GiftController.SuccessItem>?>(take => gifts.ReceiveItems(
            presents.Select(static present => present.ConvertItem()), (_, received) => take(received)))!.Count);
        Assert.Equal(0, Told<int>(take => gifts.GetItemCount((_, count) => take(count))));

        // They stand in the copy in the cloud, which the next upload brings back.
        Assert.Equal(SyncSaveDataManager.Result.Success, Upload());
        Until(() => Player.GetCoinNum() >= 300);
        // Three of the twelve hours have passed, so about nine remain. Less would mean that a
        // present had replaced the longer time with its own.
        Assert.InRange(Player.GameParameter.HeartParameter.TimeToRecovery.TotalHours, 8.5, 9);
    }

    /// <summary>
    /// Text that is not JSON, and JSON that carries a refusal. Neither is the cloud's confirmation,
    /// so the upload must not count as done.
    /// </summary>
    [Theory]
    [InlineData("<html>")]
    [InlineData("{\"status\":403}")]
    public void An_upload_has_arrived_only_when_the_cloud_itself_says_so(string answer)
    {
        Assert.True(SignIn());
        services.Faults.Expect($"/saves/0/0/{SDKManager.Instance.Auth.UserID}", new Faults.Fault(Body: answer));
        Assert.Equal(SyncSaveDataManager.Result.Failure, Upload());
    }

    [Fact]
    public void Each_change_of_belongings_reaches_the_server_once_though_answers_are_lost()
    {
        Assert.True(SignIn());
        // The server carries out the first two deliveries but the game hears nothing and sends
        // them again. The ledger must still show each change once.
        services.Faults.Expect("/v1/inventory/fluctuationitems", new Faults.Fault(LosesAnswer: true), times: 2);
        // A second connection to the services' database, which reads the ledger while the services
        // are running.
        using var server = new Database(Path.Combine(World.Folders.Cache, "services.db"));
        // An earlier run was ended when it had just made the file.
        var file = SqliteProvider.Instance.LogsRepository.FilePath;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // A file of no bytes must be set up like a missing one.
        File.WriteAllBytes(file, []);
        var log = InventoryLogManager.Instance;
        log.Initialize();
        // The log learns the server's last sequence ID before the first entry is added.
        log.SyncLastSequenceID();
        for (var left = 3; left >= 0; left--)
        {
            log.AddItemLog(ItemType.Hammer, -1, left, FluctuationType.UseHammer, "15", "3", "7");
            Assert.Equal(SyncSaveDataManager.Result.Success, Upload());
            // The frames give the log time to send its entries, and the wait lets the last request
            // end before the next change.
            Run(200);
            Until(() => World.Network.Running == 0);
        }
        Until(() => Noted().Length >= 4);

        // The game ends when it has noted another one, and not yet saved.
        log.AddItemLog(ItemType.Hammer, -1, -1, FluctuationType.UseHammer, "15", "3", "7");
        // The log is on disk but the save is not, so Load goes back to the state before this
        // entry. The entry with -1 must then never be sent, or the ledger would show a change that
        // the player's save does not have.
        log.WriteDatabase();
        Assert.Equal(SaveLoader.ResultType.Success, SaveDataManager.Instance.Load());
        Assert.Equal(SyncSaveDataManager.Result.Success, Upload());
        // A long wait, because it has to prove that nothing arrives.
        Run(600);
        Assert.Equal(["3", "2", "1", "0"], Noted());

        // The disk damages the file while it is in use.
        using (var inUse = new FileStream(file, FileMode.Truncate, FileAccess.Write, FileShare.ReadWrite))
            inUse.Write("damaged"u8);
        log.AddItemLog(ItemType.Hammer, 5, 5, FluctuationType.UseHammer, "15", "3", "7");
        Assert.Equal(SyncSaveDataManager.Result.Success, Upload());
        Until(() => Noted().Length >= 5);
        Assert.Equal(["3", "2", "1", "0", "5"], Noted());

        // Each ledger row holds an entry as JSON, and the amounts left over, read in order of
        // number, identify the entries.
        string[] Noted() => [.. server.Read($"SELECT entry FROM ledger ORDER BY number")
            .Select(static row => (string)JsonNode.Parse((string)row[0]!)!["AfterThat"]!)];
    }

    [Fact]
    public void Portraits_come_from_the_network_and_a_stopped_one_never()
    {
        // Gets the width of a picture, null for a failure, or -1 from the request that was
        // stopped. That one is for the same address as the first real request, so -1 would show up
        // if stopping failed.
        var told = new List<float?>();
        var network = SDKManager.Instance.Facebook;
        TextureGetterForURL.StopRoutine(TextureGetterForURL.GetCreateSprite(network.GetUserIconURL("2001"), (_, _) => told.Add(-1)));
        foreach (var address in (string[])[network.GetUserIconURL("2001"), network.GetUserIconURL("nobody"), Help])
        {
            var count = told.Count;
            TextureGetterForURL.GetCreateSprite(address, (isSuccess, sprite) => told.Add(isSuccess ? sprite!.WorldSize.X : null));
            // Waiting for each answer before the next request keeps the results in the order of
            // the addresses: a portrait, an unknown user, and a page that is no picture.
            Until(() => told.Count > count);
        }
        Assert.Equal([0.96f, null, null], told);
    }

    [Fact]
    public void Friends_are_told_to_those_who_have_logged_in_and_their_names_stay_on_one_line()
    {
        var (network, told) = (SDKManager.Instance.Facebook, new List<string>());
        // The first visit is made before the login and yields "nobody" and "Error"; the second,
        // after it, yields the friend's name and "Success".
        for (var visit = 0; visit < 2; visit++)
        {
            network.GetFriends((_, list) => told.Add(list?.Data?[0].Name ?? "nobody"));
            network.AppRequest("", "", FacebookAppRequestType.AllUsers, ["2001"], result => told.Add($"{result}"));
            // Each visit adds two answers, so this waits for two after the first and four after
            // the second.
            Until(() => told.Count % 2 == 0 && told.Count > 2 * visit);
            network.Login(null);
            Until(() => network.LoginStatus == FacebookLoginStatus.Logined);
        }
        // The two answers of a visit may come in either order, so they are sorted. The no-break
        // space is what keeps a name on one line.
        Assert.Equal(["Error", "Mia\u00A0Sommer", "Success", "nobody"], told.Order(StringComparer.Ordinal));
        Assert.Equal("", network.GetName("2002x"));
        Assert.Equal("Ben\u00A0Okafor", network.GetName("2002"));
        // The form with a callback also finds the player's own ID, and tells an unknown one by
        // false and an empty name.
        Assert.Equal(["True You", "False "], ((string[])["1000", "nobody"]).Select(id =>
            Told<string>(take => network.GetName(id, (isKnown, name) => take($"{isKnown} {name}")))));
    }

    /// <summary>
    /// Connects the cloud to the signed-in user's slot 0, saves, and only then uploads, so that
    /// what is sent holds the latest changes. Needs SignIn first.
    /// </summary>
    SyncSaveDataManager.Result Upload()
    {
        SyncSaveDataManager.Instance.Cloud!.Connection(SDKManager.Instance.Auth.UserID, 0);
        SaveDataManager.Instance.Save();
        return Told<SyncSaveDataManager.Result>(SyncSaveDataManager.Instance.UploadSaveData);
    }

    /// <summary>
    /// Turns a call with a callback into one that returns its value: starts it, waits until the
    /// callback has run and hands back what it was given.
    /// </summary>
    T Told<T>(Action<Action<T>> ask)
    {
        var answer = new Answer<T>(ask);
        Until(() => answer.IsDone);
        return answer.Value;
    }

    /// <summary>
    /// Logs in with the identity, copies its user ID into the game's data and then signs in at the
    /// game server, whose answer is the result. The wait ends only with Login, so an identity that
    /// ends in Error must be tested without this method.
    /// </summary>
    bool SignIn()
    {
        SDKManager.Instance.Auth.Login();
        Until(() => SDKManager.Instance.Auth.UserLoginStatus == LoginStatus.Login);
        Player.GameParameter.UserParameter.UserID = SDKManager.Instance.Auth.UserID;
        return Told<bool>(WebAccessor.Instance.Account.Auth);
    }

    public override void Dispose()
    {
        // Waits on a pool thread as the constructor does. The services end first because they use
        // folders of the world that the base class takes care of.
        Task.Run(async () => await services.DisposeAsync()).GetAwaiter().GetResult();
        base.Dispose();
    }
}
