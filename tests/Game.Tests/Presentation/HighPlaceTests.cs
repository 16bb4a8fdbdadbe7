/*
 * Plays a stage in a tall screen until its single move is spent and the continue window is up,
 * then widens the screen.
 */
using System.Numerics;
using Tavi.Drive;
using Tavi.Puzzle;

namespace Tavi.Tests.Presentation;

public sealed class HighPlaceTests : IDisposable
{
    readonly Journey journey = new(new JourneyOptions());

    [Fact]
    public void A_window_that_opened_in_a_high_picture_has_its_full_size_in_a_wide_one()
    {
        journey.Take("size", "1000", "1400");
        journey.Take("scene", "adventure");
        journey.Take("stage", "13");
        journey.Take("moves", "1");
        journey.Take("play", "1");
        journey.Take("text", "Continue");
        journey.Take("wait", "1");
        // The window must already be open here, since a size fitted to 1000 x 1400 would otherwise
        // never have to change.
        journey.Take("size", "1920", "1080");
        journey.Take("wait", "1");
        Assert.Equal(Vector3.One, journey.World.FindFirst<UIContinue>()!.Body.LocalScale);
    }

    public void Dispose() => journey.Dispose();
}
