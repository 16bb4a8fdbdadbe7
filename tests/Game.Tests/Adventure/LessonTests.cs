/*
 * Runs lesson scripts in the whole game, driven by a Journey. One test sends script text straight
 * to the script manager and looks at the holes of the tutorial mask; the other plays up to a real
 * lesson and holds a button down. The test class owns the journey and disposes of it after the
 * test.
 */
using System.Numerics;
using System.Text;
using Tavi.Adventure;
using Tavi.Drive;
using Tavi.Engine;
using Tavi.Presentation;

namespace Tavi.Tests.Adventure;

/// <summary>A script gives a lesson in the running adventure.</summary>
public sealed class LessonTests : IDisposable
{
    readonly Journey journey = new(new JourneyOptions());

    [Fact]
    public void Scripts_number_the_holes_as_they_like_and_leave_nothing_behind()
    {
        journey.Take("scene", "adventure");
        var part = new SceneObject("Part", AdventureManager.Instance.UI!.Transform);
        // This stands for a piece of the interface that brings two holes of its own. Scripts reach
        // it by the number 901, under which it has to be registered before the script runs.
        part.Add<TutorialMaskSettingComponent>().maskProperties =
            [new MaskProperty { maskSpriteID = "TMS_0002" }, new MaskProperty { maskSpriteID = "TMS_0002" }];
        part.Add<UIIDComponent>();
        AdventureManager.Instance.UIIDManager.AddUI(901, part.Get<UIIDComponent>()!);
        Do("""
            CreateTutorialGimmick()
            AddTutorialMask(2)
            SetTutorialMaskActive(false, 5, 5)
            SetTutorialMaskPosition(0, 3, 0, 0, 9, 7)
            LoadTutorialMaskForComponent(901)
            """);
        // The script made two holes and the component brought two more. Number 5, named first, got
        // the first hole and switched it off; the hole that was moved to 3 comes second. The
        // component's holes stay off until they are asked for.
        Assert.Equal([false, true, false, false], Holes().Select(static hole => hole.Object.IsActive));
        Assert.Equal([0, 3, 0, 0], Holes().Select(static hole => (int)MathF.Round(hole.Position.X)));
        Do("SetActiveTutorialMaskForComponent(901, true)");
        Assert.Equal([false, true, true, true], Holes().Select(static hole => hole.Object.IsActive));
        Do("SetUIActive(901, false)");
        Assert.False(part.IsActive);
        // The start of a new scenario undoes what the script did: the gimmick goes and the part
        // that was hidden is shown again.
        AdventureManager.Instance.GetLuaEventController()!.ScenarioInitialize();
        journey.Step(2);
        Assert.Equal((null, true), (journey.World.FindFirst<TutorialGimmick>(), part.IsActive));

        IReadOnlyList<Transform> Holes() => journey.World.FindFirst<TutorialGimmick>()!.MaskPlace.Children;

        // The script is removed as soon as it has run, so what remains afterwards are only its
        // effects.
        static void Do(string source) =>
            ScriptManager.Instance.RemoveScript(
                ScriptManager.Instance.DoStream(new TextAsset("Lesson", Encoding.UTF8.GetBytes(source)), false));
    }

    /// <summary>The touch alone would end the lesson after half a second.</summary>
    [Fact]
    public void However_long_the_button_of_a_lesson_is_pressed_it_does_what_it_says()
    {
        foreach (var step in (string[])["scene adventure", "story 10001040", "stage 5", "tap Button_Option", "tap Button_Break"])
            journey.Take(step.Split(' '));
        journey.Take("text", "My notebook");
        journey.Take("wait", "1");
        // The place is given for a picture 1080 high and is scaled to the height of the window.
        var notebook = new Vector2(106, 100) * journey.World.Screen.Height / 1080;
        journey.World.Input.Point(notebook, pressed: true);
        // This is longer than the half second after which the touch alone would end the lesson, so
        // the button's own action has to win.
        journey.Take("wait", "0.6");
        journey.World.Input.Point(notebook, pressed: false);
        journey.Take("text", "Ormand's tulips");
    }

    public void Dispose() => journey.Dispose();
}
