using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Tavi.Online;

/// <summary>
/// What travels when the sender has to be proved: the data with its HMAC-SHA256, under the key that both sides have
/// shared since the sign-in.
/// </summary>
public sealed class SignResult
{
    readonly byte[]? signature, rawData;
    bool? isSigned;

    sealed record SignJSON(string Signature, string Data);

    /// <param name="answer">The body of a good answer; empty for any other.</param>
    public SignResult(string answer)
    {
        if (!answer.Contains("\"Signature\"", StringComparison.Ordinal))
            return;
        try
        {
            if (JsonSerializer.Deserialize<SignJSON>(answer) is { Signature.Length: > 0, Data.Length: > 0 } envelope)
                (signature, rawData) = (Convert.FromBase64String(envelope.Signature), Convert.FromBase64String(envelope.Data));
        }
        catch (Exception failure) when (failure is JsonException or FormatException)
        {
            Log.Warning("A signed answer is damaged", failure);
        }
    }

    /// <summary>The answer that was signed.</summary>
    public string JSONData => Encoding.UTF8.GetString(rawData ?? []);

    /// <summary>Whether the answer was signed with a key. The first key that is tried decides; an empty one proves nothing.</summary>
    public bool Verify(string key)
    {
        if (signature is null || rawData is null || key.Length == 0)
            return false;
        return isSigned ??= CryptographicOperations.FixedTimeEquals(HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), rawData), signature);
    }

    public static string Sign(string json, string key)
    {
        var data = Encoding.UTF8.GetBytes(json);
        var signature = HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), data);
        return $$"""{"Signature":"{{Convert.ToBase64String(signature)}}","Data":"{{Convert.ToBase64String(data)}}"}""";
    }
}
