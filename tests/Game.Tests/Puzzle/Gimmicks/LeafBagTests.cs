/*
 * Checks that a bag bursts at the third hit, or at once under a mower, and then leaves lawn and
 * gnomes around it. The bag is laid with a level, the hits it has already taken, so that a single
 * action can show the first hit or the last. The other test bursts a bag that a sheet partly
 * covers.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>Bags of leaves over two by two cells, which burst into lawn with gnomes beneath.</summary>
public sealed class LeafBagTests(BoardTable table) : IClassFixture<BoardTable>
{
    const string Board = "pbykrg/rrgryb/gybpkr/bpgykb/kgrbpy/ybkgrp";

    const string Nothing = "....../....../....../....../....../......", Lawn = "111.../2221../2221../2221../2221../111...",
        Gnome = "....../....../..1.../..1.../....../......";

    [Theory]
    [InlineData("a match beside two of its cells is one hit", 0, "left 3,1", 1, Nothing, Nothing)]
    [InlineData("the last hit spreads lawn", 2, "left 3,1", 0, Lawn, Gnome)]
    [InlineData("a mower tears it at once", 0, "mower 1,3", 0, Lawn, Gnome)]
    public void Burst_into_lawn(string what, int level, string action, int left, string lawn, string gnomes)
    {
        // The gnome map is six by six with the bag in its middle. The bag lies at the left edge,
        // so the map's first two columns fall off the board, and the 1 in column 4 of row 2 lands
        // in column 2.
        table.Lay(Board, layers: "LeafBag ....../....../1...../....../....../......", more: $$"""
            goal Gnome 3
            arrLeafBagData=[{level={{level}} gnomeMap=[0 0 0 0 0 0  0 0 0 0 0 0  0 0 0 0 1 0  0 0 0 0 0 0  0 0 0 0 0 0  0 0 0 0 0 0]}]
            """);
        table.Do(action);
        // BlockInfoMap has two columns before the board's first, so [2, 2] is the bag's upper left
        // cell; after the burst no bag is found and the level reads 0.
        table.Same(what, $"{left} {lawn} {gnomes}", $"{table.Board.BlockInfoMap[2, 2].Gimmick?.Find<LeafBagObject>()?.Level ?? 0} "
            + $"{table.Read(static cell => cell.Lawn?.Level ?? 0)} {table.Read(static cell => cell.GnomeInfoList.Count)}");
    }

    [Fact]
    public void Bursts_where_a_cloth_hides_half_of_it()
    {
        table.Lay(Board, layers: "LeafBag ....../....../1...../....../....../...... Sheet ....../....../1...../....../....../......",
            more: "arrLeafBagData=[{level=2}]\narrSheetData=[{width=1 height=1 color=0 chargeMax=9}]");
        table.Do("mower 1,3");
        Assert.Null(table.Board.BlockInfoMap[3, 3].Gimmick?.Find<AreaObject>());
    }
}
