using Tavi.Framework;

namespace Tavi.MasterData;

/// <summary>
/// The tables that the whole game uses. What was read stays in memory for as long as its file is open; an opened file is read anew.
/// </summary>
public sealed class DataBaseManager : Singleton<DataBaseManager>
{
    public RewardDataBase RewardDataBase { get; } = new();
    public EventDataBase EventDataBase { get; } = new();
    public EventScheduleTriggerDataBase EventScheduleTriggerDataBase { get; } = new();
    public BankEventUnlockConditionDataBase BankEventUnlockConditionDataBase { get; } = new();
    public PancakeEventRewardBoxDataBase PancakeEventRewardBoxDataBase { get; } = new();
    public PuzzleCounterStopData PuzzleCounterStopData { get; } = new();
    public EXItemDataBase EXItemDataBase { get; } = new();
    public SoundParameterDataBase SoundParameterDataBase { get; } = new();
    public PuzzleStageNumberDataBase PuzzleStageNumberDataBase { get; } = new();
    public PuzzleNormalStageDataBase PuzzleNormalStageDataBase { get; } = new();
    public PuzzleExtraStageDataBase PuzzleExtraStageDataBase { get; } = new();
    public PuzzleTutorialDataBase PuzzleTutorialDataBase { get; } = new();
    public LimitContentsTimeSettingDataBase LimitContentsTimeSettingDataBase { get; } = new();

    /// <summary>Changes from outside; none until the outside services are ready.</summary>
    public IRemoteTables? Remote { get; set; }

    /// <summary>The open file with the tables of puzzle, events and story.</summary>
    /// <exception cref="InvalidOperationException">It is closed.</exception>
    internal static SqliteFile Parameters =>
        SqliteProvider.Instance.ParametersRepository.Driver
            ?? throw new InvalidOperationException("The tables are asked for while their file is closed.");
}
