/*
 * Maps template numbers to resource paths, builds the paths of stage files and works out which
 * stage the player meets next. The dictionary is filled once, when the class is initialised,
 * mostly from the TemplateAttribute of each class; Templates joins it with the paths found on all
 * known types. For the next stage, GetStageDataFileName asks TryGetPuzzleStartData for a kind and
 * a file number and hands both to GetStageDataFilename. That path goes through the player's
 * parameters, the tables and the remote setting, so these have to be there before it is called.
 */
using System.Reflection;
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
    /// <summary>
    /// Starts the paths that are written out in TemplateFileName and also filters Templates: a path
    /// named by a class is left out there unless it begins with this, with case counted. Paths from
    /// the dictionary are not filtered, and one that a class names as well can come up twice.
    /// </summary>
    public const string TEMPLATE_FOLDER_NAME = "Puzzle/Prefabs/";
    /// <summary>
    /// Taken from the help class itself, so the path is changed in one place; it has to stay a
    /// constant there for this to compile.
    /// </summary>
    public const string SKILL_GAUGE_HELP = SkillGaugeHelp.HelpResourcesName;
    public const string BG_FOLDER_NAME = "BackGround/";
    public const string BG_FILE_NAME_DEFAULT = "BG_AREA_0001";
    public const string COMMON_DATA_FILE_NAME = "Puzzle/Common/PuzzleCommonData";
    /// <summary>
    /// Ends with a slash because GetStageDataFilename puts the folder of the kind right behind it.
    /// </summary>
    public const string STAGE_DATA_FOLDER_PATH = "Puzzle/Stage/";
    /// <summary>
    /// The number is padded to three digits: 7 gives ContinueChar/ContinueChar_007.
    /// </summary>
    public const string CONTINUE_CHAR_TEMPLATE_NAME_FORMAT = "ContinueChar/ContinueChar_{0:D3}";

    /// <summary>
    /// The version that a ScriptablePuzzleCommon carries until its data sets another.
    /// </summary>
    public const int COMMON_DATA_VERSION = 20180124;
    /// <summary>
    /// The version that a ScriptablePuzzleStage carries until its file sets another. Year, month
    /// and day stand in this order, so comparing the plain numbers compares the dates.
    /// </summary>
    public const int STAGE_DATA_VERSION = 20190128;

    /// <summary>Stages up to this date know no mud.</summary>
    public const int STAGE_DATA_VERSION_BEFORE_MUD = 20171211;

    /// <summary>
    /// Templates by the numbers that were agreed for them; the wave (<see cref="TemplateID.EFFECT_WAVE"/>) has none and draws itself. A new
    /// one needs no number: every stage loads what the classes of the puzzle name.
    /// </summary>
    public static readonly Dictionary<TemplateID, string> TemplateFileName = new()
    {
        [TemplateID.UI_FADER] = PathOf<UIFader>(),
        [TemplateID.UI_PUZZLE] = PathOf<UIPuzzle>(),
        [TemplateID.UI_STAGE_START] = PathOf<UIStageStart>(),
        [TemplateID.UI_BREAK] = PathOf<UIBreak>(),
        [TemplateID.UI_CONTINUE] = PathOf<UIContinue>(),
        [TemplateID.UI_SHUFFLE_LOGO] = PathOf<UIShuffleLogo>(),
        [TemplateID.UI_STATUS] = PathOf<UIStatus>(),
        [TemplateID.UI_BOOSTER_HINT] = PathOf<UIBoosterHint>(),
        [TemplateID.UI_SKIP] = PathOf<UISkip>(),
        [TemplateID.BG] = PathOf<BackgroundBehaviour>(),
        [TemplateID.FRAME] = TEMPLATE_FOLDER_NAME + "Objects/Frame/Frame",
        [TemplateID.BLOCK] = TEMPLATE_FOLDER_NAME + "Objects/Block/Block",
        [TemplateID.WATER_SURFACE] = PathOf<WaterSurface>(),
        [TemplateID.RIVERSIDE] = TEMPLATE_FOLDER_NAME + "Objects/River/Riverside",
        [TemplateID.SHOALSIDE] = TEMPLATE_FOLDER_NAME + "Objects/Shoal/Shoalside",
        [TemplateID.PIECE] = PathOf<PieceObject>(),
        [TemplateID.BOMB] = PathOf<BombObject>(),
        [TemplateID.RAINBOW_STAR] = PathOf<RainbowStarObject>(),
        [TemplateID.PIECE_BLAST] = PathOf<EffectPieceBlast>(),
        [TemplateID.FLOAT_PIECE] = PathOf<TargetBehaviour>(),
        [TemplateID.EFFECT_BOMB_PATIPATI] = PathOf<EffectBombSpark>(),
        [TemplateID.EFFECT_PIECE_BREAK] = PathOf<EffectPieceBreak>(),
        [TemplateID.DEBRI] = PathOf<DebrisBehaviour>(),
        [TemplateID.EFFECT_BOMB] = PathOf<EffectBomb>(),
        [TemplateID.EFFECT_DISAPPEAR2] = PathOf<EffectDisappear2>(),
        [TemplateID.EFFECT_SKILL_ENERGY] = PathOf<EffectSkillEnergy>(),
        [TemplateID.EFFECT_SKILL_ITEM] = PathOf<EffectSkillItem>(),
        [TemplateID.EFFECT_SKILL_ITEM_LANDING] = PathOf<EffectSkillItemLanding>(),
        [TemplateID.EFFECT_RAINBOW] = PathOf<EffectRainbow>(),
        [TemplateID.EFFECT_RAINBOW_BLAST_DOUBLE] = PathOf<EffectRainbowBlastDouble>(),
        [TemplateID.GAUGE_CHAR] = PathOf<GaugeChar>(),
        [TemplateID.CURSOR] = PathOf<CursorBehaviour>(),
        [TemplateID.HEART_BALLOON] = PathOf<HeartBalloon>(),
        [TemplateID.EFFECT_PAPER_WALL] = PathOf<EffectPaperWall>(),
        [TemplateID.EFFECT_PIECE_SHINE] = PathOf<EffectPieceShine>(),
        [TemplateID.EFFECT_BOMB_CREATE] = PathOf<EffecBombCreate>(),
        [TemplateID.EFFECT_RAINBOW_LASER] = PathOf<EffectRainbowLaser>(),
        [TemplateID.EFFECT_RAINBOW_BLAST_DOUBLE_IMPACT] = TEMPLATE_FOLDER_NAME + "Effect/EffectRainbowBlastDoubleImpact",
        [TemplateID.OBJECT_HELPITEM] = PathOf<HelpHammer>(),
        [TemplateID.OBJECT_HELPMASKDATA] = PathOf<HelpMask>(),
        [TemplateID.UI_PUZZLE_OPTION] = TEMPLATE_FOLDER_NAME + "UI/uiPuzzleOption",
        [TemplateID.EFFECT_BOMB_PARTICLE_02] = PathOf<EffectBombParticle>(),
        [TemplateID.EFFECT_PIECE_BREAK_RAINBOW] = PathOf<EffectPieceBreakRainbow>(),
        [TemplateID.RESULT_CHAR_001] = PathOf<PuzzleResultChar001>(),
        [TemplateID.RESULT_CHAR_002] = PathOf<PuzzleResultChar002>(),
        [TemplateID.RESULT_CHAR_003] = PathOf<PuzzleResultChar003>(),
        [TemplateID.RESULT_CHAR_004] = PathOf<PuzzleResultChar004>(),
        [TemplateID.RESULT_LOGO] = PathOf<PuzzleResultLogo>(),
        [TemplateID.RESULT_WALLET] = PathOf<ResultWallet>(),
        [TemplateID.RESULT_GET_COIN_OBJECT] = PathOf<ResultGetCoin>(),
        [TemplateID.RESULT_INSPIRATION] = TEMPLATE_FOLDER_NAME + "PuzzleResult/Inspiration",
        [TemplateID.RESULT_INSPIRATION2A] = TEMPLATE_FOLDER_NAME + "PuzzleResult/Inspiration_02a",
        [TemplateID.RESULT_INSPIRATION2B] = TEMPLATE_FOLDER_NAME + "PuzzleResult/Inspiration_02b",
        [TemplateID.RESULT_CANDY] = PathOf<ResultCandy>(),
        [TemplateID.EFFECT_PARAMETER_UI_HIT] = PathOf<EffectStatusFlash>(),
        [TemplateID.PRAISEWORD] = PathOf<EffectPraiseword>(),
        [TemplateID.PRAISEWORD_CHAR_001_001] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/001/PraiseWord_Char_001_001",
        [TemplateID.PRAISEWORD_CHAR_001_002] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/001/PraiseWord_Char_001_002",
        [TemplateID.PRAISEWORD_CHAR_001_003] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/001/PraiseWord_Char_001_003",
        [TemplateID.PRAISEWORD_CHAR_002_001] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/002/PraiseWord_Char_002_001",
        [TemplateID.PRAISEWORD_CHAR_002_002] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/002/PraiseWord_Char_002_002",
        [TemplateID.PRAISEWORD_CHAR_002_003] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/002/PraiseWord_Char_002_003",
        [TemplateID.PRAISEWORD_CHAR_003_001] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/003/PraiseWord_Char_003_001",
        [TemplateID.PRAISEWORD_CHAR_003_002] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/003/PraiseWord_Char_003_002",
        [TemplateID.PRAISEWORD_CHAR_003_003] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/003/PraiseWord_Char_003_003",
        [TemplateID.PRAISEWORD_CHAR_004_001] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/004/PraiseWord_Char_004_001",
        [TemplateID.PRAISEWORD_CHAR_004_002] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/004/PraiseWord_Char_004_002",
        [TemplateID.PRAISEWORD_CHAR_004_003] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/004/PraiseWord_Char_004_003",
        [TemplateID.PRAISEWORD_CHAR_005_001] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/005/PraiseWord_Char_005_001",
        [TemplateID.PRAISEWORD_CHAR_005_002] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/005/PraiseWord_Char_005_002",
        [TemplateID.PRAISEWORD_CHAR_005_003] = TEMPLATE_FOLDER_NAME + "PraiseWord/Character/005/PraiseWord_Char_005_003",
        [TemplateID.UI_PUZZLE_SCENE_BANK] = PathOf<UIPuzzleSceneBank>(),
        [TemplateID.EFFECT_LIGHT_CIRCLE] = PathOf<EffectLightCircle>(),
        [TemplateID.EFFECT_LIGHT_BLOCK] = PathOf<EffectLightBlock>(),
        [TemplateID.EFFECT_LIGHT_SPHERE] = PathOf<EffectLightSphere>(),
        [TemplateID.EFFECT_MUD_SPLASH] = PathOf<EffectMudSplash>(),
        [TemplateID.EFFECT_MUD_CRASH] = PathOf<EffectMudCrash>()
    };

    /// <summary>All that is made in stages: what has a number, and what classes name.</summary>
    public static IEnumerable<string> Templates => TemplateFileName.Values.Concat(World.Current.Assets.Types.All
        .SelectMany(static type => type.GetCustomAttribute<TemplateAttribute>()?.Paths ?? [])
        .Where(static path => path.StartsWith(TEMPLATE_FOLDER_NAME, StringComparison.Ordinal)));

    /// <summary>
    /// Takes the first path of the class's TemplateAttribute. The class must carry the attribute
    /// with at least one path: this runs while the static dictionary is being filled, so a failure
    /// here surfaces as a TypeInitializationException for the whole class and not only for one
    /// template.
    /// </summary>
    static string PathOf<T>() where T : Component => typeof(T).GetCustomAttribute<TemplateAttribute>()!.Paths[0];

    /// <summary>
    /// Where the data of this stage lies; <see cref="GetStageDataFileName"/> is for the next one. Normal stages may have a second form,
    /// which a remote setting chooses; it changes nothing for those that have none.
    /// </summary>
    public static string GetStageDataFilename(StageType stageType, int stageNo)
    {
        // The second form is used only when the setting asks for it and its file exists; otherwise
        // the normal path stands. IsThere calls this method again, but with Normal_B, which does
        // not pass the first test, so the recursion ends after one step.
        if (stageType == StageType.Normal && IsTypeB(stageNo) && IsThere(StageType.Normal_B, stageNo))
            stageType = StageType.Normal_B;
        // Each kind has its own folder and letter. A kind without an arm gets no folder and an
        // underscore, which still yields a path and throws nothing.
        var (folder, letter) = stageType switch
        {
            StageType.Normal => ("Normal/", "n"),
            StageType.Extra => ("Extra/", "e"),
            StageType.Test => ("Test/", "t"),
            StageType.Normal_B => ("NormalB/", "b"),
            _ => ("", "_")
        };
        // The number is padded to five digits: Normal with 12 gives
        // Puzzle/Stage/Normal/std_n00012, and Normal_B gives Puzzle/Stage/NormalB/std_b00012. A
        // longer number keeps all its digits.
        return $"{STAGE_DATA_FOLDER_PATH}{folder}std_{letter}{stageNo:D5}";
    }

    /// <summary>
    /// Builds the path with the same method that callers use, so the test and the later load agree
    /// on the name.
    /// </summary>
    static bool IsThere(StageType stageType, int stageNo) => World.Current.Assets.Has(GetStageDataFilename(stageType, stageNo));

    /// <summary>
    /// Without remote settings the comparison with true turns null into false, and the stage keeps
    /// its normal form.
    /// </summary>
    static bool IsTypeB(int stageNo) => DataBaseManager.Instance.Remote?.IsPuzzleStageTypeB(stageNo) == true;

    /// <summary>Which stage the player meets next, by the tables. False when there is none: the regular stages are over.</summary>
    /// <param name="puzzleDataNumber">The number of the stage's file.</param>
    /// <param name="overrideStageName">The number that players read.</param>
    public static bool TryGetPuzzleStartData(
        out PuzzleType puzzleType, out StageType stageType, out int puzzleDataNumber, out string overrideStageName)
    {
        (puzzleType, stageType, puzzleDataNumber, overrideStageName) = (PuzzleType.Normal, StageType.Max, -1, "");
        // The out values have been set to "nothing found" above, since every return needs them
        // assigned. After a false return only the number is sure to be -1; the kind and the name
        // may already come from a table row, so callers should look at the result first.
        var player = ParameterManager.Instance;
        var challenge = player.GameParameter.PuzzleCounterStopParameter;
        // Both are needed: the flag that this mode is on and a stage already drawn for it. If
        // either is missing, the regular tables decide. The kind and the file number come straight
        // from the drawn data, without a look at the tables or a test that the file exists.
        if (player.TempParameter.CounterStopStageData.IsPuzzleCounterStop && challenge.SelectedStageData is { } drawn)
        {
            (puzzleType, stageType, puzzleDataNumber) = (PuzzleType.CounterStop, (StageType)drawn.PuzzleType, drawn.PuzzleStageNum);
            // Players read the challenge's own count here, not the number of the drawn file.
            overrideStageName = $"{challenge.GetStageNum}";
            return true;
        }
        // This is the player's place in the sequence, not a file number. The row found for it
        // gives a kind and an ID, and the table of that kind turns the ID into the number of a
        // file.
        var number = player.GetPuzzleStageNo();
        var tables = DataBaseManager.Instance;
        // No row for the number means that the regular stages are over.
        if (!tables.PuzzleStageNumberDataBase.TryGetData(number, out var row))
            return false;
        (stageType, overrideStageName) = (row.PuzzleDataType, $"{number}");
        // An extra stage whose file is missing falls back to the normal stage with the player's
        // own number: at 50, with extra file 7 absent, the result is Normal and 50, not 7. For
        // normal stages the setting is asked with the player's number, while the file of the
        // second form is looked up by NormalBStageNumber, which may differ. A kind other than
        // these two, or an ID that its table lacks, ends in false.
        if (stageType == StageType.Extra && tables.PuzzleExtraStageDataBase.TryGetData(row.PuzzleStageID, out var extra))
            // Without it the player meets the normal stage of that number.
            (stageType, puzzleDataNumber) = IsThere(stageType, extra.StageNumber)
                ? (stageType, extra.StageNumber) : (StageType.Normal, number);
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
