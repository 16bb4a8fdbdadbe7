/*
 * Checks how rectangles, rows, grids, images and masks on a canvas are placed and drawn. The tests
 * build a small tree with Box, let frames pass with Run, and compare sizes, local positions or the
 * corners that Paint hands back with numbers worked out by hand. Rectangles count in canvas units,
 * a hundred of which make one unit of the world. Where a test compares before it calls Run, the
 * result has to be there without a frame.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests;

public sealed class LayoutTests : CanvasTest
{
    static Vector2 At(LayoutRect rect) => new(rect.Transform.LocalPosition.X, rect.Transform.LocalPosition.Y);

    [Fact]
    public void An_element_stands_in_the_world_as_soon_as_it_is_made()
    {
        var icon = Box(Canvas, "Icon", 100, 100);
        icon.AnchorMin = icon.AnchorMax = Vector2.One;
        // The canvas is 1920 × 1080 units, so its upper right corner lies 960 and 540 from the
        // middle, or 9.6 and 5.4 in the world.
        Assert.Equal(9.6f, icon.Transform.Position.X, 3);
        Assert.Equal(5.4f, icon.Transform.Position.Y, 3);
    }

    /// <summary>In a square window the view is 1920 × 1920 units.</summary>
    [Fact]
    public void A_canvas_within_another_grows_by_itself()
    {
        var part = Box(Canvas, "Part", 100, 100).Object;
        part.Add<Canvas>().Grows = 1.5f;
        World.Screen.Resize(1000, 1000);
        Camera.Main!.HalfHeight = 9.6f;
        Run(2);
        // The inner canvas is drawn 1.5 times as large and has to fill the same view, so it lays
        // out in 1920 / 1.5 = 1280 units.
        Assert.Equal((1280, 1.5f), (MathF.Round(part.Rect!.Size.X), MathF.Round(part.Transform.LocalScale.X, 3)));
    }

    [Fact]
    public void A_row_passes_over_hidden_and_ignored_children_and_can_be_asked_at_once()
    {
        var row = Box(Canvas, "Row", 1000, 100).Object.Add<Row>();
        (row.Gap, row.Lean, row.Padding) = (10, new Vector2(0, 0.5f), new Vector4(20, 0, 0, 0));
        var first = Box(row.Object, "First", 100, 50);
        Box(row.Object, "Hidden", 100, 50).Object.SetActive(false);
        var free = Box(row.Object, "Free", 100, 50);
        free.Object.Add<LayoutIgnored>();
        var last = Box(row.Object, "Last", 200, 50);

        row.Arrange();
        // The row begins at -500, and the padding of 20 and half the child's width lead to -430.
        // The next one follows after 50 + 10 + 100, at -270. The hidden and the ignored child take
        // up neither width nor gap.
        Assert.Equal(new Vector2(-430, 0), At(first));
        Assert.Equal(new Vector2(-270, 0), At(last));
        Assert.Equal(Vector2.Zero, At(free));

        // A child that slides is not pulled back until the layout is switched off and on.
        last.Transform.LocalPosition = Vector3.Zero;
        Run(2);
        Assert.Equal(Vector2.Zero, At(last));
        row.Object.SetActive(false);
        row.Object.SetActive(true);
        Run();
        Assert.Equal(new Vector2(-270, 0), At(last));
    }

    [Fact]
    public void Lists_within_lists_are_right_in_the_frame_in_which_they_are_filled()
    {
        var list = Box(Canvas, "List", 400, 0).Object.Add<Row>();
        (list.Stands, list.Fits) = (true, "y");
        var shelf = Box(list.Object, "Shelf", 400, 0).Object.Add<Grid>();
        (shelf.Cell, shelf.Columns, shelf.Fits) = (new Vector2(100), 3, "y");
        Run();
        for (var i = 0; i < 7; i++)
            Box(shelf.Object, "Card", 10, 10);
        Run();
        // Seven cards in three columns make three rows of 100. The grid must have its height
        // before the list around it is measured, all within the one frame.
        Assert.Equal(300, list.Object.Rect!.Size.Y);
        Assert.Equal(new Vector2(100), shelf.Transform.Children[6].Object.Rect!.Size);
    }

    [Theory]
    [InlineData(ImageFill.FromLeft, 0.25f, -50, -25, 1)]
    [InlineData(ImageFill.Clockwise, 0.25f, 0, 50, 2)]
    [InlineData(ImageFill.Anticlockwise, 0.5f, -50, 0, 3)]
    [InlineData(ImageFill.Clockwise, 0, 0, 0, 0)]
    public void An_image_is_filled_in_part(ImageFill fill, float amount, float left, float right, int pieces)
    {
        var image = Box(Canvas, "Gauge", 100, 100).Object.Add<Image>();
        (image.Fill, image.FillAmount) = (fill, amount);
        Run();
        var drawn = Paint();
        // A piece has four corners. A quarter turn clockwise starts at the top and covers the
        // right half's upper part, so x runs from 0 to 50; an amount of zero draws nothing at all.
        Assert.Equal(pieces * 4, drawn.Count);
        if (pieces > 0)
        {
            Assert.Equal(left / 100, drawn.Min(static corner => corner.Position.X), 4);
            Assert.Equal(right / 100, drawn.Max(static corner => corner.Position.X), 4);
        }
    }

    [Fact]
    public void A_mask_keeps_its_shape_while_what_it_cuts_fades()
    {
        new SceneObject("Mask").Add<SpriteMask>().Sprite = Sprite.Of(Texture.FromPixels("Shape", new Pixels(1, 1)));
        Box(Canvas, "Picture", 10, 10).Object.Add<Image>().Masking = MaskInteraction.InsideMasks;
        Canvas.Add<CanvasGroup>().Alpha = 0.4f;
        Run();
        // The mask is drawn first and in full white, as it stands outside the canvas whose group
        // fades the picture to 0.4.
        Assert.Equal([Color.White.Pack(), Color.White.WithAlpha(0.4f).Pack()], Paint().Chunk(4).Select(static quad => quad[0].Color));
    }

    [Fact]
    public void A_resting_screen_takes_no_memory()
    {
        var (_, content) = List();
        content.Object.Add<Row>();
        for (var i = 0; i < 20; i++)
            Box(content.Object, "Line", 100, 20).Object.Add<Image>().Object.Add<Button>();
        Run(30);
        // The thirty frames before let the layout settle, so that only what a frame costs at rest
        // is counted.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(10);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
