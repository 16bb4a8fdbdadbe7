using Tavi.Framework;
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>The adventure's hub: one for each visit. Everything of the story half is reached through it.</summary>
public sealed partial class AdventureManager : SingletonComponent<AdventureManager>
{
    static readonly WorldLocal<ePartState> Part = new();

    LuaEventController? commands;
    AdventureParameter? story;

    /// <summary>What the story offers where it stands.</summary>
    public AdventureParameter AdvParameter => story ??= new AdventureParameter(this);

    /// <summary>The parts of the screen that scripts can point at.</summary>
    public UIIDManager UIIDManager { get; } = new();

    /// <summary>The scene that is playing; empty when none is.</summary>
    public string PlayingScenarioID { get; private set; } = "";

    /// <summary>The scene to which this hub belongs.</summary>
    public AdventureScene? AdventureScene { get; private set; }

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

    /// <summary>What is shown; it outlives the visit, so that a return from a stage finds what it left.</summary>
    public ePartState GetPartState() => Part.Value;

    /// <summary>The part of that name, <see cref="ePartState.PartState_Max"/> for any other word.</summary>
    public static ePartState CheckPartStateExistence(string name) =>
        Enum.TryParse<ePartState>(name, out var part) && part.ToString() == name ? part : ePartState.PartState_Max;

    /// <summary>The bridge from scripts to the game.</summary>
    public LuaEventController? GetLuaEventController() => commands;

    public void Initialize() => commands = new LuaEventController();

    public void SetAdventureScene(AdventureScene scene) => AdventureScene = scene;
}
