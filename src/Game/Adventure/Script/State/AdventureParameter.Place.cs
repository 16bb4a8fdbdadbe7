using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Where the story stands. While it cannot go on, that is the last place that is out and on this device.</summary>
public sealed partial class AdventureParameter
{
    static ScenarioParameter Saved => ParameterManager.Instance.GameParameter.ScenarioParameter;

    static int Reached => ParameterManager.Instance.LocalParameter.SecurityLastestProgress;

    public static int GetScenarioProgressAffectedByStopProgress() => !Saved.IsStopProgress
        ? Saved.ScenarioProgress
        : new ScenarioProgressDataBase().GetBeforeScenarioProgress(Reached)?.Value ?? Reached;

    public static int GetScenarioSeasonAffectedByStopProgress() => Place.Season;

    public static int GetScenarioFileAffectedByStopProgress() => Place.File;

    public static int GetScenarioEpisodeAffectedByStopProgress() => Place.Episode;

    public static (int Season, int File, int Episode) Place
    {
        get
        {
            var saved = (Saved.ScenarioSeason, Saved.ScenarioFile, Saved.ScenarioEpisode);
            if (!Saved.IsStopProgress)
                return saved;
            var (episodes, steps) = (new ScenarioNumberSyncProgressDataBase(), new ScenarioProgressDataBase());
            // Whoever has played all that is out stays in the last casefile; the one after it is empty.
            var end = steps.TryGetData(ParameterManager.Instance.TempParameter.LimitContentsValueData.LimitProgress, out var limit)
                ? Math.Min(Reached, limit.Value) : Reached;
            var last = steps.GetBeforeScenarioProgress(end)?.Value ?? end;
            return (episodes.GetSyncData(last, steps) ?? episodes.GetSyncData(Reached, steps)) is { } place
                ? (place.Season, place.File, place.Episode) : saved;
        }
    }

    /// <summary>
    /// Puts the player to another step of the story, for trying things out: its mission is open there, its episode counts, and earlier
    /// lessons were given.
    /// </summary>
    public static void JumpTo(int progress)
    {
        var (player, steps) = (ParameterManager.Instance, new ScenarioProgressDataBase());
        player.SetScenarioProgress(progress);
        if (new ScenarioNumberSyncProgressDataBase().GetSyncData(progress, steps) is { } place)
            player.SetScenarioNumber(place.Season, place.File, place.Episode);
        foreach (var mission in new ScenarioDataBase().GetScenarioTable())
        {
            var step = steps.GetData(mission.Progress)?.Value;
            if (step <= progress || mission.SeasonNum == 0)
                player.SetScenarioFlag(mission.ScenarioReadFlag, step >= progress);
            if (step == progress)
                player.SetScenarioFlag(mission.AlbumReadFlag, true);
        }
    }
}
