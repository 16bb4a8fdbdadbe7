using Tavi.Drive;

namespace Tavi.Tests;

/// <summary>Stages in the hands of somebody who touches everything. <c>./drive random 1 500</c> plays many more.</summary>
public sealed class RandomPlayerTests : IDisposable
{
    const int StagesEach = 4;

    readonly Journey journey = new(new JourneyOptions());

    [Theory]
    [InlineData(1)]
    [InlineData(101)]
    [InlineData(560)]
    public void Nothing_gets_stuck_or_lost_in_a_hurry(int seed)
    {
        journey.Take("scene", "adventure");
        var player = new RandomPlayer(journey);
        Assert.Empty(Enumerable.Range(seed, StagesEach).SelectMany(player.Play));
    }

    /// <summary><c>./drive mixed 1 1000</c> plays many more.</summary>
    [Fact]
    public void Obstacles_of_all_kinds_get_on_with_each_other()
    {
        journey.Take("scene", "adventure");
        var player = new RandomPlayer(journey, static seed => $"mixed {seed}");
        Assert.Empty(Enumerable.Range(1, 3 * StagesEach).SelectMany(player.Play));
    }

    public void Dispose() => journey.Dispose();
}
