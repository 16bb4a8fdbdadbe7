namespace Tavi.Online;

/// <summary>Hears of everything that should not happen.</summary>
public interface ISmartBeatSDKService
{
    void SetUserID(string userID);

    void SendLog(string log);
}
