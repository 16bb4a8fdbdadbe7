/*
 * Checks that an event with too many values is split into numbered parts of at most 25, each
 * repeating the two IDs.
 */
using Tavi.Online;

namespace Tavi.Tests.Online;

public class ShortReportTests
{
    [Theory]
    [InlineData(23, "puzzle_end 25")]
    [InlineData(24, "puzzle_end_1 25, puzzle_end_2 3")]
    [InlineData(46, "puzzle_end_1 25, puzzle_end_2 25, puzzle_end_3 2")]
    [InlineData(61, "puzzle_end_1 25, puzzle_end_2 25, puzzle_end_3 17")]
    public void A_long_event_goes_in_parts_that_each_tell_whose_it_is(int others, string expected)
    {
        // The IDs become text, even null, while the others stay numbers and can be counted below.
        var values = Enumerable.Range(0, others).ToDictionary(static i => $"value{i}", static i => (object?)i);
        (values["user_id"], values["seq_id"]) = (null, 7u);
        var parts = ShortReport.Of("2101_puzzle_end", values).ToArray();
        // Two places go to the IDs, so 61 others become 23, 23 and 15.
        Assert.Equal(expected, string.Join(", ", parts.Select(static part => $"{part.Name} {part.Values.Count}")));
        Assert.All(parts, static part => Assert.Equal(("null", "7"), (part.Values["user_id"], part.Values["seq_id"])));
        Assert.Equal(others, parts.Sum(static part => part.Values.Values.Count(static value => value is int)));
    }
}
