using System.Text.Json.Serialization;

namespace Tavi.Online;

/// <summary>The social network in which the player has friends.</summary>
public interface IFacebookSDKService
{
    FacebookLoginStatus LoginStatus { get; }

    string FacebookUserID { get; }

    string AccessToken { get; }

    void Login(Action<bool>? callback);

    void Logout();

    /// <summary>The friends who play the game.</summary>
    void GetFriends(Action<bool, FacebookFriendsResultJSON?> callback);

    /// <summary>The friends who do not play yet, and have not been invited.</summary>
    void GetInvitable(Action<FacebookFriend[]?> callback);

    /// <summary>A name that is known already; empty until it has been fetched.</summary>
    string GetName(string facebookUserID);

    /// <summary>Tells the name as soon as it is there. A name that is being fetched for somebody else counts as known, and empty.</summary>
    void GetName(string facebookUserID, Action<bool, string> callback);

    /// <summary>Where a person's square portrait lies.</summary>
    string GetUserIconURL(string facebookUserID);

    /// <summary>Sends an invitation or a request to friends; to all of a kind when none are named.</summary>
    void AppRequest(
        string title, string message, FacebookAppRequestType appRequestType,
        IReadOnlyList<string> to, Action<FacebookAppRequestResult>? callback);
}

public enum FacebookLoginStatus
{
    NoLogin = 0, Logined = 1, Cancel = 2
}

public enum FacebookAppRequestType
{
    AllUsers = 0,

    /// <summary>Those who play already.</summary>
    AppUsers = 1,

    AppNonUsers = 2
}

public enum FacebookAppRequestResult
{
    Success = 0, Error = 1, Cancel = 2
}

public sealed record FacebookFriendsResultJSON(
    [property: JsonPropertyName("data")] FacebookFriend[]? Data, [property: JsonPropertyName("error")] object? Error);

public sealed record FacebookFriend([property: JsonPropertyName("name")] string Name, [property: JsonPropertyName("id")] string Id);
