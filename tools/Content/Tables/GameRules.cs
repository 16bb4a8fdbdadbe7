/*
 * Compares the game's tables with each other, with the files under `content` and with names fixed
 * in the game's code, and hands each broken rule to `report`. `Run` is the way in and calls the
 * groups of rules one by one. They work through three helpers: `Need` asks that some row fulfils a
 * rule, `Each` looks at the rows one at a time, and `Tell` adds the table's layout to a message.
 * Rules change neither the tables nor the shared `steps` and `valueOf`, so none depends on what
 * another has found.
 */
using System.Globalization;
using Tavi.Engine;
using Tavi.MasterData;
using Tavi.Puzzle;
using static Tavi.MasterData.LimitContentsTimeSettingDataBase;

namespace Tavi.Content.Tables;

/// <summary>What the game takes for granted about its tables. Where one of these rules is broken, it stands still or goes wrong.</summary>
sealed partial class GameRules(string content, TableSet set, Action<TableLayout, SourceRow?, string> report)
{
    /// <summary>Tuning values without which their reader fails, and those that are numbers.</summary>
    static readonly string[] Numbers =
    [
        "VARIABLE_HEART_MAX", "VARIABLE_HEART_HEAL_TIME", "VARIABLE_HEART_HEAL_COIN_NUM", "VARIABLE_HEART_HEAL_ADREWARD_NUM",
        "VARIABLE_POPUP_MESSAGE_INTERVAL", "VARIABLE_POPUP_MESSAGE_TIME", "VARIABLE_POPUP_MESSAGE_HAVE_MISSION_PROBABILITY",
        "VARIABLE_MAX_RESULT_SCREEN_FADE_TIME", "VARIABLE_NAVIGATE_HAND_TIME", "VARIABLE_NAVIGATE_HAND_ADD_Y",
        "VARIABLE_INITIAL_ACTIVATION_COIN", "VARIABLE_INITIAL_ACTIVATION_BOMB", "VARIABLE_INITIAL_ACTIVATION_RB",
        "VARIABLE_INITIAL_ACTIVATION_DYNAMITE_RB", "VARIABLE_INITIAL_ACTIVATION_HAMMER", "VARIABLE_PANCAKE_SPRITE_INDEX",
        "VARIABLE_REMAINING_PUZZLE_NUM_START_PANCKAE",
        "BOOSTER_HUMMER", "BOOSTER_BOMB", "BOOSTER_RAINBOWSTAR", "BOOSTER_DYNAMITE_AND_RAINBOWSTAR",
        "BOOSTER_HUMMER_COUNT", "BOOSTER_BOMB_COUNT", "BOOSTER_RAINBOWSTAR_COUNT", "BOOSTER_DYNAMITE_AND_RAINBOWSTAR_COUNT",
        "VARIABLE_BOOSTER_UNLOCK_PUZZLE_NUM_0", "VARIABLE_BOOSTER_UNLOCK_PUZZLE_NUM_1", "VARIABLE_BOOSTER_UNLOCK_PUZZLE_NUM_2",
        "VARIABLE_PUZZLE_CLEAR_FLAVOR_0", "VARIABLE_PUZZLE_CLEAR_FLAVOR_1", "VARIABLE_PUZZLE_CLEAR_FLAVOR_2",
        "VARIABLE_PUZZLE_CLEAR_FLAVOR_3", "VARIABLE_PUZZLE_CLEAR_FLAVOR_4", "VARIABLE_PUZZLE_CLEAR_FLAVOR_5"
    ];

    /// <summary>
    /// The order of these calls decides only the order of the reports. A new group of rules does
    /// nothing until it is called here.
    /// </summary>
    public void Run()
    {
        Stages();
        Steps();
        Missions();
        Encounters();
        Notebook();
        Pace();
        Values();
        Events();
        Characters();
        // The rule accepts any row, so this fails only when the table has no readable one.
        Need<PuzzleContinueData>(static _ => true, "there must be a first row: it is what a lost stage offers");
        // The three numbers are compared as one tuple with its default, 0 0 0.
        Need<TitleCallVoiceData>(static row => (row.Season, row.File, row.Episode) == default,
            "one row must begin at 0 0 0, or the title waits for ever in a new game");
        // Both names must be empty and the chance above 0 in the same row; two rows that each
        // fulfil a part do not count.
        Need<LoginBonusCharacterParameterDataBase.ParamData>(
            static row => row is { StartProgress: "", EndProgress: "", AppearPercent: > 0 },
            "one row must be open at both ends, or the prize wheel may have nobody to show");
    }

    /// <summary>
    /// Goes both ways: rows must have their stage or lesson files, and files must have a row that
    /// uses them. The same holds for lessons and START_KEY_LIST.
    /// </summary>
    void Stages()
    {
        var numbers = set.Records<PuzzleStageNumberDataBase.Data>().Select(static row => row.StageNumber).ToList();
        // Math.Max makes an empty table fail, too: it is compared with the single number 1. The
        // rows may stand in any order, but 1, 2, 4 and 1, 1, 2 are both told.
        if (!numbers.Order().SequenceEqual(Enumerable.Range(1, Math.Max(1, numbers.Count))))
            Tell<PuzzleStageNumberDataBase.Data>(null, "stage numbers begin at 1 and leave none out: the game ends at the first gap");
        Each<PuzzleStageNumberDataBase.Data>((row, tell) =>
        {
            // The type decides which table must know the id, so an Extra stage with the id of a
            // normal one is still told. Other types have no table here and are told as well.
            var isKnown = row.PuzzleDataType switch
            {
                StageType.Normal => set.Records<PuzzleNormalStageDataBase.Data>().Any(stage => stage.ID == row.PuzzleStageID),
                StageType.Extra => set.Records<PuzzleExtraStageDataBase.Data>().Any(stage => stage.ID == row.PuzzleStageID),
                _ => false
            };
            if (!isKnown)
                tell($"there is no {row.PuzzleDataType} stage \"{row.PuzzleStageID}\"; it needs a row in "
                    + $"Puzzle{row.PuzzleDataType}StageData");
        });
        // Ids of each PuzzleDataType are in this set; the type is not looked at again.
        var met = set.Records<PuzzleStageNumberDataBase.Data>().Select(static row => row.PuzzleStageID).ToHashSet();
        Each<PuzzleNormalStageDataBase.Data>((row, tell) =>
        {
            if (!met.Contains(row.ID))
                tell($"nobody meets {row.ID}: it needs a row in PuzzleStageNumberData");
            HasFile("Normal/std_n", row.StageNumber, tell);
            // 0 or less means that there is no NormalB stage to look for.
            if (row.NormalBStageNumber > 0)
                HasFile("NormalB/std_b", row.NormalBStageNumber, tell);
        });
        Each<PuzzleExtraStageDataBase.Data>((row, tell) => HasFile("Extra/std_e", row.StageNumber, tell));
        // Whatever is not Extra is looked for among the normal stages.
        Each<PuzzleCounterStopData.BindRow>((row, tell) =>
            HasFile(row.PuzzleType == StageType.Extra ? "Extra/std_e" : "Normal/std_n", row.PuzzleStageNum, tell));
        var lessons = set.Records<PuzzleTutorialDataBase.TutorialData>().Select(static row => row.ID).ToHashSet();
        // From the list to the table; the rule below goes from the table to the list. A new lesson
        // therefore needs its name in both.
        foreach (var missing in TutorialComponent.START_KEY_LIST.Where(lesson => !lessons.Contains(lesson)))
            Tell<PuzzleTutorialDataBase.TutorialData>(null, $"{missing} has no row; with one missing, no lesson runs at all");
        Each<PuzzleTutorialDataBase.TutorialData>(static (row, tell) =>
        {
            if (!TutorialComponent.START_KEY_LIST.Contains(row.ID))
                tell($"{row.ID} is never given: its name belongs into TutorialComponent.START_KEY_LIST, too");
        });
        // File names are made from StageNumber, not from ID, with the same five digits that
        // `HasFile` uses. Changing one of them means changing the other.
        var stages = set.Records<PuzzleNormalStageDataBase.Data>().Select(static row => $"std_n{row.StageNumber:D5}");
        foreach (var unused in NamesIn("Puzzle/Stage/Normal", ".stage").Except(stages))
            Tell<PuzzleNormalStageDataBase.Data>(null, $"nobody plays {unused}.stage: it has no row");
        // A lesson file is in use when a row has its name, or when it is what Lesson.ReminderOf
        // gives for one of the stage numbers.
        foreach (var unused in NamesIn(Lesson.Folder, Lesson.Extension).Except(lessons).Except(numbers.Select(Lesson.ReminderOf)))
            Tell<PuzzleTutorialDataBase.TutorialData>(null, $"nobody gives {unused}{Lesson.Extension}: it has no row");
        Each<PuzzleCounterStopData.Definition>(static (row, tell) =>
        {
            // Each entry must be two parts around one "/", the second a whole number; int.Parse in
            // the next branch relies on that. There the highest count must equal
            // LotteryGroup.Length times EXItemNum: 3 and 10 need a last reward at 30. Without any
            // reward the highest count is 0.
            if (row.RewardData.Any(static step => step.Split('/') is not [_, var count] || !int.TryParse(count, out _)))
                tell("RewardData holds reward groups with the count that earns them, such as [RW_1/10 RW_2/30]");
            else if (row.RewardData.Select(static step => int.Parse(step.Split('/')[1], CultureInfo.InvariantCulture))
                .DefaultIfEmpty().Max() != row.LotteryGroup.Length * row.EXItemNum)
                tell("the last reward must be earned with the last stage of a round");
        });
        // With 200 stages the limit must be 201 or more; 200 would fail. A Value that is no number
        // does not count.
        Need<Data>(row => row.Type == LimitContentsTimeSettingDataBase.LimitType.Puzzle
            && int.TryParse(row.Value, out var limit) && limit > numbers.Count,
            "a Puzzle row must name the stage after the last one");
    }

    /// <summary>Names of the content's files, without their folder.</summary>
    IEnumerable<string> NamesIn(string folder, string extension) =>
        Files.In(Path.Combine(content, folder), extension).Select(static file => Path.GetFileNameWithoutExtension(file));

    /// <summary>
    /// `start` is the folder and the first part of the name, to which the number is added with five
    /// digits: "Normal/std_n" and 12 give Puzzle/Stage/Normal/std_n00012.stage.
    /// </summary>
    void HasFile(string start, int number, Action<string> tell)
    {
        var file = $"Puzzle/Stage/{start}{number:D5}.stage";
        if (!File.Exists(Path.Combine(content, file)))
            tell($"there is no stage file {file}");
    }

    /// <summary>
    /// Looks first at the values that must be numbers, then at those that name a row or a text
    /// somewhere else.
    /// </summary>
    void Values()
    {
        // Of several rows with the same ID only the first is kept, as ToDictionary would fail on
        // the second.
        var values = set.Records<VariableData>().DistinctBy(static row => row.ID)
            .ToDictionary(static row => row.ID, static row => row.Value);
        // A missing key gives null, which does not parse, so one test finds both missing values
        // and those that are no numbers.
        foreach (var key in Numbers.Where(key => !double.TryParse(values.GetValueOrDefault(key), CultureInfo.InvariantCulture, out _)))
            Tell<VariableData>(null, $"{key} must be there and be a number");
        Each<VariableData>((row, tell) =>
        {
            // An empty value names nothing and is passed over here; for the keys in `Numbers` the
            // test above has told it already.
            if (row.Value.Length == 0)
                return;
            // The ID of a variable tells what its value must name, and the first branch that fits
            // decides. An ID that fits none is not checked, so a new kind of reference needs a
            // branch of its own.
            if (row.ID.EndsWith("_PROGRESS", StringComparison.Ordinal))
                Names<ScenarioProgressDataBase.ProgressData>(static step => step.Key);
            else if (row.ID.Contains("_MISSION_ID_", StringComparison.Ordinal) || row.ID.EndsWith("_SCENARIO_ID", StringComparison.Ordinal))
                Names<ScenarioDataBase.ScenarioItem>(static mission => mission.ID);
            else if (row.ID.EndsWith("_CHARACTER_ID", StringComparison.Ordinal))
                Names<CharacterDataBase.CharacterItem>(static character => character.ID);
            else if (row.ID.EndsWith("_TUTORIAL_CHARA_ID", StringComparison.Ordinal))
                Names<TutorialCharacterDataBase.CharaData>(static guide => guide.ID);
            else if (row.ID is "VARIABLE_PUZZLE_COUNTER_STOP_ID")
                Names<PuzzleCounterStopData.Definition>(static challenge => challenge.ID);
            else if (row.ID is "VARIABLE_PANCAKE_TITLE_ID" or "VARIABLE_PANCAKE_SENTENCE_ID")
                NamesText(set.Texts, row.Value, tell);

            // Uses `row` and `tell` from around it, so the branches give only the table and the
            // column to search.
            void Names<T>(Func<T, string> key)
            {
                if (set.Records<T>().All(one => key(one) != row.Value))
                    tell($"{TableLayout.Of(typeof(T)).Name} has no row \"{row.Value}\""
                        + ContentTypes.Closest(row.Value, set.Records<T>().Select(key)));
            }
        });
        Each<AchievementData>((row, tell) =>
        {
            // The ids of the texts are put together from the achievement's id: "A" needs
            // ACHIEVEMENT_A, and with Type 2 also ACHIEVEMENT_A_HOW.
            NamesText(set.Texts, "ACHIEVEMENT_" + row.AndroidAchievementID, tell);
            if (row.Type == 2)
                NamesText(set.Texts, $"ACHIEVEMENT_{row.AndroidAchievementID}_HOW", tell);
        });
        Each<BuildInVariableData>((row, tell) =>
        {
            // These values are looked up in BuildInTexts, not in the Texts used above.
            if (row.ID.EndsWith("_TEXT_ID", StringComparison.Ordinal))
                NamesText(set.BuildInTexts, row.Value, tell);
        });
    }

    static void NamesText(List<(string File, List<SourceRow> Rows)> texts, string id, Action<string> tell)
    {
        // Searches the rows of every file given, by the words as written. Each row must have a
        // TextID column, or the indexer throws.
        if (!texts.Any(file => file.Rows.Any(row => row.Words[nameof(Texts.TextID)] == id)))
            tell($"there is no text \"{id}\" where it is needed");
    }

    /// <summary>
    /// Checks that each face, figure and drawing asked for by number exists in the group that its
    /// character uses.
    /// </summary>
    void Characters()
    {
        var characters = set.Records<CharacterDataBase.CharacterItem>()
            .DistinctBy(static character => character.ID).ToDictionary(static character => character.ID);
        // A lookup gives an empty sequence for a group it does not know, where a dictionary would
        // throw; `Has` relies on it.
        var faces = set.Records<CharacterPatternDataBase.FaceIcon>().ToLookup(static face => face.GroupID, static face => face.Index);
        var figures = set.Records<CharacterPatternDataBase.StandIcon>()
            .ToLookup(static figure => figure.GroupID, static figure => figure.Index);
        var drawings = set.Records<CharacterPatternDataBase.Pattern>()
            .ToLookup(static drawing => drawing.GroupID, static drawing => drawing.Index);
        Each<CharacterDataBase.CharacterItem>((row, tell) =>
        {
            // Number 0 must be there for each character with a group of faces, whichever face the
            // profile shows.
            Has(faces, row.FaceIconID, 0, tell);
            Has(faces, row.FaceIconID, row.ProfileFaceIconNum, tell);
            Has(figures, row.StandIconID, row.ProfileStandNum, tell);
        });
        // The row names a character, the character its group of drawings, and PatternIndex must be
        // in that group.
        Each<AreaDeployDataBase.CharacterData>((row, tell) =>
            Has(drawings, characters.GetValueOrDefault(row.CharacterID)?.PatternID, row.PatternIndex, tell));
        Each<AreaDeployDataBase.ItemData>((row, tell) => HasFace(row.CharacterID, row.FaceIconNum, tell));
        Each<AreaDeployDataBase.BackgroundData>((row, tell) => HasFace(row.CharacterID, row.FaceIconNum, tell));
        Each<PopUpMessageDataBase.FromPuzzleData>((row, tell) => HasFace(row.CharaID, row.FaceIconNum, tell));
        Each<PopUpMessageDataBase.FromScenarioData>((row, tell) => HasFace(row.CharaID, row.FaceIconNum, tell));
        // Looks for CHR0001 to CHR0005.
        for (var number = 1; number <= 5; number++)
            if (!characters.ContainsKey($"CHR{number:D4}"))
                Tell<CharacterDataBase.CharacterItem>(null, $"CHR{number:D4} has no row; the puzzle knows five characters");

        void HasFace(string character, int number, Action<string> tell) =>
            Has(faces, characters.GetValueOrDefault(character)?.FaceIconID, number, tell);

        static void Has(ILookup<string, int> pictures, string? group, int number, Action<string> tell)
        {
            // Without a group there is nothing to compare, so a character that has none, or is not
            // found, is passed over here.
            if (!string.IsNullOrEmpty(group) && !pictures[group].Contains(number))
                tell($"{group} has no number {number}");
        }
    }

    /// <summary>
    /// One fitting row is enough, and an empty table fails. The report has no row, since no single
    /// one is at fault.
    /// </summary>
    void Need<T>(Func<T, bool> rule, string text)
    {
        if (!set.Records<T>().Any(rule))
            Tell<T>(null, text);
    }

    /// <summary>
    /// Rows whose Record is not a T, such as those that could not be read, are skipped. The `tell`
    /// handed to `look` keeps the row, so that a rule gives only the text.
    /// </summary>
    void Each<T>(Action<T, Action<string>> look)
    {
        foreach (var row in set.Rows(TableLayout.Of(typeof(T))))
            if (row.Record is T record)
                look(record, text => Tell<T>(row, text));
    }

    /// <summary>
    /// Reports of all rules pass through here. T names the table even when `row` is null and the
    /// mistake belongs to the table as a whole.
    /// </summary>
    void Tell<T>(SourceRow? row, string text) => report(TableLayout.Of(typeof(T)), row, text);
}
