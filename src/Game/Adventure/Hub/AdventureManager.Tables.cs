/*
 * Gives the hub one instance of each of the story's tables, held for as long as the hub itself.
 * The properties have no setter, so a table object is never exchanged for another during a visit.
 * Their initialisers run before the body of the hub's constructor, which hands the unfinished hub
 * to its helpers and sequences; whatever they keep of it, these properties are already filled by
 * then.
 */
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>The story's tables.</summary>
public sealed partial class AdventureManager
{
    public ScenarioDataBase ScenarioDatabase { get; } = new();
    public ScenarioProgressDataBase ScenarioProgressDataBase { get; } = new();
    public ScenarioFlagDataBase ScenarioFlagDataBase { get; } = new();
    public ScenarioResultDataBase ScenarioResultDataBase { get; } = new();
    public ScenarioNumberSyncProgressDataBase ScenarioNumberSyncProgressDataBase { get; } = new();
    public SubScenarioDataBase SubScenarioDataBase { get; } = new();
    public CasefileDataBase CasefileDataBase { get; } = new();
    public SummaryDataBase SummaryDataBase { get; } = new();
    public MainMenuKeyDataBase MainMenuKeyDataBase { get; } = new();
    public MainMenuAlbumStillDataBase MainMenuAlbumStillDataBase { get; } = new();
    public AdventurePieceDataBase AdventurePieceDataBase { get; } = new();
    public PopUpMessageDataBase PopUpMessageDataBase { get; } = new();
    public AreaDeployDataBase AreaDeployDataBase { get; } = new();
    public AreaSettingDataBase AreaSettingDataBase { get; } = new();
    public CharacterDataBase CharacterDataBase { get; } = new();
    public CharacterPatternDataBase CharacterPatternDataBase { get; } = new();
    public TutorialCharacterDataBase TutorialCharacterDataBase { get; } = new();
    public LoginBonusCharacterParameterDataBase LoginBonusCharacterParameterDataBase { get; } = new();
    public CutInPerformDataBase CutInPerformDataBase { get; } = new();
}
