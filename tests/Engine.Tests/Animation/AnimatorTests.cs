using Tavi.Engine;

namespace Tavi.Tests;

public sealed class AnimatorTests : WorldTest
{
    const float Frame = 1 / 60f;

    readonly List<string> mistakes = [];

    Animator Animate(string text, Action<SceneObject>? build = null)
    {
        var thing = new SceneObject("Door");
        thing.Add<Lamp>();
        build?.Invoke(thing);
        thing.SetActive(false);
        var animator = thing.Add<Animator>();
        animator.Asset = WrittenContent.Store(mistakes, ("Door.anim", text)).Load<AnimatorAsset>("Door");
        thing.SetActive(true);
        Assert.Empty(mistakes);
        return animator;
    }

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

    [Fact]
    public void A_trigger_acts_in_the_same_frame_and_the_new_state_begins_at_once()
    {
        var door = Animate(Door);
        Assert.Equal(("Closed", 0f), (door.StateName, door.NormalizedTime));

        door.SetTrigger("Open");
        Assert.Equal("Closed", door.StateName);
        Run();
        Assert.Equal(("Opening", 0f), (door.StateName, door.NormalizedTime));

        Run(15);
        Assert.Equal(0.5f, door.NormalizedTime, 3);
        Assert.Equal(1.5f, door.Transform.LocalScale.X, 3);
    }

    [Fact]
    public void Time_goes_on_past_one_in_loops_and_after_the_end_and_other_values_go_back()
    {
        var door = Animate(Door);
        door.Play("Opening");
        Run(1 + 30 + 90);

        Assert.Equal("Opened", door.StateName);
        Assert.Equal(1.5f, door.NormalizedTime, 2);
        Assert.Equal(30, door.Object.Get<Lamp>()!.Watts, 0);
        Assert.Equal(1, door.Transform.LocalScale.X);

        door.SetTrigger("Close");
        Run(1 + 60);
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
        Assert.Equal("Closed", door.StateName);
        Run(2);
        Assert.Equal("Closed", door.StateName);
    }

    [Fact]
    public void A_switched_off_animator_stands_still_and_goes_on_later()
    {
        var door = Animate(Door);
        door.Play("Opening");
        Run(16);
        door.Enabled = false;
        Run(20);
        Assert.Equal(("Opening", 0.5f), (door.StateName, MathF.Round(door.NormalizedTime, 3)));
        door.Enabled = true;
        Run(6, Frame);
        Assert.Equal(0.7f, door.NormalizedTime, 3);
    }

    [Theory]
    [InlineData("state A\n  on Go -> B", "there is no parameter \"Go\"")]
    [InlineData("trigger Go\nstate A\n  on Go -> B", "there is no state \"B\"")]
    [InlineData("state A 1\n  scale 0: 1 2: 2", "lasts 1 s")]
    [InlineData("state A\n  scale 0: 1 1: 2 bouncy", "\"bouncy\"")]
    public void A_mistake_is_told_with_its_place(string text, string expected)
    {
        WrittenContent.Store(mistakes, ("Odd.anim", text)).Load<AnimatorAsset>("Odd");

        Assert.Contains(expected, Assert.Single(mistakes));
        Assert.StartsWith("Odd.anim:", mistakes[0]);
    }
}
