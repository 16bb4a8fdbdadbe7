/*
 * Moves a touch across a button frame by frame and checks which of its events are heard, and in
 * which order.
 */
using System.Numerics;
using Tavi.Engine;
using Tavi.Toolkit;

namespace Tavi.Tests.Presentation;

public sealed class BoxColliderButtonTests : GameTest
{
    /// <summary>The touch goes from place to place and ends at the last; the button reaches from 860 to 1060.</summary>
    [Theory]
    [InlineData(false, "down drag drag click up", 960, 1000, 960)]
    [InlineData(false, "down up", 960, 1200, 960)]
    [InlineData(false, "up", 1200, 960, 960)]
    [InlineData(true, "drag drag up", 960, 1000, 960)]
    public void Only_a_touch_that_stays_on_it_is_a_click(bool isMuted, string expected, params int[] places)
    {
        // The main camera translates points on the screen into the world where the collider lies.
        new SceneObject("Camera") { Tag = Camera.MainTag }.Add<Camera>();
        var thing = new SceneObject("Button");
        thing.Add<BoxCollider>().Size = new Vector2(2);
        var button = thing.Add<NotUseImageBoxColliderButton>();
        // The flag is static and outlives a test, so each case sets it. While it is on, down and
        // click are left out but drag and up are not.
        NotUseImageBoxColliderButton.bNotRepeat = isMuted;
        var heard = new List<string>();
        button.onDown.Add(() => heard.Add("down"));
        button.onDrag.Add(() => heard.Add("drag"));
        button.onClick.Add(() => heard.Add("click"));
        button.onUp.Add(() => heard.Add("up"));
        Run();
        foreach (var x in places)
        {
            World.Input.Point(new Vector2(x, 540), pressed: true);
            Run();
        }
        World.Input.Point(new Vector2(places[^1], 540), pressed: false);
        Run(2);
        Assert.Equal(expected, string.Join(' ', heard));
    }
}
