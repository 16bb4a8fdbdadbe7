using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>Names and paths of what the puzzle scene loads.</summary>
public static class PuzzleResourceDefine
{
    public const string TARGET_SPRITE_PACK_OBJECT_NAME = "Puzzle/SpritePack/PuzzleTargetSpritePackObject";
    public const string PIECE_SPRITE_PACK_NAME = "Puzzle/Prefabs/Objects/Piece/PieceSprites";
    public const string PIECE_RAINBOW_SPRITE_PACK_NAME = "Puzzle/Prefabs/Objects/Piece/PieceRainbowSprites";
    public const string PIECE_FLYING_SPRITE_PACK_NAME = "Puzzle/Prefabs/Objects/Piece/PieceFlyingSprites";
    public const string TEMPLATE_FOLDER_NAME = "Puzzle/Prefabs/";
    public const string SKILL_GAUGE_HELP = SkillGaugeHelp.HelpResourcesName;
    public const string BG_FOLDER_NAME = "BackGround/";
    public const string BG_FILE_NAME_DEFAULT = "BG_AREA_0001";
    public const string COMMON_DATA_FILE_NAME = "Puzzle/Common/PuzzleCommonData";
    public const string STAGE_DATA_FOLDER_PATH = "Puzzle/Stage/";
    public const string CONTINUE_CHAR_TEMPLATE_NAME_FORMAT = "ContinueChar/ContinueChar_{0:D3}";

    public const int COMMON_DATA_VERSION = 20180124;
    public const int STAGE_DATA_VERSION = 20190128;

    /// <summary>Stages up to this date know no mud.</summary>
    public const int STAGE_DATA_VERSION_BEFORE_MUD = 20171211;

    /// <summary>Paths below <see cref="TEMPLATE_FOLDER_NAME"/>, by <see cref="TemplateID"/>.</summary>
    public static readonly string[] TemplateFileName =
    [
        "UI/uiFader",
        "UI/uiPuzzle",
        "UI/uiStageStart",
        "UI/uiBreak",
        "UI/uiContinue",
        "UI/uiShuffleLogo",
        "UI/uiStatus",
        "UI/uiBoosterHint",
        "UI/uiSkip",
        "Objects/Bg/Bg",
        "Objects/Frame/Frame",
        "Objects/Block/Block",
        "Objects/River/WaterSurface",
        "Objects/River/Riverside",
        "Objects/Shoal/Shoalside",
        "Objects/Piece/Piece",
        "Objects/Piece/Bomb",
        "Objects/Piece/RainbowStar",
        "Objects/Piece/PieceBlast",
        "Objects/Piece/FloatPiece",
        "Objects/Piece/EffectBombPatipati",
        "Objects/Piece/EffectPieceBreak",
        "Effect/Debri",
        "Effect/EffectBomb",
        "Effect/EffectDisappear2",
        "Effect/EffectSkillEnergy",
        "Effect/EffectSkillItem",
        "Effect/EffectSkillItemLanding",
        "Effect/EffectRainbow",
        "Effect/EffectRainbowBlastDouble",
        "GaugeChar/GaugeChar",
        "Objects/Cursor/Cursor",
        "ContinueChar/HeartBalloon",
        "Effect/EffectPaperWall",
        "Effect/EffectPieceShine",
        "Effect/EffecBombCreate",
        "Effect/EffectRainbowLaser2",
        "Effect/EffectRainbowBlastDoubleImpact",
        "Objects/HelpItem/HelpItem_000",
        "Other/PuzzleHelpMaskData",
        "UI/uiPuzzleOption",
        "Effect/BombParticle_02",
        "",   // The wave draws itself.
        "Effect/RB_Particle",
        "PuzzleResult/PuzzleResult_Char_001",
        "PuzzleResult/PuzzleResult_Char_002",
        "PuzzleResult/PuzzleResult_Char_003",
        "PuzzleResult/PuzzleResult_Char_004",
        "PuzzleResult/PuzzleResult_Logo",
        "PuzzleResult/Wallet",
        "PuzzleResult/GetCoinObject",
        "PuzzleResult/Inspiration",
        "PuzzleResult/Inspiration_02a",
        "PuzzleResult/Inspiration_02b",
        "PuzzleResult/Candy",
        "Effect/EffectParameterUIHit",
        "PraiseWord/PraiseWord",
        "PraiseWord/Character/001/PraiseWord_Char_001_001",
        "PraiseWord/Character/001/PraiseWord_Char_001_002",
        "PraiseWord/Character/001/PraiseWord_Char_001_003",
        "PraiseWord/Character/002/PraiseWord_Char_002_001",
        "PraiseWord/Character/002/PraiseWord_Char_002_002",
        "PraiseWord/Character/002/PraiseWord_Char_002_003",
        "PraiseWord/Character/003/PraiseWord_Char_003_001",
        "PraiseWord/Character/003/PraiseWord_Char_003_002",
        "PraiseWord/Character/003/PraiseWord_Char_003_003",
        "PraiseWord/Character/004/PraiseWord_Char_004_001",
        "PraiseWord/Character/004/PraiseWord_Char_004_002",
        "PraiseWord/Character/004/PraiseWord_Char_004_003",
        "PraiseWord/Character/005/PraiseWord_Char_005_001",
        "PraiseWord/Character/005/PraiseWord_Char_005_002",
        "PraiseWord/Character/005/PraiseWord_Char_005_003",
        "Event/Bank/uiPuzzleSceneBank",
        "Effect/EffectLightCircle",
        "Effect/EffectLightBlock",
        "Effect/EffectLightSphere",
        "Effect/EffectMudSplash",
        "Effect/EffectMudCrash",
        "Effect/EffectHint"
    ];

    /// <summary>
    /// Where the data of a stage lies. Normal stages may have a second form, which a remote setting chooses; it changes nothing for those
    /// that have none.
    /// </summary>
    public static string GetStageDataFilename(StageType stageType, int stageNo)
    {
        if (stageType == StageType.Normal && IsTypeB(stageNo) && IsThere(StageType.Normal_B, stageNo))
            stageType = StageType.Normal_B;
        var (folder, letter) = stageType switch
        {
            StageType.Normal => ("Normal/", "n"),
            StageType.Extra => ("Extra/", "e"),
            StageType.Test => ("Test/", "t"),
            StageType.Normal_B => ("NormalB/", "b"),
            _ => ("", "_")
        };
        return $"{STAGE_DATA_FOLDER_PATH}{folder}std_{letter}{stageNo:D5}";
    }

    static bool IsThere(StageType stageType, int stageNo) => World.Current.Assets.Has(GetStageDataFilename(stageType, stageNo));

    static bool IsTypeB(int stageNo) => DataBaseManager.Instance.Remote?.IsPuzzleStageTypeB(stageNo) == true;

    /// <summary>Which stage the player meets next, by the tables. False when there is none: the regular stages are over.</summary>
    /// <param name="puzzleDataNumber">The number of the stage's file.</param>
    /// <param name="overrideStageName">The number that players read.</param>
    public static bool TryGetPuzzleStartData(
        out PuzzleType puzzleType, out StageType stageType, out int puzzleDataNumber, out string overrideStageName)
    {
        (puzzleType, stageType, puzzleDataNumber, overrideStageName) = (PuzzleType.Normal, StageType.Max, -1, "");
        var player = ParameterManager.Instance;
        var challenge = player.GameParameter.PuzzleCounterStopParameter;
        if (player.TempParameter.CounterStopStageData.IsPuzzleCounterStop && challenge.SelectedStageData is { } drawn)
        {
            (puzzleType, stageType, puzzleDataNumber) = (PuzzleType.CounterStop, (StageType)drawn.PuzzleType, drawn.PuzzleStageNum);
            overrideStageName = $"{challenge.GetStageNum}";
            return true;
        }
        var number = player.GetPuzzleStageNo();
        var tables = DataBaseManager.Instance;
        if (!tables.PuzzleStageNumberDataBase.TryGetData(number, out var row))
            return false;
        (stageType, overrideStageName) = (row.PuzzleDataType, $"{number}");
        if (stageType == StageType.Extra && tables.PuzzleExtraStageDataBase.TryGetData(row.PuzzleStageID, out var extra))
            // Without it the player meets the normal stage of that number.
            (stageType, puzzleDataNumber) = IsThere(stageType, extra.StageNumber) ? (stageType, extra.StageNumber) : (StageType.Normal, number);
        else if (stageType == StageType.Normal && tables.PuzzleNormalStageDataBase.TryGetData(row.PuzzleStageID, out var normal))
            (stageType, puzzleDataNumber) = IsTypeB(number) && IsThere(StageType.Normal_B, normal.NormalBStageNumber)
                ? (StageType.Normal_B, normal.NormalBStageNumber)
                : (stageType, normal.StageNumber);
        else
            return false;
        return true;
    }

    /// <summary>Where the data of that stage lies; empty when there is none.</summary>
    public static string GetStageDataFileName() =>
        TryGetPuzzleStartData(out _, out var type, out var number, out _) ? GetStageDataFilename(type, number) : "";
}
