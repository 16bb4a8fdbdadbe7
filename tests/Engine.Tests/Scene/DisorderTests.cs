/*
 * Drives a world with seeded random changes and checks that components still get their callbacks
 * in a legal order. The test calls Meddle from outside, then runs a frame; Busy components call
 * Meddle again from within their callbacks, so changes nest inside each other. Busy throws when a
 * callback comes out of turn, and the test expects Errors to stay empty after each frame. Check
 * then compares the state of the objects in things with what their switches and parents imply. A
 * seed fixes the dice, so a failing run can be repeated.
 */
using Tavi.Engine;

namespace Tavi.Tests.Scene;

/// <summary>Objects that are made, moved, switched and destroyed at random, mostly from within each other's callbacks.</summary>
public class DisorderTests : WorldTest
{
    const int Frames = 100, MostObjects = 250;

    /// <summary>
    /// Destroyed objects stay in this list until the next seed, so later draws also act on objects
    /// that are already gone.
    /// </summary>
    readonly List<SceneObject> things = [];
    Random dice = new(0);
    /// <summary>
    /// Counts the Meddle calls now on the stack, since a change can fire a callback that meddles
    /// again.
    /// </summary>
    int depth;

    /// <summary>Holds each callback against those that came before, then lets something happen.</summary>
    sealed class Busy : Component
    {
        /// <summary>
        /// Static because components made by Add or Copy have no other link to the test. The
        /// constructor points it at the dice and things of the running test instance.
        /// </summary>
        public static Action Meddle = static () => { };
        bool isCreated, isActive, hadFirst, isGone;

        protected override void OnCreate() => Live(!isCreated && !isGone, () => isCreated = true);
        protected override void OnActivate() => Live(isCreated && !isActive && !isGone, () => isActive = true);
        protected override void OnFirstFrame() => Live(isActive && !hadFirst, () => hadFirst = true);
        protected override void OnFrame() => Live(isActive && hadFirst);
        protected override void OnLateFrame() => Live(isActive && hadFirst);
        protected override void OnDeactivate() => Live(isActive, () => isActive = false);
        protected override void OnDestroyed() => Live(isCreated && !isActive && !isGone, () => isGone = true);

        /// <summary>
        /// The flag is set before Meddle runs, because meddling may fire further callbacks on this
        /// same component, and those must be judged by the new state.
        /// </summary>
        static void Live(bool isInOrder, Action? then = null)
        {
            if (!isInOrder)
                throw new InvalidOperationException();
            then?.Invoke();
            Meddle();
        }
    }

    public DisorderTests() => Busy.Meddle = () =>
    {
        if (dice.Next(3) == 0)
            Meddle();
    };

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Each_component_lives_through_its_callbacks_in_order_whatever_happens(int series)
    {
        // Series 1 covers seeds 1000 to 1099, series 2 covers 2000 to 2099, so the series share no
        // seed.
        for (var seed = series * 1000; seed < series * 1000 + 100; seed++)
        {
            dice = new Random(seed);
            things.Clear();
            things.Add(new SceneObject("first"));
            for (var frame = 0; frame < Frames; frame++)
            {
                for (var i = 0; i < 3; i++)
                    Meddle();
                Run();
                Assert.Equal([], Errors);
                things.ForEach(Check);
            }
            // ToList takes a snapshot, because destroying a root changes the collection being
            // walked.
            foreach (var root in World.ActiveScene.Roots.ToList())
                root.DestroyNow();
        }
    }

    static void Check(SceneObject thing)
    {
        var (parent, isActive) = (thing.Transform.Parent?.Object, thing.IsActiveInScene);
        // A root has no parent to ask, so being in a scene takes the place of an active parent.
        Assert.Equal(thing.Exists() && thing.IsActive && (parent?.IsActiveInScene ?? thing.Scene is not null), isActive);
        Assert.All(thing.Components, component => Assert.Equal(isActive && component.Enabled, component.IsRunning));
        Assert.True(thing.Exists() || thing.Scene is null);
    }

    void Meddle()
    {
        // The list only grows within a seed, so once it holds more than 250 objects nothing
        // further is changed until the next seed.
        if (depth > 3 || things.Count > MostObjects)
            return;
        depth++;
        var (one, other) = (things[dice.Next(things.Count)], things[dice.Next(things.Count)]);
        // A draw whose guard fails does nothing. Case 8, for example, destroys in one of 39 draws:
        // 1 in 13, then 1 in 3.
        switch (dice.Next(13))
        {
            case 0:
                things.Add(new SceneObject("made", dice.Next(3) == 0 ? null : one.Transform));
                break;
            case 1 or 2 when one.Components.Count < 3:
                one.Add<Busy>();
                break;
            case 3:
                one.SetActive(false);
                break;
            case 4 or 5:
                one.SetActive(true);
                break;
            // Without this guard an object could be hung beneath its own descendant, which would
            // close the hierarchy into a loop.
            case 6 when !other.Transform.IsWithin(one.Transform):
                one.Transform.SetParent(other.Transform, keepWorld: false);
                break;
            case 7:
                one.Transform.DetachChildren();
                break;
            case 8 when dice.Next(3) == 0:
                one.Destroy();
                break;
            case 9 when dice.Next(4) == 0:
                one.DestroyNow();
                break;
            case 10 when one.Get<Busy>() is { } busy:
                busy.Enabled = !busy.Enabled;
                break;
            case 11:
                one.Get<Busy>()?.Destroy();
                break;
            case 12:
                things.Add(one.Copy(other.Transform));
                break;
        }
        depth--;
    }
}
