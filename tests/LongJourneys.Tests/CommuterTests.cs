using Tavi.Drive;

namespace Tavi.Tests;

public sealed class CommuterTests
{
    [Fact]
    public void Nothing_that_was_won_on_one_of_three_devices_is_lost()
    {
        using var home = new Folder();
        using var journey = new Journey(new JourneyOptions { Home = home.Path });
        var told = new List<string>();
        Assert.True(new Commuter(journey, home.Path, seed: 1).Play(told.Add), string.Join('\n', told));
    }
}
