using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Tests;

public sealed class ReliefTests(BoardTable table) : IClassFixture<BoardTable>
{
    [Theory]
    [InlineData(2, 0, "2 3 4 5 6")]
    [InlineData(5, 0, "5 6")]
    // Whoever comes back is helped sooner.
    [InlineData(12, 1, "12 22 30")]
    [InlineData(12, 4, "3 4 5 6")]
    public void Who_has_lost_often_enough_plays_an_easier_board(int period, int daysAway, string expected)
    {
        var comeback = new PuzzleComebackHelpParameter { IsComeback = daysAway > 0, ComebackNum = daysAway };
        var last = expected.Split(' ').Select(int.Parse).Last();
        Assert.Equal(expected,
            string.Join(' ', Enumerable.Range(0, last + 1).Where(tries => PuzzleHelpManager.CheckEnable(tries, period, comeback))));
    }

    [Fact]
    public void Weak_moves_bring_the_goals_colour_and_two_others_in_turn()
    {
        ParameterManager.Instance.GameParameter.StatusParameter.StagePlayCount = 1;
        table.Lay("rpg/pgr/ybk", more: "relief 1\ngoal Pink 50");
        var (board, help) = (table.Board, table.Board.PuzzleHelpManager);
        Assert.Equal(
            ["Red Purple Pink", "Green Yellow Pink"], [Run(), Run()]);

        string Run()
        {
            Assert.Equal(PieceType.None, help.DecideNewPieceType());
            for (board.Match3Count = 1; !help.IsStart;)
                help.AddReliefPoint();
            var dealt = new List<PieceType>();
            while (help.IsStart)
                dealt.Add(help.DecideNewPieceType());
            return string.Join(' ', dealt.CountBy(static piece => piece).OrderByDescending(static count => count.Value).Take(3)
                .Select(static count => count.Key).Order());
        }
    }
}
