/*
 * Checks digging through earth, the emeralds it frees and the edges drawn where it meets other
 * earth. Hides_things plays one action and compares pieces, remaining depth and emerald count. The
 * other theory plays none and reads the parts of the picture right after laying.
 */
using Tavi.Engine;
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>Earth over pieces (1, 4, 7 for one to three layers) and over small (2, 5, 8) and large (3, 6, 9) emeralds.</summary>
public sealed class SoilTests(BoardTable table) : IClassFixture<BoardTable>
{
    const string Row = "pbyk/rrgr/gybp";

    [Theory]
    [InlineData("a match beside it digs", Row, "..../..../271.", "left 3,1", "---k/-byg/pybp", "..../..../.2..", 1)]
    [InlineData("an explosion digs", "pbyk/rCgr/gybp", ".3../4.../.8..", "fire 1,1", "---k/rpyr/g-bp", "..../1.../.2..", 1)]
    [InlineData("it falls with what it holds", Row, "4.../..../....", "left 3,1", "---k/pbyg/gybp", "..../1.../....", 0)]
    [InlineData("a mower takes it all", Row, "..../..../9...", "mower 0,2", "-byk/prgr/rybp", "..../..../....", 1)]
    public void Hides_things(string what, string before, string soil, string action, string after, string left, int count)
    {
        table.Lay(before, layers: $"Soil {soil}", more: "goal Emerald 9");
        // The layer's digit holds depth and content, but the reading gives the depth alone: 7 is
        // three layers and reads 2 after a dig, while the 2 beside it has one layer, and its
        // emerald counts.
        table.Same(what, $"{after} {left} {count}", $"{table.Do(action)} "
            + $"{table.Read(static cell => cell.Gimmick?.Find<SoilObject>()?.Depth ?? 0)} {table.CountOf(TargetType.Emerald)}");
    }

    [Theory]
    [InlineData("a cell alone", ".../.1./...", 1, 1, "1 2 3 4 5 6 7 8")]
    [InlineData("side by side", "11./.../...", 0, 0, "1 2 3 5 7")]
    [InlineData("around a corner", "1../11./...", 0, 0, "1 3 4 5 6 12")]
    [InlineData("only a corner in common", "1../.1./...", 0, 0, "1 2 3 4 5 6 7 12")]
    [InlineData("in the midst of others", "111/111/111", 1, 1, "")]
    public void Closes_up_with_its_neighbours(string what, string soil, int x, int y, string parts)
    {
        table.Lay("pby/rrg/gyb", layers: $"Soil {soil}");
        var picture = table.Board.BlockInfoMap[y, x + 2].Gimmick!.Find<SoilObject>()!.Transform.Find("Parts")!;
        // The parts are named 01 to 12. A lone cell shows 1 to 8; a neighbour at its right removes
        // 4, 6 and 8, and one that touches just the lower right corner puts 12 in place of 8.
        var shown = Enumerable.Range(1, 12).Where(i => picture.Find($"{i:D2}")!.Object.Get<SpriteRenderer>()!.Enabled);
        table.Same(what, parts, string.Join(' ', shown));
    }
}
