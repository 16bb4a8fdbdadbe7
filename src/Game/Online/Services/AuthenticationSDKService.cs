/*
 * Keeps the player's id and secret in memory and in an encrypted file, and makes from them the
 * credential that other requests carry. The constructor reads the file; Login then either accepts
 * the identity found there without a request or asks the service to create one. Identities that
 * come from the service go through Take, which writes the file before the player counts as signed
 * in. Answers arrive in callbacks, so the status properties change after the methods have
 * returned.
 */
using System.Security.Cryptography;
using System.Text.Json;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>Signs in at the identity service. The secret that proves the player lies encrypted on the device.</summary>
public sealed class AuthenticationSDKService : IAuthenticationSDKService
{
    const string FileName = "identity";

    /// <summary>
    /// Null while no player is known. It can be set although UserLoginStatus is not Login, because
    /// the file is read before anybody signs in.
    /// </summary>
    Identity? user;

    /// <summary>Somebody else has the file. Who plays here is known as soon as it can be read.</summary>
    bool isLocked;

    public sealed record Identity(string UserID, string Secret);

    sealed record IDToken(string Token);

    public AuthenticationSDKService() => Recall();

    public LoginStatus UserLoginStatus { get; private set; }

    public LinkFacebookStatus LinkFacebookStatus { get; private set; }

    public ProgressSummary? ProgressOfAccount { get; private set; }

    public string KnownUserID => user?.UserID ?? "";

    /// <summary>
    /// Needs the sign-in as well as the identity: after the constructor KnownUserID may be "p1"
    /// while this is still empty.
    /// </summary>
    public string UserID => UserLoginStatus == LoginStatus.Login ? user?.UserID ?? "" : "";

    /// <summary>
    /// Rests on user alone, so it is there as soon as the file has been read, before Login has run.
    /// </summary>
    public string? Credential => user is null ? null : $"{user.UserID}:{user.Secret}";

    /// <summary>
    /// Worked out at each use from the current world's folders. Inside this class the name hides
    /// System.IO.File, which is why Logout writes that one out in full.
    /// </summary>
    static string File => Path.Combine(World.Current.Folders.Data, FileName);

    public void Login(bool relogin = false)
    {
        // The file may have been released since the last attempt, so it is read once more before
        // the sign-in is refused. A relogin skips this, as it does not want the old identity.
        if (isLocked && !relogin)
            Recall();
        if (isLocked && !relogin)
        {
            // Somebody new in this player's place would lose the account and all that lies in the cloud.
            UserLoginStatus = LoginStatus.Error;
            return;
        }
        // A remembered identity is accepted without asking the service. That the service no longer
        // knows it shows only later, as a 401 in UpdateToken.
        if (user is not null && !relogin)
        {
            UserLoginStatus = LoginStatus.Login;
            return;
        }
        UserLoginStatus = LoginStatus.NoLogin;
        // On a relogin the old user stays in memory and in the file until Take has written the new
        // one, so a failed request leaves the old identity in place.
        ServiceRequest.Send(
            "POST", "/identity/create", null, answer => Take(Heard("sign-in", answer).Read<Identity>()), URLConfig.Password);
    }

    public void LoginWithFacebook(string accessToken)
    {
        (UserLoginStatus, LinkFacebookStatus) = (LoginStatus.NoLogin, LinkFacebookStatus.NoLink);
        ServiceRequest.Send("POST", "/identity/social", new { AccessToken = accessToken }, answer =>
        {
            // Take has to come first: it sets the status on which the link depends. An identity
            // that could not be written to the file does not count as linked.
            Take(Heard("sign-in with the account", answer).Read<Identity>());
            if (UserLoginStatus == LoginStatus.Login)
                LinkFacebookStatus = LinkFacebookStatus.Linked;
        });
    }

    public void Logout()
    {
        (UserLoginStatus, LinkFacebookStatus, user) = (LoginStatus.NoLogin, LinkFacebookStatus.NoLink, null);
        // Without this the next start would read the same player again.
        System.IO.File.Delete(File);
    }

    public void UpdateToken(Action<string> callback)
    {
        if (user is null)
            callback("");
        else
            ServiceRequest.Send("POST", "/identity/token", null, answer =>
            {
                // Only a 401 drops the player; after other failures user stays and the callback
                // gets an empty token. The status is set before the callback, which can therefore
                // tell the two cases apart. The file is left as it is until Take writes over it.
                if (answer.StatusCode == 401)
                    // Nobody there knows this player. The next sign-in makes somebody new.
                    (user, UserLoginStatus) = (null, LoginStatus.Error);
                callback(Heard("token", answer).Read<IDToken>()?.Token ?? "");
            }, Credential);
    }

    public void LinkFacebook(string accessToken, Action<LinkFacebookStatus> callback)
    {
        if (user is null)
        {
            callback(LinkFacebookStatus = LinkFacebookStatus.Cancel);
            return;
        }
        LinkFacebookStatus = LinkFacebookStatus.NoLink;
        ServiceRequest.Send("POST", "/identity/link", new { AccessToken = accessToken }, answer =>
        {
            // A 409 is an expected answer, an account that is already taken, and so is not
            // reported as a failure.
            if (answer.StatusCode != 409)
                Heard("link", answer);
            // The body of a 409 tells the other player's progress. Any other answer, or a body
            // that cannot be read, clears what an earlier attempt left. It is set before the
            // callback so that the callback can show it.
            ProgressOfAccount = answer.StatusCode == 409
                && SafeJsonConverter.DeserializeObject<ProgressSummary>(out var other, answer.Text) ? other : null;
            callback(LinkFacebookStatus = answer.StatusCode switch
            {
                200 => LinkFacebookStatus.Linked,
                409 => LinkFacebookStatus.Used,
                _ => LinkFacebookStatus.NoLink
            });
        }, Credential);
    }

    public void UnlinkFacebook()
    {
        if (user is not null)
            ServiceRequest.Send("POST", "/identity/unlink", null, answer =>
            {
                // After a failure the link still stands at the service, so the status is kept.
                if (!Heard("unlink", answer).HasFailed)
                    LinkFacebookStatus = LinkFacebookStatus.NoLink;
            }, Credential);
    }

    void Recall()
    {
        isLocked = false;
        try
        {
            if (CryptoFileReadWriter.SyncFileRead(File, BuildKeys.Current.LocalFile) is { } known)
                user = JsonSerializer.Deserialize<Identity>(known);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException or JsonException
            or CryptographicException)
        {
            // Only a file that could not be reached blocks Login. One that was read but not
            // decrypted or parsed leaves this false: a JsonException, for example, lets Login
            // create somebody new, whose identity replaces the file.
            isLocked = failure is IOException or UnauthorizedAccessException;
            Log.Error("The player's identity cannot be read", failure);
        }
    }

    /// <summary>What fails for another reason than a missing network is told.</summary>
    static WebRequest Heard(string what, WebRequest answer)
    {
        // Failures without a network are left out of the report. The answer is handed back in
        // either case, so callers can go on reading it.
        if (answer.HasFailed && World.Current.Network.IsReachable)
            SDKManager.Instance.SmartBeat.SendLog(
                $"The player's {what} has failed: {(answer.IsNetworkError ? answer.Problem : answer.StatusCode)}");
        return answer;
    }

    void Take(Identity? identity)
    {
        // Catches a missing identity as well as one with an empty id or secret. The previous user
        // is kept.
        if (identity is not { UserID.Length: > 0, Secret.Length: > 0 })
        {
            UserLoginStatus = LoginStatus.Error;
            return;
        }
        try
        {
            // Written before user is set: if this throws, user and Credential still belong to
            // whoever was there before.
            CryptoFileReadWriter.SyncFileWrite(
                File, JsonSerializer.SerializeToUtf8Bytes(identity), CryptoType.Aes, BuildKeys.Current.LocalFile);
            (user, UserLoginStatus) = (identity, LoginStatus.Login);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Somebody whom the next start no longer knows would lose everything.
            Log.Error("The player's identity cannot be kept", failure);
            UserLoginStatus = LoginStatus.Error;
        }
    }
}
