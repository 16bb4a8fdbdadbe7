using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Title;

/// <summary>Somebody whom the player has met already calls out the title.</summary>
sealed class TitleCallController
{
    TitleCallVoiceData? lotteryData;

    /// <summary>Nobody who could call holds the title up.</summary>
    public bool IsLoaded => lotteryData is null || VoiceManager.Instance.IsLoadedVoice(lotteryData.VoiceID);

    /// <summary>Draws a voice that fits the player's place in the story.</summary>
    public void Load()
    {
        var story = ParameterManager.Instance.GameParameter.ScenarioParameter;
        var met = SqliteProvider.Instance.BuildInParametersRepository.Driver?.Table<TitleCallVoiceData>()
            .Where(row => (row.Season, row.File, row.Episode).CompareTo(
                (story.ScenarioSeason, story.ScenarioFile, story.ScenarioEpisode)) <= 0).ToList() ?? [];
        if (met.Count == 0)
            return;
        lotteryData = met[StaticFunctions.Random(0, met.Count)];
        VoiceManager.Instance.LoadBuildInVoice(lotteryData.CharacterID, lotteryData.VoiceID, LoadCategory.TITLE);
    }

    /// <summary>Calls once.</summary>
    public void DoTitleCall()
    {
        if (lotteryData is not null)
            VoiceManager.Instance.PlayVoiceOneShot(lotteryData.VoiceID, SoundPriority.Normal);
        lotteryData = null;
    }
}
