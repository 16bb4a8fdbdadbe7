/*
 * Exercises small scene components that pass a call on to events, particles, colliders, groups of
 * objects or an animator. Several tests let handlers write words into one shared list and compare
 * it at the end, which checks order and number at once; others look at the state of the scene
 * after Run has moved the game on. xUnit builds a new instance for each test, so the list starts
 * empty and the thing starts bare.
 */
using Tavi.Engine;
using Tavi.Toolkit;

namespace Tavi.Tests.Toolkit;

public sealed class CallTests : GameTest
{
    /// <summary>
    /// The trigger names must match those given to the controller below. Grey has no answer to
    /// Pressed, so only Normal leads out of it.
    /// </summary>
    const string Look = """
        trigger Normal Pressed Off
        state Rest
          on Pressed -> Down
          on Off -> Grey
        state Down
          on Normal -> Rest
        state Grey
          on Normal -> Rest
        """;

    readonly SceneObject thing;
    readonly List<string> heard = [];

    public CallTests() => thing = new SceneObject("Thing");

    [Fact]
    public void Marks_of_an_animation_reach_whoever_has_their_number()
    {
        var (calls, repeats) = (thing.Add<AnimationEventAddFunction>(), thing.Add<UIRepeat>());
        calls.entryEvent = [new SceneEvent(), new SceneEvent()];
        calls.entryEvent[1].Add(() => heard.Add("second"));
        repeats.onRepeat.Add(() => heard.Add("again"));
        // Only 1 is heard: -1 and 2 lie outside the array, and event 0 has no handler.
        foreach (var number in (int[])[-1, 0, 1, 2])
            calls.OnCallEvents(number);
        repeats.DoRepeat();
        repeats.DoRepeat();
        Assert.Equal(["second", "again", "again"], heard);
    }

    [Fact]
    public void Marks_of_an_animation_set_off_their_sparks()
    {
        var effects = thing.Add<AnimationEffect>();
        var sparks = Enumerable.Range(0, 5).Select(_ => new SceneObject("Sparks").Add<ParticleSystem>()).ToArray();
        Action[] marks =
            [effects.OnPlayEffect01, effects.OnPlayEffect02, effects.OnPlayEffect03, effects.OnPlayEffect04, effects.OnPlayEffect05];
        foreach (var spark in sparks)
            spark.Stop();
        Run(2);
        // No effects are assigned yet, and the mark must bear that without throwing.
        marks[0]();
        effects.effects = sparks;
        // Five is one past the last index and must start nothing, or the first count below would
        // not be 0.
        effects.OnPlayEffects(5);
        for (var i = 0; i < marks.Length; i++)
        {
            // Before mark i exactly i sparks are alive, so each mark has to start its own spark
            // and no other.
            Assert.Equal(i, sparks.Count(static spark => spark.IsAlive));
            marks[i]();
            Assert.True(sparks[i].IsAlive);
        }
    }

    [Fact]
    public void An_action_is_called_often_or_once()
    {
        var held = new EventCallFunction();
        held.SetAction(() => heard.Add("called"));
        held.CallFunction();
        held.OneCallFunction();
        held.OneCallFunction();
        held.CallFunction();
        // The first two calls are heard. OneCallFunction then lets the action go, so the last two
        // do nothing.
        Assert.Equal(2, heard.Count);
    }

    [Theory]
    [InlineData(false, "enters", "stays", "leaves")]
    [InlineData(true, "trigger enters", "trigger stays", "trigger leaves")]
    public void Whoever_asks_hears_what_meets_and_parts(bool isTrigger, params string[] expected)
    {
        thing.Add<CircleCollider>().IsTrigger = isTrigger;
        var (other, meeting) = (new SceneObject("Other"), thing.Add<Collider2DSetAction>());
        other.Add<CircleCollider>();
        // All six actions are set in both cases, so a call of the wrong kind would turn up in the
        // list and fail the test.
        meeting.EnterAction = _ => heard.Add("enters");
        (meeting.StayAction, meeting.ExitAction) = (_ => heard.Add("stays"), _ => heard.Add("leaves"));
        meeting.TriggerEnterAction = _ => heard.Add("trigger enters");
        (meeting.TriggerStayAction, meeting.TriggerExitAction) = (_ => heard.Add("trigger stays"), _ => heard.Add("trigger leaves"));
        Run();
        // Destroying the other object is what makes the two part. The whole list is compared, so
        // the number of Runs before this matters: it expects a single "stays".
        other.Destroy();
        Run(2);
        Assert.Equal(expected, heard);
    }

    [Fact]
    public void Several_things_come_and_go_together()
    {
        var control = thing.Add<ActiveControlToSpecificObjects>();
        var (one, gone, two) = (new SceneObject("One"), new SceneObject("Gone"), new SceneObject("Two"));
        // The empty slot and the destroyed object stand before the last live one, so both calls
        // must step over them to reach it.
        control.sceneObjects = [one, null, gone, two];
        gone.Destroy();
        Run();
        control.Inactive();
        Assert.Equal((false, false), (one.IsActive, two.IsActive));
        control.Active();
        Assert.Equal((true, true), (one.IsActive, two.IsActive));
    }

    [Fact]
    public void An_animator_shows_how_its_button_stands()
    {
        // Inactive during the setup, so that the components first become active with asset and
        // trigger names in place.
        thing.SetActive(false);
        var (button, animator) = (thing.Add<Button>(), thing.Add<Animator>());
        animator.Asset = WrittenContent.Store(heard, ("Look.anim", Look)).Load<AnimatorAsset>("Look");
        var control = thing.Add<ButtonAnimationController>();
        (control.normalAnimTrigger, control.pressedAnimTrigger, control.inactiveAnimTrigger) = ("Normal", "Pressed", "Off");
        thing.SetActive(true);
        (Action Happens, string State)[] steps =
        [
            (control.OnPressed, "Down"), (control.OnReleased, "Rest"), (() => button.IsInteractable = false, "Grey"),
            (control.OnPressed, "Grey"), (() => button.IsInteractable = true, "Rest")
        ];
        // Each step starts from the state the last one left. The fourth presses a button that
        // cannot be used and expects Grey to hold; the fifth makes it usable and returns to Rest.
        foreach (var (happens, state) in steps)
        {
            happens();
            Run(2);
            Assert.Equal(state, animator.StateName);
        }
        // No handler writes here in this test; the list was handed to the content store, and any
        // entry in it is a failure.
        Assert.Empty(heard);
    }
}
