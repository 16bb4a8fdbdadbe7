/*
 * Checks the text format of templates, from the written lines to the living objects. Nearly every
 * test hands small files to Copy, which loads a template through a store in memory and returns a
 * copy of it; the test then looks at the copy's children, settings and wired calls. Mistakes found
 * in the text gather in one list per test, which is expected to be empty or to hold exactly one
 * entry.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests;

public sealed class TemplateTests : WorldTest
{
    /// <summary>
    /// Handed to the store, which adds what it finds wrong in a template. Errors raised while the
    /// world runs go to Errors instead.
    /// </summary>
    readonly List<string> mistakes = [];

    SceneObject Copy(string path, params (string, string)[] files) =>
        WrittenContent.Store(mistakes, files).Load<SceneObject>(path)!.Copy();

    [Fact]
    public void A_template_makes_objects_with_all_that_it_sets()
    {
        // Desk comes before Wall but refers to it, so references must be resolved after all
        // objects of the template are known. The palette file gives the name amber its colour.
        var room = Copy("Home/Room",
            ("look.palette", "amber #ffbf00"),
            ("Home/Room.tpl", """
                // A room with two lamps.
                /Desk  at 3 -2  scale 2  turn 90  tag Wood
                  Lamp Watts=60 IsLit Label="Read \"me\"" Reach=1.5,2 Shade=amber/50 Side=Right
                    Steps=[1 2 3]
                    Socket={Volts=230}
                    Switch=@Wall/Switch Next=@Wall
                    Burnt=@Wall:Flash(0.5)
                /Wall  inactive
                  Lamp
                  /Switch
                """));

        Assert.Empty(mistakes);
        Assert.Equal("Room(Clone)", room.Name);
        var (desk, wall) = (room.Transform.At("Desk")!, room.Transform.At("Wall")!);
        Assert.Equal((new Vector3(3, -2, 0), 90, "Wood"), (desk.LocalPosition, desk.LocalAngles.Z, desk.Object.Tag));
        var lamp = desk.Object.Get<Lamp>()!;
        Assert.Equal(
            (60, true, "Read \"me\"", new Vector2(1.5f, 2), TextAlign.Right), (lamp.Watts, lamp.IsLit, lamp.Label, lamp.Reach, lamp.Side));
        // amber is #ffbf00, so red is 1, and "/50" sets the opacity to 50 percent.
        Assert.Equal((1, 0.5f), (lamp.Shade.R, lamp.Shade.A));
        Assert.Equal([1, 2, 3], lamp.Steps);
        Assert.Equal(230, lamp.Socket!.Volts);
        // The type of the setting decides what a path yields: Switch receives the object itself,
        // Next the Lamp component on the object named.
        Assert.Same(wall.At("Switch")!.Object, lamp.Switch);
        Assert.Same(wall.Object.Get<Lamp>(), lamp.Next);
        Assert.False(wall.Object.IsActive);
        // Wall is inactive, yet the wired call must reach its lamp: Flash(0.5) adds one entry.
        lamp.Burnt.Invoke();
        Assert.Equal([0.5f], lamp.Next!.Flashes);
    }

    [Fact]
    public async Task A_template_can_be_copied_while_others_are_built_on_it()
    {
        var halls = Enumerable.Range(0, 1000).Select(static i => $"Hall{i}").ToArray();
        var store = WrittenContent.Store(mistakes,
            [("Room.tpl", "/Desk\n  Lamp Next=@Wall\n/Wall\n  Lamp Next=@Desk"),
                .. halls.Select(static hall => (hall + ".tpl", "base Room"))]);
        // Loaded before the task starts, so this thread copies Room while the other builds a
        // thousand halls on it.
        var room = store.Load<SceneObject>("Room")!;

        var reading = Task.Run(() => Array.TrueForAll(halls, hall => IsWhole(store.Load<SceneObject>(hall))));
        while (!reading.IsCompleted)
            Assert.True(IsWhole(room.Copy()));

        Assert.True(await reading);

        // Both lamps must point at each other and be two different ones. A copy taken from a
        // half-changed template, or one whose references lead elsewhere, would break this ring.
        static bool IsWhole(SceneObject? room) =>
            room?.Transform.At("Desk")?.Object.Get<Lamp>() is { Next: { } next } lamp && next.Next == lamp && next != lamp;
    }

    [Fact]
    public void A_template_can_stand_on_another_and_hold_others()
    {
        // Hall changes parts it takes over from Room by naming them with @, and also holds a
        // second Room as Cellar. What it does to its own Lamp and Door must not touch the ones in
        // Cellar.
        var hall = Copy("Hall",
            ("Room.tpl", """
                /Lamp
                  Lamp Watts=40 Label=old
                /Door
                """),
            ("Hall.tpl", """
                base Room
                @Lamp  at 1 0
                  Lamp Watts=100
                @Door gone
                /Cellar = Room  at 0 -5
                  @Lamp
                    Lamp Label=cold
                """));

        Assert.Empty(mistakes);
        // Door is missing because of "gone"; Cellar was added after the parts from Room.
        Assert.Equal(["Lamp", "Cellar"], hall.Transform.Children.Select(child => child.Object.Name));
        var (own, inner) = (hall.Transform.At("Lamp")!.Object.Get<Lamp>()!, hall.Transform.At("Cellar/Lamp")!.Object.Get<Lamp>()!);
        // Watts is overwritten, while Label keeps the value from Room since Hall does not mention
        // it. In Cellar it is the other way round: 40 stays and the label changes.
        Assert.Equal((100, "old"), (own.Watts, own.Label));
        Assert.Equal((40, "cold"), (inner.Watts, inner.Label));
    }

    [Fact]
    public void UI_objects_are_placed_by_corners_and_stretch()
    {
        var panel = Copy("Panel", ("Panel.tpl", """
            size 400 200
            /Corner  anchor top-right  pivot top-right  at -10 -20  size 50 30
            /Bar  anchor 0..1 0  pivot bottom  size 0 40
            /Whole  fill 5
            """));

        Assert.Empty(mistakes);
        var (corner, bar, whole) = (panel.Transform.At("Corner")!, panel.Transform.At("Bar")!, panel.Transform.At("Whole")!);
        // The panel's centre is the origin, so its top right corner is at (200, 100); moved by
        // (-10, -20) that gives (190, 80).
        Assert.Equal(new Vector3(190, 80, 0), corner.LocalPosition);
        // An anchor from 0 to 1 stretches across the panel, and size adds to it: 400 + 0 wide. The
        // bar's pivot rests on the lower edge, 100 below the centre.
        Assert.Equal((new Vector2(400, 40), new Vector3(0, -100, 0)), (bar.Rect!.Size, bar.LocalPosition));
        // "fill 5" leaves 5 free on each side: 400 - 10 by 200 - 10.
        Assert.Equal(new Vector2(390, 190), whole.Rect!.Size);
    }

    [Fact]
    public void Wired_calls_bring_arguments_of_every_kind_and_parts_of_their_own_copy()
    {
        // "@:" means the object the lamp is on. The lamp begins lit, so IsLit being false later
        // proves that Light(no) was called.
        var room = Copy("Room", ("Room.tpl", """
            Lamp IsLit Burnt=[@:Light(no) @:Follow(@Wall) @:Flash(2)]
            /Wall
              Lamp
            """));
        var lamp = room.Get<Lamp>()!;
        lamp.Burnt.Invoke();
        Assert.Empty(mistakes);
        Assert.Empty(Errors);
        Assert.Equal((false, room.Transform.At("Wall")!.Object.Get<Lamp>()), (lamp.IsLit, lamp.Next));
        Assert.Equal([2], lamp.Flashes);
    }

    [Theory]
    [InlineData("Lamp Burnt=@:Light(maybe)", "neither yes nor no")]
    [InlineData("Lanp Watts=1", "there is no component \"Lanp\"; did you mean \"Lamp\"?")]
    [InlineData("Lamp Wats=1", "Lamp has no setting \"Wats\"; did you mean \"Watts\"?")]
    [InlineData("Lamp Watts=much", "Watts: \"much\" is no number")]
    [InlineData("Lamp Side=Up", "Side: \"Up\" is none of")]
    [InlineData("Lamp Switch=@Nobody", "the template has no part \"Nobody\"")]
    [InlineData("Lamp Burnt=@:Explode", "has no operation \"Explode\"")]
    [InlineData("@Nobody at 1 1", "has no part \"Nobody\"")]
    [InlineData("/Child att 1 1", "\"att\" is no way to place an object; did you mean \"at\"?")]
    [InlineData("/Child = Nowhere", "there is no template \"Nowhere\"")]
    [InlineData("Lamp Label=\"open", "a quote has no end")]
    public void A_mistake_is_told_with_its_place_and_the_rest_still_works(string line, string expected)
    {
        var thing = Copy("Odd", ("Odd.tpl", "/First\n" + line + "\n/Last"));

        var mistake = Assert.Single(mistakes);
        Assert.StartsWith("Odd.tpl:2: ", mistake);
        Assert.Contains(expected, mistake);
        Assert.NotNull(thing.Transform.At("Last"));
    }

    [Fact]
    public void A_template_that_holds_itself_is_refused()
    {
        // Without a refusal, building this template would never come to an end.
        var loop = Copy("Loop", ("Loop.tpl", "/Again = Loop"));

        Assert.NotNull(loop);
        Assert.Contains("Loop.tpl:1", Assert.Single(mistakes));
    }
}
