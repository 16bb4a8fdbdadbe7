using Tavi.Storage;

namespace Tavi.Online;

/// <summary>
/// Keeps the achievements among the story's variables: they go with the player to other devices, and stay with the account.
/// </summary>
public sealed class AchievementSDKService : IAchievementSDKService
{
    bool isConnection;

    public void Login(bool isSilent)
    {
        isConnection = true;
        LogEventManager.Instance.AchievementAuthLogEvent();
    }

    public void Logout() => isConnection = false;

    public void UnlockAchievement(string id)
    {
        if (!isConnection || IsUnlockedAchievement(id))
            return;
        ParameterManager.Instance.GameParameter.SetScenarioVariable(Key(id), 1);
        LogEventManager.Instance.AchievementUnlockLogEvent(id);
    }

    public bool IsUnlockedAchievement(string id) =>
        isConnection && ParameterManager.Instance.GameParameter.GetScenarioVariable(Key(id)) > 0;

    static string Key(string id) => "ACHIEVEMENT_" + id;
}
