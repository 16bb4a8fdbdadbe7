/*
 * Holds one text row and turns a text id into the two numbers that the index is built on. The
 * lowercased id becomes a version 5 UUID, whose 16 bytes are split into two longs. TextManager
 * searches by the upper number and then compares the lower, so changing the namespace, the
 * lowercasing or the byte order would leave stored rows unfindable.
 */
using System.Buffers.Binary;
using Tavi.Storage;

namespace Tavi.MasterData;

/// <summary>A text in both languages. Downloaded texts are found by two numbers made from their id.</summary>
[Table("Texts", CountsKeys = true, Index = [nameof(TextUpperID), nameof(TextDownerID)], IndexName = "idx_text_id")]
public sealed record Texts(int ID, long TextUpperID, long TextDownerID, string TextID, string JaJp, string EnUs)
{
    public static readonly Guid TextMasterID = new("ef56013e-f248-4956-baa1-74fd9c66641c");

    /// <summary>Letter case does not matter.</summary>
    public static Guid StringToGuid(string textID) => UuidFunctions.CreateUuid(TextMasterID, textID.ToLowerInvariant(), UuidVersion.V5);

    public static (long Upper, long Lower) GuidToUperAndLower(Guid id)
    {
        // ToByteArray puts the first three fields in little-endian order:
        // 00112233-4455-6677-8899-aabbccddeeff gives an Upper of 0x6677445500112233, not the
        // digits as written.
        var bytes = id.ToByteArray().AsSpan();
        return (BinaryPrimitives.ReadInt64LittleEndian(bytes), BinaryPrimitives.ReadInt64LittleEndian(bytes[8..]));
    }

    public static (long Upper, long Lower) StringToUperAndLower(string textID) => GuidToUperAndLower(StringToGuid(textID));

    public static Guid UperAndLowerToGuid(long upper, long lower)
    {
        // The Guid constructor reads the layout that ToByteArray writes, so the pair turns back
        // into the same Guid.
        Span<byte> bytes = stackalloc byte[16];
        BinaryPrimitives.WriteInt64LittleEndian(bytes, upper);
        BinaryPrimitives.WriteInt64LittleEndian(bytes[8..], lower);
        return new Guid(bytes);
    }
}
