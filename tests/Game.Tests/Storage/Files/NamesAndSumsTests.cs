/*
 * Holds fixed the results that have to agree with other devices, stored data or common standards:
 * check sums, ids made from names, shard numbers and sequence ids. Each theory compares a function
 * with known values, so a failure means that existing data would no longer match.
 */
using System.Text;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Tests.Storage.Files;

public class NamesAndSumsTests
{
    [Theory]
    [InlineData(CRCpolynomial.CRC32, CRCbitFeed.Right, true, "CBF43926")]
    [InlineData(CRCpolynomial.CRC32_C, CRCbitFeed.Right, true, "E3069283")]
    [InlineData(CRCpolynomial.CRC32, CRCbitFeed.Left, true, "FC891918")]
    [InlineData(CRCpolynomial.CRC16, CRCbitFeed.Right, false, "BB3D")]
    [InlineData(CRCpolynomial.CRC16_CCITT, CRCbitFeed.Left, false, "31C3")]
    [InlineData(CRCpolynomial.CRC8_ATM, CRCbitFeed.Left, false, "F4")]
    public void Check_sums_are_the_common_ones(CRCpolynomial polynomial, CRCbitFeed feed, bool masked, string sum)
    {
        using var crc = new CRC(polynomial, feed) { InitialMask = masked, FinalMask = masked };
        // The second round shows that ComputeHash starts afresh and carries nothing over from the
        // first.
        for (var time = 0; time < 2; time++)
            Assert.Equal(sum, Convert.ToHexString(crc.ComputeHash(Encoding.ASCII.GetBytes("123456789"))));
    }

    [Theory]
    [InlineData(UuidVersion.V5, "5bd670ce-29c8-5369-a8a1-10ce44c7259e")]
    [InlineData(UuidVersion.V3, "6cb8e707-0fc5-3f55-88d4-d4fed43e64a8")]
    public void Names_lead_to_the_ids_that_are_stored(UuidVersion version, string id) =>
        Assert.Equal(new Guid(id), UuidFunctions.CreateUuid(UuidFunctions.DNS, "abc", version));

    /// <summary>
    /// The shard is the CRC-32 of the id modulo the count: 0xCBF43926 is 3,421,780,262, and modulo
    /// 30 that leaves 2. A count of zero gives the undivided sum.
    /// </summary>
    [Theory]
    [InlineData("123456789", 30, 2)]
    [InlineData("123456789", 0, 0xCBF43926)]
    [InlineData("", 30, 0)]
    public void Every_device_finds_a_player_in_the_same_database(string userID, int count, uint index) =>
        Assert.Equal(index, DatabaseSDKService.GetShardIndex(userID, count));

    [Theory]
    [InlineData("abc", 0x439C2F4B)]
    [InlineData("", 0x811C9DC5)]
    public void Attempts_are_joined_by_the_sum_that_reports_expect(string text, uint sum) =>
        Assert.Equal(sum, LogEventManager.MakeSeqID(text));
}
