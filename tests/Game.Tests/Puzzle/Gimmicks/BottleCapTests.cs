/*
 * Lays cakes whose digit is the number of moves they bring, sets them off and checks the moves.
 * These wait in MoveCountReserve before they are added to MoveCount, and must keep the stage from
 * ending meanwhile.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>Cakes ("c") lie among the pieces and bring moves.</summary>
public sealed class BottleCapTests(BoardTable table) : IClassFixture<BoardTable>
{
    const string Row = "pbyk/rrgr/gybp";

    /// <summary>
    /// The stage starts with 30 moves and the action takes one: a cake of 5 makes 30 - 1 + 5 = 34,
    /// two of 9 make 47.
    /// </summary>
    [Theory]
    [InlineData("a match beside it", Row, "..../..../5...", "left 3,1", "---k/-byg/pybp", 34)]
    [InlineData("an explosion", "pbyk/rCgr/gybp", "..../3.../....", "fire 1,1", "---k/--yr/gpbp", 32)]
    [InlineData("it can be moved out of the way", "pbyk/rrbr/gyrp", "..../..1./....", "up 2,2", "----/pbyk/gyCp", 30)]
    [InlineData("two of them", Row, ".9../..../..9.", "left 3,1", "----/p-kg/gyyp", 47)]
    public void Brings_its_moves(string what, string before, string cakes, string action, string after, int moves)
    {
        table.Lay(before, layers: $"BottleCap {cakes}");
        table.Same(what, $"{after} {moves} 0", $"{table.Do(action)} {table.Board.MoveCount} {table.Board.MoveCountReserve}");
    }

    [Fact]
    public void The_stage_goes_on_while_moves_are_on_their_way()
    {
        table.Lay(Row, layers: "BottleCap ..../..../5...");
        // The swap uses up the last move, so only the reserve of 5 keeps IsLimit false.
        table.Board.MoveCount = 1;
        table.BeginSwap(3, 1, FlickDir.Left);
        table.WaitUntil(() => table.Board.MoveCountReserve > 0);
        Assert.Equal((0, 5, false), (table.Board.MoveCount, table.Board.MoveCountReserve, table.Board.IsLimit));
        table.WaitUntil(() => !table.Board.IsMovingAll);
        Assert.Equal((5, 0), (table.Board.MoveCount, table.Board.MoveCountReserve));
        Assert.IsType<NormalSequence>(table.Board.PuzzleSequenceManager.Sequence);
    }
}
