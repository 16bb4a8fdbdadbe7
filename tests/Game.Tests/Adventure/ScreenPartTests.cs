/*
 * Checks how parts of the screen are found and used by their number through `UIIDManager`: clicks
 * on their buttons, their transforms and the frame drawn around them. `Make` builds such a part,
 * and the tests let frames pass before they ask the manager again.
 */
using System.Numerics;
using Tavi.Adventure;
using Tavi.Engine;

namespace Tavi.Tests.Adventure;

public class ScreenPartTests : GameTest
{
    static UIIDManager Parts => AdventureManager.Instance.UIIDManager;

    /// <summary>
    /// The part stays inactive until its ID and companions are set, so that it first wakes with all
    /// of them present.
    /// </summary>
    static UIIDComponent Make(int id, Action<SceneObject>? with = null)
    {
        var part = new SceneObject("Part");
        part.SetActive(false);
        with?.Invoke(part);
        part.Add<UIIDComponent>().ID = id;
        part.SetActive(true);
        return part.Get<UIIDComponent>()!;
    }

    /// <summary>A click lies between two steps of the part; a script's turn comes first.</summary>
    [Fact]
    public void A_script_sees_a_click_once()
    {
        _ = ScriptManager.Instance;
        _ = AdventureManager.Instance;
        // Both parts carry number 3, and the later one answers for it. Once that one is destroyed
        // the number leads nowhere, although the first still exists.
        Make(3);
        var last = Make(3, static part => part.Add<Button>());
        var seen = new List<bool>();
        var script = new ScriptObject();
        script.Initialize();
        script.SetFunction(() => seen.Add(Parts.IsUIButtonClick(3)), "look");
        ScriptManager.Instance.DoScript(
            script, new TextAsset("", "return function() while true do look() coroutine.yield() end end"u8.ToArray()));
        Run();
        last.Object.Get<Button>()!.Click();
        Run(2);
        // One entry for each frame: before the click, right after it, and one frame later, when it
        // has been used up.
        Assert.Equal([false, true, false], seen);
        Parts.SetUIButtonActive(false, 3);
        last.Object.Get<Button>()!.Click();
        Assert.False(Parts.IsUIButtonClick(3));
        last.Object.Destroy();
        Run();
        Assert.Null(Parts.GetUITransform(3));
    }

    [Fact]
    public void A_frame_follows_the_size_of_its_part()
    {
        _ = AdventureManager.Instance;
        var part = Make(4, static part =>
        {
            part.Add<LayoutRect>().SizeDelta = new Vector2(256, 256);
            part.Add<TutorialMaskSettingForRectComponent>();
        });
        var mask = Parts.GetTutorialMaskSettingComponent(4)!;
        mask.CreateMaskObjects();
        // A second call must not add pieces: there are still seven children.
        var places = mask.CreateMaskObjects();
        Run();
        Assert.Equal((7, 7), (places.Count, part.Transform.Children.Count));
        Assert.Equal((new Vector3(64, -64, 0), "TMS_0003"), (places[1].Place.Transform.LocalPosition, places[1].SpriteID));
        Assert.Equal((200, 72), (places[4].Place.Transform.LocalScale.X, places[4].Place.Transform.LocalScale.Y));
        part.Object.Rect!.SizeDelta = new Vector2(456, 256);
        Run();
        // Half the width less 64: 256 / 2 - 64 = 64 before, 456 / 2 - 64 = 164 now.
        Assert.Equal(164, places[0].Place.Transform.LocalPosition.X);
    }
}
