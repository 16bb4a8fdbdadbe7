namespace Tavi.Online;

/// <summary>Writes everything into the game's log.</summary>
public sealed class SmartBeatSDKService : ISmartBeatSDKService
{
    public void SetUserID(string userID) => Log.Info($"Player {userID}");

    public void SendLog(string log) => Log.Error(log);
}
