using System.Security.Cryptography;

namespace Tavi.Storage;

/// <summary>AES in chained blocks.</summary>
public sealed class AesCryptoProvider : BaseCryptoProvider
{
    const int Block = 16;

    readonly Aes cipher = Aes.Create();

    /// <param name="key">Of any length; the cipher's own is made from it.</param>
    /// <param name="bits">128, 192 or 256.</param>
    public AesCryptoProvider(ReadOnlySpan<byte> key, int bits = 128) : base(Block)
    {
        cipher.Key = DeriveKey(key, bits);
        SetRandomIV();
    }

    public override int Encrypt(ReadOnlySpan<byte> plain, Span<byte> encrypted) => cipher.EncryptCbc(plain, IV, encrypted);

    public override int Decrypt(ReadOnlySpan<byte> encrypted, Span<byte> plain) => cipher.DecryptCbc(encrypted, IV, plain);

    public override void Dispose()
    {
        cipher.Dispose();
        base.Dispose();
    }
}
