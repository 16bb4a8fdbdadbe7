/*
 * Tests what a frog does after a move: it is caught by a match of its colour, grows by one step,
 * or dives and comes up small in the other pond. A test lays a board, plays one move through the
 * table, then reads both ponds with Frogs() or the frog goal as well. xUnit shares the one table
 * among the tests of the class, so a test has to lay its own board first.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>Frogs in a pond: 1 for small ones, 2 for those that dive after the next move.</summary>
public sealed class FrogTests(BoardTable table) : IClassFixture<BoardTable>
{
    const string Board = "p%bk/rrgr/g%bp";

    [Theory]
    [InlineData("matches of its colour catch it", "{color=1}", "left 3,1", ".", 1)]
    [InlineData("others let it grow", "{color=2}", "left 3,1", "2", 0)]
    [InlineData("a hammer asks for no colour", "{color=2}", "hammer 1,0", ".", 1)]
    [InlineData("a grown one comes up elsewhere, small", "{color=2 level=1}", "left 3,1", "./1", 0)]
    public void Frogs_answer_every_move(string what, string group, string action, string after, int caught)
    {
        table.Lay(Board, layers: "Frog .1../..../....", more: $"goal Frog 3\narrFrogData=[{group}]");
        table.Do(action);
        Assert.Equal((what, after, caught), (what, Frogs(), table.Board.PuzzleTargetManager.GetTargetInfo(TargetType.Frog)!.Count));
        Assert.Empty(table.Errors);
    }

    [Fact]
    public void After_the_last_one_others_come_for_certain_but_no_more_than_are_wanted()
    {
        table.Lay(Board, layers: "Frog .1../..../.1..", more: "goal Frog 3\narrFrogData=[{color=1 appearColor=2 appearRate=1"
            + " startInterval=9 reappearInterval=9 appearMax=1} {appearColor=2 appearRate=1 startInterval=9 appearMax=1}]");
        table.Do("left 3,1");
        // Either pond may hold the newcomer, and dropping "./" makes "./1" and "1" alike; frogs in
        // both would read "1/1" and fail.
        Assert.Equal("1", Frogs().Replace("./", ""));
    }

    /// <summary>Those of the two ponds, without the empty ones at the end.</summary>
    string Frogs() => string.Join('/', ((int[])[0, 2]).Select(y => table.Board.BlockInfoMap[y, 3].Gimmick?.Find<FrogObject>() switch
    {
        null => ".",
        { IsGrown: true } => "2",
        _ => "1"
    })).Replace("/.", "");
}
