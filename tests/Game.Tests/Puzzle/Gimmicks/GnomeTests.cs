/*
 * Checks that hits wear the lawn down, that a gnome comes out once its cells are bare, and what
 * then happens to the things above it. The main theory compares pieces, lawn levels and the number
 * of gnomes in a single string. Two further tests cover the drawn edges of the lawn and the number
 * that codes a gnome's size and direction.
 */
using Tavi.Engine;
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>Lawn under the pieces, and the gnomes beneath it: 1 covers a cell and the one below, 3 the one to the right.</summary>
public sealed class GnomeTests(BoardTable table) : IClassFixture<BoardTable>
{
    const string Row = "pbyk/rrgr/gybp";

    /// <summary>
    /// The match of the first case takes columns 0 to 2 of row 1, so "1231" there becomes ".121".
    /// Where a gnome covers rows 1 and 2, lawn left in row 2 alone keeps it in, and the count stays
    /// 0.
    /// </summary>
    [Theory]
    [InlineData("a match mows where it was", Row, "Lawn 1111/1231/1111", "left 3,1", "---k/pbyg/gybp", "1111/.121/1111", 0)]
    [InlineData("an explosion as well", "pbyk/rCgr/gybp", "Lawn .1../2311/.3..", "fire 1,1", "---k/--yr/gpbp", "..../12.1/.2..", 0)]
    [InlineData("a mower takes it all", Row, "Lawn ..../..../3...", "mower 0,2", "-byk/prgr/rybp", "..../..../....", 0)]
    [InlineData("a hammer strikes an empty cell", "-byk/rrgr/gybp", "Lawn 2.../..../....", "hammer 0,0",
        "-byk/rrgr/gybp", "1.../..../....", 0)]
    [InlineData("a gnome comes out and takes what is above it", Row, "Lawn ..../1.../.... Gnome ..../1.../....",
        "left 3,1", "---k/-byg/pybp", "..../..../....", 1)]
    [InlineData("not before all of its lawn is gone", Row, "Lawn ..../11../1... Gnome ..../1.../....", "left 3,1",
        "---k/pbyg/gybp", "..../..../1...", 0)]
    [InlineData("one without lawn comes at once", Row, "Gnome ...1/..../....", "nothing", "pb--/rrgy/gybp", "..../..../....", 1)]
    [InlineData("special pieces stay", "pbyC/rrgr/gybp", "Gnome ...1/..../....", "nothing", "pby-/rrgC/gybp", "..../..../....", 1)]
    [InlineData("obstacles take a hit", Row, "Ice ...2/...1/.... Gnome ...1/..../....", "nothing", Row, "..../..../....", 1)]
    public void Lies_under_its_lawn(string what, string before, string layers, string action, string after, string lawn, int gnomes)
    {
        table.Lay(before, layers: layers, more: "goal Gnome 3");
        table.Same(what, $"{after} {lawn} {gnomes}",
            $"{table.Do(action)} {table.Read(static cell => cell.Lawn?.Level ?? 0)} {table.CountOf(TargetType.Gnome)}");
    }

    /// <summary>The corners of each cell where its lawn ends both ways.</summary>
    [Fact]
    public void Lawn_closes_up_with_lawn_beside_it()
    {
        string Ends() => table.Read(static cell => cell.Lawn?.Object.GetAllInChildren<SpriteRenderer>()
            .Count(static part => part.Sprite!.Name.EndsWith("Edge", StringComparison.Ordinal)) ?? 0);
        table.Lay(Row, layers: "Lawn 11../.1../....");
        // The second cell of row 0 has lawn to its left and below, so just its upper right corner
        // ends both ways; when the match mows the cell below, the lower right one is added, and 1
        // becomes 2.
        Assert.Equal("21..\n.2..\n....", Ends());
        table.Do("left 3,1");
        Assert.Equal("22..\n....\n....", Ends());
    }

    /// <summary>
    /// Odd turns lay the gnome on its side: 11 is 6 by 3 after one turn, whereas 6 stands 2 by 4
    /// after two.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 2, 0)]
    [InlineData(6, 2, 4, 2)]
    [InlineData(11, 6, 3, 1)]
    [InlineData(16, 8, 4, 3)]
    public void Has_a_size_and_a_way_to_lie(int number, int width, int height, int turns) =>
        Assert.Equal((width, height, turns), new GnomeType(number) is var type ? (type.Width, type.Height, type.Turns) : default);
}
