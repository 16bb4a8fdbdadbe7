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

        // What the second case brings is kept as well.
        var later = Path.Combine(players.Path, "later");
        Assert.True(journey.Run("later",
        [
            "story 10101005", "restart", "tap Start", "tap Yes", "scene adventure",
            $"keep player \"{later}\"", $"be player \"{later}\"", "tap Start", "scene adventure"
        ]), string.Join('\n', told));
    }
}
