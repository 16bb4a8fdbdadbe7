/*
 * Computes a CRC byte by byte from a table of 256 remainders, built once in the constructor. The
 * generator sets the width, and the feed decides whether the register shifts right with a mirrored
 * generator or left with the plain one. HashAlgorithm drives the rest: Initialize sets the
 * register, HashCore feeds it and HashFinal turns it into bytes.
 */
using System.Numerics;
using System.Security.Cryptography;

namespace Tavi.Storage;

/// <summary>A cyclic check sum; without arguments the common CRC-32. The result begins with its highest byte.</summary>
public sealed class CRC : HashAlgorithm
{
    readonly uint[] table = new uint[256];
    readonly CRCbitFeed feed;
    readonly int width;
    readonly uint mask;
    uint register;

    public CRC(CRCpolynomial polynomial = CRCpolynomial.CRC32, CRCbitFeed bitFeed = CRCbitFeed.Right)
    {
        feed = bitFeed;
        // The highest set bit, rounded up to whole bytes, gives the width: 0x8005 has bit 15, so 8
        // * (15 / 8 + 1) = 16. The mask, Reverse and HighFirst depend on it, so it comes before
        // the table.
        width = 8 * (BitOperations.Log2((uint)polynomial) / 8 + 1);
        mask = uint.MaxValue >> (32 - width);
        HashSizeValue = width;
        for (var i = 0u; i < table.Length; i++)
            table[i] = bitFeed == CRCbitFeed.Right ? LowFirst(i, Reverse((uint)polynomial)) : HighFirst(i << (width - 8), (uint)polynomial);
        Initialize();
    }

    /// <summary>Begin with all bits set.</summary>
    public bool InitialMask
    {
        get;
        set
        {
            field = value;
            Initialize();
        }
    } = true;

    /// <summary>Turn all bits of the result.</summary>
    public bool FinalMask { get; set; } = true;

    public override void Initialize() => register = InitialMask ? mask : 0;

    protected override void HashCore(byte[] array, int ibStart, int cbSize) => HashCore(array.AsSpan(ibStart, cbSize));

    protected override void HashCore(ReadOnlySpan<byte> source)
    {
        // Shifts bind tighter than ^. Shifting left pushes bits beyond the width, which the mask
        // cuts off.
        foreach (var next in source)
            register = feed == CRCbitFeed.Right
                ? table[(byte)(register ^ next)] ^ register >> 8
                : (table[(byte)(register >> (width - 8) ^ next)] ^ register << 8) & mask;
    }

    protected override byte[] HashFinal()
    {
        var value = FinalMask ? register ^ mask : register;
        var result = new byte[width / 8];
        for (var i = result.Length - 1; i >= 0; i--, value >>= 8)
            result[i] = (byte)value;
        return result;
    }

    static uint LowFirst(uint value, uint polynomial)
    {
        for (var bit = 0; bit < 8; bit++)
            value = (value & 1) != 0 ? value >> 1 ^ polynomial : value >> 1;
        return value;
    }

    uint HighFirst(uint value, uint polynomial)
    {
        for (var bit = 0; bit < 8; bit++)
            value = value >> (width - 1) != 0 ? (value << 1 ^ polynomial) & mask : value << 1;
        return value;
    }

    /// <summary>
    /// Mirrors the lowest width bits, so at width 8 the generator 0x07 becomes 0xE0.
    /// </summary>
    uint Reverse(uint bits)
    {
        var turned = 0u;
        for (var bit = 0; bit < width; bit++)
            turned |= (bits >> bit & 1) << (width - 1 - bit);
        return turned;
    }
}
