/*
 * Refuses each sign-in at once and sends no request. Only the login status changes: both logins
 * set it to Error and Logout sets it back. Callbacks run before their method returns.
 */
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>Nobody vouches for the player.</summary>
public sealed class DummyAuthenticationSDKService : IAuthenticationSDKService
{
    public LoginStatus UserLoginStatus { get; private set; }
    public LinkFacebookStatus LinkFacebookStatus => LinkFacebookStatus.NoLink;

    public ProgressSummary? ProgressOfAccount => null;
    public string KnownUserID => "";
    public string UserID => "";
    public string? Credential => null;

    /// <summary>
    /// NoLogin would read as a sign-in that is still running, and whoever waits for its end would
    /// go on waiting.
    /// </summary>
    public void Login(bool relogin = false) => UserLoginStatus = LoginStatus.Error;

    public void LoginWithFacebook(string accessToken) => UserLoginStatus = LoginStatus.Error;

    public void Logout() => UserLoginStatus = LoginStatus.NoLogin;

    public void UpdateToken(Action<string> callback) => callback("");

    public void LinkFacebook(string accessToken, Action<LinkFacebookStatus> callback) => callback(LinkFacebookStatus.Cancel);

    public void UnlinkFacebook() { }
}
