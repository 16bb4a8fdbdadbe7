using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Tests;

public sealed class ReliefTests(BoardTable table) : IClassFixture<BoardTable>
{
    [Theory]
    [InlineData(5, 0, "5 10 15 20")]
    [InlineData(12, 0, "12 24")]
    // Whoever comes back is helped sooner each time.
    [InlineData(12, 1, "12 22 30")]
    [InlineData(12, 4, "3 6 9 12 15 18 21 24 27 30")]
    public void Some_of_many_tries_are_made_easier(int period, int daysAway, string expected)
    {
        var comeback = new PuzzleComebackHelpParameter { IsComeback = daysAway > 0, ComebackNum = daysAway };
        var last = expected.Split(' ').Select(int.Parse).Last();
        Assert.Equal(expected,
            string.Join(' ', Enumerable.Range(0, last + 1).Where(tries => PuzzleHelpManager.CheckEnable(tries, period, comeback))));
    }

    [Fact]
    public void Weak_moves_bring_three_colours_and_then_three_others()
    {
        ParameterManager.Instance.GameParameter.StatusParameter.StagePlayCount = 1;
        table.Lay("rpg/pgr/ybk", more: "relief 1");
        var (board, help) = (table.Board, table.Board.PuzzleHelpManager);
        Assert.Equal(
            ["Red 3, Purple 2, Green 2, Yellow 1, Blue 1, Pink 1", "Red 1, Purple 1, Green 1, Yellow 3, Blue 2, Pink 2"], [Run(), Run()]);

        string Run()
        {
            Assert.Equal(PieceType.None, help.DecideNewPieceType());
            for (board.Match3Count = 1; !help.IsStart;)
                help.AddReliefPoint();
            var dealt = new List<PieceType>();
            while (help.IsStart)
                dealt.Add(help.DecideNewPieceType());
            return string.Join(", ", dealt.CountBy(static piece => piece)
                .OrderBy(static count => count.Key).Select(static count => $"{count.Key} {count.Value}"));
        }
    }
}
