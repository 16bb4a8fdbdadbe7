/*
 * Checks small components on objects built by hand, mostly without any template. A test sets the
 * fields that a scene or an animation would set, lets frames pass with Run where the component
 * works by frames, and reads the result from the renderers, texts or transforms it controls.
 * Values that fall outside a range are part of most tables, because the components differ in how
 * they treat them.
 */
using System.Numerics;
using Tavi.Engine;
using Tavi.Presentation;
using Tavi.Toolkit;

namespace Tavi.Tests.Presentation;

public sealed class WidgetTests : GameTest
{
    [Fact]
    public void Parts_keep_their_distance_in_the_drawing_order()
    {
        var thing = new SceneObject("Thing");
        var sprite = thing.Add<SpriteRenderer>();
        var mask = new SceneObject("Mask", thing.Transform).Add<SpriteMask>();
        var text = new SceneObject("Text", mask.Transform).Add<Text>();
        // Inactive parts must be shifted too, or they would turn up at the wrong depth when they
        // are switched on.
        text.Object.SetActive(false);
        (sprite.Order, mask.FrontOrder, mask.BackOrder, text.Order) = (2, 3, 1, 5);
        var control = thing.Add<SortingOrderControl>();
        // Two orders in a row show that the distances are kept from the start and not added up:
        // the sprite ends at 10 + 2 = 12, not at 112.
        foreach (var order in (int[])[100, 10])
            control.SetSortingOrder(order);
        Assert.Equal((12, 13, 11, 15), (sprite.Order, mask.FrontOrder, mask.BackOrder, text.Order));
        control.SetEnabled(false);
        Assert.Equal((false, false, true), (sprite.Enabled, mask.Enabled, text.Enabled));
    }

    [Fact]
    public void A_number_that_an_animation_drives_chooses_what_is_seen()
    {
        Sprite[] pictures = [Picture(), Picture(), Picture(), Picture()];
        var thing = new SceneObject("Thing");
        var (sprite, pictured) = (thing.Add<SpriteRenderer>(), thing.Add<SpriteSwitch>());
        pictured.frames = pictures;
        // Fractions are cut off, so 2.7 chooses picture 2. A value outside the four pictures keeps
        // the last choice: -1 still shows picture 3, not picture 0.
        foreach (var (value, seen) in ((float, int)[])[(2.7f, 2), (2.2f, 2), (3, 3), (4, 3), (-1, 3), (0, 0)])
        {
            pictured.FrameValue = value;
            Run();
            Assert.Same(pictures[seen], sprite.Sprite);
        }
        var children = Enumerable.Range(0, 3).Select(number => new SceneObject($"{number}", thing.Transform)).ToArray();
        var switched = thing.Add<ObjectSwitch>();
        // The gap stands for a frame in which nothing is seen. The middle child is in no list, so
        // the checks below leave it out.
        switched.objects = [children[0], null, children[2]];
        // Unlike the sprites above, a value outside the list shows nothing at all: 5 and -1 hide
        // what was seen before.
        foreach (var (value, seen) in ((float, string)[])[(0.5f, "0"), (1, ""), (5, ""), (2, "2"), (-1, "")])
        {
            switched.FrameValue = value;
            Run();
            Assert.Equal(
                seen, string.Concat(children.Where(child => child.IsActive && child != children[1]).Select(static child => child.Name)));
        }
        // A whole frame number set directly is held within the list instead: 7 becomes 2, the last
        // index, and its object is shown.
        switched.Frame = 7;
        Run(2);
        Assert.Equal((2, true), (switched.Frame, children[2].IsActive));

        // All have the same name, so the test tells them apart by reference.
        static Sprite Picture() => new("Picture", null!, default, default, default);
    }

    [Fact]
    public void A_button_that_gives_way_answers_at_its_rim_too()
    {
        new SceneObject("Camera") { Tag = Camera.MainTag }.Add<Camera>();
        var canvas = new SceneObject("Canvas");
        canvas.Add<LayoutRect>();
        canvas.Add<Canvas>();
        var thing = new SceneObject("Button", canvas.Transform);
        // Half of 400 is 200, so the button's rim lies 200 pixels from the middle of the screen at
        // 960, 540.
        thing.Add<LayoutRect>().SizeDelta = new Vector2(400);
        thing.Add<Image>();
        thing.Add<PressMotion>();
        var clicks = 0;
        thing.Add<Button>().Clicked.Add(() => clicks++);
        Run();
        // The expected numbers are running totals. At 198 the pressed button shrinks away from
        // under the finger, to 190 or less, and the click must still count. At 202 the finger was
        // never on it, so the total stays 1.
        foreach (var (x, expected) in ((float, int)[])[(198, 1), (202, 1)])
        {
            World.Input.Point(new Vector2(960 + x, 540), pressed: true);
            Run(20);
            World.Input.Point(new Vector2(960 + x, 540), pressed: false);
            Run(20);
            Assert.Equal(expected, clicks);
        }
    }

    [Fact]
    public void What_gives_way_under_the_finger_keeps_the_size_that_others_give_it()
    {
        var thing = new SceneObject("Thing");
        var press = thing.Add<PressMotion>();
        press.OnPressed();
        Run(10);
        Assert.InRange(thing.Transform.LocalScale.X, 0.9f, 0.95f);
        // Someone else sets the size while the finger is down. Going back to the size remembered
        // from before the press would end at 1 instead of 2.
        thing.Transform.LocalScale = new Vector3(2);
        press.OnReleased();
        Run(60);
        Assert.Equal(2, thing.Transform.LocalScale.X, 1e-2f);
    }

    [Fact]
    public void What_was_shown_comes_back_step_by_step()
    {
        var thing = new SceneObject("Thing");
        var (shown, hidden) = (thing.Add<SpriteRenderer>(), new SceneObject("Hidden", thing.Transform).Add<SpriteRenderer>());
        hidden.Enabled = false;
        var parts = thing.Add<RendererSwitch>();
        Run();
        // Snapshots are stacked: this one holds (true, false), the next one (true, true) after
        // Show. Restore takes the latest first, so two calls walk back through both.
        parts.Snapshot();
        parts.Show();
        parts.Snapshot();
        // No part has this name, so the answer is false and the Hide() below still finds
        // everything on.
        Assert.False(parts.Hide("Icon"));
        parts.Hide();
        Assert.Equal((false, false), (shown.Enabled, hidden.Enabled));
        parts.Restore();
        Assert.Equal((true, true), (shown.Enabled, hidden.Enabled));
        parts.Restore();
        Assert.Equal((true, false), (shown.Enabled, hidden.Enabled));
    }

    [Fact]
    public void One_scene_is_seen_at_a_time_and_what_it_hid_stays_hidden()
    {
        World.Assets.Mount(new WrittenContent(("Day.tpl", "/Sky\n  /Sun\n    SpriteRenderer\n  /Cloud\n    SpriteRenderer"),
            ("Night.tpl", "/Sky\n  /Moon\n    SpriteRenderer")));
        var (day, night) = (World.LoadScene("Day", added: true), World.LoadScene("Night", added: true));
        Run(3);
        // Switched off before the scene is handed over, so SceneSwitch has to remember it and not
        // turn it on when Day returns.
        Part("Cloud").Enabled = false;
        var scenes = new SceneSwitch();
        // Must come before Unload, since this is how the switch learns that a scene has gone.
        scenes.RegisterHookSceneUnloaded();
        scenes.AddScene("Day", isHide: false, isActiveScene: true);
        scenes.AddScene("Night", isHide: true, isActiveScene: false);
        Assert.Equal("Sun", Seen());
        Assert.True(scenes.SwitchScene("Night"));
        Assert.Equal("Moon", Seen());
        Assert.True(scenes.SwitchScene("Day"));
        Assert.Equal("Sun", Seen());
        World.Unload(night.Scene!);
        // A scene that was unloaded can no longer be chosen, and the failed attempt must leave Day
        // visible.
        Assert.False(scenes.SwitchScene("Night"));
        Assert.Equal("Sun", Seen());

        SpriteRenderer Part(string name) => World.Find(name)!.Get<SpriteRenderer>()!;

        string Seen() => string.Join(' ', new[] { day, night }.SelectMany(static load => load.Scene!.Roots)
            .SelectMany(static root => root.GetAllInChildren<SpriteRenderer>())
            .Where(static drawn => drawn.Enabled).Select(static drawn => drawn.Object.Name));
    }

    /// <summary>
    /// Four steps up from 1 within 1 to 3. Looping gives 2, 3, 1, 2, otherwise the value stays at
    /// 3. The text array is indexed by the value: entry 2 is "two", while the empty entry 1 and the
    /// missing entry 3 fall back to the number.
    /// </summary>
    [Theory]
    [InlineData(true, "two 3 1 two")]
    [InlineData(false, "two 3 3 3")]
    public void A_stepper_shows_words_and_numbers_and_keeps_its_bounds(bool loops, string expected)
    {
        var thing = new SceneObject("Stepper");
        var text = new SceneObject("Text_Value", thing.Transform).Add<Text>();
        var stepper = thing.Add<UIDebugValueChanger>();
        (stepper.value, stepper.valueMin, stepper.valueMax, stepper.valueChange, stepper.loop, stepper.textArray) =
            (1, 1, 3, 1, loops, ["", "", "two"]);
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, 4).Select(_ =>
        {
            stepper.OnRepeat_ValueUp();
            return text.Words;
        })));
    }

    /// <summary>
    /// The smaller of the two ratios to the 200 x 100 box scales both sides: 400 x 100 gives
    /// min(0.5, 1), hence 200 x 50, and 100 x 400 gives min(2, 0.25), hence 25 x 100. A width of 0
    /// must give an empty size and not a division by zero.
    /// </summary>
    [Theory]
    [InlineData(400, 100, 200, 50)]
    [InlineData(100, 400, 25, 100)]
    [InlineData(100, 100, 100, 100)]
    [InlineData(0, 100, 0, 0)]
    public void Pictures_fit_their_box_unbent(float width, float height, float expectedWidth, float expectedHeight) =>
        Assert.Equal(
            new Vector2(expectedWidth, expectedHeight), ImageScalingRatioHold.Fit(new Vector2(width, height), new Vector2(200, 100)));
}
