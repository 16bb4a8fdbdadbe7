namespace Tavi.Storage;

/// <summary>What a player tells one progress from another by. The server tells the same of an account's.</summary>
/// <param name="Casefile">Counted from 0, like everything that the story counts.</param>
/// <param name="SavedAt">In UTC; none when it is not known.</param>
public sealed record ProgressSummary(
    int Stage, int Casefile = 0, int Episode = 0, bool IsStoryDone = false, long Coins = 0, DateTime? SavedAt = null)
{
    public static ProgressSummary Of(GameParameter state) => new(
        state.StatusParameter.PuzzleStageNo, state.ScenarioParameter.ScenarioFile, state.ScenarioParameter.ScenarioEpisode,
        state.ScenarioParameter.IsStopProgress, state.CoinParameter.Coins, state.SaveHeader.SavedAt);

    /// <summary>Whether it has come further than the other; neither has when one leads in stages and the other in the story.</summary>
    public bool IsAheadOf(ProgressSummary other)
    {
        var (stages, story) = (Stage.CompareTo(other.Stage), (Casefile, Episode).CompareTo((other.Casefile, other.Episode)));
        return stages + story > 0 || stages == 0 && story == 0 && Coins > other.Coins;
    }
}
