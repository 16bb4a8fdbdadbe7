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
        Assert.Equal([false, true, false, false], Holes().Select(static hole => hole.Object.IsActive));
        Assert.Equal([0, 3, 0, 0], Holes().Select(static hole => (int)MathF.Round(hole.Position.X)));
        Do("SetActiveTutorialMaskForComponent(901, true)");
        Assert.Equal([false, true, true, true], Holes().Select(static hole => hole.Object.IsActive));
        Do("SetUIActive(901, false)");
        Assert.False(part.IsActive);
        AdventureManager.Instance.GetLuaEventController()!.ScenarioInitialize();
        journey.Step(2);
        Assert.Equal((null, true), (journey.World.FindFirst<TutorialGimmick>(), part.IsActive));

        IReadOnlyList<Transform> Holes() => journey.World.FindFirst<TutorialGimmick>()!.MaskPlace.Children;

        static void Do(string source) =>
            ScriptManager.Instance.RemoveScript(
                ScriptManager.Instance.DoStream(new TextAsset("Lesson", Encoding.UTF8.GetBytes(source)), false));
    }

    public void Dispose() => journey.Dispose();
}
