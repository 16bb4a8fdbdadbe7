/*
 * Lets a Wanderer play rounds 1 to 3 on a single journey, begun in the adventure scene, and
 * expects the results of all three together to be empty.
 */
using Tavi.Drive;

namespace Tavi.Tests.Adventure;

public sealed class WandererTests : IDisposable
{
    readonly Journey journey = new(new JourneyOptions());

    [Fact]
    public void Whoever_touches_everything_is_never_locked_out_and_nothing_is_paid_twice()
    {
        journey.Take("scene", "adventure");
        var player = new Wanderer(journey);
        Assert.Empty(Enumerable.Range(1, 3).SelectMany(player.Play));
    }

    public void Dispose() => journey.Dispose();
}
