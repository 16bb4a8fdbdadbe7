/*
 * Checks that a signed answer verifies under its own key but not after damage, and that unreadable
 * JSON is reported once with its quoted values masked.
 */
using System.Text.Json.Nodes;
using Tavi.Online;

namespace Tavi.Tests.Online;

public sealed class AnswerTests : GameTest
{
    [Theory]
    [InlineData("the key", "", true)]
    [InlineData("another key", "", false)]
    [InlineData("", "", false)]
    [InlineData("the key", "Signature", false)]
    [InlineData("the key", "Data", false)]
    public void Only_the_shared_key_proves_an_answer(string key, string damaged, bool isGood)
    {
        // An empty key also signs the envelope, so its refusal cannot come from a mismatch.
        var envelope = JsonNode.Parse(SignResult.Sign("{}", key.Length == 0 ? "" : "the key"))!;
        // Drops the first decoded byte and encodes again, so the field stays valid Base64 and the
        // content itself must fail the check.
        if (damaged.Length > 0)
            envelope[damaged] = Convert.ToBase64String(Convert.FromBase64String((string)envelope[damaged]!)[1..]);
        var answer = new SignResult(envelope.ToJsonString());
        Assert.Equal((isGood, isGood), (answer.Verify(key), answer.Verify(key)));
    }

    /// <summary>
    /// An escaped quote must not end the masking early, and a value cut off before its closing
    /// quote is masked too.
    /// </summary>
    [Theory]
    [InlineData("{", "{")]
    [InlineData("{\"status\": \"20\\\"0\", \"data\": \"secret", "{\"status\": \"…\", \"data\": \"…\"")]
    [InlineData("<html>", "<html>")]
    public void What_cannot_be_read_is_reported_without_its_secrets(string json, string told)
    {
        Assert.False(SafeJsonConverter.DeserializeObject<ResultJSON<string>>(out _, json));
        var report = Assert.Single(Errors);
        Assert.StartsWith("json deserialize faild:", report);
        Assert.EndsWith(" " + told, report);
    }
}
