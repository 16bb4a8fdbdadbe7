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

    /// <summary>
    /// What every stage uses: paths below <see cref="TEMPLATE_FOLDER_NAME"/>. The wave (<see cref="TemplateID.EFFECT_WAVE"/>) has none and
    /// draws itself.
    /// </summary>
    public static readonly Dictionary<TemplateID, string> TemplateFileName = new()
    {
        [TemplateID.UI_FADER] = "UI/uiFader",
        [TemplateID.UI_PUZZLE] = "UI/uiPuzzle",
        [TemplateID.UI_STAGE_START] = "UI/uiStageStart",
        [TemplateID.UI_BREAK] = "UI/uiBreak",
        [TemplateID.UI_CONTINUE] = "UI/uiContinue",
        [TemplateID.UI_SHUFFLE_LOGO] = "UI/uiShuffleLogo",
        [TemplateID.UI_STATUS] = "UI/uiStatus",
        [TemplateID.UI_BOOSTER_HINT] = "UI/uiBoosterHint",
        [TemplateID.UI_SKIP] = "UI/uiSkip",
        [TemplateID.BG] = "Objects/Bg/Bg",
        [TemplateID.FRAME] = "Objects/Frame/Frame",
        [TemplateID.BLOCK] = "Objects/Block/Block",
        [TemplateID.WATER_SURFACE] = "Objects/River/WaterSurface",
        [TemplateID.RIVERSIDE] = "Objects/River/Riverside",
        [TemplateID.SHOALSIDE] = "Objects/Shoal/Shoalside",
        [TemplateID.PIECE] = "Objects/Piece/Piece",
        [TemplateID.BOMB] = "Objects/Piece/Bomb",
        [TemplateID.RAINBOW_STAR] = "Objects/Piece/RainbowStar",
        [TemplateID.PIECE_BLAST] = "Objects/Piece/PieceBlast",
        [TemplateID.FLOAT_PIECE] = "Objects/Piece/FloatPiece",
        [TemplateID.EFFECT_BOMB_PATIPATI] = "Objects/Piece/EffectBombPatipati",
        [TemplateID.EFFECT_PIECE_BREAK] = "Objects/Piece/EffectPieceBreak",
        [TemplateID.DEBRI] = "Effect/Debri",
        [TemplateID.EFFECT_BOMB] = "Effect/EffectBomb",
        [TemplateID.EFFECT_DISAPPEAR2] = "Effect/EffectDisappear2",
        [TemplateID.EFFECT_SKILL_ENERGY] = "Effect/EffectSkillEnergy",
        [TemplateID.EFFECT_SKILL_ITEM] = "Effect/EffectSkillItem",
        [TemplateID.EFFECT_SKILL_ITEM_LANDING] = "Effect/EffectSkillItemLanding",
        [TemplateID.EFFECT_RAINBOW] = "Effect/EffectRainbow",
        [TemplateID.EFFECT_RAINBOW_BLAST_DOUBLE] = "Effect/EffectRainbowBlastDouble",
        [TemplateID.GAUGE_CHAR] = "GaugeChar/GaugeChar",
        [TemplateID.CURSOR] = "Objects/Cursor/Cursor",
        [TemplateID.HEART_BALLOON] = "ContinueChar/HeartBalloon",
        [TemplateID.EFFECT_PAPER_WALL] = "Effect/EffectPaperWall",
        [TemplateID.EFFECT_PIECE_SHINE] = "Effect/EffectPieceShine",
        [TemplateID.EFFECT_BOMB_CREATE] = "Effect/EffecBombCreate",
        [TemplateID.EFFECT_RAINBOW_LASER] = "Effect/EffectRainbowLaser2",
        [TemplateID.EFFECT_RAINBOW_BLAST_DOUBLE_IMPACT] = "Effect/EffectRainbowBlastDoubleImpact",
        [TemplateID.OBJECT_HELPITEM] = "Objects/HelpItem/HelpItem_000",
        [TemplateID.OBJECT_HELPMASKDATA] = "Other/PuzzleHelpMaskData",
        [TemplateID.UI_PUZZLE_OPTION] = "UI/uiPuzzleOption",
        [TemplateID.EFFECT_BOMB_PARTICLE_02] = "Effect/BombParticle_02",
        [TemplateID.EFFECT_PIECE_BREAK_RAINBOW] = "Effect/RB_Particle",
        [TemplateID.RESULT_CHAR_001] = "PuzzleResult/PuzzleResult_Char_001",
        [TemplateID.RESULT_CHAR_002] = "PuzzleResult/PuzzleResult_Char_002",
        [TemplateID.RESULT_CHAR_003] = "PuzzleResult/PuzzleResult_Char_003",
        [TemplateID.RESULT_CHAR_004] = "PuzzleResult/PuzzleResult_Char_004",
        [TemplateID.RESULT_LOGO] = "PuzzleResult/PuzzleResult_Logo",
        [TemplateID.RESULT_WALLET] = "PuzzleResult/Wallet",
        [TemplateID.RESULT_GET_COIN_OBJECT] = "PuzzleResult/GetCoinObject",
        [TemplateID.RESULT_INSPIRATION] = "PuzzleResult/Inspiration",
        [TemplateID.RESULT_INSPIRATION2A] = "PuzzleResult/Inspiration_02a",
        [TemplateID.RESULT_INSPIRATION2B] = "PuzzleResult/Inspiration_02b",
        [TemplateID.RESULT_CANDY] = "PuzzleResult/Candy",
        [TemplateID.EFFECT_PARAMETER_UI_HIT] = "Effect/EffectParameterUIHit",
        [TemplateID.PRAISEWORD] = "PraiseWord/PraiseWord",
        [TemplateID.PRAISEWORD_CHAR_001_001] = "PraiseWord/Character/001/PraiseWord_Char_001_001",
        [TemplateID.PRAISEWORD_CHAR_001_002] = "PraiseWord/Character/001/PraiseWord_Char_001_002",
        [TemplateID.PRAISEWORD_CHAR_001_003] = "PraiseWord/Character/001/PraiseWord_Char_001_003",
        [TemplateID.PRAISEWORD_CHAR_002_001] = "PraiseWord/Character/002/PraiseWord_Char_002_001",
        [TemplateID.PRAISEWORD_CHAR_002_002] = "PraiseWord/Character/002/PraiseWord_Char_002_002",
        [TemplateID.PRAISEWORD_CHAR_002_003] = "PraiseWord/Character/002/PraiseWord_Char_002_003",
        [TemplateID.PRAISEWORD_CHAR_003_001] = "PraiseWord/Character/003/PraiseWord_Char_003_001",
        [TemplateID.PRAISEWORD_CHAR_003_002] = "PraiseWord/Character/003/PraiseWord_Char_003_002",
        [TemplateID.PRAISEWORD_CHAR_003_003] = "PraiseWord/Character/003/PraiseWord_Char_003_003",
        [TemplateID.PRAISEWORD_CHAR_004_001] = "PraiseWord/Character/004/PraiseWord_Char_004_001",
        [TemplateID.PRAISEWORD_CHAR_004_002] = "PraiseWord/Character/004/PraiseWord_Char_004_002",
        [TemplateID.PRAISEWORD_CHAR_004_003] = "PraiseWord/Character/004/PraiseWord_Char_004_003",
        [TemplateID.PRAISEWORD_CHAR_005_001] = "PraiseWord/Character/005/PraiseWord_Char_005_001",
        [TemplateID.PRAISEWORD_CHAR_005_002] = "PraiseWord/Character/005/PraiseWord_Char_005_002",
        [TemplateID.PRAISEWORD_CHAR_005_003] = "PraiseWord/Character/005/PraiseWord_Char_005_003",
        [TemplateID.UI_PUZZLE_SCENE_BANK] = "Event/Bank/uiPuzzleSceneBank",
        [TemplateID.EFFECT_LIGHT_CIRCLE] = "Effect/EffectLightCircle",
        [TemplateID.EFFECT_LIGHT_BLOCK] = "Effect/EffectLightBlock",
        [TemplateID.EFFECT_LIGHT_SPHERE] = "Effect/EffectLightSphere",
        [TemplateID.EFFECT_MUD_SPLASH] = "Effect/EffectMudSplash",
        [TemplateID.EFFECT_MUD_CRASH] = "Effect/EffectMudCrash",
        [TemplateID.EFFECT_HINT] = "Effect/EffectHint"
    };

    /// <summary>
    /// Where the data of this stage lies; <see cref="GetStageDataFileName"/> is for the next one. Normal stages may have a second form,
    /// which a remote setting chooses; it changes nothing for those that have none.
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

    /// <summary>Where the data of the stage lies that the player meets next; empty when there is none.</summary>
    public static string GetStageDataFileName() =>
        TryGetPuzzleStartData(out _, out var type, out var number, out _) ? GetStageDataFilename(type, number) : "";
}
