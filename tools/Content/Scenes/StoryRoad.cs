using System.Text;
using Tavi.Content.Tables;
using Tavi.MasterData;

namespace Tavi.Content.Scenes;

/// <summary>
/// The way from mission to mission, as the tables have it: each stands at a step of the story, and when it has been played the story goes
/// on to the next step that has one, once all missions of a step have been. After the last mission it stops at the last step. Lessons
/// belong to no season, and wait from their step on.
/// </summary>
sealed class StoryRoad
{
    /// <summary>Where a new game begins.</summary>
    const string Start = "S000_F000_E000";

    public StoryRoad(TableSet tables)
    {
        var steps = tables.Records<ScenarioProgressDataBase.ProgressData>().Where(static step => !step.IsDay)
            .OrderBy(static step => step.Value).ToList();
        var valueOf = steps.ToDictionary(static step => step.Key, static step => step.Value);
        var lessons = tables.Records<ScenarioDataBase.ScenarioItem>().Where(static mission => mission.SeasonNum == 0)
            .ToLookup(static lesson => lesson.Progress);
        var missions = tables.Records<ScenarioDataBase.ScenarioItem>()
            .Where(mission => mission.SeasonNum > 0 && valueOf.ContainsKey(mission.Progress))
            .OrderBy(mission => valueOf[mission.Progress]).ToList();
        var people = tables.Records<CharacterDataBase.CharacterItem>().ToLookup(static person => person.AddScenarioID);
        var places = tables.Records<ScenarioNumberSyncProgressDataBase.Data>().ToList();
        if (steps.Count == 0)
            return;
        Add(Start, $"step = \"{steps[0].Key}\"", missions.Take(1));
        foreach (var mission in missions)
            Add($"S{mission.SeasonNum:000}_F{mission.CasefileNum:000}_E{mission.EpisodeNum:000}",
                $"id = \"{mission.ID}\", step = \"{mission.Progress}\", flag = \"{mission.ScenarioReadFlag}\"", After(mission.Progress));
        // Players may still stand at a step that has no mission any more, or where the story once stopped.
        foreach (var step in steps.Skip(1).SkipLast(1).Where(step => missions.All(mission => mission.Progress != step.Key)))
            if (PlaceOf(step.Key) is { } place)
                Add($"S{place.Season:000}_F{place.File:000}_E{place.Episode:000}", $"step = \"{step.Key}\"",
                    FromThereOn(step.Key) is [_, ..] left ? left : After(step.Key));

        IEnumerable<ScenarioDataBase.ScenarioItem> After(string step) =>
            missions.Find(later => valueOf[later.Progress] > valueOf[step]) is { } next
                ? missions.Where(mission => mission.Progress == next.Progress) : [];

        // A step's own mission may have moved to an earlier one, to stand side by side with those before it. Whoever waits for it goes
        // there, too.
        ScenarioDataBase.ScenarioItem[] FromThereOn(string step) =>
            [.. missions.SkipWhile(mission => step != $"P_{mission.ScriptID}")
                .TakeWhile(mission => valueOf[mission.Progress] < valueOf[step])];

        ScenarioNumberSyncProgressDataBase.Data? PlaceOf(string step) => places.Find(range =>
            valueOf.GetValueOrDefault(range.StartProgress) <= valueOf[step]
                && valueOf[step] <= valueOf.GetValueOrDefault(range.EndProgress));

        void Add(string episode, string mission, IEnumerable<ScenarioDataBase.ScenarioItem> next)
        {
            var step = next.FirstOrDefault()?.Progress ?? steps[^1].Key;
            var place = PlaceOf(step);
            // What the next missions bring is new to the player. Those that share a step stand side by side.
            string[] opens = next.Any() ? [.. next.SelectMany(mission => (string[])
                [mission.ScenarioReadFlag, mission.AlbumReadFlag, .. people[mission.ID].Select(static person => person.UnreadFlag)]),
                .. lessons[step].Select(static lesson => lesson.ScenarioReadFlag)] : [];
            if (!Episodes.TryGetValue(episode, out var lines))
                Episodes[episode] = lines = new StringBuilder("missions = {}\n");
            lines.Append(
                $"missions[#missions + 1] = {{ {mission}, next = \"{step}\", episode = {{ {place?.Season}, "
                    + $"{place?.File}, {place?.Episode} }}, ")
                .Append($"opens = {{ {string.Join(", ", opens.Where(static flag => flag.Length > 0).Select(SceneScript.Quote))} }} }}\n");
        }
    }

    /// <summary>The missions of each episode, in Lua.</summary>
    public Dictionary<string, StringBuilder> Episodes { get; } = [];
}
