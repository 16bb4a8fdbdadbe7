/*
 * Checks that pieces sink into a burrow's entrance when there is room at its exit, and fall on
 * from there. The theory lays pieces and burrows, plays an action or none, and compares the board
 * once things have settled.
 */
namespace Tavi.Tests;

/// <summary>Burrows: the layer has 1 and 3 where things sink, 2 and 4 where they come out.</summary>
public sealed class WarpTests(BoardTable table) : IClassFixture<BoardTable>
{
    /// <summary>
    /// In the first case "p" sinks from row 1 to row 3 and falls to row 4, which frees the exit for
    /// "r". In the fifth the exit lies above the entrance, and the piece comes to rest at the
    /// entrance.
    /// </summary>
    [Theory]
    [InlineData("one after the other sinks and falls on", "r/p/./-/-", "Warp ./1/./2/.", "nothing", "-/-/./r/p")]
    [InlineData("a full cell below closes the burrow", "rb/py/../gb", "Warp ../1./../2.", "nothing", "rb/py/../gb")]
    [InlineData("what is about to sink does not match", "byr/rr-/.../---", "Warp .../..1/.../..2", "nothing", "b--/rry/.../--r")]
    [InlineData("a match below opens it", "pbyk/yrpb/..../rrgr/gybp", "Warp ..../1.../..../2.../....", "left 3,3",
        "-byk/prpb/..../y--g/gybp")]
    [InlineData("what leads up again does not go round for ever", "r/-/-", "Warp 2/./1", "nothing", "-/-/r")]
    [InlineData("two burrows do not meddle with each other", "rb/py/../--", "Warp ../13/../42", "nothing", "--/rb/../yp")]
    public void Things_sink_into_burrows(string what, string pieces, string layers, string action, string after)
    {
        table.Lay(pieces, layers: layers);
        Assert.Equal($"{what}: {after}", $"{what}: {table.Do(action).Replace('\n', '/')}");
        Assert.Empty(table.Errors);
    }
}
