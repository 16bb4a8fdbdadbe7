/*
 * Checks that the debug manager cannot be switched on and that a table takes its column count from
 * its first line, even where a later line is shorter.
 */
using Tavi.Debugging;
using Tavi.Engine;
using Tavi.Toolkit;

namespace Tavi.Tests.Framework;

public sealed class DebuggingTests : GameTest
{
    [Fact]
    public void A_game_as_players_have_it_swallows_what_is_meant_for_the_overlay()
    {
        var manager = DebugManager.Create();
        manager.IsEnable = manager.Console.IsEnable = true;
        // Taken for a format string, a lone brace would throw.
        manager.Console.WriteLine("{", Color.White);
        manager.Assert(false, "nobody reads this");
        Assert.False(manager.IsEnable || manager.Console.IsEnable);
    }

    [Fact]
    public void A_table_of_text_has_as_many_columns_as_its_first_line()
    {
        var table = new Csv("a,b\nc"u8.ToArray());
        Assert.Equal((2, 2, "c"), (table.Row, table.Column, table.Cells[1][0]));
    }
}
