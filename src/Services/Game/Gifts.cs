using System.Globalization;
using System.Text.Json;
using Tavi.Services.Cloud;

namespace Tavi.Services.Game;

/// <summary>Presents, the daily bonus, and lives between friends. What is received goes into the player's cloud save.</summary>
sealed class Gifts(Database database, SocialNetwork network, CloudSaves saves, TimeProvider clock, Random chance)
{
    const int AskedLife = -2, Coins = 5, Hammer = 4, FreeStars = 9;

    const string Time = "yyyy-MM-dd'T'HH:mm:ss'Z'";

    /// <summary>Coins for an invitation that somebody has followed.</summary>
    const int FriendsThanks = 200;

    /// <summary>Stands in place of the day on which a present expires.</summary>
    const string Received = "";

    /// <summary>So long a present can be received. One that expires even later is still on its way.</summary>
    static readonly TimeSpan Lasts = TimeSpan.FromDays(30);

    /// <summary>For so long somebody may look at the presents before taking them.</summary>
    static readonly TimeSpan Grace = TimeSpan.FromDays(1);

    /// <summary>What a present says, in Japanese and English. The game puts in the sender's name.</summary>
    static readonly Dictionary<string, (string Title, string Message)[]> Words = new()
    {
        ["welcome"] = [("ようこそ！", "庭のなかまからのプレゼントです。"), ("Welcome!", "A present from everyone in the garden.")],
        ["tulips"] = [("チューリップ祭り", "庭いっぱいに花が咲きました。アイテムとハンマーをひとつずつどうぞ。"),
            ("Tulip festival", "The whole garden is in bloom. Here is one of each booster, and a hammer!")],
        ["midsummer"] = [("夏至祭", "いちばん長い一日に、村からの贈りものです。"), ("Midsummer", "The longest day of the year deserves a present.")],
        ["lanterns"] = [("ランタンの夜", "村じゅうに灯りがともりました。アイテムとハンマーを二つずつどうぞ。"),
            ("Night of lanterns", "There is a light in every window. Here are two of each booster, and two hammers!")],
        ["footprint"] = [("かくされたプレゼント", "雪の下にありました。手紙はなく、小さな足あとがひとつだけ。"),
            ("A hidden present", "It lay under the snow. No note, only one small footprint.")],
        ["letters"] = [("手紙の日", "今日は村じゅうが誰かに手紙を書きます。これはあなたへ。"),
            ("Letter day", "Today everybody in the village writes to somebody. This one is for you.")],
        ["jack"] = [("ジャックの誕生日", "本当は昨日でした。プレゼントは逃げないそうです。"), ("Jack’s birthday", "It was yesterday. He says that presents keep.")],
        ["lily"] = [("リリーの誕生日", "ろうそくは全部消えました。最後のひと切れが消えた謎は、まだ解けていません。"),
            ("Lily’s birthday", "All the candles are out. Who had the last slice is still a mystery.")],
        ["carlos"] = [("カルロスの誕生日", "みんなにロールパンを！そして、もうひとつ。"),
            ("Carlos’s birthday", "Rolls for everybody! And a little something with them.")],
        ["stars"] = [("流れ星の夜", "空を見上げて！今夜は、レインボースターが降ってきます。"), ("Shooting stars", "Look up! Tonight it rains rainbow stars.")],
        ["ormand"] = [("オーマンドの誕生日", "「欲しいものは全部ある。だから、これは君に」"),
            ("Ormand’s birthday", "“I have everything I need, my dear. So this is for you.”")],
        ["harvest"] = [("りんごの収穫祭", "木も、かごも、いっぱいです。アイテムとハンマーをひとつずつどうぞ。"),
            ("Apple harvest", "The trees are full, and so are the baskets. One of each booster, and a hammer!")],
        ["frost"] = [("初霜の日", "お茶と毛布をどうぞ。1時間、ライフが減りません。"), ("First frost", "Tea, a blanket, and an hour without losing a life.")],
        ["joined"] = [("友だちが来ました", "{0}さんも遊び始めました。招待ありがとう！"),
            ("A friend has come", "{0} is playing now, too. Thank you for the invitation!")],
        ["life"] = [("ライフのプレゼント", "{0}さんから、ありがとうのおかえしです。"), ("A life for you", "{0} says thank you, and sends you one as well.")],
        ["help"] = [("ライフのプレゼント", "{0}さんが応援しています。がんばってね！"), ("A life for you", "{0} wishes you good luck with your stage!")],
        ["ask"] = [("ライフのお願い", "{0}さんのライフがなくなりました。"), ("A friend needs a life", "{0} is out of lives. Send one?")]
    };

    /// <summary>There is a feast in each month, and everybody gets something: from one day of the year to another.</summary>
    static readonly (string Kind, (int Month, int Day) From, (int Month, int Day) To, int Item, int Count)[] Feasts =
    [
        ("footprint", (1, 7), (1, 13), Hammer, 2), ("letters", (2, 10), (2, 16), Coins, 300), ("jack", (3, 9), (3, 15), 1, 2),
        ("tulips", (4, 18), (4, 30), 0, 1), ("lily", (5, 20), (5, 26), 2, 2), ("midsummer", (6, 20), (6, 26), Coins, 500),
        ("carlos", (7, 14), (7, 20), 3, 2), ("stars", (8, 10), (8, 16), FreeStars, 60), ("ormand", (9, 9), (9, 15), Coins, 500),
        ("harvest", (10, 4), (10, 10), 0, 1), ("frost", (11, 11), (11, 17), CloudSaves.UnlimitedLives, 60),
        ("lanterns", (12, 20), (12, 31), 0, 2)
    ];

    /// <summary>The wheel of the daily bonus; the first place is the great one, and one place brings half an hour of free stars.</summary>
    static readonly (int Item, int Count)[][] Wheel =
    [
        [(1, 1), (2, 1), (3, 1), (4, 1), (Coins, 300)], [(Coins, 300)],
        [(1, 1)], [(3, 1)], [(FreeStars, 30)], [(Coins, 300)], [(Hammer, 1)], [(3, 1)]
    ];

    /// <summary>What it has for whoever cannot use all boosters yet: as much worth, and of use at once.</summary>
    static readonly (int Item, int Count)[][] FirstWheel =
    [
        Wheel[0], [(Coins, 300)],
        [(Hammer, 1)], [(Coins, 500)], [(Hammer, 2)], [(Coins, 300)], [(Hammer, 1)], [(Coins, 500)]
    ];

    public static bool Welcome(Database database, string user, TimeProvider clock) =>
        Give(database, clock, user, Coins, 300, "welcome", "") & Give(database, clock, user, 1, 2, "welcome", "");

    public void AddTo(Endpoints endpoints)
    {
        endpoints.Add(
            "gift/list", (user, request) => List(user, request.Number("Language"), Math.Clamp(request.Number("RequestMaxCount"), 0, 100)));
        endpoints.Add("gift/listcount", (user, _) => List(user, 1, 0));
        endpoints.Add("gift/receiveitem", (user, request) =>
            Receive(user, request.GetProperty("Item")) is null ? throw new Refusal(409, "This present is not there any more") : null);
        endpoints.Add("gift/receiveitems", (user, request) =>
            request.GetProperty("Items").EnumerateArray().Select(item => Receive(user, item)).OfType<object>().ToArray());
        endpoints.Add("gift/existsloginbonus", (user, _) => new { Exists = LastBonus(user).Day == DayOf(clock.GetLocalNow()) });
        endpoints.Add("gift/loginbonus", (user, request) => TakeBonus(user, request.Text("TimeStamp")));
        endpoints.Add("gift/gaveheartlist", (user, _) => Hearts(user, "gave"));
        endpoints.Add("gift/requestedheartlist", (user, _) => Hearts(user, "asked"));
        endpoints.Add("gift/presentheart", (user, request) => Note(user, "gave", "life", request));
        endpoints.Add("gift/requestheart", (user, request) => Note(user, "asked", "help", request));
    }

    sealed record GiftList(int ItemCount, object[] Items);

    GiftList List(string user, int language, int most)
    {
        FollowClock(user);
        Celebrate(user);
        var now = clock.GetUtcNow();
        var rows = database.Read($"""
            SELECT id, item, count, kind, sender, expires FROM gifts
            WHERE user = {user} AND expires > {Stamp(now)} AND expires <= {Stamp(now + Lasts)} ORDER BY expires, rowid
            """);
        return new GiftList(rows.Count, [.. rows.Take(most).Select(row =>
        {
            var (title, message) = Words[(string)row[3]!][language == 0 ? 0 : 1];
            return new
            {
                SUID = user, SDID = row[0], ItemID = row[1], ItemCount = row[2],
                Title = title, Message = message, FromName = row[4], ExpireAt = row[5]
            };
        })]);
    }

    /// <summary>
    /// Presents keep the time that they had left when the player looked last, if that lies ahead or longer ago than any of them lasts: the
    /// clock was set since, or nobody was here to see them.
    /// </summary>
    void FollowClock(string user)
    {
        var now = clock.GetUtcNow();
        if (database.ReadOne($"SELECT time FROM looks WHERE user = {user}") is string time
            && now - ReadStamp(time) is var since && (since < TimeSpan.Zero || since > Lasts))
            foreach (var row in database.Read($"SELECT id, expires FROM gifts WHERE user = {user} AND expires > {time}"))
            {
                var expires = ReadStamp((string)row[1]!) + since;
                // What was on its way then has come meanwhile.
                if (since > Lasts && expires > now + Lasts)
                    expires = now + Lasts;
                database.Run($"UPDATE gifts SET expires = {Stamp(expires)} WHERE id = {row[0]}");
            }
        database.Run($"INSERT OR REPLACE INTO looks VALUES ({user}, {Stamp(now)})");
    }

    /// <summary>Once a year for each feast, and once for each friend who has followed an invitation.</summary>
    void Celebrate(string user)
    {
        var today = clock.GetUtcNow();
        if (database.ReadOne($"SELECT social FROM players WHERE id = {user}") is string)
            foreach (var friend in network.Joined)
                database.Run($"""
                    INSERT OR IGNORE INTO gifts
                    VALUES ({$"joined-{friend.Id}-{user}"}, {user}, {Coins}, {FriendsThanks}, 'joined', {friend.Id}, {Stamp(today + Lasts)})
                    """);
        foreach (var (kind, from, to, item, count) in Feasts)
            if ((today.Month, today.Day).CompareTo(from) >= 0 && (today.Month, today.Day).CompareTo(to) <= 0)
            {
                var given = saves.Suit(user, (item, count));
                database.Run($"""
                    INSERT OR IGNORE INTO gifts
                    VALUES ({$"{kind}-{today.Year}-{user}"}, {user}, {given.Item}, {given.Count}, {kind}, '', {Stamp(today + Lasts)})
                    """);
            }
    }

    /// <summary>Whoever asks again for what they have received gets the same answer: the first may have been lost.</summary>
    object? Receive(string user, JsonElement item)
    {
        // What was still there when the player looked is theirs, also if its last day has ended since.
        var (id, now) = (item.Text("SDID"), Stamp(clock.GetUtcNow() - Grace));
        if (database.Read(
            $"SELECT item, count, expires FROM gifts WHERE id = {id} AND user = {user} AND (expires > {now} OR expires = {Received})")
            is not [[long kind, long count, string expires]])
            return null;
        if (expires != Received && (kind != AskedLife && !saves.Grant(user, (int)kind, (int)count)
            || database.Run($"UPDATE gifts SET expires = {Received} WHERE id = {id}") == 0))
            return null;
        return new { SUID = user, SDID = id, ItemID = kind, ItemCount = count };
    }

    object TakeBonus(string user, string stamp)
    {
        if (!long.TryParse(stamp, NumberStyles.None, CultureInfo.InvariantCulture, out _))
            throw new Refusal(400, "There is no time in the claim");
        var (today, last) = (DayOf(clock.GetLocalNow()), LastBonus(user));
        var wheel = saves.StageOf(user) < CloudSaves.AllBoosters ? FirstWheel : Wheel;
        // The same claim once more has not heard the answer.
        var isRepeated = last.Claim == stamp;
        // Nobody wins the same thing on two days running.
        int[] places = [.. Enumerable.Range(0, wheel.Length).Where(at => last.Day == "" || !wheel[at].SequenceEqual(wheel[last.Place]))];
        var place = isRepeated ? last.Place : places[chance.Next(places.Length)];
        var isNew = !isRepeated && last.Day != today && wheel[place].All(prize => saves.Grant(user, prize.Item, prize.Count));
        if (isNew)
        {
            database.Run($"UPDATE players SET bonus = {$"{today} {stamp} {place}"} WHERE id = {user}");
            // Whatever a player has ever been given stands in one place.
            foreach (var (item, count) in wheel[place])
                database.Run($"INSERT INTO gifts VALUES ({Guid.NewGuid().ToString()}, {user}, {item}, {count}, 'wheel', '', {Received})");
            if (database.ReadOne($"SELECT social FROM players WHERE id = {user}") is string)
                Give(database, clock, user, AskedLife, 1, "ask", network.Playing[chance.Next(network.Playing.Count)].Id);
        }
        return new
        {
            IsSuccess = isNew || isRepeated,
            LoginBonusItems = Enumerable.Range(0, wheel.Length).ToDictionary(static at => $"{at}", ItemsAt),
            LoginBonusTables = Enumerable.Range(0, wheel.Length)
                .Select(at => new { ItemID = $"{at}", Num = wheel[at][0].Count, RouletteIndex = at }),
            LoginBonusData = new { RouletteIndex = place, ProductItems = ItemsAt(place) }
        };

        object[] ItemsAt(int place) => [.. wheel[place].Select(static prize => new { ItemID = prize.Item, ItemNum = prize.Count })];
    }

    (string Day, string Claim, int Place) LastBonus(string user) =>
        (database.ReadOne($"SELECT bonus FROM players WHERE id = {user}") as string)?.Split(' ') is [var day, var claim, var place]
            ? (day, claim, int.Parse(place, CultureInfo.InvariantCulture))
            : ("", "", 0);

    ulong[] Hearts(string user, string kind)
    {
        var today = DayOf(clock.GetLocalNow());
        return [.. database.Read($"SELECT friend FROM hearts WHERE user = {user} AND kind = {kind} AND day = {today}")
            .Select(static row => ulong.Parse((string)row[0]!, CultureInfo.InvariantCulture))];
    }

    /// <summary>
    /// Notes a life that is sent or asked for, once a day for each friend. Friends answer with one of their own, each in their own time.
    /// </summary>
    object? Note(string user, string kind, string answer, JsonElement request)
    {
        var today = DayOf(clock.GetLocalNow());
        foreach (var id in request.GetProperty("FacebookIDs").EnumerateArray().Select(static id => id.GetString() ?? ""))
            if (network.Playing.FirstOrDefault(friend => friend.Id == id) is { } friend
                && database.Run($"INSERT OR IGNORE INTO hearts VALUES ({user}, {kind}, {id}, {today})") > 0)
                Give(database, clock, user, CloudSaves.Life, 1, answer, id, friend.AnswersAfter);
        return null;
    }

    static bool Give(
        Database database, TimeProvider clock, string user, int item, int count, string kind, string sender,
        TimeSpan arrivesAfter = default)
    {
        var (id, now) = (Guid.NewGuid().ToString(), clock.GetUtcNow());
        var expires = Stamp(now + arrivesAfter + Lasts);
        database.Run($"INSERT OR IGNORE INTO looks VALUES ({user}, {Stamp(now)})");
        return database.Run($"INSERT INTO gifts VALUES ({id}, {user}, {item}, {count}, {kind}, {sender}, {expires})") > 0;
    }

    static string DayOf(DateTimeOffset time) => time.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    static string Stamp(DateTimeOffset time) => time.ToString(Time, CultureInfo.InvariantCulture);

    static DateTimeOffset ReadStamp(string text) =>
        DateTimeOffset.ParseExact(text, Time, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);
}
