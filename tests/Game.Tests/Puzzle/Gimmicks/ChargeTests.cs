/*
 * Plays one action and compares the board, the obstacles left and, for mowers, the reds that reach
 * the goal. A digit in a layer picks the entry of the data list with that number, from 1;
 * chargeMax is how many pieces are gathered until the mower drives or the cloth goes.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>
/// What gathers pieces of a colour: lawn mowers, and picnic baskets on their cloths. The move takes three red pieces; colours count from 0,
/// the ways of mowers are up, down, left and right.
/// </summary>
public sealed class ChargeTests(BoardTable table) : IClassFixture<BoardTable>
{
    /// <summary>
    /// Three reds are shared out: a mower that needs one leaves 3 - 1 = 2 for the goal. Of two
    /// mowers the one with the lower chargePriority is served first; it counts as 0 if not given,
    /// so a 1 lets the other go ahead.
    /// </summary>
    [Theory]
    [InlineData("full, it mows its row", "1...", "{direction=3 chargeMax=3}", "----/--k-/pbyg", "....", 0)]
    [InlineData("it waits for more", "1...", "{direction=3 chargeMax=4}", "---k/pbyg/-ybp", "1...", 0)]
    [InlineData("what it does not need counts for the goal", "1...", "{chargeMax=1}", "---k/--yg/bybp", "....", 2)]
    [InlineData("and so does another colour", "1...", "{color=1 direction=3 chargeMax=1}", "---k/pbyg/-ybp", "1...", 3)]
    [InlineData("of two the first is served first", "12..", "{direction=2 chargeMax=3} {chargeMax=3}", "---k/-byg/p-bp", ".1..", 0)]
    [InlineData("unless the other has precedence", "12..", "{chargeMax=3 chargePriority=1} {chargeMax=3}", "---k/--yg/-pbp", "1...", 0)]
    public void Mowers_gather_and_drive(string what, string mowers, string data, string after, string left, int collected)
    {
        table.Lay("pbyk/rrgr/gybp", layers: $"LawnMower ..../..../{mowers}", more: $"arrLawnMowerData=[{data}]\ngoal Red 9");
        var result = table.Do("left 3,1").Replace('\n', '/');
        Assert.Equal($"{what}: {after} {left} {collected}", $"{what}: {result} {MowersLeft()} {Collected}");
        Assert.Empty(table.Errors);
    }

    [Theory]
    [InlineData("a cloth hides and holds what lies beneath", 4, "left 3,1", "pb-k/--yg/gybp", "11../....")]
    [InlineData("once its basket is full everything falls and matches again", 3, "left 3,1", "---k/pbyg/gybp", "..../....")]
    [InlineData("a mower drives on below it", 4, "mower 1,0", "p-yk/rrgr/gybp", "11../....")]
    [InlineData("a hammer does not reach through", 4, "hammer 1,0", "pbyk/rrgr/gybp", "11../....")]
    public void Cloths_lie_until_their_basket_is_full(string what, int max, string action, string after, string cloth)
    {
        table.Lay("pbyk/rrgr/gybp", layers: "Sheet 1.../..../....", more: $"arrSheetData=[{{width=2 height=1 chargeMax={max}}}]");
        var result = table.Do(action).Replace('\n', '/');
        // Two rows of four and the break between them are 9 characters; the cloth lies in the
        // first.
        var left = table.Read(static cell => cell.Gimmick?.Find<SheetObject>() is null ? 0 : 1).Replace('\n', '/')[..9];
        Assert.Equal($"{what}: {after} {cloth}", $"{what}: {result} {left}");
        Assert.Empty(table.Errors);
    }

    /// <summary>
    /// Mowers are laid in the bottom row only, so the last row is enough; it shows 1 for a mower,
    /// whatever its number.
    /// </summary>
    string MowersLeft() => table.Read(static cell => cell.Gimmick?.Find<LawnMowerObject>() is null ? 0 : 1).Split('\n')[^1];

    int Collected => table.Board.PuzzleTargetManager.GetTargetInfo(TargetType.Red)!.Count;
}
