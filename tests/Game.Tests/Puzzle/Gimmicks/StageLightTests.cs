/*
 * Checks that a match of a lamp's colour lights it while explosions and mowers do not, and that
 * the fourth lamp makes the light burst over the board. Both tests lay one light with four colours
 * and read it through Light, which looks into the cell anew at each use and gives null once the
 * light is gone.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>Lamps over two by two cells: red, purple, green and yellow.</summary>
public sealed class StageLightTests(BoardTable table) : IClassFixture<BoardTable>
{
    const string Board = "pbyk/rrgr/gybp/bpgy";

    [Theory]
    [InlineData("a match of a lamp's colour lights it", Board, "0 1 2 3", "left 3,1", 3)]
    [InlineData("others leave it dark", Board, "4 1 2 3", "left 3,1", 4)]
    [InlineData("so does an explosion", "pbyk/rCgr/gybp/bpgy", "0 1 2 3", "fire 1,1", 4)]
    [InlineData("nor does a mower touch it", Board, "0 1 2 3", "mower 1,3", 4)]
    public void Wait_for_their_colours(string what, string before, string colors, string action, int dark)
    {
        Lay(before, colors);
        table.Do(action);
        // A light that had gone would give an empty text and fail, not pass for one with 0 dark
        // lamps.
        table.Same(what, $"{dark}", $"{Light?.DarkLamps}");
    }

    [Fact]
    public void Burst_over_the_whole_board_when_all_are_lit()
    {
        Lay(Board, "0 1 2 3");
        // Three lamps are lit by calling the object directly, which leaves red for the real match;
        // that one then has to empty all sixteen cells.
        foreach (var color in (MatchColor[])[MatchColor.Purple, MatchColor.Green, MatchColor.Yellow])
            Light!.AdjacentMatch(new GimmickObjectCallbackParameter { MatchColor = color });
        table.Same("the last lamp", "----/----/----/----", table.Do("left 3,1"));
        Assert.Null(Light);
    }

    StageLightObject? Light => table.Board.BlockInfoMap[2, 2].Gimmick?.Find<StageLightObject>();

    void Lay(string before, string colors) =>
        table.Lay(before, layers: "StageLight ..../..../1.../....", more: $"arrStageLightData=[{{type=0 arrColor=[{colors}]}}]");
}
