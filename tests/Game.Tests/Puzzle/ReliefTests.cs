using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Tests;

public sealed class ReliefTests
{
    [Theory]
    [InlineData(5, 0, "5 10 15 20")]
    [InlineData(12, 0, "12 24")]
    // Whoever comes back is helped sooner each time.
    [InlineData(12, 1, "12 22 30")]
    [InlineData(12, 4, "3 6 9 12 15 18 21 24 27 30")]
    public void RelievesSomeOfManyTries(int period, int daysAway, string expected)
    {
        var comeback = new PuzzleComebackHelpParameter { IsComeback = daysAway > 0, ComebackNum = daysAway };
        var last = expected.Split(' ').Select(int.Parse).Last();
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, last + 1).Where(tries => PuzzleHelpManager.CheckEnable(tries, period, comeback))));
    }
}
