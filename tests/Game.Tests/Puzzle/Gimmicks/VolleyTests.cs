/*
 * Checks how many cells fireworks and flower beds reach, and what they do when targets are few.
 * The fireworks theory plays one action and compares the whole board and the goal. The flower bed
 * theory repeats the hammer and then counts the letters "f" on the board.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>What sends something to several cells at once: fireworks, "!" on the board, and flower beds.</summary>
public sealed class VolleyTests(BoardTable table) : IClassFixture<BoardTable>
{
    /// <summary>Other fireworks, and then purple pieces.</summary>
    const string Targets = "arrFireworksTargetType=[28 2]\narrFireworksTargetRate=[100 100]\n";

    /// <summary>
    /// In the first case twelve pieces less three reds and three purple ones leave six. In the
    /// second the fireworks have colour 2, so they make no match with the reds, the board stays as
    /// it was and the "!" is still there.
    /// </summary>
    [Theory]
    [InlineData("three rockets hit what the stage names", "pbyk/rrgr/gppb", "1...", "left 3,1", "----/--kg/gbyb", 1)]
    [InlineData("they match by their colour and not by another", "pbyk/rrgr/gppb", "2...", "left 3,1", "pbyk/!rgr/gppb", 0)]
    [InlineData("one lights another, which has its turn at once", "pLDp/rLDr/pLpp", "1..2", "hammer 0,1", "----/-L--/LLDD", 2)]
    [InlineData("with nothing left to hit they burn down", "----/rr-r/LDLD", "1...", "left 3,1", "----/----/LDLD", 1)]
    public void Fireworks_go_off_once_the_board_is_still(
        string what, string pieces, string fireworks, string action, string after, int collected)
    {
        table.Lay(pieces, layers: $"Fireworks ..../{fireworks}/....", more: $"{Targets}goal Fireworks 9");
        Assert.Equal($"{what}: {after} {collected}", $"{what}: {table.Do(action).Replace('\n', '/')} {Collected(TargetType.Fireworks)}");
        Assert.Empty(table.Errors);
    }

    /// <summary>
    /// In the third case the plain pieces outside the bed's own cell are "p" and "b", so two
    /// flowers are sent; special pieces are not taken, which leaves none in the fourth.
    /// </summary>
    [Theory]
    [InlineData("in bloom it sends out four flowers", "pbyk/rgrg/kybp", 3, 4)]
    [InlineData("before that none", "pbyk/rgrg/kybp", 2, 0)]
    [InlineData("fewer where few pieces are left", "L--D/pD-b/kLDL", 3, 2)]
    [InlineData("without any it waits", "L--D/DL-B/kLDL", 3, 0)]
    public void Beds_bloom_after_three_hits(string what, string pieces, int hits, int flowers)
    {
        table.Lay(pieces, layers: "PlaceType ..../..../4...");
        for (var i = 0; i < hits; i++)
            table.Do("hammer 0,2");
        Assert.Equal((what, flowers), (what, table.Read().Count(static letter => letter == 'f')));
        Assert.Empty(table.Errors);
    }

    int Collected(TargetType goal) => table.Board.PuzzleTargetManager.GetTargetInfo(goal)!.Count;
}
