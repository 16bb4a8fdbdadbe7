namespace Tavi.Online;

/// <summary>Keeps the achievements on the device.</summary>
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
        World.Current.Preferences.Set(Key(id), 1);
        World.Current.Preferences.Save();
        LogEventManager.Instance.AchievementUnlockLogEvent(id);
    }

    public bool IsUnlockedAchievement(string id) => isConnection && World.Current.Preferences.Has(Key(id));

    static string Key(string id) => "achievement " + id;
}
