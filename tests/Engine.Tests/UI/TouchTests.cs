/*
 * Plays a finger, a mouse and a wheel through World.Input and checks who reacts. Input can be
 * queued several times before a frame; Run then lets the engine work through it. Button makes
 * buttons that write their name to news when clicked, so most checks compare that list. Buttons
 * made later lie in front of earlier ones, and the middle of the canvas is at 960, 540 on the
 * screen.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests;

/// <summary>Buttons, toggles and scroll views under a finger. The window shows 1920 × 1080 canvas units from the bottom left.</summary>
public sealed class TouchTests : CanvasTest
{
    readonly List<string> news = [];

    Button Button(string name, Vector2 at)
    {
        var thing = new SceneObject(name, Canvas.Transform);
        thing.Add<LayoutRect>().AnchoredPosition = at;
        thing.Add<Image>();
        var button = thing.Add<Button>();
        button.Clicked.Add(() => news.Add(name));
        return button;
    }

    /// <param name="seconds">Until the next one; a double click is quicker.</param>
    void Tap(float x, float y, float seconds = 0.7f)
    {
        // Press and release are both given before a frame runs; the input keeps them apart. With
        // the default of 0.7 seconds, 42 frames follow at 60 to the second.
        World.Input.Point(new Vector2(x, y), true);
        World.Input.Point(new Vector2(x, y), false);
        Run((int)(seconds * 60));
    }

    [Fact]
    public void A_click_shorter_than_a_frame_gives_each_phase_its_frame()
    {
        World.Input.Point(new Vector2(5, 5), true);
        World.Input.Point(new Vector2(5, 5), false);
        var phases = new List<TouchPhase>();
        for (var i = 0; i < 5; i++)
        {
            Run();
            phases.Add(World.Input.Phase);
        }
        // Although the finger was up before the first frame, the press is drawn out over three
        // frames, so that whoever looks once a frame misses neither beginning nor end.
        Assert.Equal([TouchPhase.Began, TouchPhase.Stationary, TouchPhase.Ended, TouchPhase.None, TouchPhase.None], phases);
    }

    [Fact]
    public void The_button_in_front_is_clicked_when_both_its_switches_are_on()
    {
        Button("Back", Vector2.Zero);
        var front = Button("Front", new Vector2(20, 0));
        Run();

        Tap(960, 540);
        // A button that is not interactable, or not enabled, stays silent but still covers the one
        // behind it. Only when its whole object is switched off does the tap reach Back.
        front.IsInteractable = false;
        Tap(960, 540);
        front.IsInteractable = true;
        front.Enabled = false;
        Tap(960, 540);
        front.Object.SetActive(false);
        Tap(960, 540);
        Tap(10, 10);

        Assert.Equal(["Front", "Back"], news);
    }

    [Fact]
    public void A_window_that_is_still_scaled_to_nothing_takes_no_touch()
    {
        Button("Behind", Vector2.Zero);
        // It is made last and would lie in front, but with a scale of zero it covers no place.
        Button("Opening", Vector2.Zero).Transform.LocalScale = Vector3.Zero;
        Run();
        Tap(960, 540);
        Assert.Equal(["Behind"], news);
    }

    [Fact]
    public void A_press_that_ends_elsewhere_is_no_click()
    {
        Button("One", Vector2.Zero);
        Run();
        World.Input.Point(new Vector2(960, 540), true);
        Run(2);
        World.Input.Point(new Vector2(1200, 540), true);
        Run(2);
        World.Input.Point(new Vector2(1200, 540), false);
        Run(2);
        Assert.Empty(news);
    }

    /// <summary>It goes so far and comes back. The button reaches 300 to each side.</summary>
    [Theory]
    [InlineData(10, "One")]
    [InlineData(70, "One")]
    [InlineData(90, "")]
    public void A_swipe_is_no_click(float way, string expected)
    {
        Button("One", Vector2.Zero).Object.Rect!.SizeDelta = new Vector2(600);
        Run();
        // The finger returns to where it began and never leaves the button, so only the farthest
        // way counts: 70 units are still a click, 90 are not.
        foreach (var x in (float[])[960, 960 + way, 960])
        {
            World.Input.Point(new Vector2(x, 540), true);
            Run(2);
        }
        World.Input.Point(new Vector2(960, 540), false);
        Run(2);
        Assert.Equal(expected, string.Join(' ', news));
    }

    /// <summary>Each button that is clicked goes, and shows the next one.</summary>
    [Theory]
    [InlineData(0.2f, 2, "C")]
    [InlineData(0.5f, 4, "C")]
    [InlineData(0.7f, 2, "C B")]
    [InlineData(0.2f, 2, "C B", true)]
    public void The_second_click_of_a_double_click_presses_nothing_else(float pause, int taps, string expected, bool isQuick = false)
    {
        // C is made last and lies in front; each click uncovers the one below.
        foreach (var name in (string[])["A", "B", "C"])
        {
            var button = Button(name, Vector2.Zero);
            button.IsQuick = isQuick;
            button.Clicked.Add(() => button.Object.SetActive(false));
        }
        // The buttons have been in view for a second before the first tap, so that only the time
        // between taps decides.
        Run(60);
        for (var i = 0; i < taps; i++)
            Tap(960, 540, pause);
        // Each tap starts the wait anew: with four taps half a second apart, the last comes 1.5
        // seconds after the first and still presses nothing. Quick buttons do without this wait.
        Assert.Equal(expected, string.Join(' ', news));
    }

    /// <summary>Somebody taps so many times, so many seconds apart, the first time as long after it has come.</summary>
    [Theory]
    [InlineData(0.5f, 1, "")]
    [InlineData(0.9f, 1, "New")]
    [InlineData(0.4f, 4, "")]
    [InlineData(0.4f, 6, "New")]
    [InlineData(0.1f, 1, "New", true)]
    public void What_has_come_by_itself_takes_a_touch_only_from_whoever_has_seen_it(
        float pause, int taps, string expected, bool isAsked = false)
    {
        var (asking, next) = (Button("", new Vector2(-500, 0)), Button("New", Vector2.Zero));
        next.Object.SetActive(false);
        Run(60);
        // At 460 the tap hits the asking button, whose name is empty; at 300 it misses. What is
        // shown right after a click counts as asked for and takes a touch at once.
        Tap(isAsked ? 460 : 300, 540, 0.1f);
        Sight.Show(next.Object);
        for (var i = 0; i < taps; i++)
        {
            // The tap itself takes two frames, so they are taken off the pause: 0.4 seconds make
            // 22 + 2 = 24 frames from one tap to the next.
            Run((int)(pause * 60) - 2);
            Tap(960 + i % 2 * 45, 540, 2 / 60f);
        }
        Run(2);
        // The click on the asking button adds an empty name, which the join turns into a leading
        // space. Four quick taps get nothing, but with six one gets through, so impatience delays
        // the button without shutting it for good.
        Assert.Equal((isAsked ? " " : "") + expected, string.Join(' ', news));
    }

    [Fact]
    public void A_group_hides_its_buttons_from_touches()
    {
        var button = Button("One", Vector2.Zero);
        var group = Canvas.Add<CanvasGroup>();
        Run();
        group.TakesTouches = false;
        Tap(960, 540);
        Assert.Empty(news);
        group.TakesTouches = true;
        Tap(960, 540);
        Assert.Equal(["One"], news);
        Assert.True(button.CanBeUsed);
    }

    [Fact]
    public void What_a_button_shows_of_its_state_leaves_the_colour_to_others()
    {
        var button = Button("One", Vector2.Zero);
        var image = button.Object.Get<Image>()!;
        Tap(960, 540);
        // The button has been pressed and released by now. If it wrote its state into the image's
        // colour, it would overwrite the black in the next frames.
        image.Color = Color.Black;
        Run(2);
        Assert.Equal(Color.Black, image.Color);

        image.Color = Color.White;
        button.PressedColor = new Color(1, 0, 0);
        World.Input.Point(new Vector2(960, 540), true);
        Run(2);
        // Paint gives the colour as drawn, which carries the pressed state while the image keeps
        // its own colour.
        Assert.Equal(new Color(1, 0, 0).Pack(), Paint()[0].Color);
        World.Input.Point(new Vector2(960, 540), false);
        Run(2);
        Assert.Equal(Color.White.Pack(), Paint()[0].Color);
    }

    [Fact]
    public void A_quick_click_counts_although_the_mouse_is_far_away_when_it_is_seen()
    {
        var (_, content) = List();
        Button("One", Vector2.Zero).Transform.SetParent(content.Transform, keepWorld: true);
        Run();
        World.Input.Point(new Vector2(960, 540), true);
        World.Input.Point(new Vector2(960, 540), false);
        // The pointer is 160 units away before the first frame runs. Neither the button nor the
        // list around it may take this for a drag.
        World.Input.Point(new Vector2(960, 700), false);
        Run(4);
        Assert.Equal(["One"], news);
    }

    [Fact]
    public void A_lost_touch_is_no_click_and_leaves_nothing_held()
    {
        Button("One", Vector2.Zero);
        Run();
        World.Input.Point(new Vector2(960, 540), true);
        // A touch cancelled before a frame has seen it leaves no phase behind; one that has been
        // seen gets a single frame of Canceled.
        World.Input.Cancel();
        Run(2);
        Assert.Equal(TouchPhase.None, World.Input.Phase);

        World.Input.Point(new Vector2(960, 540), true);
        Run(2);
        World.Input.Cancel();
        Run();
        Assert.Equal(TouchPhase.Canceled, World.Input.Phase);
        Run();
        Assert.Equal(TouchPhase.None, World.Input.Phase);
        Assert.Empty(news);
    }

    [Fact]
    public void The_wheel_moves_the_list_under_the_pointer_but_none_behind_a_dialog()
    {
        var (scroll, _) = List();
        scroll.Position = new Vector2(0, 1);
        World.Input.Point(new Vector2(960, 540), false);
        Run();
        World.Input.Turn(-1);
        // Two seconds let the list come to rest, as the value is compared exactly further down.
        Run(120);
        var after = scroll.Position.Y;
        Assert.InRange(after, 0.1f, 0.9f);

        // The new button lies over the list at the pointer's place and keeps the wheel from it.
        Button("Dialog", Vector2.Zero);
        World.Input.Turn(-1);
        Run(60);
        Assert.Equal(after, scroll.Position.Y);
    }

    [Fact]
    public void A_listener_that_fails_is_reported_and_the_others_still_hear()
    {
        var button = Button("One", Vector2.Zero);
        // The listener from the helper goes, so that only the two added here can answer.
        button.Clicked.RemoveAll();
        button.Clicked.Add(() => throw new InvalidOperationException());
        button.Clicked.Add(() => news.Add("second"));
        button.Click();
        Assert.Equal(["second"], news);
        Assert.Single(Errors);
    }

    [Fact]
    public void A_scroll_view_follows_the_drag_and_stops_at_its_ends()
    {
        var (scroll, content) = List();
        scroll.Position = new Vector2(0, 1);
        Run();
        var top = content.Transform.LocalPosition.Y;

        for (var y = 400; y <= 600; y += 20)
        {
            World.Input.Point(new Vector2(960, y), true);
            Run();
        }
        // The finger moves 200 units; the list may lag behind by up to 50 of them.
        Assert.InRange(content.Transform.LocalPosition.Y - top, 150, 200);
        for (var y = 600; y <= 1600; y += 20)
        {
            World.Input.Point(new Vector2(960, y), true);
            Run();
        }
        // The drag went far beyond the end. After the release the list has two seconds to return
        // to 0, its lower end.
        World.Input.Point(new Vector2(960, 1600), false);
        Run(120);
        Assert.Equal(0, scroll.Position.Y, 2);
    }

    [Fact]
    public void A_list_that_is_switched_off_lets_the_one_around_it_be_dragged()
    {
        var (outer, content) = List();
        outer.Position = new Vector2(0, 1);
        // The image lets the inner list be touched, so the finger first meets the view that is
        // switched off.
        content.Object.Add<Image>();
        content.Object.Add<ScrollView>().Enabled = false;
        for (var y = 400; y <= 600; y += 20)
        {
            World.Input.Point(new Vector2(960, y), true);
            Run();
        }
        Assert.InRange(outer.Position.Y, 0.6f, 0.8f);
    }

    [Fact]
    public void A_scroll_view_hidden_under_the_finger_springs_back_when_it_is_shown_again()
    {
        var (scroll, _) = List();
        scroll.Position = new Vector2(0, 1);
        Run();
        for (var y = 600; y >= 400; y -= 20)
        {
            World.Input.Point(new Vector2(960, y), true);
            Run();
        }
        // Pulling down at the top end takes the position past 1.
        Assert.True(scroll.Position.Y > 1.05f);
        scroll.Object.SetActive(false);
        // The release comes while the view is hidden, so it has to let go of the finger without
        // having seen it lifted.
        World.Input.Point(new Vector2(960, 400), false);
        Run(3);
        scroll.Object.SetActive(true);
        Run(120);
        Assert.Equal(1, scroll.Position.Y, 2);
    }
}
