/*
 * Checks what matches, explosions, hammers and mowers take off different obstacles, and what
 * becomes of the pieces beneath. Each_hit_takes_a_level hands its cases to Check, which lays the
 * board, plays the action and compares pieces and levels. The other tests look at the goal count,
 * the sound of a breaking statue and the piece shown inside a cracked stone.
 */
using Tavi.Engine;
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>
/// Obstacles that hits wear down: pieces and levels, before and after. The match of "left 3,1" takes the first three of row 1.
/// </summary>
public sealed class ObstacleTests(BoardTable table) : IClassFixture<BoardTable>
{
    const string Row = "pbyk/rrgr/gybp";

    /// <summary>
    /// Boxes beside the match lose one level apiece: "213." becomes "1.2.". For presents, ColorBox
    /// gives the colour and ColorBox*16 the levels: the red one goes from 3 to 2, while the one of
    /// colour 3 keeps its 1. In the case over an empty cell the first chain loses two levels, one
    /// to the hammer and one to the match, and its freed piece falls.
    /// </summary>
    [Theory]
    [InlineData("matches beside boxes", Row, "Box 4.../..../213.", "left 3,1", "p--k/-byg/gybp", "3.../..../1.2.")]
    [InlineData("an explosion", "pbyk/rCgr/gybp", "Box .1../3.../.2..", "fire 1,1", "-b-k/rpyr/gybp", "..../2.../.1..")]
    [InlineData("a mower takes a box and its piece", Row, "Box ..../..../4...", "mower 0,2", "-byk/prgr/rybp", "..../..../....")]
    [InlineData("presents want their colour", Row, "ColorBox 1.../..../33.. ColorBox*16 3.../..../14..",
        "left 3,1", "p--k/-byg/gybp", "2.../..../14..")]
    [InlineData("an explosion asks for no colour", "pbyk/rCgr/gybp", "ColorBox ..../1.../.... ColorBox*16 ..../4.../....",
        "fire 1,1", "---k/r-yr/gpbp", "..../3.../....")]
    [InlineData("covered pieces match and stay", Row, "Ice ..../1.../.... Chain ..../.2../....", "left 3,1",
        "pb-k/rryg/gybp", "..../.1../....")]
    [InlineData("ice falls with its piece, a chain holds it", Row, "Ice 1.../..../.... Chain .1../..../....",
        "left 3,1", "-b-k/p-yg/gybp", ".1../1.../....")]
    [InlineData("a chained piece matches over an empty cell", "rrrk/-byg/gybp", "Chain 222./..../....",
        "hammer 0,0", "-rrk/rbyg/gybp", ".11./..../....")]
    [InlineData("a stone gives way to matches once it is cracked", Row, "Stone 2.../..../1...", "left 3,1",
        "p--k/-byg/gybp", "2.../..../....")]
    [InlineData("a hammer cracks a stone", Row, "Stone 2.../..../....", "hammer 0,0", Row, "1.../..../....")]
    [InlineData("statues feel only explosions", Row, "Statue 1.../..../....", "left 3,1", "---k/-byg/gybp", "1.../..../....")]
    [InlineData("a mower takes all levels", Row, "Chain ..../..../2...", "mower 0,2", "-byk/prgr/rybp", "..../..../....")]
    public void Each_hit_takes_a_level(string what, string pieces, string layer, string action, string after, string levels) =>
        Check(what, pieces, layer, action, after, levels);

    /// <summary>
    /// A mower takes four levels of a present in one go, and the goal must still rise by 1, not by
    /// 4.
    /// </summary>
    [Theory]
    [InlineData("ColorBox ..../..../6... ColorBox*16 ..../..../1...", TargetType.ColorBox, "hammer 0,2")]
    [InlineData("ColorBox ..../..../6... ColorBox*16 ..../..../4...", TargetType.ColorBox, "mower 0,2")]
    [InlineData("Statue ..../..../1...", TargetType.Statue, "hammer 0,2")]
    [InlineData("Statue ..../..../3...", TargetType.Statue, "mower 0,2")]
    public void What_goes_counts_once(string layers, TargetType target, string action)
    {
        table.Lay(Row, layers: layers, more: $"goal {target} 5");
        table.Do(action);
        Assert.Equal(1, table.CountOf(target));
        Assert.Empty(table.Errors);
    }

    [Fact]
    public void A_statue_that_no_goal_wants_any_more_is_heard_to_break()
    {
        var heard = new List<string>();
        table.Lay(Row, layers: "Statue ..../..../1...");
        // The handler is added after the board is laid and before the action, so the list leaves
        // out sounds started by the laying and catches those of the hammer.
        World.Current.Sounds.Started += voice => heard.Add(Path.GetFileName(voice.Sound.Name));
        table.Do("hammer 0,2");
        Assert.Contains("SE_P_C042_N001_V001", heard);
    }

    [Fact]
    public void A_cracked_stone_shows_a_special_piece_within()
    {
        table.Lay("pbyk/DrgC/gybp", layers: "Stone 1.../2..2/....");
        // The first stone is cracked but holds a plain piece; the other two hold special ones and
        // are still whole, so nothing shows. The hammer then cracks the second alone. The places
        // are map columns, two more than those of the board.
        Assert.Equal([false, false, false], Shown());
        table.Do("hammer 0,1");
        Assert.Equal([false, true, false], Shown());

        IEnumerable<bool> Shown() => ((int X, int Y)[])[(2, 0), (2, 1), (5, 1)] is var places
            ? places.Select(
                at => table.Board.BlockInfoMap[at.Y, at.X].Gimmick!.Find<ObstacleObject>()!.Transform.Find("Held")!.Object.IsActive)
            : [];
    }

    void Check(string what, string pieces, string layer, string action, string after, string levels)
    {
        table.Lay(pieces, layers: layer);
        // A cell without an obstacle reads as 0 and prints as a dot, which is also how one that is
        // worn away is told.
        table.Same(what, $"{after} {levels}",
            $"{table.Do(action)} {table.Read(static cell => cell.Gimmick?.Find<ObstacleObject>()?.Level ?? 0)}");
    }
}
