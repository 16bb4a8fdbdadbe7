/*
 * Checks when a player who keeps losing gets help, and which colours the help then deals. The
 * first test asks PuzzleHelpManager.CheckEnable directly; the others start a stage with relief and
 * use Run, which brings on one spell of help and sums up its pieces.
 */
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
        // Tries are checked from 0 to the last one expected, so gaps and early help are found, but
        // nothing is said about later tries.
        var last = expected.Split(' ').Select(int.Parse).Last();
        Assert.Equal(expected,
            string.Join(' ', Enumerable.Range(0, last + 1).Where(tries => PuzzleHelpManager.CheckEnable(tries, period, comeback))));
    }

    /// <summary>
    /// Pink is the goal and is favoured in both spells, while the other colours take turns: Red and
    /// Purple first, then Green and Yellow.
    /// </summary>
    [Theory]
    [InlineData("Red Purple Green Yellow Blue Pink", 3, "Red Purple Pink", "Green Yellow Pink")]
    [InlineData("Red Purple Pink", 2, "Red Pink", "Purple Pink")]
    public void Weak_moves_bring_the_goals_colour_and_others_in_turn(string colors, int favoured, string first, string second)
    {
        ParameterManager.Instance.GameParameter.StatusParameter.StagePlayCount = 1;
        table.Begin($"moves 9\ngoal Pink 50\ncolors {colors}\nskill Cracker\nrelief 1\nboard\n  vvvv\n  ####\n  ####", seed: 1);
        // The two calls run from left to right on the same board, and the second depends on what
        // the first has dealt.
        Assert.Equal([first, second], [Run(favoured), Run(favoured)]);
    }

    [Fact]
    public void Weak_moves_bring_the_colours_of_butterflies()
    {
        ParameterManager.Instance.GameParameter.StatusParameter.StagePlayCount = 1;
        table.Lay("rpg/pgr/?b?", layers: "Butterfly2 .../.../1.2",
            more: "relief 1\ngoal Butterfly 9\narrButterflyGroupData=[{pointBit=1} {pointBit=1}]");
        var butterflies = table.Board.BlockInfoMap.Cast<BlockInfo>().Where(static cell => cell.PieceType.IsButterfly())
            .Select(static cell => cell.MatchColor.ToString()).ToList();
        Assert.Equal(2, butterflies.Count);
        // Both spells must favour the colours of the butterflies. They are compared as sets, so
        // two of one colour count once.
        for (var run = 0; run < 2; run++)
            Assert.Subset(Run(3).Split(' ').ToHashSet(), butterflies.ToHashSet());
    }

    /// <summary>The most frequent colours of the next helpful pieces.</summary>
    string Run(int favoured)
    {
        // Needs a stage that grants relief, as the loop below ends only when help starts. Before
        // that the manager must answer None, leaving the choice of pieces to the usual draw.
        var (board, help) = (table.Board, table.Board.PuzzleHelpManager);
        Assert.Equal(PieceType.None, help.DecideNewPieceType());
        for (board.Match3Count = 1; !help.IsStart;)
            help.AddReliefPoint();
        // Deals until the spell of help ends by itself, so the next call starts from a fresh count
        // of points.
        var dealt = new List<PieceType>();
        while (help.IsStart)
            dealt.Add(help.DecideNewPieceType());
        // The most frequent pieces are picked first and then sorted in the order of the enum, so
        // the text doesn't depend on which of them came up more often.
        return string.Join(' ', dealt.CountBy(static piece => piece).OrderByDescending(static count => count.Value).Take(favoured)
            .Select(static count => count.Key).Order());
    }
}
