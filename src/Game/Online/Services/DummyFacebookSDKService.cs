/*
 * Answers for a social network that is not there: nothing is sent, callbacks run before their
 * method returns, and names and addresses are empty. Only Login and Logout change anything, namely
 * the status.
 */
namespace Tavi.Online;

/// <summary>There are no friends.</summary>
public sealed class DummyFacebookSDKService : IFacebookSDKService
{
    public FacebookLoginStatus LoginStatus { get; private set; }
    public string FacebookUserID => "";
    public string AccessToken => "";

    public void Login(Action<bool>? callback)
    {
        // Set before the callback, so a listener that looks at the status finds Cancel.
        LoginStatus = FacebookLoginStatus.Cancel;
        callback?.Invoke(false);
    }

    public void Logout() => LoginStatus = FacebookLoginStatus.NoLogin;

    /// <summary>
    /// The same pair that the real service gives after a failed request.
    /// </summary>
    public void GetFriends(Action<bool, FacebookFriendsResultJSON?> callback) => callback(false, null);

    public void GetInvitable(Action<FacebookFriend[]?> callback) => callback(null);

    public string GetName(string facebookUserID) => "";

    public void GetName(string facebookUserID, Action<bool, string> callback) => callback(false, "");

    public string GetUserIconURL(string facebookUserID) => "";

    public void AppRequest(
        string title, string message, FacebookAppRequestType appRequestType,
        IReadOnlyList<string> to, Action<FacebookAppRequestResult>? callback) =>
        callback?.Invoke(FacebookAppRequestResult.Cancel);
}
