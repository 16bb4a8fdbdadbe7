/*
 * Checks that pads and their pieces move one cell along the river after a move that succeeds, and
 * that boats lose cargo and are loaded again. Most boards have two halves: the river in the first
 * three columns and, at the right, four columns for the match that sets it going. Lay fills the
 * layers up to that width, and Left cuts the results back to the river.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>
/// A river around a single cell, with a match beside it. Pieces on pads are written by number, from red 1 to pink 6, pads as in the layer:
/// 1 an empty one, 2 and 3 with so many pieces of cargo less one.
/// </summary>
public sealed class RiverTests(BoardTable table) : IClassFixture<BoardTable>
{
    const string Board = "→→↓pbyk/↑b↓rrgr/↑←←gybp";

    /// <summary>
    /// The ring runs clockwise, so the yellow 4 at the left side comes to the upper left corner and
    /// the red 1 moves on to its right: "123" becomes "yrp".
    /// </summary>
    [Theory]
    [InlineData("everything goes on by one", "111/1.1/111", "123/4.5/623", "left 6,1", "yrp/kbg/pgb", "111/1.1/111")]
    [InlineData("a pad takes its piece along", "1../..1/...", "1../..2/...", "left 6,1", "-r-/-b-/--p", ".1./.../..1")]
    [InlineData("a move that fails is no move", "1../.../...", "1../.../...", "down 6,1", "r--/-b-/---", "1../.../...")]
    public void The_river_flows_after_a_move(string what, string pads, string pieces, string action, string after, string padsAfter)
    {
        Lay(pads, pieces);
        var result = Left(table.Do(action));
        Assert.Equal($"{what}: {after} {padsAfter}", $"{what}: {result} {Left(table.Read(static cell => cell.IsExistLily ? 1 : 0))}");
        Assert.Empty(table.Errors);
    }

    [Fact]
    public void Cargo_goes_overboard_piece_by_piece_and_is_loaded_again()
    {
        Lay("333/3.3/333", "123/4.5/623");
        // One boat alone loses one piece, so a single 3 becomes 2. It lies in the lower right
        // corner, which is [2, 4] in the map.
        Assert.Equal("333/3.3/332 yrp/kbg/pgb", After("left 6,1"));
        Assert.True(table.Board.BlockInfoMap[2, 4].IsSealdPiece);
        table.Board.DecMoveCount();
        table.WaitUntil(() => Cargo() == "333/3.3/333");
        Assert.Equal("333/3.3/333", Cargo());

        table.Do("mower 2,0");
        Assert.Equal("33./3.3/333", Cargo());
        Assert.False(table.Board.BlockInfoMap[0, 4].IsSealdPiece);
        Assert.Empty(table.Errors);
    }

    [Fact]
    public void Boats_that_no_river_carries_are_loaded_again_too()
    {
        table.Lay("~pbyk/~rrgr/~gybp", layers: "Lily ...../2..../.....");
        table.Do("elsewhere");
        table.WaitUntil(() => Cargo() == ".../3../...");
        Assert.Equal(".../3../...", Cargo());
    }

    /// <summary>
    /// Four dots end each row, so that layers written with three columns fit the board's seven.
    /// </summary>
    void Lay(string pads, string pieces) => table.Lay(Board,
        layers: $"Lily {pads.Replace("/", "..../")}.... FixPiece {pieces.Replace("/", "..../")}....");

    /// <summary>
    /// The pattern makes the action run first; placed in the string after Cargo(), it would leave
    /// the cargo read from before the move.
    /// </summary>
    string After(string action) => table.Do(action) is var pieces ? $"{Cargo()} {Left(pieces)}" : "";

    string Cargo() => Left(table.Read(static cell => cell.Gimmick?.Find<CargoObject>() is { } cargo ? (int)cargo.CargoType + 1 : 0));

    static string Left(string board) => string.Join('/', board.Split('\n').Select(static row => row[..3]));
}
