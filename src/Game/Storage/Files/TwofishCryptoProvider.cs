using System.Security.Cryptography;
using Org.BouncyCastle.Crypto;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;

namespace Tavi.Storage;

/// <summary>Twofish in chained blocks.</summary>
public sealed class TwofishCryptoProvider : BaseCryptoProvider
{
    const int Block = 16;

    readonly PaddedBufferedBlockCipher cipher = new(new CbcBlockCipher(new TwofishEngine()), new Pkcs7Padding());
    readonly KeyParameter key;

    /// <param name="key">Of any length; the cipher's own is made from it.</param>
    /// <param name="bits">128, 192 or 256.</param>
    public TwofishCryptoProvider(ReadOnlySpan<byte> key, int bits = 128) : base(Block)
    {
        this.key = new KeyParameter(DeriveKey(key, bits));
        SetRandomIV();
    }

    public override int Encrypt(ReadOnlySpan<byte> plain, Span<byte> encrypted) => Run(true, plain, encrypted);

    public override int Decrypt(ReadOnlySpan<byte> encrypted, Span<byte> plain)
    {
        try
        {
            return Run(false, encrypted, plain);
        }
        catch (CryptoException damaged)
        {
            throw new CryptographicException(damaged.Message, damaged);
        }
    }

    int Run(bool encrypts, ReadOnlySpan<byte> from, Span<byte> to)
    {
        cipher.Init(encrypts, new ParametersWithIV(key, IV));
        return cipher.DoFinal(from, to);
    }
}
