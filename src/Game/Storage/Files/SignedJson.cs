using System.Security.Cryptography;
using System.Text;

namespace Tavi.Storage;

/// <summary>
/// A JSON object that proves where it comes from: its last value, "signature", signs the object without it (ECDSA, P-256, SHA-256). Whoever
/// does not care reads it like any other.
/// </summary>
public static class SignedJson
{
    const string Before = ",\"signature\":\"", After = "\"}";

    /// <param name="json">An object with something in it.</param>
    public static string Sign(string json, ECDsa key) =>
        json[..^1] + Before + Convert.ToBase64String(key.SignData(Encoding.UTF8.GetBytes(json), HashAlgorithmName.SHA256)) + After;

    /// <summary>The object as it was signed; none when this key's owner has not signed exactly that.</summary>
    /// <param name="publicKey">As a SubjectPublicKeyInfo.</param>
    public static string? Open(string text, byte[] publicKey)
    {
        var end = text.EndsWith(After, StringComparison.Ordinal) ? text[..^After.Length].LastIndexOf(Before, StringComparison.Ordinal) : -1;
        if (end < 0)
            return null;
        var json = text[..end] + "}";
        try
        {
            using var key = ECDsa.Create();
            key.ImportSubjectPublicKeyInfo(publicKey, out _);
            var signature = Convert.FromBase64String(text[(end + Before.Length)..^After.Length]);
            return key.VerifyData(Encoding.UTF8.GetBytes(json), signature, HashAlgorithmName.SHA256) ? json : null;
        }
        catch (Exception failure) when (failure is FormatException or CryptographicException)
        {
            return null;
        }
    }
}
