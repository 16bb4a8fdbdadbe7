using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests;

/// <summary>A test with a canvas of 1920 × 1080 units, each a pixel of the window, from the bottom left.</summary>
public abstract class CanvasTest : WorldTest
{
    protected SceneObject Canvas { get; }

    protected CanvasTest()
    {
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag };
        camera.Transform.Position = new Vector3(0, 0, -10);
        camera.Add<Camera>();
        Canvas = new SceneObject("Canvas");
        Canvas.Add<LayoutRect>();
        Canvas.Add<Canvas>();
    }

    protected static LayoutRect Box(SceneObject parent, string name, float width, float height)
    {
        var rect = new SceneObject(name, parent.Transform).Add<LayoutRect>();
        rect.SizeDelta = new Vector2(width, height);
        return rect;
    }

    /// <summary>A view of 400 × 400 in the middle, with a content of 400 × 1000.</summary>
    protected (ScrollView Scroll, LayoutRect Content) List()
    {
        var view = Box(Canvas, "View", 400, 400).Object;
        view.Add<Image>();
        var content = Box(view, "Content", 400, 1000);
        var scroll = view.Add<ScrollView>();
        scroll.Content = content;
        return (scroll, content);
    }

    /// <summary>All that is drawn now.</summary>
    protected ArraySegment<Vertex> Paint()
    {
        var (painter, sorted) = (new Painter(), new List<Renderer>());
        World.Renderers.Sort(uint.MaxValue, sorted);
        painter.Begin();
        painter.Paint(sorted);
        return painter.Vertices;
    }
}
