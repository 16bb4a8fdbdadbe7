using System.Globalization;
using System.Text.Json;
using Tavi.Market;
using Tavi.Online;
using Tavi.Services;
using Tavi.Services.Store;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>
/// Holds what the player has against what the server knows of it: the copy of the save in the cloud, and everything that has ever come or
/// gone, by its own gifts and deliveries and by the log of the rest.
/// </summary>
static class Books
{
    static readonly MarketItem[] Kinds =
        [MarketItem.Bomb, MarketItem.RainbowBlast, MarketItem.DynamiteAndRB, MarketItem.Spoon, MarketItem.FreeCoin, MarketItem.PayCoin];

    /// <summary>Without limit for a time, in the order of the boosters.</summary>
    static readonly MarketItem[] Free =
        [MarketItem.InfinityBomb, MarketItem.InfinityRainbowBlast, MarketItem.InfinityDynamiteAndRainbowBlast];

    static GameParameter State => ParameterManager.Instance.GameParameter;

    /// <summary>None when all of it agrees, otherwise what does not.</summary>
    /// <param name="file">The services' data.</param>
    public static string? FindFault(string file)
    {
        using var server = new Database(file);
        var user = State.UserParameter.UserID;
        if (server.ReadOne($"SELECT document FROM saves WHERE user = {user}") is not string copy)
            return "the cloud has no save";
        var cloud = new GameParameter();
        cloud.SetJson(copy);
        if (Periods(State).Zip(Periods(cloud)).Any(static period => (period.First - period.Second).Duration() > TimeSpan.FromSeconds(1)))
            return "free boosters last longer for the player than in the cloud, or the other way round";
        var explained = Explain(server, user);
        return Kinds.Select(kind =>
        {
            var (has, sent, noted) = (Count(State, kind), Count(cloud, kind), explained[kind]);
            return has == sent && has == noted ? null : $"{kind}: the player has {has}, the cloud {sent}, the books say {noted}";
        }).FirstOrDefault(static fault => fault is not null);
    }

    /// <summary>Notes and saves what a step has given or taken, as the game notes everything else.</summary>
    public static void Change(Action change)
    {
        long[] before = [.. Kinds.Select(static kind => Count(State, kind))];
        change();
        for (var i = 0; i < Kinds.Length - 1; i++)
            if (Count(State, Kinds[i]) is var now && now != before[i])
                InventoryLogManager.Instance.AddItemLog(
                    Kinds[i] == MarketItem.FreeCoin ? ItemType.FreeCoin : (ItemType)Kinds[i], (int)(now - before[i]),
                    now, FluctuationType.None);
        SaveDataManager.Instance.SaveInPlay();
    }

    static Dictionary<MarketItem, long> Explain(Database server, string user)
    {
        var sum = Kinds.Concat(Free).ToDictionary(static kind => kind, static _ => 0L);
        foreach (var row in server.Read($"SELECT kind, entry FROM ledger WHERE user = {user}"))
        {
            using var entry = JsonDocument.Parse((string)row[1]!);
            var change = entry.RootElement;
            if ((string)row[0]! == "coins")
                sum[MarketItem.PayCoin] -= long.Parse(change.GetProperty("ConsumeMoney").GetString()!, CultureInfo.InvariantCulture);
            else if (KindOf((ItemType)change.GetProperty("ItemID").GetInt32()) is { } kind)
                sum[kind] += change.GetProperty("ItemCount").GetInt64() * (change.GetProperty("IsUpper").GetBoolean() ? 1 : -1);
        }
        foreach (var row in server.Read($"SELECT item, count FROM gifts WHERE user = {user} AND expires = ''"))
            Add((int)(long)row[0]!, (long)row[1]!);
        foreach (var row in server.Read($"SELECT product FROM purchases WHERE person = {user} AND isGranted = 1"))
            foreach (var (item, count) in PurchaseService.Get((string)row[0]!)!.Items)
                Add(item, count);
        // Whoever could not use all boosters yet has got one to keep in place of each free half hour.
        foreach (var row in server.Read($"SELECT item, count FROM given WHERE user = {user} AND item >= {(int)Free[0]}"))
            Add((int)(long)row[0]!, -(long)row[1]!);
        for (var i = 0; i < Free.Length; i++)
            sum[Kinds[i]] += sum[Free[i]] / 30;
        return sum;

        void Add(int item, long count)
        {
            if (item == (int)MarketItem.AllItem)
                foreach (var kind in Kinds[..4])
                    sum[kind] += count;
            else if (sum.ContainsKey((MarketItem)item))
                sum[(MarketItem)item] += count;
        }
    }

    /// <summary>How long each booster is still free.</summary>
    static IEnumerable<TimeSpan> Periods(GameParameter state) =>
        new[] { state.BombInfinityParametar, state.RBInfinityParametar, state.DynamiteAndRBInfinityParametar }
            .Select(static period => period.RemainingToInfinityTime > TimeSpan.Zero ? period.RemainingToInfinityTime : TimeSpan.Zero);

    static MarketItem? KindOf(ItemType item) => item switch
    {
        ItemType.FreeCoin => MarketItem.FreeCoin,
        ItemType.Booster1 => MarketItem.Bomb,
        ItemType.Booster2 => MarketItem.RainbowBlast,
        ItemType.Booster3 => MarketItem.DynamiteAndRB,
        ItemType.Hammer => MarketItem.Spoon,
        _ => null
    };

    static long Count(GameParameter state, MarketItem kind) => kind switch
    {
        MarketItem.Bomb => state.StatusParameter.BombNum,
        MarketItem.RainbowBlast => state.StatusParameter.RainbowNum,
        MarketItem.DynamiteAndRB => state.StatusParameter.DynamiteAndRainbowNum,
        MarketItem.Spoon => state.StatusParameter.SpoonNum,
        MarketItem.FreeCoin => state.CoinParameter.FreeCoins,
        _ => state.CoinParameter.PayCoins
    };
}
