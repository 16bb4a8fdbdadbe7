using Tavi.Adventure;

namespace Tavi.Tests.Adventure;

/// <summary>Scripts that are out there rely on each command's name, arguments and answer.</summary>
public class CommandTests
{
    static readonly string[] Promised = File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "Adventure", "commands.txt"));

    [Fact]
    public void Every_command_is_called_as_promised()
    {
        Assert.Equal(
            Promised.Order(StringComparer.Ordinal), CommandTable.All.Select(static command => command.ToString())
                .Order(StringComparer.Ordinal));
    }
}
