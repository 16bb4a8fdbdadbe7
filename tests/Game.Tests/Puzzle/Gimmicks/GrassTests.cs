/*
 * Checks which hits cut high grass and how pieces pass the cells that hold it. The theory compares
 * pieces, grass levels and goal count as a single string. The action's hole stands first in that
 * string, so it is played before the other two are read.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>Pieces fall through high grass and rest there only once it is cut.</summary>
public sealed class GrassTests(BoardTable table) : IClassFixture<BoardTable>
{
    [Theory]
    [InlineData("a match beside it cuts", "pbyk/rrgr/gybp", "..../..../12..", "left 3,1", "---k/-byg/p-bp", "..../..../.1..", 1)]
    [InlineData("pieces fall through", "pbyk/----/rrgr/gybp", "..../1221/..../....", "left 3,2",
        "---k/----/pbyg/gybp", "..../.111/..../....", 1)]
    [InlineData("an explosion cuts", "pbyk/rCgr/gybp", "..../2..1/.1..", "fire 1,1", "---k/--y-/gpbp", "..../1..1/....", 1)]
    [InlineData("a mower cuts it down", "pbyk/rrgr/gybp", "..../..../2...", "mower 0,2", "-byk/prgr/rybp", "..../..../....", 1)]
    public void Grows_in_cells(string what, string before, string grass, string action, string after, string left, int count)
    {
        // A cell counts when its last level goes: "1221" becomes ".111" for a count of 1.
        table.Lay(before, layers: $"Grass {grass}", more: "goal Grass 9");
        table.Same(what, $"{after} {left} {count}",
            $"{table.Do(action)} {table.Read(static cell => cell.Grass?.Level ?? 0)} {table.CountOf(TargetType.Grass)}");
    }
}
