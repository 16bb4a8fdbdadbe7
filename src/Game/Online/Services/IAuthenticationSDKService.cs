using Tavi.Storage;

namespace Tavi.Online;

/// <summary>Knows who plays. The player is never asked for a name: a first sign-in makes somebody new.</summary>
public interface IAuthenticationSDKService
{
    /// <summary><see cref="LoginStatus.NoLogin"/> while a sign-in runs.</summary>
    LoginStatus UserLoginStatus { get; }

    LinkFacebookStatus LinkFacebookStatus { get; }

    /// <summary>How far an account has come that turned out to be another player's; none when it is not known.</summary>
    ProgressSummary? ProgressOfAccount { get; }

    /// <summary>Who the next sign-in finds here without asking anybody; empty for somebody new.</summary>
    string KnownUserID { get; }

    /// <summary>The player's id in the cloud; empty without a sign-in.</summary>
    string UserID { get; }

    /// <summary>What proves the player to the other services; none without a sign-in.</summary>
    string? Credential { get; }

    /// <param name="relogin">Makes somebody new, whoever is signed in.</param>
    void Login(bool relogin = false);

    /// <summary>Signs in as whom the social network's account belongs to.</summary>
    void LoginWithFacebook(string accessToken);

    void Logout();

    /// <summary>
    /// Fetches a token for the game server; an empty one when there is none to be had. With <see cref="LoginStatus.Error"/> the player is
    /// unknown by now and has to sign in anew.
    /// </summary>
    void UpdateToken(Action<string> callback);

    /// <summary>Lets the social network's account stand for this player as well.</summary>
    void LinkFacebook(string accessToken, Action<LinkFacebookStatus> callback);

    /// <summary>Takes that back.</summary>
    void UnlinkFacebook();
}

public enum LoginStatus
{
    NoLogin = 0, Login = 1, Error = 2
}

public enum LinkFacebookStatus
{
    NoLink = 0, Linked = 1, Cancel = 2,

    /// <summary>The account belongs to another player.</summary>
    Used = 3
}
