/*
 * Puts the tested column at the left of a board, leaves a gap beside it and makes the match in the
 * four columns behind, so that the match itself does not touch the column. After the move the
 * first letter of each row is read back.
 */
namespace Tavi.Tests;

/// <summary>A column from the top down, before and after a move that is made elsewhere; "w" is a butterfly.</summary>
public sealed class ButterflyTests(BoardTable table) : IClassFixture<BoardTable>
{
    static readonly string[] Elsewhere = ["pbyk", "rrgr", "gybp", "bpkg"];

    [Theory]
    [InlineData("it changes places with the piece above", "yp?b", "..1.", "ywpb")]
    [InlineData("at the top it flies away", "?pyb", "1...", "-pyb")]
    [InlineData("below a hole as well", "y.?b", "..1.", "y.-b")]
    [InlineData("unless a burrow leads up", "y.?b", "..1.", "w.yb", "....", "1.2.")]
    [InlineData("a hedge stops it", "yp?b", "..1.", "ypwb", "._..")]
    [InlineData("one below another has to wait", "yp??", "..21", "ywpw")]
    public void Butterflies_climb_after_a_move(
        string what, string column, string butterflies, string after, string walls = "....", string burrow = "....")
    {
        table.Lay(Beside(column, Elsewhere), Beside(walls), layers: $"Butterfly2 {Beside(butterflies)} Warp {Beside(burrow)}",
            more: "arrButterflyGroupData=[{pointBit=1} {pointBit=1}]");
        var result = string.Concat(table.Do("left 5,1").Split('\n').Select(static row => row[0]));
        Assert.Equal($"{what}: {after}", $"{what}: {result}");
        Assert.Empty(table.Errors);
    }

    /// <summary>
    /// With "yp?b" and Elsewhere the result begins with y.pbyk/p.rrgr, which is why the red piece
    /// to move lies at 5,1. Rows without anything to put beside them get four dots.
    /// </summary>
    static string Beside(string column, params string[] rest) =>
        string.Join('/', column.Select((c, y) => $"{c}.{rest.ElementAtOrDefault(y) ?? "...."}"));
}
