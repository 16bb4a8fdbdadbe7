/*
 * Checks Animator from written animation text to what it does to an object: states, triggers,
 * marks that call methods, loops, layers, and the mistakes told for bad text. Animate builds an
 * object with a Lamp and a running animator, and Run then steps the world by a number of frames, a
 * sixtieth of a second each unless told otherwise. A state that is asked for begins at time 0 in
 * the next frame and spends none of that frame, which is why many counts are written as 1 + n. The
 * first state, begun on waking, already moves in the first frame.
 */
using Tavi.Engine;

namespace Tavi.Tests;

public sealed class AnimatorTests : WorldTest
{
    const float Frame = 1 / 60f;

    /// <summary>
    /// Collects what loading finds wrong in the text; what only shows on the object itself goes to
    /// Errors instead.
    /// </summary>
    readonly List<string> mistakes = [];

    Animator Animate(string text, Action<SceneObject>? build = null)
    {
        var thing = new SceneObject("Door");
        thing.Add<Lamp>();
        build?.Invoke(thing);
        // The object sleeps while the animator is added, so that the animator wakes up with its
        // asset already set.
        thing.SetActive(false);
        var animator = thing.Add<Animator>();
        animator.Asset = WrittenContent.Store(mistakes, ("Door.anim", text)).Load<AnimatorAsset>("Door");
        thing.SetActive(true);
        Assert.Empty(mistakes);
        return animator;
    }

    /// <summary>
    /// The door that most state tests share. Opening lasts 30 frames and doubles the scale, Opened
    /// drives only the lamp, and Closed has no length and waits for its trigger.
    /// </summary>
    const string Door = """
        trigger Open Close
        state Closed
          on Open -> Opening
        state Opening 0.5 then Opened
          . scale 0: 1  0.5: 2 linear
        state Opened 1 loop
          Lamp.Watts 0: 0  1: 60 linear
          on Close -> Closed
        """;

    /// <summary>Somebody has left the game open, and whoever stands there still breathes.</summary>
    [Fact]
    public void A_loop_goes_on_as_fast_as_ever_after_a_week()
    {
        var door = Animate("state Open 1 loop\n  . scale 0: 1  1: 2 linear");
        Run(2);
        // A week is 604800 s, where neighbouring floats lie 0.0625 apart. A sixtieth added to such
        // a float would be lost and the loop would stand still.
        door.Advance(7 * 24 * 60 * 60);
        Run();
        var before = door.Transform.LocalScale.X;
        Run(15);
        // Adding 1 before the remainder allows for a seam in between: from 1.9 to 1.15 is -0.75,
        // which becomes 0.25.
        Assert.Equal(0.25f, (door.Transform.LocalScale.X - before + 1) % 1, 2);
    }

    [Fact]
    public void A_trigger_acts_in_the_same_frame_and_the_new_state_begins_at_once()
    {
        var door = Animate(Door);
        Assert.Equal(("Closed", 0f), (door.StateName, door.NormalizedTime));

        door.SetTrigger("Open");
        // The trigger only waits here; the next frame acts on it.
        Assert.Equal("Closed", door.StateName);
        Run();
        Assert.Equal(("Opening", 0f), (door.StateName, door.NormalizedTime));

        // 15 frames are 0.25 s, half of Opening, so the scale is halfway from 1 to 2.
        Run(15);
        Assert.Equal(0.5f, door.NormalizedTime, 3);
        Assert.Equal(1.5f, door.Transform.LocalScale.X, 3);
    }

    [Fact]
    public void Time_goes_on_past_one_in_loops_and_after_the_end_and_other_values_go_back()
    {
        var door = Animate(Door);
        door.Play("Opening");
        // One frame begins Opening, 30 finish it, and 90 are one and a half passes of Opened.
        Run(1 + 30 + 90);

        Assert.Equal("Opened", door.StateName);
        Assert.Equal(1.5f, door.NormalizedTime, 2);
        Assert.Equal(30, door.Object.Get<Lamp>()!.Watts, 0);
        // Opened has no scale track, so the scale must return to what it was before Opening drove
        // it.
        Assert.Equal(1, door.Transform.LocalScale.X);

        door.SetTrigger("Close");
        Run(1 + 60);
        // Closed has no length, yet its normalized time must still reach 1 within these 60 frames.
        Assert.Equal(("Closed", true), (door.StateName, door.NormalizedTime >= 1));
    }

    [Fact]
    public void A_mark_is_called_once_for_each_pass_in_order_even_when_a_long_frame_jumps_over_it()
    {
        var bell = Animate("""
            state Ring 0.1 loop
              call 0 Flash(1)
              call 0.05 Flash(2)
              call 0.1 Flash(3)
            """);

        // The frames end at 0.06, 0.12 and 0.18 s. The first calls 1 and 2, the second calls 3 and
        // then 1 of the next pass, the third calls 2 at 0.15.
        Run(3, 0.06f);

        Assert.Equal([1f, 2, 3, 1, 2], bell.Object.Get<Lamp>()!.Flashes);
    }

    [Fact]
    public void The_end_of_a_state_is_seen_only_after_its_last_mark()
    {
        var door = Animate("""
            state Shut 0.2
              call 0.2 Flash(9)
            """);
        var lamp = door.Object.Get<Lamp>()!;
        while (door.NormalizedTime < 1)
        {
            // While the state can still be seen as running, its last mark must not have been
            // called; the frame that brings the time to 1 calls it.
            Assert.Empty(lamp.Flashes);
            Run();
        }
        Assert.Equal([9f], lamp.Flashes);
    }

    [Fact]
    public void Playing_the_running_state_restarts_it_and_waking_up_begins_anew()
    {
        var door = Animate(Door);
        door.Play("Opened");
        Run(30);
        door.Play("Opened");
        Run();
        Assert.Equal(0, door.NormalizedTime);

        door.SetTrigger("Close");
        door.Object.SetActive(false);
        door.Object.SetActive(true);
        // Read before any frame runs: waking up alone has put the animator back into its first
        // state.
        Assert.Equal("Closed", door.StateName);
        Run(2);
        Assert.Equal("Closed", door.StateName);
    }

    [Fact]
    public void Time_can_be_passed_by_hand_and_begins_what_was_asked_for()
    {
        var door = Animate(Door);
        door.SetTrigger("Open");
        // Unlike a frame, Advance spends all its time in the state that it begins: 0.25 s is half
        // of Opening.
        door.Advance(0.25f);
        Assert.Equal(("Opening", 0.5f, 1.5f), (door.StateName, door.NormalizedTime, door.Transform.LocalScale.X));
        // Three frames are 0.05 s, a tenth of Opening, so none is lost on beginning the state
        // again.
        Run(3);
        Assert.Equal(0.6f, door.NormalizedTime, 3);
    }

    [Fact]
    public void A_switched_off_animator_stands_still_and_goes_on_later()
    {
        var door = Animate(Door);
        door.Play("Opening");
        Run(16);
        door.Enabled = false;
        Run(20);
        // Switching off the animator alone keeps its place, while switching off its object begins
        // anew.
        Assert.Equal(("Opening", 0.5f), (door.StateName, MathF.Round(door.NormalizedTime, 3)));
        door.Enabled = true;
        Run(6, Frame);
        Assert.Equal(0.7f, door.NormalizedTime, 3);
    }

    [Fact]
    public void What_is_asked_before_the_first_frame_counts_also_from_a_callback_that_wakes_up_earlier()
    {
        var house = new SceneObject("House");
        house.SetActive(false);
        var asking = house.Add<Scene.Diary>();
        var thing = new SceneObject("Door", house.Transform);
        thing.Add<Lamp>();
        var door = thing.Add<Animator>();
        door.Asset = WrittenContent.Store(mistakes, ("Door.anim", Door)).Load<AnimatorAsset>("Door");
        // The diary sits on the parent and is called before the animator has woken up. Waking must
        // therefore not throw away the trigger set here.
        asking.On["activate"] = () => door.SetTrigger("Open");

        house.SetActive(true);
        Assert.Equal("Closed", door.StateName);
        Run();
        Assert.Equal("Opening", door.StateName);
    }

    [Fact]
    public void A_trigger_waits_for_the_state_that_takes_it_also_when_that_state_rests()
    {
        var door = Animate("""
            trigger Next
            state One 0.1 then Two
            state Two
              on Next -> Three
            state Three
            """);
        door.SetTrigger("Next");
        // State One does not take Next, so the trigger has to outlive it and the change to Two in
        // the sixth frame.
        Run(6);
        Assert.Equal("Two", door.StateName);
        Run();
        Assert.Equal("Three", door.StateName);
    }

    [Fact]
    public void What_an_event_asks_for_acts_before_the_old_state_can_be_seen_as_ended()
    {
        var door = Animate("""
            trigger Open
            state Shut 0.1
              on Open -> Opening
              call 0.1 Do(1)
              call 0.1 Do(2)
            state Opening 1
            state Played 1
            """, thing => thing.Add<Helper>());
        var helper = door.Object.Get<Helper>()!;

        helper.Does = () => door.SetTrigger("Open");
        Run(6);
        // The sixth frame reaches 0.1 s, calls both marks and begins Opening, so Shut is not seen
        // at its end.
        Assert.Equal(("Opening", 0f), (door.StateName, door.NormalizedTime));

        helper.Does = () => door.Play("Played");
        door.Play("Shut");
        Run(1 + 6);
        Assert.Equal(("Played", 0f), (door.StateName, door.NormalizedTime));
        // Do(2) is called in both rounds, although Do(1) has already asked for another state.
        Assert.Equal([1, 2, 1, 2], helper.Calls);
    }

    [Fact]
    public void An_event_may_hide_its_object_and_an_object_that_was_hidden_while_switched_off_begins_anew()
    {
        var door = Animate("""
            state Closing 0.1 then Closed
              call 0.1 Hide
            state Closed
            """);
        Run(10);
        // The mark hides the object in the sixth frame. The animator then shows its beginning
        // again, and has not gone on to Closed.
        Assert.Equal((false, "Closing", 0f), (door.Object.IsActive, door.StateName, door.NormalizedTime));

        door.Object.SetActive(true);
        Run(3);
        door.Enabled = false;
        door.Object.SetActive(false);
        // The object sleeps and wakes while its animator is disabled, and the animator must begin
        // anew even so.
        door.Object.SetActive(true);
        door.Enabled = true;
        Assert.Equal(0, door.NormalizedTime);
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_event_that_switches_the_animator_off_leaves_its_state_in_view_and_is_not_called_again()
    {
        var helper = new Helper();
        var door = Animate("""
            state Closed
            state Open 1
              . scale 0: 2  1: 3
              call 0 Do(1)
            """, thing => helper = thing.Add<Helper>());
        // The mark at 0 switches the animator off in the very frame that begins Open.
        helper.Does = () => door.Enabled = false;
        door.Play("Open");
        Run(3);
        // The scale of 2 comes from the key at 0, so the tracks were applied even though the mark
        // stopped the animator.
        Assert.Equal((0f, 2f), (door.NormalizedTime, door.Transform.LocalScale.X));

        helper.Does = null;
        door.Enabled = true;
        Run(3);
        // Going on from time 0 must not call the mark at 0 a second time.
        Assert.Equal([1], helper.Calls);
    }

    [Fact]
    public void Once_an_event_has_hidden_the_object_its_other_layers_call_nothing()
    {
        var lamp = Animate("""
            state Going 1
              call 0 Hide
            layer Light
            state Bright 1
              call 0 Flash(1)
            """).Object.Get<Lamp>()!;
        // Both marks are due in this one frame, and the first layer hides the object before the
        // second has its turn.
        Run();
        Assert.Empty(lamp.Flashes);
    }

    [Fact]
    public void Marks_at_the_seam_of_a_loop_are_called_once_a_pass_however_the_frames_fall()
    {
        // The mark at 0.1 ends one pass where the mark at 0 begins the next. Some frame lengths
        // meet that seam almost exactly and others jump over it, so rounding could call a mark
        // twice or leave it out.
        foreach (var frame in new[] { 1 / 60f, 1 / 30f, 0.01f, 0.0333f, 0.05f })
        {
            var bell = Animate("state Ring 0.1 loop\n  call 0 Flash(1)\n  call 0.1 Flash(2)");
            Run(3000, frame);
            var flashes = bell.Object.Get<Lamp>()!.Flashes;
            Assert.Equal(flashes.Select((_, i) => i % 2 + 1f), flashes);
            // Each pass makes two flashes, the first at its start: at 3.2 passes there are 7,
            // which is 3.5. The difference is at most half a pass, and 0.01 is left for rounding.
            Assert.InRange(flashes.Count / 2f, bell.NormalizedTime - 0.51f, bell.NormalizedTime + 0.51f);
            bell.Object.DestroyNow();
        }
    }

    [Fact]
    public void Alpha_fades_a_whole_group_and_what_cannot_be_driven_is_reported_once_while_the_rest_goes_on()
    {
        var door = Animate("""
            state Fade 1 loop
              . alpha 0: 0  1: 1 linear
              Lamp.Watts 0: 5
              Lamp.IsLit 0: yes
              Lamp.Reach 0: 1,2
              Gone scale 0: 1
              . size 0: 4,4
            """, thing => thing.Add<CanvasGroup>());
        Run(30);
        var lamp = door.Object.Get<Lamp>()!;
        Assert.Equal((5f, true, new System.Numerics.Vector2(1, 2)), (lamp.Watts, lamp.IsLit, lamp.Reach));
        Assert.Equal(0.5f, door.Object.Get<CanvasGroup>()!.Alpha, 2);
        // The two tracks without a target are reported once each, not in each of the 30 frames.
        // The text itself is valid, so Animate found no mistakes.
        Assert.Equal(2, Errors.Count);
        Assert.Contains("\"Gone scale\"", Errors[0]);
        Assert.Contains("\". size\"", Errors[1]);
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        var animator = Animate("""
            bool Never
            state Spin 1 loop
              on Never -> Spin
              . turn 0: 0  1: 360 linear
              . alpha 0: 0  1: 1
              Lamp.Shade 0: #fff  1: #000
            """, thing => thing.Add<SpriteRenderer>());
        var frames = new[] { "a", "b" }.Select(name => Sprite.Of(new Texture(name, 4, 4))).ToArray();
        var flipping = new AnimationState("Flip") { Length = 1, Loops = true };
        // Sprites cannot blend, so the second one is shown from 0.5 s on.
        flipping.Tracks.Add(new Track(
            "", "SpriteRenderer.Sprite", [new TrackKey(0, default, Asset: frames[0]), new TrackKey(0.5f, default, Asset: frames[1])]));
        var flip = new AnimatorAsset("Flip") { Layers = { new AnimatorLayer { States = { flipping } } } };
        animator.Object.Add<Animator>().Asset = flip;

        // Warms up what is set up only once, and stops at 1.75 s, in the second half of a pass,
        // where the second sprite must show.
        Run(105);
        Assert.Same(frames[1], animator.Object.Get<SpriteRenderer>()!.Sprite);
        var before = GC.GetAllocatedBytesForCurrentThread();
        // Two seconds lead over the seams of both loops, so wrapping around is measured as well.
        Run(120);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void An_animator_can_take_over_another_and_change_a_state()
    {
        var window = WrittenContent.Store(mistakes,
            ("Window.anim",
                "trigger Close\nstate Open 0.2 then Wait\n  . scale 0: 0  0.2: 1\nstate Wait\n  on Close -> Shut\nstate Shut 0.2"),
            ("Big.anim", "use Window\nstate Shut 0.5\n  . scale 0: 1  0.5: 3\nstate Extra"),
            ("Round.anim", "use Round\nstate A"));
        var big = new SceneObject("Big").Add<Animator>();
        big.Asset = window.Load<AnimatorAsset>("Big");
        // Open lasts 12 frames, so the animator rests in Wait, a state that Big has only from
        // Window.
        Run(14);
        big.SetTrigger("Close");
        Run(1 + 30);
        // Half a second and a scale of 3 belong to Big's own Shut; that of Window lasts 0.2 s and
        // has no track.
        Assert.Equal(("Shut", 3f, true), (big.StateName, big.Transform.LocalScale.X, big.HasState("Extra")));
        // Building on Window must not change it, since others may use the same asset.
        Assert.False(window.Load<AnimatorAsset>("Window")!.Layers[0].States.Exists(state => state.Name == "Extra"));
        Assert.Empty(mistakes);

        // Loaded only now, so that its mistake could not show in the check above.
        window.Load<AnimatorAsset>("Round");
        Assert.Equal("Round.anim:1: Round is built on itself", Assert.Single(mistakes));
    }

    [Theory]
    [InlineData("state A\n  on Go -> B", "there is no parameter \"Go\"")]
    [InlineData("trigger Go\nstate A\n  on Go -> B", "there is no state \"B\"")]
    [InlineData("state A 1\n  scale 0: 1 2: 2", "lasts 1 s")]
    [InlineData("state A\n  scale 0: 1 1: 2 bouncy", "\"bouncy\"")]
    [InlineData("state A\n  scael 0: 1", "did you mean \"scale\"?")]
    [InlineData("state A\n  scale 0: small", "\"small\" is no number")]
    [InlineData("state A\n  Lamp.Wats 0: 1", "did you mean \"Watts\"?")]
    [InlineData("state A\n  scale 0.2: 1 0.1: 2", "should rise")]
    [InlineData("float Pace\nstate A 1 speed Pase", "did you mean \"Pace\"?")]
    [InlineData("state A 1 loop then A", "never done")]
    public void A_mistake_is_told_with_its_place(string text, string expected)
    {
        WrittenContent.Store(mistakes, ("Odd.anim", text)).Load<AnimatorAsset>("Odd");

        // One slip must give one message, without others that merely follow from it.
        Assert.Contains(expected, Assert.Single(mistakes));
        Assert.StartsWith("Odd.anim:", mistakes[0]);
    }

    /// <summary>Does something each time an event calls it for the first time.</summary>
    sealed class Helper : Component
    {
        public List<int> Calls { get; } = [];

        public Action? Does { get; set; }

        public void Do(int number)
        {
            Calls.Add(number);
            // Only Do(1) acts, so a state that also calls Do(2) shows whether later marks still
            // come after the request.
            if (number == 1)
                Does?.Invoke();
        }
    }
}
