using System.Security.Cryptography;
using System.Text;

namespace Tavi.Storage;

/// <summary>
/// A block cipher with its key and initialisation vector. Each call begins at that vector: nothing carries over from one to the next.
/// One thread at a time may use it.
/// </summary>
public abstract class BaseCryptoProvider : IDisposable
{
    byte[] iv;

    private protected BaseCryptoProvider(int blockSize)
    {
        BlockSize = blockSize;
        iv = new byte[blockSize];
    }

    public int BlockSize { get; }

    public byte[] IV
    {
        get => [.. iv];
        set => iv = value.Length == BlockSize
            ? [.. value]
            : throw new ArgumentException($"The vector has {value.Length} bytes instead of {BlockSize}.");
    }

    public static BaseCryptoProvider Create(CryptoType type, ReadOnlySpan<byte> key) => type switch
    {
        CryptoType.Aes => new AesCryptoProvider(key),
        CryptoType.Twofish => new TwofishCryptoProvider(key),
        _ => new DummyCryptoProvider()
    };

    /// <summary>Draws a new vector, which must be kept beside what is encrypted with it.</summary>
    public virtual byte[] SetRandomIV() => IV = RandomNumberGenerator.GetBytes(BlockSize);

    /// <summary>The length that so many bytes have once they are encrypted.</summary>
    public int EncryptedSize(int plainSize) => plainSize + BlockSize - plainSize % BlockSize;

    /// <summary>Encrypts into a buffer and returns the length there.</summary>
    public abstract int Encrypt(ReadOnlySpan<byte> plain, Span<byte> encrypted);

    /// <summary>Decrypts into a buffer at least as long as the input and returns the length there.</summary>
    /// <exception cref="CryptographicException">The key is another one, or the bytes are damaged.</exception>
    public abstract int Decrypt(ReadOnlySpan<byte> encrypted, Span<byte> plain);

    public byte[] Encrypt(ReadOnlySpan<byte> plain)
    {
        var encrypted = new byte[EncryptedSize(plain.Length)];
        Encrypt(plain, encrypted);
        return encrypted;
    }

    /// <exception cref="CryptographicException">The key is another one, or the bytes are damaged.</exception>
    public byte[] Decrypt(ReadOnlySpan<byte> encrypted)
    {
        var plain = new byte[encrypted.Length];
        return plain[..Decrypt(encrypted, plain)];
    }

    /// <summary>A text as encrypted base64.</summary>
    public string Encrypt(string text) => Convert.ToBase64String(Encrypt(Encoding.UTF8.GetBytes(text)));

    public string Decrypt(string text) => Encoding.UTF8.GetString(Decrypt(Convert.FromBase64String(text)));

    public virtual void Dispose() => GC.SuppressFinalize(this);

    /// <summary>Makes the cipher's own key from a key of any length.</summary>
    private protected static byte[] DeriveKey(ReadOnlySpan<byte> key, int bits) =>
        HMACSHA256.HashData(BuildKeys.Current.Provider, key)[..(bits / 8)];
}
