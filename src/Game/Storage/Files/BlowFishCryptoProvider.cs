using Org.BouncyCastle.Crypto.Engines;

namespace Tavi.Storage;

/// <summary>For data from elsewhere; none of the game's own files uses it.</summary>
/// <param name="key">Of any length; the cipher's own is made from it.</param>
public sealed class BlowFishCryptoProvider(ReadOnlySpan<byte> key) : BlockCryptoProvider(new BlowfishEngine(), DeriveKey(key, 256));
