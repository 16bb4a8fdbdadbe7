/*
 * Checks where elements stand and how large they are once the screen, its uncovered area and their
 * parents have had their say. The constructor builds a main camera and a canvas, and Element hangs
 * new elements into that canvas. Run() lets components do their layout before a test reads
 * positions, which are in world units of 100 pixels with the origin in the middle of the screen.
 */
using System.Numerics;
using Tavi.Engine;
using Tavi.Presentation;
using Tavi.Tests.Storage;
using Tavi.Toolkit;

namespace Tavi.Tests.Presentation;

public sealed class LayoutTests : StorageTest
{
    readonly LayoutRect canvas;

    public LayoutTests()
    {
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag };
        camera.Add<Camera>();
        canvas = new SceneObject("Canvas").Add<LayoutRect>();
        canvas.Object.Add<Canvas>();
    }

    LayoutRect Element(Vector2 size, float y = 0)
    {
        var element = new SceneObject("Element", canvas.Transform).Add<LayoutRect>();
        (element.SizeDelta, element.AnchoredPosition) = (size, new Vector2(0, y));
        return element;
    }

    /// <summary>
    /// The uncovered area runs from x 100 to 1920 and from y 40 to 1080, so its left edge is (100 -
    /// 960) / 100 = -8.6 and its bottom (40 - 540) / 100 = -5. The centre stays that of the whole
    /// screen, and where left and right are both set, left wins.
    /// </summary>
    [Theory]
    [InlineData(ScreenAnchor.AnkerType.Center, 0, 0)]
    [InlineData(ScreenAnchor.AnkerType.LeftTop, -8.6f, 5.4f)]
    [InlineData(ScreenAnchor.AnkerType.RightBottom, 9.6f, -5)]
    [InlineData(ScreenAnchor.AnkerType.Left | ScreenAnchor.AnkerType.Right | ScreenAnchor.AnkerType.Bottom, -8.6f, -5)]
    public void Anchors_keep_to_what_nothing_covers(ScreenAnchor.AnkerType type, float x, float y)
    {
        World.Screen.Resize(1920, 1080, new Rect(100, 40, 1820, 1040));
        var anchor = new SceneObject("Anchor").Add<ScreenAnchor>();
        anchor.ankerType = type;
        Run();
        Assert.True(Vector3.Distance(new Vector3(x, y, 0), anchor.Transform.Position) < 1e-3f, $"{anchor.Transform.Position}");
    }

    /// <summary>
    /// The target is 500 high: 1000 needs a scale of 0.5, while 400 fits and is not enlarged. In
    /// the last case the offset counts too: 400 + 600 = 1000, hence 0.5 again.
    /// </summary>
    [Theory]
    [InlineData(1000, 0, false, 0.5f)]
    [InlineData(400, 0, false, 1)]
    [InlineData(400, 100, true, 1)]
    [InlineData(400, -600, true, 0.5f)]
    public void What_is_too_high_shrinks_until_it_fits(float height, float y, bool isCentred, float expected)
    {
        var element = Element(new Vector2(300, height), y);
        var scaling = element.Object.Add<UIScalingForTargetRect>();
        (scaling.TargetRectTransform, scaling.ScalingRectTransform, scaling.IsTopToBottomCenter) =
            (Element(new Vector2(500)), element, isCentred);
        Run();
        Assert.Equal(expected, element.Transform.LocalScale.Y, 1e-3f);
    }

    [Fact]
    public void An_anchored_thing_stands_in_its_place_when_it_is_first_seen()
    {
        ScreenAnchor? anchor = null;
        // The anchor is born in the middle of a frame, inside another component's OnFrame, and
        // must still be in place when that Run() ends, not a frame later.
        new SceneObject("maker").Add<Maker>().Make = () =>
        {
            anchor = new SceneObject("anchor").Add<ScreenAnchor>();
            anchor.ankerType = ScreenAnchor.AnkerType.Left;
        };
        Run();
        Assert.Equal(-9.6f, anchor!.Transform.Position.X, 1e-3f);
    }

    sealed class Maker : Component
    {
        public Action Make = null!;

        protected override void OnFrame() => Make();
    }

    [Fact]
    public void An_element_takes_over_size_and_place_of_another()
    {
        var (target, element) = (Element(new Vector2(300, 200), 50), Element(new Vector2(10)));
        target.Transform.LocalScale = new Vector3(2);
        Run();
        // Switched off while the component is added, so that its target and flag are set before it
        // first becomes active. No Run() follows, so switching on has to be enough.
        element.Object.SetActive(false);
        var sync = element.Object.Add<SyncWorldRectTransform>();
        (sync.SyncTarget, sync.IsSyncPos) = (target, true);
        element.Object.SetActive(true);
        // The target's scale counts as well: 300 x 200 at scale 2 gives 600 x 400.
        Assert.True(Vector2.Distance(new Vector2(600, 400), element.Size) < 0.01f, $"{element.Size}");
        Assert.True(Vector3.Distance(target.Transform.Position, element.Transform.Position) < 1e-3f);
    }

    [Fact]
    public void A_ground_covers_the_whole_screen_while_its_window_grows_beside_a_notch()
    {
        var folder = Directory.CreateDirectory(Path.Combine(World.Folders.Content, "BuildIn/UI/Prefabs")).FullName;
        // UIManager builds its root and layers from these templates, so they must be mounted
        // before Initialize.
        File.WriteAllText(Path.Combine(folder, "uiRoot.tpl"), "size 1920 1080\nCanvas");
        File.WriteAllText(Path.Combine(folder, "uiLayer.tpl"), "fill\nCanvasGroup");
        World.Assets.Mount(new FolderSource(World.Folders.Content));
        World.Screen.Resize(1920, 1080, new Rect(200, 0, 1720, 1080));
        UIManager.Instance.Initialize();
        UIManager.Instance.SetActiveLayer(UILayerSetting.eLayerID.LAYER_CAMP, true);
        var window =
            new SceneObject("Window", UIManager.Instance.GetLayer(UILayerSetting.eLayerID.LAYER_CAMP)!.Transform).Add<LayoutRect>();
        var ground = new SceneObject("Ground", window.Transform).Add<LayoutRect>();
        ground.Object.Add<RectTransformIgnoreSafeArea>();
        // Starts at 0, where a parent's scale cannot be undone by dividing, and the ground must
        // recover from that by the time the window has its full size.
        foreach (var scale in (float[])[0, 0.5f, 1])
        {
            window.Transform.LocalScale = new Vector3(scale);
            Run();
        }
        Span<Vector3> expected = stackalloc Vector3[4], corners = stackalloc Vector3[4];
        UIManager.Instance.RootRectTransform!.GetWorldCorners(expected);
        ground.GetWorldCorners(corners);
        // Makes sure that the yardstick itself reaches under the notch: the screen's edge is at
        // -9.6, that of the uncovered area at (200 - 960) / 100 = -7.6.
        Assert.Equal(-9.6f, expected[0].X, 1e-3f);
        for (var i = 0; i < 4; i++)
            Assert.True(Vector3.Distance(expected[i], corners[i]) < 1e-3f, $"{expected[i]} {corners[i]}");
    }
}
