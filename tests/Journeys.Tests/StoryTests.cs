using Tavi.Drive;

namespace Tavi.Tests;

public sealed class StoryTests
{
    /// <summary>
    /// <c>./drive story --players</c> keeps players of the whole story, and <c>./drive wander --players</c> visits many more.
    /// </summary>
    [Fact]
    public void The_first_evening_leads_on_and_nobody_who_is_in_the_midst_of_it_gets_stuck()
    {
        using var players = new Folder();
        var told = new List<string>();
        using var journey = new Journey(new JourneyOptions { Tell = told.Add, UsesThreads = true });
        Assert.True(journey.Run("story", ["seed 5", "services", "choose 2"]));
        new StoryTrial(journey, told.Add, players.Path).Run(missions: 5);
        Assert.True(journey.Run("story", ["restart", "tap Start", "scene adventure", "text \"Stage 5\""]), string.Join('\n', told));
        Assert.Empty(journey.Errors);
        var guest = new Wanderer(journey, players.Path);
        Assert.Empty(Enumerable.Range(1, 3).SelectMany(guest.Play));
    }
}
