namespace Tavi.Online;

/// <summary>Keeps the marks of what a player has achieved.</summary>
public interface IAchievementSDKService
{
    void Login(bool isSilent);

    void Logout();

    void UnlockAchievement(string id);

    bool IsUnlockedAchievement(string id);
}
