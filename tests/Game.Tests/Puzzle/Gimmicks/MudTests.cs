/*
 * Checks that one muddy piece keeps a whole match from the colour goal, though the match still
 * clears its pieces and makes a cracker, and that hits wash mud off. The theory plays one action
 * and compares the board together with the count for red.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>Muddy pieces (capitals; "U" is blue) match with their colour, but nothing of such a match counts.</summary>
public sealed class MudTests(BoardTable table) : IClassFixture<BoardTable>
{
    /// <summary>
    /// In the last case the hammer leaves the piece in place but clean, and the three reds it
    /// completes count as 3.
    /// </summary>
    [Theory]
    [InlineData("a clean match counts", "pbyk/rrgr/gybp", "left 3,1", "---k/pbyg/gybp", 3)]
    [InlineData("mud spoils all of it", "pbyk/rRgr/gybp", "left 3,1", "---k/pbyg/gybp", 0)]
    [InlineData("a cracker is made all the same", "pkry/rRgr/gybp", "down 2,0", "--g-/pkCy/gybp", 0)]
    [InlineData("an explosion washes", "pbyk/GCgr/gUbp", "fire 1,1", "---k/gpyr/gbbp", 0)]
    [InlineData("what is clean matches at once", "pbyk/grRr/gybp", "hammer 2,1", "p---/gbyk/gybp", 3)]
    public void Spreads_through_a_match(string what, string before, string action, string after, int count)
    {
        table.Lay(before, more: "goal Red 9");
        table.Same(what, $"{after} {count}", $"{table.Do(action)} {table.CountOf(TargetType.Red)}");
    }
}
