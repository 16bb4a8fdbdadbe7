/*
 * Follows three kinds of pieces: lemonade leaves on a sign, jam jars take a colour and then open
 * to it, and paper bags give way to what they hold. The tests lay them by letter or layer, play an
 * action and compare what is left and what the goal has counted. The last one plays nothing, since
 * new pieces drop in while the board is laid.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>What stages place on the board or let drop in: lemonade "l", jam jars "j" and paper bags "?".</summary>
public sealed class DropInTests(BoardTable table) : IClassFixture<BoardTable>
{
    const string Match = "pbyk/rrgr/gybp";

    /// <summary>
    /// A 3 in the layer is the sign. In the second row the match beneath 1,0 lets the lemonade fall
    /// to 1,1, where the sign lies; in the first the sign lies one row further down.
    /// </summary>
    [Theory]
    [InlineData("stays where there is no sign", "plyk/rrgr/gybp", "..../..../.3..", "left 3,1", "---k/plyg/gybp", 0)]
    [InlineData("leaves where it lands on one", "plyk/rrgr/gybp", "..../.3../....", "left 3,1", "---k/p-yg/gybp", 1)]
    [InlineData("leaves where it is swapped to one", "gglk/rrgr/pybp", "..../..3./....", "down 2,0", "----/rrkr/pybp", 1)]
    [InlineData("no explosion breaks it", "plyk/rCgr/gybp", "..../..../....", "fire 1,1", "---k/p-yr/glbp", 0)]
    public void Lemonade(string what, string before, string signs, string action, string after, int count)
    {
        table.Lay(before, layers: $"PlaceType {signs}", more: "goal Lemonade 9");
        table.Same(what, $"{after} {count}", $"{table.Do(action)} {table.CountOf(TargetType.Lemonade)}");
    }

    /// <summary>1 is an empty jar, then one more than the number of its colour.</summary>
    [Theory]
    [InlineData("an empty one takes the colour of a match beside it", 1, "left 3,1", 2, 0)]
    [InlineData("its own colour opens it", 2, "left 3,1", 0, 1)]
    [InlineData("another does not", 3, "left 3,1", 3, 0)]
    [InlineData("a hammer opens any full one", 3, "hammer 0,2", 0, 1)]
    [InlineData("but no empty one", 1, "hammer 0,2", 1, 0)]
    public void Jam_jars(string what, int jar, string action, int left, int count)
    {
        table.Lay(Match, layers: $"JamJar ..../..../{jar}...", more: "goal JamJar 9");
        table.Do(action);
        // The jar lies first in the bottom row. An empty one gives 0 + 1, so 0 is left to mean
        // that it is gone.
        var found = table.Board.BlockInfoMap[2, 2].Gimmick?.Find<JamJarObject>() is { } now ? (int)now.MatchColor + 1 : 0;
        Assert.Equal((what, left, count), (what, found, table.CountOf(TargetType.JamJar)));
        Assert.Empty(table.Errors);
    }

    /// <summary>The first bag is red, and takes part in the match.</summary>
    [Theory]
    [InlineData("a box", 11, '-')]
    [InlineData("a bomb", 3, 'B')]
    [InlineData("fireworks", 21, '!')]
    [InlineData("a cake", 24, 'c')]
    [InlineData("an acorn", 20, 'a')]
    public void Paper_bags_hold(string what, int item, char found)
    {
        // One item at a rate of 100 leaves nothing to chance; it is looked for at the bag's own
        // place, 0,1.
        table.Lay(Match, layers: "PaperBag ..../1.../....",
            more: $"goal PaperBag 9\narrPaperBagData=[{{color=1 arrAppearItem=[{item}] arrAppearItemRate=[100]}}]");
        table.Same(what, $"{found} 1", $"{table.Do("left 3,1").Split('\n')[1][0]} {table.CountOf(TargetType.PaperBag)}");
    }

    [Theory]
    [InlineData("jam jars, as long as their goal wants some", "goal JamJar 2\narrJamJarData=[{appearRate=100 appearMax=9}]", 'j', 2)]
    [InlineData("jam jars, as many as may be there", "goal JamJar 9\narrJamJarData=[{appearRate=100 appearMax=3}]", 'j', 3)]
    [InlineData("paper bags of each group", "arrPaperBagData=[{appearRate=100 appearMax=1} {appearRate=100 appearMax=2}]", '?', 3)]
    [InlineData("lemonade, no more than at the beginning", "goal Lemonade 9", 'l', 1)]
    public void New_pieces_are(string what, string more, char letter, int count)
    {
        // Six new pieces come in at the places marked 2. For jars the smaller of goal and
        // appearMax decides, 2 or 3; the bags are 1 + 2, and the lemonade found is the one already
        // laid.
        table.Lay("------/gpbrgp/lbrgbp", layers: "PlaceType 222222/....../.3....", more: more);
        Assert.Equal((what, count), (what, table.Read().Count(found => found == letter)));
        Assert.Empty(table.Errors);
    }
}
