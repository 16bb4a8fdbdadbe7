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

    static (int Season, int File, int Episode) Place
    {
        get
        {
            var episodes = new ScenarioNumberSyncProgressDataBase();
            return Saved.IsStopProgress && (episodes.GetSyncData(GetScenarioProgressAffectedByStopProgress(), new())
                ?? episodes.GetSyncData(Reached, new())) is { } place
                    ? (place.Season, place.File, place.Episode)
                    : (Saved.ScenarioSeason, Saved.ScenarioFile, Saved.ScenarioEpisode);
        }
    }

    /// <summary>Puts the player to another step of the story, for trying things out: its mission is open there, and its episode counts.</summary>
    public static void JumpTo(int progress)
    {
        var (player, steps) = (ParameterManager.Instance, new ScenarioProgressDataBase());
        player.SetScenarioProgress(progress);
        if (new ScenarioNumberSyncProgressDataBase().GetSyncData(progress, steps) is { } place)
            player.SetScenarioNumber(place.Season, place.File, place.Episode);
        foreach (var mission in new ScenarioDataBase().GetScenarioTable())
            if (steps.GetData(mission.Progress)?.Value == progress)
            {
                player.SetScenarioFlag(mission.ScenarioReadFlag, true);
                player.SetScenarioFlag(mission.AlbumReadFlag, true);
            }
    }
}
