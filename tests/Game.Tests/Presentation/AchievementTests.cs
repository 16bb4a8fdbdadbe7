/*
 * Plays a journey past stage 120, adds progress in the endless challenge and checks that the
 * medals count both together.
 */
using Tavi.Drive;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Tests;

public sealed class AchievementTests
{
    [Fact]
    public void Stages_of_the_challenge_count_as_won()
    {
        using var journey = new Journey(new JourneyOptions());
        Assert.True(journey.Run("achievements", ["scene adventure", "reach 121", "story 10001060", "restart", "scene adventure"]));
        // The 120 stages fill one medal. The other stands at 199, so six rounds and seven items
        // add 79.
        var endless = ParameterManager.Instance.GameParameter.PuzzleCounterStopParameter;
        for (var round = 0; round < 6; round++)
            endless.AddRoundNum();
        endless.CollectedItemNum = 7;
        var medals = AchievementManager.All.Select(AchievementManager.CountOf).ToList();
        Assert.Contains((120, 120), medals);
        Assert.Contains((199, 200), medals);
    }
}
