/*
 * Gives the names of the downloadable database files and the lists of row records that describe
 * their tables. A DataRepository built with such a list creates, empties and checks tables by
 * walking it from first to last. The same list thus decides which files are accepted: one that
 * lacks a single listed table is not opened.
 */
namespace Tavi.MasterData;

/// <summary>Which tables each database file holds, by the records of their rows, in the order in which they are made.</summary>
public static class MasterTables
{
    /// <summary>The databases of which newer ones may be downloaded: their names there, and beside the program.</summary>
    public static readonly (string Download, string Packaged)
        TextFile = ("cf9885ab-5c50-5333-a7bc-09a0463f6665", "textparameter.db3"),
        ParameterFile = ("969e8f46-1b17-5178-bf89-63ebcd6065b9", "parameters.db3");

    /// <summary>
    /// DatabaseProperty stands in each list because DataRepository reads the version from it when
    /// it picks the newer of two files.
    /// </summary>
    public static readonly Type[] BuildInTexts = [typeof(DatabaseProperty), typeof(Texts)];

    /// <summary>
    /// Inside typeof the name means the record, not this field, since type lookup passes over
    /// fields.
    /// </summary>
    public static readonly Type[] Texts = [typeof(DatabaseProperty), typeof(Texts)];

    /// <summary>
    /// Shares only DatabaseProperty with Parameters, so a record added to one list does not reach
    /// the other.
    /// </summary>
    public static readonly Type[] BuildInParameters =
        [typeof(DatabaseProperty), typeof(TitleCallVoiceData), typeof(BuildInVariableData), typeof(SoundParameterDataBase.SoundParameter)];

    /// <summary>
    /// A record added here must have its table in the packaged file too. If a download of version
    /// 12 lacks it and the packaged version 10 has it, the download counts as -2 and version 10 is
    /// opened; if both lack it, opening throws InvalidDataException.
    /// </summary>
    public static readonly Type[] Parameters =
    [
        typeof(DatabaseProperty),
        typeof(AreaSettingDataBase.AreaSettingData), typeof(AreaDeployDataBase.BackgroundData), typeof(CasefileDataBase.CasefileData),
        typeof(CharacterPatternDataBase.BustupIcon), typeof(CharacterDataBase.CharacterItem), typeof(CharacterPatternDataBase.FaceIcon),
        typeof(CharacterPatternDataBase.Pattern), typeof(CharacterPatternDataBase.StandIcon),
        typeof(EventScheduleData), typeof(EventScheduleTriggerDataBase.TriggerData), typeof(EventDataBase.FreeBankDetailsData),
        typeof(BankEventUnlockConditionDataBase.UnlockData), typeof(EventDataBase.FreeBankSavingsDetailsData),
        typeof(EventDataBase.PancakeDetailsData), typeof(PancakeEventRewardBoxDataBase.BoxData),
        typeof(LoginBonusCharacterParameterDataBase.ParamData), typeof(MainMenuAlbumStillDataBase.AlbumStillData),
        typeof(AdventurePieceDataBase.DetailsData), typeof(MainMenuKeyDataBase.KeyData), typeof(PopUpMessageDataBase.AbandonedCycleData),
        typeof(PopUpMessageDataBase.FromPuzzleData), typeof(PopUpMessageDataBase.FromScenarioData), typeof(PuzzleContinueData),
        typeof(ScenarioDataBase.ScenarioItem), typeof(ScenarioNumberSyncProgressDataBase.Data), typeof(ScenarioFlagDataBase.FlagData),
        typeof(ScenarioProgressDataBase.ProgressData), typeof(ScenarioResultDataBase.ResultData),
        typeof(ScenarioResultDataBase.SubResultData), typeof(SubScenarioDataBase.ScenarioData), typeof(SummaryDataBase.SummaryData),
        typeof(TutorialCharacterDataBase.CharaData), typeof(VariableData), typeof(AdventurePieceDataBase.SummaryData),
        typeof(AreaDeployDataBase.ItemData), typeof(RewardDataBase.RewardData), typeof(AreaDeployDataBase.CharacterData),
        typeof(EXItemDataBase.EXItem), typeof(PuzzleCounterStopData.Definition), typeof(PuzzleCounterStopData.GroupRow),
        typeof(PuzzleCounterStopData.BindRow), typeof(AchievementData), typeof(CutInPerformDataBase.PerformData),
        typeof(PuzzleStageNumberDataBase.Data), typeof(PuzzleNormalStageDataBase.Data), typeof(PuzzleExtraStageDataBase.Data),
        typeof(PuzzleTutorialDataBase.TutorialData), typeof(LimitContentsTimeSettingDataBase.Data)
    ];
}
