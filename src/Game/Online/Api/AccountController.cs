using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>
/// Signs in to the game server. The game draws a fresh key for each sign-in and sends it under the server's public key; it signs requests
/// and answers from then on. Whoever asks while a sign-in runs waits for the same one.
/// </summary>
public sealed class AccountController(WebAccessor webAccessor) : ApiController(webAccessor, "account")
{
    readonly Queue<Action<bool>> authQueue = [];
    bool isSignIn;
    PublicKey? serverPublicKey;

    sealed record PublicKey(string Module, string Exponent);

    /// <summary>Makes the player known to the server and signs in.</summary>
    public void Create(Action<bool> action) => Auth(action);

    public void Auth(Action<bool> action)
    {
        WebAccessor.SignOut();
        authQueue.Enqueue(action);
        if (isSignIn)
            return;
        isSignIn = true;
        if (serverPublicKey is null)
            GetServerPublicKey();
        else
            FetchToken(serverPublicKey);
    }

    /// <summary>The server's clock, UTC.</summary>
    public void GetServerUniversalTime(Action<bool, DateTime> action) =>
        GetTime("getutc", (isKnown, time) => action(isKnown, TimeUtility.ToUtc(time)));

    /// <summary>The server's clock in the device's zone.</summary>
    public void GetServerZoneTime(Action<bool, DateTime> action) => GetTime("getzonetime", action);

    /// <summary>Tells the server of the player's account in the social network.</summary>
    public void CollaborationFacebook(string facebookID, Action<bool> action) =>
        Ask<JsonElement>(
            "facebookcollaboration", new { FacebookID = facebookID }, reply => action(reply is { IsSuccess: true }), isSigned: true);

    /// <summary>Takes that back.</summary>
    public void UnCollaborationFacebook(Action<bool> action) =>
        Ask<JsonElement>("facebookuncollaboration", null, reply => action(reply is { IsSuccess: true }));

    /// <summary>Deletes the player's account with everything that belongs to it.</summary>
    public void Remove(Action<bool> action) =>
        Ask<JsonElement>("remove", new { Confirmation = "delete" }, reply => action(reply is { IsSuccess: true }), isSigned: true);

    /// <summary>The zone of the cloud in which the player's save lies.</summary>
    public void GetRDBZoneNumber(Action<bool, int> action) => Ask<long?>("getrdbzonenumber", null, reply =>
    {
        if (reply is { IsSuccess: true, Data: { } zone })
            action(true, (int)zone);
        else
            action(false, 0);
    });

    /// <summary>The same for a routine that waits for it; -1 when the server does not say.</summary>
    public Answer<int> GetRDBZoneNumber() => new(take => GetRDBZoneNumber((isKnown, zone) => take(isKnown ? zone : -1)));

    void GetTime(string which, Action<bool, DateTime> action) => Ask<string>(which, null, reply =>
    {
        if (reply is { IsSuccess: true } && TimeUtility.TryStringToDateTime(reply.Data, out var time))
            action(true, time);
        else
            action(false, default);
    }, isVerified: true);

    void GetServerPublicKey() => URIManager.Instance.GetAsync(URLConfig.RequestURL("account", "getpublickey"), result =>
    {
        serverPublicKey = result.IsSuccess && Read<PublicKey>(result.WebRequest.Text) is { IsSuccess: true } reply ? reply.Data : null;
        if (serverPublicKey is null)
            End(false);
        else
            FetchToken(serverPublicKey);
    });

    void FetchToken(PublicKey server) => SDKManager.Instance.Auth.UpdateToken(token =>
    {
        WebAccessor.Salt = Guid.NewGuid().ToString();
        if (token.Length > 0 && Seal(WebAccessor.Salt, server) is { } salt)
            SendSignIn(token, salt);
        else
            End(false);
    });

    /// <summary>Writes something that only the server can read; none when its key is damaged.</summary>
    static string? Seal(string text, PublicKey server)
    {
        try
        {
            var exponent = new BigInteger(uint.Parse(server.Exponent, CultureInfo.InvariantCulture));
            using var key = RSA.Create(new RSAParameters
            {
                Modulus = Convert.FromBase64String(server.Module), Exponent = exponent.ToByteArray(isUnsigned: true, isBigEndian: true)
            });
            return Convert.ToBase64String(key.Encrypt(Encoding.UTF8.GetBytes(text), RSAEncryptionPadding.Pkcs1));
        }
        catch (Exception failure)
        {
            Log.Error("The server's key cannot be used", failure);
            return null;
        }
    }

    void SendSignIn(string token, string salt)
    {
        var player = ParameterManager.Instance;
        var request = new
        {
            WebAccessor.FireBaseID,
            UserToken = token,
            player.GameParameter.UserParameter.RDBZoneNumber,
            Salt = salt,
            TerminalTime = World.Current.DeviceTime.GetLocalNow().ToString("yyyy-MM-dd'T'HH:mm:sszzz", CultureInfo.InvariantCulture),
            Platform = URLConfig.PlatformNumber,
            player.MetaData.AppVersion,
            DeviceName = Environment.MachineName,
            OSName = RuntimeInformation.OSDescription
        };
        URIManager.Instance.PostAsyncSignJSON(URLConfig.RequestURL("account", "auth"), result =>
        {
            if (result.IsSuccess && result.SignResult.Verify(WebAccessor.Salt))
            {
                WebAccessor.AccessToken = Read<string>(result.SignResult.JSONData) is { IsSuccess: true, Data: { } granted } ? granted : "";
                End(WebAccessor.IsSignIn);
            }
            else if (result.IsSuccess && Read<JsonElement>(result.WebRequest.Text) is { IsUpgrade: true })
                // Whoever waits goes on waiting: this version of the game ends here.
                SDKManager.Screen?.TellUpgrade();
            else
                End(false);
        }, SafeJsonConverter.SerializeObject(out var json, request) ? json : "", WebAccessor.Salt);
    }

    void End(bool isSignedIn)
    {
        var waiting = authQueue.ToArray();
        authQueue.Clear();
        isSignIn = false;
        if (!isSignedIn)
            // The server may have another one by now.
            serverPublicKey = null;
        foreach (var action in waiting)
            action(isSignedIn);
    }
}
