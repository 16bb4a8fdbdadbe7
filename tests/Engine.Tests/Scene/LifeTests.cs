/*
 * Pins down when components are created, activated, stepped and destroyed, and how objects are
 * copied and searched. Most tests make objects carrying a Diary, advance the world with Run, and
 * compare what Take returns with the expected sequence of callbacks. Diary's entries are static
 * and so shared between tests, which is why the constructor empties them first. Actions placed in
 * On let a test change the world from within a chosen callback.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests.Scene;

public class LifeTests : WorldTest
{
    readonly List<string> diary = Diary.Entries;

    public LifeTests() => diary.Clear();

    static Diary Make(string name, Transform? parent = null) => new SceneObject(name, parent).Add<Diary>();

    /// <summary>
    /// Empties the diary as it reads, so each assertion sees only what was written since the last
    /// one. A bare call throws away the entries of the setup.
    /// </summary>
    string Take()
    {
        var text = string.Join(" ", diary);
        diary.Clear();
        return text;
    }

    [Fact]
    public void A_component_lives_through_its_callbacks_in_order()
    {
        var it = Make("a");
        Assert.Equal("a:create a:activate", Take());
        Run();
        Assert.Equal("a:first a:fixed a:frame a:late", Take());
        Run();
        Assert.Equal("a:fixed a:frame a:late", Take());
        // Destroy only marks the object: it still exists and gets one more full round of steps,
        // and is deactivated and destroyed at the end of that run.
        it.Object.Destroy();
        Assert.True(it.Exists());
        Run();
        Assert.Equal("a:fixed a:frame a:late a:deactivate a:destroyed", Take());
        Assert.False(it.Exists());
        Assert.False(it.Object.Exists());
        // Adding to a destroyed object still returns a component, but one that doesn't exist. This
        // and the two calls below must leave neither an entry nor an error.
        Assert.False(it.Object.Add<Diary>().Exists());
        it.Object.SetActive(false);
        it.Object.Destroy();
        Run();
        Assert.Equal("", Take());
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_inactive_object_sleeps_until_its_first_activation()
    {
        var parent = new SceneObject("p");
        parent.SetActive(false);
        var it = Make("a", parent.Transform);
        Run();
        // Even the create callback waits for the first activation, so an object made under an
        // inactive parent writes nothing.
        Assert.Equal("", Take());
        parent.SetActive(true);
        Assert.Equal("a:create a:activate", Take());
        parent.SetActive(false);
        // The object's own switch stays on; it is the parent's that takes it out of the active
        // scene.
        Assert.True(it.Object.IsActive);
        Assert.False(it.Object.IsActiveInScene);
        Assert.Equal("a:deactivate", Take());
    }

    [Fact]
    public void What_a_step_creates_is_told_its_first_frame_before_it_is_drawn_and_steps_from_the_next_frame()
    {
        var maker = Make("maker");
        maker.On["first"] = () => Make("made");
        Take();
        Run();
        // The object made during a first frame gets its own first frame before any fixed step
        // begins, so it joins all the steps of this run.
        Assert.Equal(
            "maker:first made:create made:activate made:first maker:fixed made:fixed maker:frame made:frame maker:late made:late", Take());
        maker.On["frame"] = () => Make("late");
        Run();
        // Made during the frame step, the new object misses that step but has its first frame
        // before the late step, which it then joins.
        Assert.Equal(
            "maker:fixed made:fixed maker:frame late:create late:activate made:frame late:first maker:late made:late late:late", Take());
        maker.On.Remove("frame");
        maker.On["late"] = () => Make("last");
        Run();
        // An object made in the late step has no step left to join, yet its first frame still
        // comes within the same run, as the last entry.
        Assert.Equal("last:first", diary[^1]);
    }

    [Fact]
    public void Who_is_woken_by_anothers_first_frame_still_has_its_own_before_any_step()
    {
        var sleeper = Make("sleeper");
        sleeper.Object.SetActive(false);
        Make("waker").On["first"] = () => sleeper.Object.SetActive(true);
        Take();
        Run();
        // The sleeper was created before Take emptied the diary, so waking writes only activate,
        // with no second create.
        Assert.StartsWith("waker:first sleeper:activate sleeper:first sleeper:fixed", Take());
    }

    [StepOrder(-1)]
    sealed class Early : Diary;

    [Fact]
    public void Steps_run_by_declared_order_then_by_age()
    {
        Make("old");
        Make("young");
        new SceneObject("early").Add<Early>();
        Run();
        // Keeps only the frame entries. The order -1 puts the youngest object first, while the
        // other two share the default order and run oldest first.
        diary.RemoveAll(entry => !entry.EndsWith("frame"));
        Assert.Equal("early:frame old:frame young:frame", Take());
    }

    [Fact]
    public void A_failing_step_is_reported_with_its_path_and_ends_alone()
    {
        var parent = new SceneObject("p");
        Make("bad", parent.Transform).On["frame"] = () => throw new InvalidOperationException();
        Make("good");
        Run();
        Assert.Contains("good:frame", diary);
        // The exception ends only that one callback: the same component still gets its late step,
        // and the other object its frame.
        Assert.Contains("bad:late", diary);
        Assert.Contains("p/bad", Assert.Single(Errors));
    }

    [Fact]
    public void Callbacks_may_hide_and_destroy_the_object_they_belong_to()
    {
        var it = Make("a");
        // Hiding in the frame step fires deactivate, which destroys the object at once. Deactivate
        // must not be written twice, and neither the late step nor the second run may reach the
        // object.
        it.On["deactivate"] = it.Object.DestroyNow;
        it.On["frame"] = () => it.Object.SetActive(false);
        Run(2);
        Assert.Equal("a:create a:activate a:first a:fixed a:frame a:deactivate a:destroyed", Take());
    }

    [Fact]
    public void Quitting_is_told_to_all_before_anything_is_destroyed()
    {
        Make("a");
        // Was active for a moment, so it has been created and hears of quitting while inactive.
        // Its destruction then comes without a deactivate.
        Make("b").Object.SetActive(false);
        Take();
        World.Quit();
        Assert.Equal("a:quit b:quit b:destroyed a:deactivate a:destroyed", Take());
    }

    [Fact]
    public void Quitting_ends_whatever_the_last_callbacks_do()
    {
        // Each destruction asks to quit again and leaves another object that will do the same. If
        // quitting went on until nothing was left, it would never return.
        void Again()
        {
            World.Quit();
            Make("another").On["destroyed"] = Again;
        }

        var it = Make("a");
        it.On["destroyed"] = Again;
        it.Object.DestroyNow();
        Assert.True(World.IsQuitting);
    }

    /// <summary>
    /// Offers the copy a field, a reference, a list and a private property that are marked as
    /// settings, and one field that isn't.
    /// </summary>
    sealed class Holder : Component
    {
        [Setting] public string Word = "";
        [Setting] public SceneObject? Friend;
        [Setting] public List<Component?> Others = [];
        [Setting] int Hidden { get; set; }
        public int NotSet;

        public void Hide(int value) => Hidden = value;
        public int Shown => Hidden;
    }

    [Fact]
    public void A_copy_keeps_structure_switches_and_set_values_and_refers_to_its_own_parts()
    {
        var outside = Make("outside");
        var pattern = new SceneObject("pattern");
        var child = Make("child", pattern.Transform);
        var asleep = Make("asleep", pattern.Transform);
        asleep.Object.SetActive(false);
        child.Transform.LocalPosition = new Vector3(1, 2, 3);
        var holder = pattern.Add<Holder>();
        (holder.Word, holder.Friend, holder.NotSet) = ("w", child.Object, 5);
        holder.Others.AddRange([child, outside, null]);
        holder.Hide(7);
        Take();

        var copy = pattern.Copy();
        // The copy of the sleeping child stays inactive, so only the other child writes anything.
        Assert.Equal("child:create child:activate", Take());
        Assert.Equal("pattern(Clone)", copy.Name);
        Assert.Equal(["child", "asleep"], copy.Transform.Children.Select(c => c.Object.Name));
        Assert.False(copy.Transform.Children[1].Object.IsActive);
        var copied = copy.Get<Holder>()!;
        var copiedChild = copy.Transform.Children[0].Object;
        // Friend pointed inside the pattern and so now points at the copied child. NotSet carries
        // no Setting attribute and falls back from 5 to 0, while the private property keeps its 7.
        Assert.Equal(("w", copiedChild, 0, 7), (copied.Word, copied.Friend!, copied.NotSet, copied.Shown));
        // Inside the list, too, a reference to a part of the pattern is redirected, while the
        // outside one and the null stay as they are.
        Assert.Equal([copiedChild.Get<Diary>(), outside, null], copied.Others);
        Assert.NotSame(holder.Others, copied.Others);
        Assert.Equal(new Vector3(1, 2, 3), copiedChild.Transform.LocalPosition);
    }

    [Fact]
    public void Searches_by_name_run_depth_first_and_find_inactive_objects()
    {
        var root = new SceneObject("root").Transform;
        var first = new SceneObject("first", root).Transform;
        var deep = new SceneObject("wanted", first).Transform;
        new SceneObject("wanted", root);
        first.Object.SetActive(false);
        // The deeper object wins over the direct child of the same name, because the branch of
        // "first" is searched to its end before the next sibling.
        Assert.Same(deep, root.Find("wanted"));
        Assert.Same(deep, root.At("first/wanted"));
        Assert.Null(root.Find("root"));
        deep.Object.Add<Holder>();
        // The component is enabled, but its object lies under the inactive "first", so the plain
        // search passes it over.
        Assert.Null(World.FindFirst<Holder>());
        Assert.NotNull(World.FindFirst<Holder>(withInactive: true));
    }
}
