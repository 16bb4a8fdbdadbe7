using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>Obstacles that meet: who acts first, and who gives way. The move takes three red pieces at the right; "w" is a butterfly.</summary>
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
        var result = string.Join('/', table.Do("left 6,1").Split('\n').Select(static row => row[..3]));
        Assert.Equal($"{what}: {after}", $"{what}: {result}");
        Assert.Empty(table.Errors);
    }

    [Fact]
    public void Mud_in_a_match_does_not_spoil_it_for_frogs()
    {
        table.Lay("pbykg/%Rrgr/gybpk", layers: "Frog ...../1..../.....", more: "arrFrogData=[{color=1}]\ngoal Frog 2");
        table.Do("left 4,1");
        Assert.Equal(1, table.Board.PuzzleTargetManager.GetTargetInfo(TargetType.Frog)!.Count);
    }
}
