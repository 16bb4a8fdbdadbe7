using System.Numerics;
using Tavi.Engine;
using Tavi.Presentation;

namespace Tavi.Tests.Presentation;

public sealed class LayoutTests : GameTest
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

    [Theory]
    [InlineData(1000, 0, false, 0.5f)]
    [InlineData(400, 0, false, 1)]
    [InlineData(400, 100, true, 1)]
    [InlineData(400, -600, true, 0.5f)]
    public void What_is_too_high_shrinks_until_it_fits(float height, float y, bool isCentred, float expected)
    {
        var element = Element(new Vector2(300, height), y);
        var scaling = element.Object.Add<UIScalingForTargetRect>();
        (scaling.TargetRectTransform, scaling.ScalingRectTransform, scaling.IsTopToBottomCenter) = (Element(new Vector2(500)), element, isCentred);
        Run();
        Assert.Equal(expected, element.Transform.LocalScale.Y, 1e-3f);
    }

    [Fact]
    public void An_element_takes_over_size_and_place_of_another()
    {
        var (target, element) = (Element(new Vector2(300, 200), 50), Element(new Vector2(10)));
        target.Transform.LocalScale = new Vector3(2);
        Run();
        element.Object.SetActive(false);
        var sync = element.Object.Add<SyncWorldRectTransform>();
        (sync.SyncTarget, sync.IsSyncPos) = (target, true);
        element.Object.SetActive(true);
        Assert.True(Vector2.Distance(new Vector2(600, 400), element.Size) < 0.01f, $"{element.Size}");
        Assert.True(Vector3.Distance(target.Transform.Position, element.Transform.Position) < 1e-3f);
    }
}
