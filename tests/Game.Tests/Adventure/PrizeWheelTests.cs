using Tavi.Adventure;
using Tavi.Engine;
using Tavi.Presentation;

namespace Tavi.Tests.Adventure;

public sealed class PrizeWheelTests : GameTest
{
    /// <summary>What the player sees under the pin is what the server has drawn, wherever the wheel stood when it was stopped.</summary>
    [Fact]
    public void It_rests_on_the_place_that_was_drawn()
    {
        for (var place = 0; place < 8; place++)
        {
            var thing = new SceneObject("Wheel");
            _ = new SceneObject("Wheel", thing.Transform);
            _ = new SceneObject("Pin", thing.Transform);
            thing.Add<SeComponent>();
            var wheel = thing.Add<PrizeWheel>();
            for (var i = 0; i < place * 7; i++)
                World.Step(1 / 60f);
            wheel.StopAt(place, 8);
            var before = 0f;
            while (!wheel.IsAtRest)
            {
                before = wheel.Turned;
                World.Step(1 / 60f);
            }
            Assert.Equal(place, wheel.Place);
            Assert.InRange(wheel.Turned - before, 0, 0.5f);
            thing.Destroy();
        }
    }
}
