/*
 * Checks that eaten pizzas stay on the board until none is left whole, and then go together. The
 * theory plays one action and compares the pieces and the state of the pizzas. A pizza out of the
 * match's reach, as the one at the right of row 0, keeps the eaten ones in place.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>Pizzas: 1 whole, 2 eaten. They are cleared away together.</summary>
public sealed class MushroomTests(BoardTable table) : IClassFixture<BoardTable>
{
    const string Row = "pbyk/rrgr/gybp";

    [Theory]
    [InlineData("the last one clears the table", Row, "..../..../1..2", "left 3,1", "----/-byk/pybg", "..../..../....")]
    [InlineData("the others wait for it", Row, "...1/..../2.1.", "left 3,1", "----/pbyg/-y-p", "...1/..../2.2.")]
    [InlineData("a mower only eats it", Row, "...1/..../1...", "mower 0,2", "pby-/rrgr/-ybp", "...1/..../2...")]
    [InlineData("all eaten from the start", Row, "...2/..../2...", "nothing", "-by-/prgr/rybp", "..../..../....")]
    public void Go_once_all_are_eaten(string what, string before, string pizzas, string action, string after, string left)
    {
        table.Lay(before, layers: $"Mushroom {pizzas}");
        table.Same(what, $"{after} {left}", $"{table.Do(action)} {table.Read(Level)}");

        // IsReady tells an eaten pizza, 2, from a whole one, 1; a cell without any gives 0, which
        // Read prints as a dot.
        static int Level(BlockInfo cell) => cell.Gimmick?.Find<MushroomObject>() is { } pizza ? pizza.IsReady ? 2 : 1 : 0;
    }
}
