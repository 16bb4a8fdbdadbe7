/*
 * Runs a BouncyCastle engine in CBC mode with PKCS7 padding behind the interface of
 * BaseCryptoProvider. A derived class hands in the engine and a finished key. Both directions go
 * through Run, which restarts the one shared cipher with the current IV.
 */
using System.Security.Cryptography;
using Org.BouncyCastle.Crypto;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;

namespace Tavi.Storage;

/// <summary>A cipher that the system itself does not have, in chained blocks.</summary>
public abstract class BlockCryptoProvider : BaseCryptoProvider
{
    readonly PaddedBufferedBlockCipher cipher;
    readonly KeyParameter key;

    private protected BlockCryptoProvider(IBlockCipher engine, byte[] key) : base(engine.GetBlockSize())
    {
        (cipher, this.key) = (new PaddedBufferedBlockCipher(new CbcBlockCipher(engine), new Pkcs7Padding()), new KeyParameter(key));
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
            // CryptoFileStreamReader.Load catches CryptographicException; BouncyCastle's own type
            // would slip past it.
            throw new CryptographicException(damaged.Message, damaged);
        }
    }

    int Run(bool encrypts, ReadOnlySpan<byte> from, Span<byte> to)
    {
        // Starting anew picks up an IV set since the last call.
        cipher.Init(encrypts, new ParametersWithIV(key, IV));
        return cipher.DoFinal(from, to);
    }
}
