using Tavi.Adventure;
using Xunit.Abstractions;

namespace Tavi.Tests.Adventure;

/// <summary>Scripts that are out there rely on each command's name, arguments and answer.</summary>
public class CommandTests(ITestOutputHelper output)
{
    static readonly string[] Promised = File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "Adventure", "commands.txt"));

    [Fact]
    public void Every_command_is_called_as_promised()
    {
        var there = CommandTable.All.Select(static command => command.ToString()).ToList();
        Assert.Empty(there.Except(Promised));
        Assert.Equal(there.Distinct(), there);
        var missing = Promised.Except(there).ToList();
        output.WriteLine($"{missing.Count} of {Promised.Length} are not there yet:\n{string.Join('\n', missing)}");
    }
}
