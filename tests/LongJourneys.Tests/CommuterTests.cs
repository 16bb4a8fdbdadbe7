/*
 * Lets a Commuter play with a fixed seed in a temporary home folder and demands that it reports
 * nothing.
 */
using Tavi.Drive;

namespace Tavi.Tests;

public sealed class CommuterTests
{
    [Fact]
    public void Nothing_that_was_won_on_one_of_three_devices_is_lost()
    {
        using var home = new Folder();
        using var journey = new Journey(new JourneyOptions { Home = home.Path });
        Assert.Empty(new Commuter(journey, home.Path).Play(seed: 1));
    }
}
