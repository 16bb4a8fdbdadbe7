namespace Tavi.Storage;

/// <summary>Generators of common check sums, without their highest bit.</summary>
public enum CRCpolynomial : uint
{
    CRC8 = 0xD5, CRC8_ATM = 0x07, CRC8_CCITT = 0x8F, CRC8_Dallas = 0x33, CRC8_SEA = 0x1D,
    CRC16 = 0x8005, CRC16_CCITT = 0x1021, CRC16_IBM = 0x8005,
    CRC32 = 0x04C11DB7, CRC32_C = 0x1EDC6F41, CRC32_K = 0x741B8CD7
}
