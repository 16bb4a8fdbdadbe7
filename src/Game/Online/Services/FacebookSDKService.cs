/*
 * Gets the player's friends and their names, and sends invitations, through requests below
 * /social. Calls that need a token pass through LogInAgain, which fetches one first if the token
 * is empty and the player has linked the account. A refused call empties the token, so that the
 * next one logs in again. Names are shared: GetPeople fills them from its lists, and GetName reads
 * them and fetches what is missing.
 */
using System.Text.Json.Serialization;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>Asks the social network.</summary>
public sealed class FacebookSDKService : IFacebookSDKService
{
    /// <summary>Seconds until somebody whom the network did not know is asked for once more.</summary>
    const float AskAgainAfter = 5;

    /// <summary>Names by id; empty while one is on its way.</summary>
    readonly Dictionary<string, string> names = [];

    sealed record Account(string UserID, string AccessToken);

    sealed record Person([property: JsonPropertyName("id")] string Id, [property: JsonPropertyName("name")] string Name);

    public FacebookLoginStatus LoginStatus { get; private set; }

    public string FacebookUserID { get; private set; } = "";

    public string AccessToken { get; private set; } = "";

    public void Login(Action<bool>? callback)
    {
        // Drops the earlier id and token first, so that nothing uses them while the request runs
        // or after it has failed.
        Logout();
        ServiceRequest.Send("POST", "/social/login", new { URLConfig.Password }, answer =>
        {
            // Both parts have to be there; an answer that cannot be read or lacks one of them
            // counts as Cancel.
            if (answer.Read<Account>() is { UserID.Length: > 0, AccessToken.Length: > 0 } account)
                (FacebookUserID, AccessToken, LoginStatus) = (account.UserID, account.AccessToken, FacebookLoginStatus.Logined);
            else
                LoginStatus = FacebookLoginStatus.Cancel;
            callback?.Invoke(LoginStatus == FacebookLoginStatus.Logined);
        });
    }

    public void Logout() => (FacebookUserID, AccessToken, LoginStatus) = ("", "", FacebookLoginStatus.NoLogin);

    /// <summary>
    /// Whoever has linked the account is asked nothing again: the network knows them after each start, and after each refusal.
    /// </summary>
    void LogInAgain(Action enter)
    {
        // The action runs even when the login has failed. Its request then goes out with an empty
        // token, and the caller hears of the failure through its own callback.
        if (AccessToken.Length == 0 && ParameterManager.Instance.IsFacebookLinked())
            Login(_ => enter());
        else
            enter();
    }

    public void GetFriends(Action<bool, FacebookFriendsResultJSON?> callback) => GetPeople(
        "friends", friends => callback(friends is not null, friends is null ? null : new FacebookFriendsResultJSON(friends, null)));

    public void GetInvitable(Action<FacebookFriend[]?> callback) => GetPeople("invitable", callback);

    /// <summary>
    /// The token is read inside the lambda, after the login has ended. Read any earlier, it would
    /// still be the empty one.
    /// </summary>
    void GetPeople(string kind, Action<FacebookFriend[]?> callback) => LogInAgain(() =>
        ServiceRequest.Send("GET", "/social/me/" + kind, null, answer =>
        {
            if (answer.Read<FacebookFriendsResultJSON>() is not { Error: null, Data: { } people })
            {
                // An empty token is what makes LogInAgain log in before the next call. LoginStatus
                // stays as it was.
                AccessToken = "";
                callback(null);
                return;
            }
            // Changed before the names are stored and handed on, so the list and GetName show the
            // same spelling.
            people = [.. people.Select(static one => one with { Name = ChangeNormalizeName(one.Name) })];
            foreach (var one in people)
                names[one.Id] = one.Name;
            callback(people);
        }, AccessToken));

    public string GetName(string facebookUserID)
    {
        var known = "";
        // A name that is stored comes back within this call. Otherwise this only starts the fetch
        // and the result is empty; a later call finds the name once the answer has come.
        GetName(facebookUserID, (_, name) => known = name);
        return known;
    }

    public void GetName(string facebookUserID, Action<bool, string> callback)
    {
        // An empty entry is found as well: while a fetch runs, a second caller gets true and an
        // empty name.
        if (names.TryGetValue(facebookUserID, out var known))
        {
            callback(true, known);
            return;
        }
        // Marks the id as being fetched, so that asking for it again, even in each frame, sends no
        // second request.
        names[facebookUserID] = "";
        ServiceRequest.Send("GET", $"/social/{Uri.EscapeDataString(facebookUserID)}", null, answer =>
        {
            // After a refusal the empty entry stays for AskAgainAfter seconds and holds back new
            // requests. Refused at second 10, the id can be asked for again from second 15.
            if (answer.Read<Person>() is { Name.Length: > 0 } person)
                names[facebookUserID] = ChangeNormalizeName(person.Name);
            else
                RoutineManager.Instance.DoAfterTime(AskAgainAfter, () => names.Remove(facebookUserID));
            // Reads the entry again, which is still there after a refusal because its removal is
            // delayed; a missing key would throw. A refusal thus gives false and an empty name.
            callback(names[facebookUserID].Length > 0, names[facebookUserID]);
        });
    }

    /// <summary>
    /// Escaping keeps an id with a slash or a question mark from changing the path.
    /// </summary>
    public string GetUserIconURL(string facebookUserID) =>
        $"{URLConfig.Host}/social/{Uri.EscapeDataString(facebookUserID)}/picture?type=square";

    public void AppRequest(
        string title, string message, FacebookAppRequestType appRequestType,
        IReadOnlyList<string> to, Action<FacebookAppRequestResult>? callback)
    {
        // AllUsers falls to the last case: no filter means no restriction.
        string[] filters = appRequestType switch
        {
            FacebookAppRequestType.AppUsers => ["app_users"],
            FacebookAppRequestType.AppNonUsers => ["app_non_users"],
            _ => []
        };
        LogInAgain(() => ServiceRequest.Send("POST", "/social/requests", new { title, message, to, filters }, answer =>
        {
            // As in GetPeople, a failure empties the token, so the next request begins with a
            // login if the account is linked.
            if (answer.HasFailed)
            {
                AccessToken = "";
                SDKManager.Instance.SmartBeat.SendLog($"The social network has taken no request: {answer.StatusCode} {answer.Problem}");
            }
            callback?.Invoke(answer.HasFailed ? FacebookAppRequestResult.Error : FacebookAppRequestResult.Success);
        }, AccessToken));
    }

    /// <summary>A name is never broken into two lines.</summary>
    static string ChangeNormalizeName(string name) => name.Replace(' ', '\u00A0');
}
