using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Presentation;

/// <summary>Marks what the player has achieved.</summary>
public sealed class AchievementManager : Singleton<AchievementManager>
{
    const int ByStage = 1, ByStory = 2;

    /// <summary>Looks at all of them. Called whenever the game has been saved.</summary>
    public void CheckAchievements()
    {
        var service = SDKManager.Instance.Achievement;
        foreach (var row in DataBaseManager.Parameters.Table<AchievementData>())
            if (!service.IsUnlockedAchievement(row.AndroidAchievementID) && GetProgress(row.Type) > row.Value)
                service.UnlockAchievement(row.AndroidAchievementID);
    }

    static int GetProgress(int type) => type switch
    {
        ByStage => ParameterManager.Instance.GetPuzzleStageNo(),
        ByStory => ParameterManager.Instance.GetScenarioProgress(),
        _ => int.MinValue
    };
}
