/*
 * Checks that the story can be followed from its first step to its last: steps against areas and
 * menu ranges, missions against those who offer them, placed things against the places in the area
 * files, and the notebook against its pieces. `valueOf` turns the name of a step into its number,
 * and nearly all comparisons of before and after rest on it. Rows that are valid over a span of
 * steps go through `AreasBetween` to get their areas, and `HavePlace` then searches the text of
 * each area's file.
 */
using System.Globalization;
using Tavi.Engine;
using Tavi.MasterData;
using static Tavi.MasterData.LimitContentsTimeSettingDataBase;

namespace Tavi.Content.Tables;

/// <summary>
/// The story: its steps, its missions, who and what is to be met at a place meanwhile, and what the notebook keeps of it.
/// </summary>
sealed partial class GameRules
{
    /// <summary>
    /// Copied when the object is made, so `set` must hold its rows by then. Steps with the same Key
    /// all stay in this list, while `valueOf` keeps only the first of them.
    /// </summary>
    readonly List<ScenarioProgressDataBase.ProgressData> steps = [.. set.Records<ScenarioProgressDataBase.ProgressData>()];

    /// <summary>The place of each step in the story, by its name.</summary>
    readonly Dictionary<string, int> valueOf = set.Records<ScenarioProgressDataBase.ProgressData>()
        .DistinctBy(static step => step.Key).ToDictionary(static step => step.Key, static step => step.Value);

    void Steps()
    {
        // `Need` asks for one such row at least; that no other step has the value 0 follows from
        // the rule on taken values below.
        Need<ScenarioProgressDataBase.ProgressData>(
            static step => step is { Value: 0, AreaID.Length: > 0 }, "one step must have the value 0 and an area: a new game begins there");
        Each<ScenarioProgressDataBase.ProgressData>((step, tell) =>
        {
            // The step finds itself as well, so a count of 1 is right. Where two share a value,
            // both are told.
            if (steps.Count(other => other.Value == step.Value) > 1)
                tell($"the value {step.Value} is taken by another step");
            // `PlaceOf` takes the first range that holds the value, both ends included. A start
            // that names no step counts as int.MaxValue and such an end as -1, so a misspelt range
            // holds nothing. Steps with IsDay need no range.
            if (!step.IsDay && PlaceOf(step.Value) is null)
                tell("no range of ScenarioNumberSyncProgressData holds this step, so the menus do not know its episode");
            if (step.AreaID.Length > 0 && !File.Exists(FileOf(step.AreaID)))
                tell($"there is no area {step.AreaID} in Data/AreaData/AreaInfo");
        });
    }

    /// <summary>Where the menus see a step.</summary>
    ScenarioNumberSyncProgressDataBase.Data? PlaceOf(int step) => set.Records<ScenarioNumberSyncProgressDataBase.Data>().FirstOrDefault(
        range => valueOf.GetValueOrDefault(range.StartProgress, int.MaxValue) <= step
            && step <= valueOf.GetValueOrDefault(range.EndProgress, -1));

    void Missions()
    {
        // `Data` is the nested type of LimitContentsTimeSettingDataBase, known here through the
        // static using. The step must lie truly after the missions: with the last one at 120, a
        // row at 120 fails and one at 121 passes. A Value that names no step counts as 0 and so
        // comes after no mission.
        Need<Data>(
            row => row.Type == LimitContentsTimeSettingDataBase.LimitType.Adventure && set.Records<ScenarioDataBase.ScenarioItem>()
                .All(mission => valueOf.GetValueOrDefault(mission.Progress) < valueOf.GetValueOrDefault(row.Value)),
            "an Adventure row must name a step after all missions, or the story counts as stopped");
        // One entry for each Adventure row, null where no menu range holds its step.
        var ends = set.Records<Data>().Where(static row => row.Type == LimitContentsTimeSettingDataBase.LimitType.Adventure)
            .Select(row => PlaceOf(valueOf.GetValueOrDefault(row.Value))).ToList();
        Each<CasefileDataBase.CasefileData>((row, tell) =>
        {
            // The season decides first, then the file: (1, 5) comes before (2, 0), but (2, 0) not
            // before itself. One later end is enough; without any, each casefile is told.
            if (!ends.Any(end => end is not null && (row.SeasonNum, row.CasefileNum).CompareTo((end.Season, end.File)) < 0))
                tell("menus list a casefile only when the story stops in a later one: see ScenarioNumberSyncProgressData");
        });
        // Only characters and items are gathered here, so a mission named nowhere else counts as
        // not offered.
        var offered = set.Records<AreaDeployDataBase.CharacterData>().Select(static row => row.ScenarioID)
            .Concat(set.Records<AreaDeployDataBase.ItemData>().Select(static row => row.ScenarioID)).ToHashSet();
        Each<ScenarioDataBase.ScenarioItem>((row, tell) =>
        {
            // Missions with SeasonNum 0 need nobody to offer them; `Pace` leaves them out, too.
            if (row.SeasonNum > 0 && !offered.Contains(row.ID))
                tell("nobody at a place offers it: see AreaDeployCharacterData");
        });
        var files = set.Records<CasefileDataBase.CasefileData>().GroupBy(static row => row.SeasonNum);
        // The numbers are sorted first, so the order of the rows does not matter. 0, 1, 2 passes;
        // 0, 1, 3 has a gap and 0, 0, 1 a double, and both fail.
        if (files.Any(static season =>
            !season.Select(static row => row.CasefileNum).Order().SequenceEqual(Enumerable.Range(0, season.Count()))))
            Tell<CasefileDataBase.CasefileData>(null, "the casefiles of a season are counted from 0 without a gap");

        Each<SubScenarioDataBase.ScenarioData>(static (row, tell) =>
        {
            if (!row.DataID.Contains("SSI_", StringComparison.Ordinal))
                tell("the id of a side scenario contains \"SSI_\"");
        });
        Each<PopUpMessageDataBase.FromPuzzleData>(static (row, tell) =>
        {
            if (!PopUpMessageDataBase.Outcomes.Contains(row.Details))
                tell($"\"{row.Details}\" is none of {string.Join(", ", PopUpMessageDataBase.Outcomes)}");
        });
    }

    void Encounters()
    {
        // The ids of all three kinds of placed things go into one set, as a message may refer to
        // any of them.
        var placed = set.Records<AreaDeployDataBase.CharacterData>().Select(static row => row.ID)
            .Concat(set.Records<AreaDeployDataBase.ItemData>().Select(static row => row.ID))
            .Concat(set.Records<AreaDeployDataBase.BackgroundData>().Select(static row => row.ID)).ToHashSet();
        Each<PopUpMessageDataBase.AbandonedCycleData>((row, tell) =>
        {
            foreach (var id in row.AreaDeployObjectID.Where(id => !placed.Contains(id)))
                tell($"nothing is placed in the areas as \"{id}\"{ContentTypes.Closest(id, placed)}");
        });
        Each<AreaDeployDataBase.CharacterData>((row, tell) =>
            HavePlace(AreasBetween(row.StartProgress, row.EndProgress), row.DeployPosName, "PosObject", tell));
        Each<AreaDeployDataBase.ItemData>((row, tell) =>
        {
            // Kept as a list because it is gone through twice.
            var areas = AreasBetween(row.StartProgress, row.EndProgress).ToList();
            HavePlace(areas, row.DeployPosName, "PosObject", tell);
            // Only items that offer a mission must be seen in a narrow window; one such area is
            // enough to tell.
            if (row.ScenarioID.Length > 0 && areas.Exists(area => IsLostWhenNarrow(area, row.DeployPosName)))
                tell($"a narrow window does not show {row.DeployPosName}: "
                    + "what offers a mission lies within 3.4 units of the picture's middle");
        });
        // ToDictionary fails on a key that comes twice, so only the first flag of each Key is
        // taken.
        var flags = set.Records<ScenarioFlagDataBase.FlagData>().DistinctBy(static flag => flag.Key).ToDictionary(static flag => flag.Key);
        Each<AreaDeployDataBase.BackgroundData>((row, tell) =>
        {
            var hasCoins = row.CanGetFlagID.Length > 0;
            // A flag that does not exist gives null, which fails to parse like any text that is no
            // number; 0 coins are told as well.
            if (hasCoins && !(int.TryParse(flags.GetValueOrDefault(row.CanGetFlagID)?.OtherData, out var coins) && coins > 0))
                tell($"OtherData of the flag {row.CanGetFlagID} must tell how many coins lie there");
            // Scenery stands in a layer of the background, and what can be touched at a place for it.
            HavePlace(set.Records<AreaSettingDataBase.AreaSettingData>()
                .Where(area => area.BackgroundTapID == row.ID).Select(static area => area.AreaID),
                row.DeployPosName, hasCoins ? "PosObject" : "Layer|Background", tell);
        });
    }

    void Notebook()
    {
        Each<AdventurePieceDataBase.SummaryData>((row, tell) =>
        {
            var pieces = set.Records<AdventurePieceDataBase.DetailsData>()
                .Where(piece => piece.PanelID == row.ID).Select(static piece => piece.PieceIndex);
            // A picture 3 wide and 2 high needs the pieces 0 to 5, each once, in whatever order
            // the rows stand.
            if (!pieces.Order().SequenceEqual(Enumerable.Range(0, row.WidthNum * row.HeightNum)))
                tell($"its pieces are not those from 0 to {row.WidthNum * row.HeightNum - 1}");
        });
        Each<MainMenuAlbumStillDataBase.AlbumStillData>((row, tell) =>
        {
            // TriggerID may come from either table, so it is wrong only when both lack it.
            if (set.Records<ScenarioDataBase.ScenarioItem>().All(mission => mission.ID != row.TriggerID)
                && set.Records<AdventurePieceDataBase.SummaryData>().All(jigsaw => jigsaw.ID != row.TriggerID))
                tell($"TriggerID \"{row.TriggerID}\" is neither a scenario nor a jigsaw picture");
        });
    }

    /// <summary>Where the story is meanwhile: whoever is placed needs their place in each of these areas.</summary>
    IEnumerable<string> AreasBetween(string start, string end) =>
        steps.Where(step => valueOf.GetValueOrDefault(start) <= step.Value && step.Value <= valueOf.GetValueOrDefault(end))
            .Select(static step => step.AreaID);

    string FileOf(string area) => Path.Combine(content, $"Data/AreaData/AreaInfo/{area}.data");

    /// <summary>
    /// Takes the first line with the place's name and reads x from the text between "WorldPos=" and
    /// the next comma. Either side counts: -3.5 is lost, 3.4 is not. Where the file, the place,
    /// "InPicture" or the number is missing the answer is false; `HavePlace` tells of missing files
    /// and places. The space after the name keeps "Desk" from finding "Desk2".
    /// </summary>
    bool IsLostWhenNarrow(string area, string place) => File.Exists(FileOf(area))
        && File.ReadLines(FileOf(area)).FirstOrDefault(line => line.Contains($"Name={place} ", StringComparison.Ordinal)) is { } spot
        && spot.Contains(" InPicture ", StringComparison.Ordinal) && spot.Split("WorldPos=") is [_, var at]
        && float.TryParse(at.Split(',')[0], CultureInfo.InvariantCulture, out var x) && MathF.Abs(x) > 3.4f;

    /// <summary>
    /// Several steps often share an area, so each area is searched once. Name and Type must stand
    /// next to each other in the file, with one space between and one after. A missing file is told
    /// like a missing place.
    /// </summary>
    void HavePlace(IEnumerable<string> areas, string place, string type, Action<string> tell)
    {
        foreach (var area in areas.Distinct())
            if (FileOf(area) is var file
                && !(File.Exists(file) && File.ReadAllText(file).Contains($"Name={place} Type={type} ", StringComparison.Ordinal)))
                tell($"{area} has no place \"{place}\" with Type={type}");
    }
}
