using System.Globalization;
using System.Text.Json;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>
/// Notes every change of the player's coins and items. The notes wait in memory until the save is sent to the cloud, are written
/// into a file then, and go to the server after the save has arrived there. The server tells the last note that it has; nothing is
/// counted twice or lost.
/// </summary>
public sealed class InventoryLogManager : Singleton<InventoryLogManager>
{
    const string FileVersion = "3";

    /// <summary>By <see cref="FluctuationType"/>. The server's staff reads them.</summary>
    static readonly string[] FluctuationLogCommentFormat =
    [
        "不明なログ", "100％シナリオ報酬 シーズン:{0} 事件ファイル:{1} エピソード:{2}", "中間シナリオ報酬 シーズン:{0} 事件ファイル:{1} エピソード:{2}",
        "サブシナリオ報酬 シーズン:{0} 事件ファイル:{1}", "パンケーキイベント報酬 イベントID:{0} メーター数:{1}", "金庫イベント報酬 イベントID:{0}",
        "パズルプレイ st{0} Data番号:{1}", "パズルクリア st{0} Data番号:{1}", "パズルコンティニュー st{0} Data番号:{1}", "カンストパズル報酬 要収集数：{0}",
        "ライフ回復", "初回起動時付与", "LuaScriptから付与 ScenarioLua:{0} 進行度{1}", "背景タップ InfoID:{0} 進行度:{1}", "ショップで購入", "{0}を購入",
        "ハンマー使用 st{0} Data番号:{1} 残手数:{2}", "シナリオ再生 ID:{0} 進行度:{1}", "リワード広告", "別端末のデータの代わり"
    ];

    InventoryLog<LogCoin> coins = null!;
    InventoryLog<LogItem> items = null!;

    /// <summary>The file is open, or cannot be.</summary>
    public bool IsInitialized { get; private set; }

    protected override void OnMade()
    {
        var server = WebAccessor.Instance;
        coins = new InventoryLog<LogCoin>(static row => (row.ID, row.SequenceID),
            (rows, done) =>
                server.VirtualCurrency.CreditorMoney(done, [.. rows.Where(static row => row.ConsumeMoney != 0).Select(static row =>
                    new VirtualCurrencyController.ConsumeItem(
                        row.SequenceID, row.ConsumeMoney.ToString(CultureInfo.InvariantCulture), Write(row.Comment, row.CreatedAt)))]),
            server.VirtualCurrency.GetLastSequenceID, Renew);
        items = new InventoryLog<LogItem>(static row => (row.ID, row.SequenceID),
            (rows, done) =>
                server.InventoryLog.FluctuationItems(done, [.. rows.Select(static row => new InventoryLogController.FluctuationItem(
                    row.SequenceID, row.ItemID, row.FluctuationValue,
                    row.TotalValue.ToString(CultureInfo.InvariantCulture), row.IsUp, Write(row.Comment, row.CreatedAt)))]),
            server.InventoryLog.GetLastSequenceID, Renew);
        MakeDriver<Driver>("InventoryLogManagerObject");
        DataBaseManager.Instance.RewardDataBase.Received += AddReward;
        DataBaseManager.Instance.RewardDataBase.CoinsReceived += static coins =>
            LogEventManager.Instance.GetCoinLogEvent(coins, GetCoinType.Adventure);
        SyncSaveDataManager.Instance.Requested += WriteDatabase;
        SyncSaveDataManager.Instance.Uploaded += SyncServer;
        SyncSaveDataManager.Instance.Downloaded += DeleteAllLog;
        SyncSaveDataManager.Instance.Exchanged += AddExchange;
    }

    /// <summary>Opens the file beside the frames.</summary>
    public void Initialize()
    {
        var log = SqliteProvider.Instance.LogsRepository;
        WriteQueue.Instance.Add(() =>
        {
            try
            {
                Open(log);
            }
            finally
            {
                // Without a file the notes stay in memory for as long as the game runs.
                IsInitialized = true;
            }
        });
    }

    /// <summary>A file that is damaged or of another version begins anew.</summary>
    static void Open(IDataRepository log)
    {
        log.LoadDatabase();
        if (log.Driver!.Has(TableLayout.Of(typeof(DatabaseProperty)))
            && log.Driver.Table<DatabaseProperty>().Find(DatabaseProperty.Version)?.Value == FileVersion)
            return;
        log.UnloadDatabase();
        log.Migration();
        log.Truncate();
        log.LoadDatabase();
        log.Driver!.Insert([new DatabaseProperty(DatabaseProperty.Version, FileVersion)]);
    }

    /// <summary>The open file has turned out to be damaged.</summary>
    static void Renew(IDataRepository log)
    {
        log.UnloadDatabase();
        Open(log);
    }

    /// <summary>Notes bought coins that were spent; those earned in play are not counted.</summary>
    public void AddPayCoinLog(int usePayCoin, UseCoinType useCoinType)
    {
        if (usePayCoin > 0)
            AddPayCoins(usePayCoin, useCoinType);
    }

    void AddPayCoins(int used, UseCoinType useCoinType) =>
        coins.Add(new LogCoin(0, Guid.NewGuid().ToString(), used, useCoinType.ToString(), Now(), NextSave));

    /// <summary>Notes that the number of an item has changed, and why.</summary>
    /// <param name="addComment">Fills in the reason's words.</param>
    public void AddItemLog(
        ItemType itemType, int fluctuationValue, long totalValue, FluctuationType fluctuationType, params string[] addComment) =>
        items.Add(new LogItem(0, Guid.NewGuid().ToString(), (int)itemType, Math.Abs(fluctuationValue), fluctuationValue >= 0, totalValue,
            TextManager.Fill(FluctuationLogCommentFormat[(int)fluctuationType], addComment), Now(), NextSave));

    /// <summary>The player goes on with this device's belongings in the place of those that the server knows of.</summary>
    void AddExchange(Belongings other)
    {
        var own = Belongings.Of(ParameterManager.Instance.GameParameter);
        Note(ItemType.FreeCoin, other.Coins.FreeCoins, own.Coins.FreeCoins);
        Note(ItemType.Idea, other.Items.SparkleNum, own.Items.SparkleNum);
        Note(ItemType.Booster1, other.Items.BombNum, own.Items.BombNum);
        Note(ItemType.Booster2, other.Items.RainbowNum, own.Items.RainbowNum);
        Note(ItemType.Booster3, other.Items.DynamiteAndRainbowNum, own.Items.DynamiteAndRainbowNum);
        Note(ItemType.Hammer, other.Items.SpoonNum, own.Items.SpoonNum);
        if (other.Coins.PayCoins != own.Coins.PayCoins)
            AddPayCoins((int)(other.Coins.PayCoins - own.Coins.PayCoins), UseCoinType.None);

        void Note(ItemType item, long from, long to)
        {
            if (from != to)
                AddItemLog(item, (int)(to - from), to, FluctuationType.OtherDevice);
        }
    }

    void AddReward(StagedReward reward, long total)
    {
        if (reward.Type switch
        {
            eScenarioRewardType.Coin => ItemType.FreeCoin,
            eScenarioRewardType.Bomb => ItemType.Booster1,
            eScenarioRewardType.RB => ItemType.Booster2,
            eScenarioRewardType.DynamiteAndRB => ItemType.Booster3,
            eScenarioRewardType.Spoon => ItemType.Hammer,
            _ => (ItemType?)null
        } is { } item)
            AddItemLog(item, reward.Amount, total, reward.FluctuationType, reward.Comments ?? []);
    }

    public void WriteDatabase()
    {
        coins.Write();
        items.Write();
    }

    public void SyncServer()
    {
        coins.RequestSend();
        items.RequestSend();
    }

    /// <summary>Forgets what the server has.</summary>
    public void DeleteAllLog()
    {
        coins.Forget();
        items.Forget();
    }

    /// <summary>Asks the server for the last notes that it has.</summary>
    public void SyncLastSequenceID()
    {
        coins.RequestPosition();
        items.RequestPosition();
    }

    /// <summary>Drops what was noted for saves that have never arrived anywhere: what they held has not happened.</summary>
    /// <param name="saveCount">The last one that has.</param>
    public void ForgetAfter(int saveCount)
    {
        coins.ForgetAfter(saveCount);
        items.ForgetAfter(saveCount);
    }

    /// <summary>What is noted now will be in that save.</summary>
    static int NextSave => ParameterManager.Instance.GameParameter.SaveHeader.SaveCount + 1;

    static string Write(string comment, string createdAt) => JsonSerializer.Serialize(new { Comment = comment, CreatedAt = createdAt });

    static string Now() => TimeUtility.DateTimeToString(TimeManager.Instance.CurrentUTCTime());

    sealed class Driver : Component
    {
        protected override void OnFrame()
        {
            Instance.coins.Step();
            Instance.items.Step();
        }
    }
}
