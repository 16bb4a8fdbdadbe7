/*
 * Lays jars by number, plays an action and compares the pieces, the fireflies left in each jar and
 * those that reached the goal of 3.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>Jars with as many fireflies as their number.</summary>
public sealed class FireFlyTests(BoardTable table) : IClassFixture<BoardTable>
{
    const string Row = "pbyk/rrgr/gybp";

    /// <summary>
    /// One match turns 2, 3 and 1 into 1, 2 and no jar, so three fly. The explosion empties four
    /// jars of one each, but the goal takes only 3.
    /// </summary>
    [Theory]
    [InlineData("each hit frees one", Row, "..../..../231.", "left 3,1", "----/pbkg/--yp", "..../..../12..", 3)]
    [InlineData("no more fly than the goal wants, but all leave", "pbyk/rCgr/gybp", ".1../1.1./.1..",
        "fire 1,1", "---k/--yr/gpbp", "..../..../....", 3)]
    [InlineData("a mower frees one", Row, "..../..../4...", "mower 0,2", "pbyk/rrgr/-ybp", "..../..../3...", 1)]
    public void Fly_to_their_goal(string what, string before, string jars, string action, string after, string left, int count)
    {
        table.Lay(before, layers: $"FireFly {jars}", more: "goal FireFly 3");
        table.Same(what, $"{after} {left} {count}", $"{table.Do(action)} "
            + $"{table.Read(static cell => cell.Gimmick?.Find<FireFlyObject>()?.FireFlyNumber ?? 0)} {table.CountOf(TargetType.FireFly)}");
    }
}
