/*
 * Checks that a looped sound gets a source, that an index without a clip adds none, and that a
 * stopped loop keeps its source until its fade of half a second is over, between 20 and 40 frames
 * later.
 */
using Tavi.Engine;
using Tavi.Presentation;

namespace Tavi.Tests.Presentation;

public sealed class SeComponentTests : GameTest
{
    [Fact]
    public void A_loop_has_one_source_that_fades_and_goes()
    {
        var sounds = new SceneObject("it").Add<SeComponent>();
        sounds.AudioClip = [new Sound("a", Wave.File()), new Sound("b", Wave.File())];
        sounds.stopFadeTime = [0, 0.5f];
        sounds.PlayLoopSe(1);
        var before = Sources();
        sounds.PlayLoopSe(7);
        Assert.Equal(before, Sources());

        sounds.StopLoopSe(1);
        Run(20);
        Assert.Equal(before, Sources());
        Run(20);
        Assert.Equal(before - 1, Sources());
    }

    int Sources() => World.FindAll<SoundChannel>().Count;
}
