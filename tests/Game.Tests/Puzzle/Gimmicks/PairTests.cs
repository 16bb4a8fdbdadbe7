/*
 * Checks what happens where two kinds of obstacle meet in a cell or in a move: butterflies and
 * chains or ice, pads that reach a burrow, frogs beside a muddy match, honey and ivy, rockets and
 * jars. A test lays the layers together, plays one move and compares just the cells or the goal in
 * question.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>
/// Obstacles that meet: who acts first, and who gives way. The move takes three red pieces at the right; "w" is a butterfly.
/// </summary>
public sealed class PairTests(BoardTable table) : IClassFixture<BoardTable>
{
    const string Butterfly = "Butterfly2 ......./1....../.......";

    [Theory]
    [InlineData("a chained butterfly stays", "y..pbyk/?..rrgr/p..gybp", $"{Butterfly} Chain ......./1....../.......", "y../w../p..")]
    [InlineData("and none climbs into chains", "y..pbyk/?..rrgr/p..gybp", $"{Butterfly} Chain 1....../......./.......", "y../w../p..")]
    [InlineData("but ice changes places", "y..pbyk/?..rrgr/p..gybp", $"{Butterfly} Ice 1....../......./.......", "w../y../p..")]
    [InlineData("a river brings its pieces to a burrow, and they sink", "→→.pbyk/...rrgr/--.gybp",
        "Lily 1....../......./....... FixPiece 4....../......./....... Warp .1...../......./.2.....", "--./.../-y.")]
    public void They_give_way_or_not(string what, string pieces, string layers, string after)
    {
        table.Lay(pieces, layers: layers,
            more: "arrButterflyGroupData=[{pointBit=1}]");
        // Only the three columns at the left are compared, as the match at the right shifts the
        // rest. With ice the butterfly and the "y" above it have changed places; with a chain on
        // either cell both stay.
        var result = string.Join('/', table.Do("left 6,1").Split('\n').Select(static row => row[..3]));
        Assert.Equal($"{what}: {after}", $"{what}: {result}");
        Assert.Empty(table.Errors);
    }

    [Fact]
    public void Mud_in_a_match_does_not_spoil_it_for_frogs()
    {
        // The muddy "R" completes the match, and the frog beside it is still caught, where a goal
        // for the colour would count nothing.
        table.Lay("pbykg/%Rrgr/gybpk", layers: "Frog ...../1..../.....", more: "arrFrogData=[{color=1}]\ngoal Frog 2");
        table.Do("left 4,1");
        Assert.Equal(1, table.Board.PuzzleTargetManager.GetTargetInfo(TargetType.Frog)!.Count);
    }

    /// <summary>Nothing goes over lemonade, "l"; "gr" is the way that one of them could take.</summary>
    [Theory]
    [InlineData("honey and ivy stay where they are beside each other", "llll/lgrl/llll", "Honey ..../.1../.... Ivy ..../..1./....", "1..2")]
    [InlineData("a cloth hides ivy, which waits", "llll/lgrl/llll", "Ivy ..../.1../.... Sheet ..../.1../....", ".1..")]
    [InlineData("boxes keep both out", "llll/lgrl/llll", "Honey ..../.1../.... Box ..../..1./....", "1...")]
    public void What_creeps_gives_way(string what, string pieces, string layers, string after)
    {
        table.Lay(pieces, layers: layers, more: "arrSheetData=[{width=1 height=1 chargeMax=9}]");
        table.Do("elsewhere");
        // The names stand for the cells at columns 1 and 2 of row 1, whatever lies there: in the
        // second case the ivy is in the one named honey.
        var (honey, ivy) = (table.Board.BlockInfoMap[1, 3], table.Board.BlockInfoMap[1, 4]);
        // The four signs are honey and ivy of the first cell, then of the second: "1..2" is honey
        // that stayed and ivy that grew thick without crossing over.
        Assert.Equal((what, after), (what, $"{Honey(honey)}{Ivy(honey)}{Honey(ivy)}{Ivy(ivy)}"));
        Assert.Empty(table.Errors);

        static string Honey(BlockInfo cell) => cell.Gimmick?.GetGimmickObject(GimmickObjectType.Honey) is null ? "." : "1";

        static string Ivy(BlockInfo cell) => cell.Ivy is null ? "." : cell.IsThickIvy ? "2" : "1";
    }

    [Theory]
    [InlineData("a rocket brings its colour to an empty jar", 1, 2)]
    [InlineData("and opens a full one", 4, 0)]
    public void Fireworks_look_for_jam_jars(string what, int jar, int after)
    {
        table.Lay("pbyk/rrgr/gyb-", layers: $"Fireworks ..../1.../.... JamJar ..../..../...{jar}",
            more: "arrFireworksTargetType=[43]\narrFireworksTargetRate=[100]");
        table.Do("left 3,1");
        // One is added to the colour so that a jar whose colour has the value 0 differs from no
        // jar, which gives 0.
        Assert.Equal(
            (what, after), (what, table.Board.BlockInfoMap[2, 5].Gimmick?.Find<JamJarObject>() is { } now ? (int)now.MatchColor + 1 : 0));
        Assert.Empty(table.Errors);
    }
}
