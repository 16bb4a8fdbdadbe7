using System.Security.Cryptography;

namespace Tavi.Storage;

/// <summary>No cipher: the bytes pass as they are, with one more behind them that marks the end.</summary>
public sealed class DummyCryptoProvider() : BaseCryptoProvider(1)
{
    const byte End = 0xFF;

    public override byte[] SetRandomIV() => IV;

    public override int Encrypt(ReadOnlySpan<byte> plain, Span<byte> encrypted)
    {
        plain.CopyTo(encrypted);
        encrypted[plain.Length] = End;
        return plain.Length + 1;
    }

    public override int Decrypt(ReadOnlySpan<byte> encrypted, Span<byte> plain)
    {
        if (encrypted is not [.. var content, End])
            throw new CryptographicException("The end mark is missing.");
        content.CopyTo(plain);
        return content.Length;
    }
}
