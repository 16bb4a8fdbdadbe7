namespace Tavi.Online;

/// <summary>Hears of everything that should not happen.</summary>
public interface ISmartBeatSDKService
{
    void SetUserID(string userID);

    void SendLog(string log);

    /// <summary>Notes where the player is, to be read after a crash.</summary>
    void LeaveBreadcrumb(string breadcrumb);
}
