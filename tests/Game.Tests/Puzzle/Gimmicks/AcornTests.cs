/*
 * Plays one action on each board and compares the pieces left, where a dash is an empty place, and
 * the acorns counted for the goal.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>Acorns ("a") match nothing and leave when something happens to them.</summary>
public sealed class AcornTests(BoardTable table) : IClassFixture<BoardTable>
{
    /// <summary>
    /// In the first row the reds match above the acorn at 2,2; it leaves, and the y of its column
    /// falls two rows.
    /// </summary>
    [Theory]
    [InlineData("a match beside it", "pbyk/rrgr/gyap", "left 3,1", "----/pbkg/gyyp", 1)]
    [InlineData("an explosion", "pbyk/aCgr/gybp", "fire 1,1", "---k/--yr/gpbp", 1)]
    [InlineData("a hammer", "pbyk/agrr/gybp", "hammer 0,1", "-byk/pgrr/gybp", 1)]
    [InlineData("a rainbow star takes all of them", "*aby/pgra/abpg", "right 0,0", "--b-/-gry/pbpg", 3)]
    [InlineData("it can be moved out of the way", "pbyk/rrar/gyrp", "up 2,2", "----/pbyk/gyCp", 1)]
    public void Leaves_for_its_goal(string what, string before, string action, string after, int count)
    {
        table.Lay(before, more: "goal Acorn 9");
        table.Same(what, $"{after} {count}", $"{table.Do(action)} {table.CountOf(TargetType.Acorn)}");
    }
}
