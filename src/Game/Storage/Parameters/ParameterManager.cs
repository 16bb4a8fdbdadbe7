/*
 * Gives the game one place to read and change the player's state; its methods are mostly short
 * passes into the parts of GameParameter. The first use of Instance builds the manager, which also
 * hooks clock changes so that saved moments move with the clock. Code that may run before that
 * hands its work to RequestActionAfterInstanceDone. A few methods do more than pass on: spending
 * coins and adding boosters also tell Books, setting sparkles keeps their highest count, and the
 * text getters cap what is shown.
 */
using System.Globalization;
using System.Text.Json;
using Tavi.Framework;
using Tavi.MasterData;

namespace Tavi.Storage;

/// <summary>
/// The one owner of the player's state: what is saved, and what one scene hands to the next. Nothing here saves by itself.
/// </summary>
public sealed class ParameterManager
{
    /// <summary>
    /// These limits apply to the texts only; the stored counts may be higher.
    /// </summary>
    const long MostCoinsShown = 999999;
    const int MostSparklesShown = 9999, MostBoostersShown = 999;

    static readonly WorldLocal<ParameterManager> Made = new();
    static readonly WorldLocal<IPlayerBooks> Kept = new();

    ParameterManager()
    {
        // Hooked up before GameParameter exists, so a clock change reported while the state is
        // being built finds null here and is skipped. Made is filled only after this constructor
        // returns: anything called from in here that reads Instance would start building another
        // manager, which is why such work has to go through RequestActionAfterInstanceDone.
        TimeManager.ClockChanged = change => GameParameter?.Follow(change);
        GameParameter = new GameParameter();
        GameParameter.Reset();
    }

    /// <summary>None in a run of which nobody keeps any.</summary>
    public static IPlayerBooks? Books { get => Kept.Value; set => Kept.Value = value; }

    /// <summary>The one manager, made on first use.</summary>
    public static ParameterManager Instance => Made.Value ??= new ParameterManager();

    /// <summary>The saved state.</summary>
    public GameParameter GameParameter { get; }

    /// <summary>What one scene hands to the next; never saved.</summary>
    public TempParameter TempParameter { get; } = new();

    /// <summary>What belongs to the device and never travels with the save.</summary>
    public LocalParameter LocalParameter { get; } = new();

    /// <summary>The tuning values.</summary>
    public VariableDataBase VariableDataBase { get; set; } = new();

    /// <summary>What the game's content says of its version.</summary>
    public VersionJSON MetaData =>
        field ??= JsonSerializer.Deserialize<VersionJSON>(World.Current.Assets.Load<TextAsset>("version")?.Bytes ?? "{}"u8)!;

    /// <param name="AppVersion">Grows with every release.</param>
    public sealed record VersionJSON(int AppVersion);

    /// <summary>Runs an action as soon as the manager is there: now, or in the first frame in which it is.</summary>
    public static void RequestActionAfterInstanceDone(Action action)
    {
        // With the manager there, the action runs before this method returns. Otherwise a routine
        // waits for it; without a RoutineManager no routine starts and the action does not run.
        if (Made.Value is not null)
            action();
        else
            RoutineManager.Instance?.StartIE(WaitForInstance());

        IEnumerator<Wait> WaitForInstance()
        {
            // Waits a frame before the first check, so the action does not run inside the call
            // that requested it. HeartParameter needs this: its constructor asks for FollowTuning,
            // which reads Instance and so must not run while the manager is still being made.
            do
                yield return Wait.Frame;
            while (Made.Value is null);
            action();
        }
    }

    // ---- the story

    public int GetScenarioVariable(string key) => GameParameter.GetScenarioVariable(key);

    public void SetScenarioVariable(string key, int value) => GameParameter.SetScenarioVariable(key, value);

    public bool GetScenarioFlag(string key) => GameParameter.GetScenarioFlag(key);

    public void SetScenarioFlag(string key, bool flag) => GameParameter.SetScenarioFlag(key, flag);

    public int GetScenarioProgress() => Scenario.ScenarioProgress;

    public void SetScenarioProgress(int scenarioProgress) => Scenario.ScenarioProgress = scenarioProgress;

    public int GetDownloadScenarioProgress() => Scenario.DownloadScenarioProgress;

    public void SetDownloadScenarioProgress(int scenarioProgress) => Scenario.DownloadScenarioProgress = scenarioProgress;

    public void SetScenarioNumber(int nSeason, int nFile, int nEpisode) =>
        (Scenario.ScenarioSeason, Scenario.ScenarioFile, Scenario.ScenarioEpisode) = (nSeason, nFile, nEpisode);

    public void SetLatestMainMenuKeyDataIndex(int nIndex) => Scenario.LatestMainMenuKeyDataIndex = nIndex;

    // ---- coins and lives

    public long GetCoinNum() => GameParameter.CoinParameter.Coins;

    public string GetCoinNumText() => GetCoinNumTextForNum(GetCoinNum());

    /// <summary>A number of coins as players read it; from a million on only that there are more.</summary>
    public static string GetCoinNumTextForNum(long num) =>
        num > MostCoinsShown
            ? MostCoinsShown.ToString("#,0", CultureInfo.CurrentCulture) + "+"
            : num.ToString("#,0", CultureInfo.CurrentCulture);

    public void AddCoinNum(int nAddNum) => GameParameter.CoinParameter.AddCoin(nAddNum);

    /// <summary>Spends coins, bought ones first, and notes what for.</summary>
    /// <param name="reason">Why free coins went, for the inventory log, which fills in the words.</param>
    public CoinParameter.Result UseCoinNum(
        int nSubNum, UseCoinType useCoinType, Action<CoinParameter.Result>? callback, FluctuationType reason, params string[] words)
    {
        var coins = GameParameter.CoinParameter;
        // Read before the spending, because the callback works out the free coins used as the
        // difference. With 30 bought and 200 free coins, spending 100 leaves 130 free, so 70 are
        // noted as free.
        var free = coins.FreeCoins;
        return coins.UseCoinAsync(nSubNum, useCoinType, result =>
        {
            // Only a spending that succeeded is booked, and before the caller's callback runs, so
            // the free coins left are read before that callback can change them.
            if (result == CoinParameter.Result.Success)
                Books?.NoteUsedCoins(nSubNum, (int)(free - coins.FreeCoins), coins.FreeCoins, useCoinType, reason, words);
            // The caller hears of failures too, and gets the same result that the books were
            // decided on.
            callback?.Invoke(result);
        });
    }

    /// <summary>
    /// False when no life was missing or lives are unlimited; nothing is given then.
    /// </summary>
    public bool SetMaxHeart() => GameParameter.HeartParameter.SetMaxHeart();

    public void AddHeartNum(int nAddNum) => GameParameter.HeartParameter.AddHeart(nAddNum);

    /// <summary>
    /// Drops the answer of UseHeart: with too few lives, or while they are unlimited, none is taken
    /// and the caller is not told. Compare the lives beforehand where that matters.
    /// </summary>
    public void SubHeartNum(int nSubNum) => GameParameter.HeartParameter.UseHeart(nSubNum);

    // ---- sparkles

    public int GetSparkleNum() => Status.SparkleNum;

    public string GetSparkleNumString() => Capped(Status.SparkleNum, MostSparklesShown);

    public void SetSparkleNum(int nSetNum)
    {
        Status.SparkleNum = nSetNum;
        // The highest count only rises: with a highest of 50, setting 30 leaves it at 50 and
        // setting 60 makes it 60. AddSparkleNum comes through here for that reason, while
        // SubSparkleNum writes the count directly.
        Counters.SparkleMaxNum = Math.Max(Counters.SparkleMaxNum, nSetNum);
    }

    public void AddSparkleNum(int nAddNum) => SetSparkleNum(Status.SparkleNum + nAddNum);

    public void SubSparkleNum(int nSubNum) => Status.SparkleNum -= nSubNum;

    // ---- boosters

    public void SetItemNum(int nBombNum, int nRainbowNum, int nDynamiteAndRainbowNum, int nSpoonNum) =>
        (Status.BombNum, Status.RainbowNum, Status.DynamiteAndRainbowNum, Status.SpoonNum) =
            (nBombNum, nRainbowNum, nDynamiteAndRainbowNum, nSpoonNum);

    /// <summary>
    /// The amounts are changes, not new totals as in SetItemNum. This is the one booster method
    /// here that tells the books, so gains that should be noted have to come this way.
    /// </summary>
    public void AddItemNum(int nBombNum, int nRainbowNum, int nDynamiteAndRainbowNum, int nSpoonNum, BoosterGetType boosterGetType)
    {
        ChangeItems(nBombNum, nRainbowNum, nDynamiteAndRainbowNum, nSpoonNum);
        Books?.NoteBoosters(nBombNum, nRainbowNum, nDynamiteAndRainbowNum, nSpoonNum, boosterGetType);
    }

    /// <summary>
    /// Takes positive amounts and negates them for ChangeItems. The books are not told, and no
    /// lower limit is applied.
    /// </summary>
    public void SubItemNum(int nBombNum, int nRainbowNum, int nDynamiteAndRainbowNum, int nSpoonNum) =>
        ChangeItems(-nBombNum, -nRainbowNum, -nDynamiteAndRainbowNum, -nSpoonNum);

    public int GetBoosterBombNum() => Status.BombNum;
    public int GetBoosterRainbowNum() => Status.RainbowNum;
    public int GetBoosterDynamiteNum() => Status.DynamiteAndRainbowNum;
    public int GetBoosterSpoonNum() => Status.SpoonNum;

    /// <summary>
    /// Spoons have no case here and are read with GetBoosterSpoonNum; a type that is not listed
    /// gives 0 instead of throwing.
    /// </summary>
    public int GetBoosterNum(BoosterType type) => type switch
    {
        BoosterType.Bomb => Status.BombNum,
        BoosterType.RainbowBlast => Status.RainbowNum,
        BoosterType.Dynamite => Status.DynamiteAndRainbowNum,
        _ => 0
    };

    public string GetBoosterNumText(int value) => Capped(value, MostBoostersShown);

    public string GetBoosterBombNumText() => GetBoosterNumText(Status.BombNum);
    public string GetBoosterRainbowNumText() => GetBoosterNumText(Status.RainbowNum);
    public string GetBoosterDynamiteNumText() => GetBoosterNumText(Status.DynamiteAndRainbowNum);
    public string GetBoosterSpoonNumText() => GetBoosterNumText(Status.SpoonNum);

    // ---- stages

    public StageType GetPuzzleStageType() => Status.PuzzleStageType;

    public void SetPuzzleStageType(StageType eStageType) => Status.PuzzleStageType = eStageType;

    public int GetPuzzleStageNo() => Status.PuzzleStageNo;

    public void SetPuzzleStageNo(int no) => Status.PuzzleStageNo = no;

    /// <summary>Attempts at the current stage.</summary>
    public int GetPuzzleStageCharrangeNum() => Counters.PuzzleStageCharrangeNum;

    public void AddPuzzleStageCharrangeNum() => Counters.PuzzleStageCharrangeNum++;

    public void ResetPuzzleStageCharrangeNum() => Counters.PuzzleStageCharrangeNum = 0;

    public void ResetAdRewardBoosterIndex() => Counters.AdRewardBoosterIndex = -1;

    // ---- options

    public LanguageType GetLanguage() => Options.Language;

    public void SetLanguage(LanguageType no) => Options.Language = no;

    public int GetMasterVolume() => Options.MasterVolume;
    public int GetBGMVolume() => Options.BGMVolume;
    public int GetSEVolume() => Options.SEVolume;
    public int GetVoiceVolume() => Options.VoiceVolume;

    /// <summary>
    /// Volumes here are percent, held between 0 and 100 by OptionParameter: 120 is stored as 100.
    /// These four setters do not raise its UpdateFlag.
    /// </summary>
    public void SetMasterVolume(int volume) => Options.MasterVolume = volume;
    public void SetBGMVolume(int volume) => Options.BGMVolume = volume;
    public void SetSEVolume(int volume) => Options.SEVolume = volume;
    public void SetVoiceVolume(int volume) => Options.VoiceVolume = volume;

    public bool IsMasterMute() => Options.MuteMaster;
    public bool IsBGMMute() => Options.MuteBGM;
    public bool IsSEMute() => Options.MuteSE;
    public bool IsVoiceMute() => Options.MuteVoice;

    /// <summary>
    /// Unlike the volume setters above, the mute setters raise UpdateFlag, even when the value
    /// stays the same.
    /// </summary>
    public void SetMasterMute(bool flag) => Options.MuteMaster = flag;
    public void SetBGMMute(bool flag) => Options.MuteBGM = flag;
    public void SetSEMute(bool flag) => Options.MuteSE = flag;
    public void SetVoiceMute(bool flag) => Options.MuteVoice = flag;

    public bool IsFacebookLinked() => GameParameter.UserParameter.FacebookUserID.Length > 0;

    public bool IsEnableDownload() => GameParameter.UserParameter.IsEnableDownload;

    /// <summary>
    /// This and the three below look the part up anew on each use instead of keeping a reference,
    /// so they would follow if GameParameter put another object in its place.
    /// </summary>
    ScenarioParameter Scenario => GameParameter.ScenarioParameter;

    StatusParameter Status => GameParameter.StatusParameter;

    EtcParameter Counters => GameParameter.EtcParameter;

    OptionParameter Options => GameParameter.OptionParameter;

    /// <summary>
    /// Turns changes into the totals that SetItemNum expects: 3 bombs and a change of -1 give 2.
    /// All four are plain ints, so a swapped order would compile; keep bombs, rainbows, dynamites,
    /// spoons throughout.
    /// </summary>
    void ChangeItems(int bombs, int rainbows, int dynamites, int spoons) =>
        SetItemNum(
            Status.BombNum + bombs, Status.RainbowNum + rainbows, Status.DynamiteAndRainbowNum + dynamites, Status.SpoonNum + spoons);

    /// <summary>
    /// The limit itself is still shown in full: with 999, a value of 999 gives "999" and 1000 gives
    /// "999+". Unlike the coin texts, these have no group separators.
    /// </summary>
    static string Capped(int value, int most) => value > most ? $"{most}+" : value.ToString(CultureInfo.InvariantCulture);
}
