/*
 * Checks how ivy and honey spread after a move that does not hit them, how hits clear them, and
 * how hives and pots bring new honey. Tests play moves on the table, read the covered cells and
 * mostly add Goal(), which prints what was cleared and the total. The total is not fixed by the
 * laid goal, since newly covered cells raise it.
 */
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>
/// What creeps over the board after a move. Nothing covers lemonade, "l", which therefore leaves the ways open that are meant. Goals are
/// told as what has been cleared and what there was.
/// </summary>
public sealed class SpreadTests(BoardTable table) : IClassFixture<BoardTable>
{
    const string Match = "pbyk/rrgr/gybp";

    /// <summary>1 is on the ground, 2 holds its piece as well.</summary>
    [Theory]
    [InlineData("what matches above clears it, and the rest keeps still", Match, "1.../.1../....", "left 3,1", "1.../..../....", "1 of 2")]
    [InlineData("a thick one lets its piece match, and then go", Match, "..../.2../....", "left 3,1", "..../.1../....", "0 of 1")]
    [InlineData("an explosion clears it", "pbyk/rCgr/gybp", ".1../2..1/....", "fire 1,1", "..../1..1/....", "1 of 3")]
    [InlineData("a mower takes a thick one whole", Match, "..../..../2...", "mower 0,2", "..../..../....", "1 of 1")]
    [InlineData("it takes another cell and grows thick", "llll/lrgl/llll", "..../.1../....", "elsewhere", "..../.21./....", "0 of 2")]
    [InlineData("a thick one goes on too, but no thicker", "llll/lrgl/llll", "..../.2../....", "elsewhere", "..../.21./....", "0 of 2")]
    [InlineData("no more than two cells a move", "lyll/brgl/lpll", "..../.2../....", "elsewhere", "3 cells", "0 of 3")]
    public void Ivy(string what, string before, string ivy, string action, string after, string goal)
    {
        // The goal starts as the number of covered cells, thick or thin. For "..../.1../...." it
        // is 1, and the spread to a second cell makes it "0 of 2".
        table.Lay(before, layers: $"Ivy {ivy}", more: $"goal Ivy {ivy.Count(char.IsDigit)}");
        table.Do(action);
        var found = table.Read(static cell => cell.Ivy is null ? 0 : cell.IsThickIvy ? 2 : 1);
        // Four cells are open around the thick ivy, and the case does not say which two are taken;
        // so the digits are counted, 1 + 2 = 3.
        if (after.EndsWith("cells", StringComparison.Ordinal))
            found = $"{found.Count(char.IsDigit)} cells";
        table.Same(what, $"{after} {goal}", $"{found} {Goal(TargetType.Ivy)}");
    }

    /// <summary>
    /// A honey cell counts as cleared when its last level goes: in the first case 2 falls to 1 and
    /// the goal stays at "0 of 2".
    /// </summary>
    [Theory]
    [InlineData("a match beside it takes a level, and it keeps still", Match, "..../..../2..1", "left 3,1", "..../..../1..1", "0 of 2")]
    [InlineData("the last level frees what was beneath", Match, "..../..../1...", "left 3,1", "..../..../....", "1 of 1")]
    [InlineData("an explosion does so too", "pbyk/rCgr/gybp", ".2../1..1/....", "fire 1,1", ".1../...1/....", "1 of 3")]
    [InlineData("a mower takes it all", Match, "..../..../2...", "mower 0,2", "..../..../....", "1 of 1")]
    [InlineData("it runs over one more piece", "llll/lrgl/llll", "..../.1../....", "elsewhere", "..../.11./....", "0 of 2")]
    [InlineData("over a special one rather", "lyll/grCl/lbll", "..../.1../....", "elsewhere", "..../.11./....", "0 of 2")]
    [InlineData("where every way is closed it stays", "llll/lrll/llll", "..../.1../....", "elsewhere", "..../.1../....", "0 of 1")]
    public void Honey(string what, string before, string honey, string action, string after, string goal)
    {
        table.Lay(before, layers: $"Honey {honey}", more: $"goal Honey {honey.Count(char.IsDigit)}");
        table.Do(action);
        table.Same(what, $"{after} {goal}", $"{table.Read(HoneyIn)} {Goal(TargetType.Honey)}");
    }

    [Fact]
    public void A_hive_gives_honey_after_two_moves_without_any_which_runs_on_a_move_later()
    {
        table.Lay("lllll/lrgyl/lllll", layers: "HoneyNest ...../.1.../.....", more: "goal Honey 0");
        var seen = new List<string>();
        for (var move = 0; move < 4; move++)
        {
            table.Do("elsewhere");
            // Row 1 alone is kept, the one with the hive. Honey comes with the second move, rests
            // in the third and runs on in the fourth, which takes the goal's total from 0 to 2.
            seen.Add(table.Read(HoneyIn).Split('\n')[1]);
        }
        table.Same("hive", "....., ..1.., ..1.., ..11. 0 of 2", $"{string.Join(", ", seen)} {Goal(TargetType.Honey)}");
    }

    [Fact]
    public void A_hive_without_room_gives_its_honey_as_soon_as_there_is_some()
    {
        // Lemonade closes three sides of the hive and the box the fourth. Two moves make the honey
        // due, and once the hammer breaks the box it comes within that same action, without two
        // more moves.
        table.Lay("lllll/lrgyl/lllll", layers: "HoneyNest ...../.1.../..... Box ...../..1../.....");
        table.Do("elsewhere");
        table.Do("elsewhere");
        table.Same("no room", "...../...../.....", table.Read(HoneyIn));
        table.Do("hammer 2,1");
        table.Same("room", "...../..1../.....", table.Read(HoneyIn));
    }

    /// <summary>
    /// The match tips the left pot over into honey. That is 1 of 2 pots done, but 0 of 2 for honey:
    /// the honey that came out is one of the two, and the pot still standing is the other.
    /// </summary>
    [Theory]
    [InlineData(TargetType.HoneyPot, "1 of 2")]
    [InlineData(TargetType.Honey, "0 of 2")]
    public void A_pot_counts_as_honey_before_and_after_it_tips_over(TargetType goal, string count)
    {
        table.Lay(Match, layers: "HoneyPot ..../..../1..1", more: $"goal {goal} 2");
        table.Do("left 3,1");
        table.Same("pot", $"..../..../1... {count}", $"{table.Read(HoneyIn)} {Goal(goal)}");
    }

    /// <summary>
    /// A pot is not honey yet, so its cell gives 0 here just as an empty one does.
    /// </summary>
    static int HoneyIn(BlockInfo cell) => (cell.Gimmick?.GetGimmickObject(GimmickObjectType.Honey) as ObstacleObject)?.Level ?? 0;

    string Goal(TargetType type) => $"{table.CountOf(type)} of {table.Board.PuzzleTargetManager.GetTargetInfo(type)!.Max}";
}
