using Org.BouncyCastle.Crypto.Engines;
using Tavi.Storage;

namespace Tavi.Toolkit;

/// <summary>Blowfish, for data from elsewhere.</summary>
/// <param name="key">Of any length; the cipher's own is made from it.</param>
public sealed class BlowFishCryptoProvider(ReadOnlySpan<byte> key) : BlockCryptoProvider(new BlowfishEngine(), DeriveKey(key, 256));
