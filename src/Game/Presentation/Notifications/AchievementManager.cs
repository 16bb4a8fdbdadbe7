using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Presentation;

/// <summary>Marks what the player has achieved.</summary>
public sealed class AchievementManager : Singleton<AchievementManager>
{
    const int ByStage = 1, ByStory = 2;

    /// <summary>All there are, in the order in which players see them.</summary>
    public static IEnumerable<AchievementData> All => DataBaseManager.Parameters.Table<AchievementData>();

    static IAchievementSDKService Service => SDKManager.Instance.Achievement;

    /// <summary>Looks at all of them, whenever the game has been saved. The answer is what has been earned just now.</summary>
    public List<AchievementData> CheckAchievements()
    {
        var earned = new List<AchievementData>();
        foreach (var row in All)
            if (!IsEarned(row) && GetProgress(row.Type) > row.Value)
            {
                Service.UnlockAchievement(row.AndroidAchievementID);
                if (IsEarned(row))
                    earned.Add(row);
            }
        return earned;
    }

    public static bool IsEarned(AchievementData row) => Service.IsUnlockedAchievement(row.AndroidAchievementID);

    /// <summary>How many stages have been won of those that it asks for; none for what the story brings.</summary>
    public static (int Won, int Needed)? CountOf(AchievementData row) =>
        row.Type == ByStage ? (Math.Clamp(GetProgress(ByStage) - 1, 0, row.Value), row.Value) : null;

    /// <summary>Each stage of the challenge has brought a tulip, and so many of them have made a round.</summary>
    static int CountChallenges()
    {
        var endless = ParameterManager.Instance.GameParameter.PuzzleCounterStopParameter;
        var round = DataBaseManager.Instance.PuzzleCounterStopData.TryGetData(endless.CounterStopDataID, out var challenge)
            ? challenge.LastCollectedNum : 0;
        return endless.GetRoundNum * round + endless.CollectedItemNum;
    }

    static int GetProgress(int type) => type switch
    {
        ByStage => ParameterManager.Instance.GetPuzzleStageNo() + CountChallenges(),
        ByStory => ParameterManager.Instance.GetScenarioProgress(),
        _ => int.MinValue
    };
}
