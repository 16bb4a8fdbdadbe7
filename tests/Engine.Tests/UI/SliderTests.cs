/*
 * Checks a slider dragged by its handle and a slider that serves as the bar of a scroll view. Rail
 * builds the slider and notes in told what its Changed event reports, so the tests can compare not
 * only the value but also how often it was announced.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests;

public sealed class SliderTests : CanvasTest
{
    readonly List<float> told = [];

    /// <summary>A standing rail of 400 units in the middle of the canvas.</summary>
    Slider Rail()
    {
        var rail = Box(Canvas, "Rail", 20, 400).Object;
        rail.Add<Image>();
        var slider = rail.Add<Slider>();
        (slider.Handle, slider.Stands) = (Box(rail, "Handle", 20, 100), true);
        slider.Changed.Add(told.Add);
        return slider;
    }

    void Drag(float from, float to)
    {
        // Frames pass after the press, the move and the release, so the slider sees them one after
        // another.
        World.Input.Point(new Vector2(960, from), true);
        Run(2);
        World.Input.Point(new Vector2(960, to), true);
        Run(2);
        World.Input.Point(new Vector2(960, to), false);
        Run(2);
    }

    [Fact]
    public void The_handle_follows_the_finger_and_stops_at_the_ends()
    {
        var slider = Rail();
        Run();
        // Beside the handle's middle: it is taken where it was touched. It runs from 340 to 740 with 100 of its own.
        Drag(350, 500);
        // The handle's middle can travel 400 - 100 = 300 units, and the finger moves 150 of them,
        // which gives 0.5.
        Assert.Equal(0.5f, slider.Value, 3);
        Drag(500, 5000);
        Assert.Equal(1, slider.Value);
        slider.IsInteractable = false;
        Drag(700, 400);
        slider.Value = 1;
        // Neither the drag while it is not interactable nor setting the value it already has is
        // reported.
        Assert.Equal([0.5f, 1], told.ConvertAll(static value => MathF.Round(value, 3)));
    }

    [Fact]
    public void A_bar_shows_where_the_list_stands_and_moves_it()
    {
        var (scroll, _) = List();
        var bar = scroll.VerticalBar = Rail();
        scroll.Position = new Vector2(0, 1);
        Run(2);
        Assert.Equal(1, bar.Value);
        // The handle was made 100 high; the scroll view sets its size.
        Assert.Equal(160, bar.Handle!.Size.Y, 1);

        scroll.Position = new Vector2(0, 0.25f);
        Run();
        Assert.Equal(0.25f, bar.Value, 3);
        bar.Value = 0.75f;
        Run(2);
        Assert.Equal(0.75f, scroll.Position.Y, 3);
        Assert.Equal([1, 0.25f, 0.75f], told.ConvertAll(static value => MathF.Round(value, 3)));
    }
}
