using Org.BouncyCastle.Crypto.Engines;

namespace Tavi.Storage;

/// <param name="key">Of any length; the cipher's own is made from it.</param>
/// <param name="bits">128, 192 or 256.</param>
public sealed class TwofishCryptoProvider(ReadOnlySpan<byte> key, int bits = 128)
    : BlockCryptoProvider(new TwofishEngine(), DeriveKey(key, bits));
