namespace Tavi.Puzzle;

/// <summary>Everything that makes a stage. The names are those of the stage files.</summary>
public sealed class ScriptablePuzzleStage : IAsset
{
    public string Name { get; set; } = "";

    /// <summary>Date of the format, as yyyymmdd.</summary>
    [Setting] public int version = PuzzleResourceDefine.STAGE_DATA_VERSION;

    /// <summary>Shown when the one who starts the stage gives no name.</summary>
    [Setting] public string stageName = "";

    [Setting] public bool isHardStage;
    [Setting] public bool isVeryHardStage;

    /// <summary>Failed tries after which the stage begins to help; 0 for the usual number.</summary>
    [Setting] public int reliefRetryCount;

    /// <summary>The booster recommended after failures.</summary>
    [Setting] public int boosterHintType;

    [Setting] public int boosterHintCount;

    /// <summary>Where the stage was drawn. It is played wherever the story stands.</summary>
    [Setting] public string bgFileName = "";

    [Setting] public int limitType;
    [Setting] public int moveMax;
    [Setting] public int limitMinute;
    [Setting] public int limitSecond;

    /// <summary>Kinds and counts of the two goals.</summary>
    [Setting] public int[] arrTargetType = [0, 0];
    [Setting] public int[] arrTargetMax = [0, 0];

    /// <summary>Where they stand in the stage's file.</summary>
    public List<int> GoalLines { get; } = [];

    /// <summary>The kinds of piece that may enter the board.</summary>
    [Setting] public uint bitPieceType;

    /// <summary>How often each of them does.</summary>
    [Setting] public int[] arrPieceAppearRate = [];

    [Setting] public AppearTimingData[] arrAppearTimingData = [];

    /// <summary>How much each special piece fills the skill gauge.</summary>
    [Setting] public float[] arrGaugeCharge = [];

    [Setting] public float gaugeChargeUpRate;

    /// <summary>How often a match by chance earns each special piece.</summary>
    [Setting] public int[] arrBombAppearRate = [];

    [Setting] public int skillType;
    [Setting] public int skillItemNumber;
    [Setting] public int mapWidth;
    [Setting] public int mapHeight;

    /// <summary>What each layer describes.</summary>
    [Setting] public List<int> listMapType = [];

    /// <summary>The layers, row by row from the top.</summary>
    [Setting] public List<byte[]?> arrMap = [];

    [Setting] public int fireworksAppearRate;
    [Setting] public int fireworksAppearMax;
    [Setting] public int[] arrFireworksTargetType = [];
    [Setting] public float[] arrFireworksTargetRate = [];

    /// <summary>What each point of entry lets in first.</summary>
    [Setting] public AppearPointData[] arrAppearPointData = [];

    [Setting] public LemonadeData? lemonadeData;
    [Setting] public ButterflyGroupData[] arrButterflyGroupData = [];
    [Setting] public LawnMowerData[] arrLawnMowerData = [];
    [Setting] public PaperBagData[] arrPaperBagData = [];
    [Setting] public SheetData[] arrSheetData = [];
    [Setting] public StageLightData[] arrStageLightData = [];
    [Setting] public FrogData[] arrFrogData = [];
    [Setting] public JamJarData[] arrJamJarData = [];
    [Setting] public LeafBagData[] arrLeafBagData = [];

    /// <summary>What the full gauge gives; a rainbow star for a number that no skill has.</summary>
    public SkillType SkillType => Enum.IsDefined((SkillType)skillType) ? (SkillType)skillType : SkillType.RainbowBlast;

    public DifficultyType Difficulty =>
        isVeryHardStage ? DifficultyType.VeryHard : isHardStage ? DifficultyType.Hard : DifficultyType.Normal;

    /// <summary>A layer by what it describes, [y, x] from the top left; none when the stage lacks it.</summary>
    /// <exception cref="InvalidDataException">The layer is shorter than the board.</exception>
    public byte[,]? GetMapData(MapDataType mapDataType)
    {
        var index = listMapType.IndexOf((int)mapDataType);
        if (index < 0 || arrMap.ElementAtOrDefault(index) is not { } layer)
            return null;
        if (layer.Length < mapWidth * mapHeight)
            throw new InvalidDataException(
                $"The stage {Name} has a layer {mapDataType} of {layer.Length} cells for a board of {mapWidth} x {mapHeight}.");
        var map = new byte[mapHeight, mapWidth];
        for (var i = 0; i < mapWidth * mapHeight; i++)
            map[i / mapWidth, i % mapWidth] = layer[i];
        return map;
    }
}
