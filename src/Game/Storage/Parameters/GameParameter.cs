using System.Text;
using Tavi.Framework;

namespace Tavi.Storage;

/// <summary>
/// The player's state that lasts from one run to the next: 18 parts, written as one JSON document. A load replaces the parts, so fetch
/// them anew each time.
/// </summary>
public sealed class GameParameter
{
    [Saved] public SaveHeader SaveHeader { get; private set; } = new();
    [Saved] public ScenarioParameter ScenarioParameter { get; private set; } = new();
    [Saved] public StatusParameter StatusParameter { get; private set; } = new();
    [Saved] public HeartParameter HeartParameter { get; private set; } = new();
    [Saved] public InfinityBoostItemParameter BombInfinityParametar { get; private set; } = new();
    [Saved] public InfinityBoostItemParameter RBInfinityParametar { get; private set; } = new();
    [Saved] public InfinityBoostItemParameter DynamiteAndRBInfinityParametar { get; private set; } = new();
    [Saved] public CoinParameter CoinParameter { get; private set; } = new();
    [Saved] public UserParameter UserParameter { get; private set; } = new();
    [Saved] public PlayTimerParameter PlayTimerParameter { get; private set; } = new();
    [Saved] public EtcParameter EtcParameter { get; private set; } = new();
    [Saved] public OptionParameter OptionParameter { get; private set; } = new();
    [Saved] public TutorialParameter TutorialParameter { get; private set; } = new();
    [Saved] public EventDataSaveParameter EventDataSaveParameter { get; private set; } = new();
    [Saved] public PuzzleCounterStopParameter PuzzleCounterStopParameter { get; private set; } = new();
    [Saved] public SetRewardParameterSaveProperty SetRewardParameterSaveProperty { get; private set; } = new();
    [Saved] public PuzzleResultParameter PuzzleResultParameter { get; private set; } = new();
    [Saved] public ServerParameter ServerParameter { get; private set; } = new();

    /// <summary>Begins a new game.</summary>
    public void Reset()
    {
        var fresh = new GameParameter();
        TakeParts(fresh);
        ServerParameter = fresh.ServerParameter;
    }

    /// <summary>The document as bytes, with the play time up to now.</summary>
    public byte[] GetRowData()
    {
        PlayTimerParameter.Save();
        return Encoding.UTF8.GetBytes(GetJson());
    }

    /// <summary>Replaces the state from the document's bytes. False when it is refused; the state is then untouched.</summary>
    public bool SetRowData(byte[] rowData) => SetJson(Encoding.UTF8.GetString(rowData));

    public string GetJson()
    {
        ScenarioParameter.CompressScenarioFlag();
        return SavedJson.Write(this);
    }

    /// <summary>
    /// Replaces the state from a document. False when it holds none, or one of another form; the state is then untouched.
    /// </summary>
    /// <exception cref="System.Text.Json.JsonException">The text is no document at all.</exception>
    /// <exception cref="InvalidDataException">Its flags cannot be read.</exception>
    public bool SetJson(string jsonString)
    {
        if (Read(jsonString) is not { } loaded)
            return false;
        TakeParts(loaded);
        if (ClockChange.FindAfter(SaveHeader.SavedAt ?? UserParameter.LastHomeInUTCTime,
            TimeManager.Instance.CurrentUTCTime()) is { } change)
            Follow(change);
        return true;
    }

    /// <summary>Language and sound belong to the device.</summary>
    public void KeepOptions(OptionParameter options) => OptionParameter = options;

    /// <summary>A document as a state of its own, to look at; none where <see cref="SetJson"/> would refuse it.</summary>
    public static GameParameter? Read(string document)
    {
        if (SavedJson.Read<GameParameter>(document) is not { SaveHeader.Version: SaveHeader.CurrentVersion } loaded)
            return null;
        loaded.ScenarioParameter.RefreshScenarioFlag();
        loaded.UserParameter.IsEnableDownload = true;
        SaveHistory.Begin(loaded);
        return loaded;
    }

    /// <summary>Takes everything along that is kept as a moment of the device's clock.</summary>
    public void Follow(ClockChange change)
    {
        HeartParameter.Follow(change);
        foreach (var period in (InfinityBoostItemParameter[])[BombInfinityParametar, RBInfinityParametar, DynamiteAndRBInfinityParametar])
            period.Follow(change);
        PuzzleCounterStopParameter.Follow(change);
        UserParameter.Follow(change);
    }

    /// <summary>The period in which that booster is free.</summary>
    public InfinityBoostItemParameter PeriodOf(BoosterType type) => type switch
    {
        BoosterType.Bomb => BombInfinityParametar,
        BoosterType.RainbowBlast => RBInfinityParametar,
        _ => DynamiteAndRBInfinityParametar
    };

    public int GetScenarioVariable(string key) => ScenarioParameter.GetScenarioVariable(key);

    public void SetScenarioVariable(string key, int value) => ScenarioParameter.SetScenarioVariable(key, value);

    public bool GetScenarioFlag(string key) => ScenarioParameter.GetScenarioFlag(key);

    public void SetScenarioFlag(string key, bool flag) => ScenarioParameter.SetScenarioFlag(key, flag);

    /// <summary>Takes all parts but the server's, which stays the live one.</summary>
    void TakeParts(GameParameter from)
    {
        (SaveHeader, ScenarioParameter, StatusParameter) = (from.SaveHeader, from.ScenarioParameter, from.StatusParameter);
        (HeartParameter, CoinParameter, UserParameter) = (from.HeartParameter, from.CoinParameter, from.UserParameter);
        BombInfinityParametar = Name(from.BombInfinityParametar, SellType.Bomb, "bombInfinityParametar");
        RBInfinityParametar = Name(from.RBInfinityParametar, SellType.RainbowStar, "rbInfinityParametar");
        DynamiteAndRBInfinityParametar = Name(
            from.DynamiteAndRBInfinityParametar, SellType.DynamiteAndRainbowStar, "dynamiteAndRBInfinityParametar");
        from.PlayTimerParameter.SwitchTimer(PlayTimerParameter.ActiveTime);
        (PlayTimerParameter, EtcParameter, OptionParameter) = (from.PlayTimerParameter, from.EtcParameter, from.OptionParameter);
        (TutorialParameter, EventDataSaveParameter) = (from.TutorialParameter, from.EventDataSaveParameter);
        (PuzzleCounterStopParameter, SetRewardParameterSaveProperty) =
            (from.PuzzleCounterStopParameter, from.SetRewardParameterSaveProperty);
        PuzzleResultParameter = from.PuzzleResultParameter;

        static InfinityBoostItemParameter Name(InfinityBoostItemParameter period, SellType type, string name)
        {
            (period.SellType, period.ParameterName) = (type, name);
            return period;
        }
    }
}
