using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Tavi.Services.Game;

/// <summary>
/// Who is signed in, and the key that the game and the server share until the next sign-in. The game draws it and sends it under the
/// server's own public key.
/// </summary>
sealed class Sessions(Database database)
{
    readonly ConcurrentDictionary<string, Session> signedIn = [];
    readonly Lock drawing = new();

    /// <summary>
    /// Drawn when somebody first signs in: that takes a while, and the start must not. What fails, as on a full disk, is tried again.
    /// </summary>
    RSA Key
    {
        get
        {
            lock (drawing)
                return field ??= FindKey();
        }
    }

    public sealed record Session(string Token, byte[] Key);

    /// <summary>What travels when the sender has to be proved.</summary>
    public sealed record Envelope(string Signature, string Data);

    public object PublicKey
    {
        get
        {
            var parts = Key.ExportParameters(includePrivateParameters: false);
            return new { Module = Convert.ToBase64String(parts.Modulus!), Exponent = "65537" };
        }
    }

    /// <summary>The signed-in user of a request; none without a valid token.</summary>
    public Session? Find(string user, string? token) =>
        token is not null && signedIn.TryGetValue(user, out var session)
            && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(token), Encoding.UTF8.GetBytes(session.Token))
            ? session
            : null;

    public Session Begin(string user, byte[] sharedKey) =>
        signedIn[user] = new Session(Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32)), sharedKey);

    public void End(string user) => signedIn.TryRemove(user, out _);

    /// <exception cref="CryptographicException">It was not written under this server's key.</exception>
    public byte[] ReadKey(string salt) => Key.Decrypt(Convert.FromBase64String(salt), RSAEncryptionPadding.Pkcs1);

    public static Envelope Sign(object answer, byte[] key)
    {
        var data = JsonSerializer.SerializeToUtf8Bytes(answer, Json.AsWritten);
        return new Envelope(Convert.ToBase64String(HMACSHA256.HashData(key, data)), Convert.ToBase64String(data));
    }

    public static bool IsSignedWith(Envelope envelope, byte[] key) =>
        CryptographicOperations.FixedTimeEquals(
            Convert.FromBase64String(envelope.Signature), HMACSHA256.HashData(key, Convert.FromBase64String(envelope.Data)));

    RSA FindKey()
    {
        var key = RSA.Create(2048);
        if (database.GetSetting("key") is { } known)
            key.ImportFromPem(known);
        else
            database.SetSetting("key", key.ExportPkcs8PrivateKeyPem());
        return key;
    }
}
