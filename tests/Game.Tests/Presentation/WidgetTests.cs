using System.Numerics;
using Tavi.Engine;
using Tavi.Presentation;

namespace Tavi.Tests.Presentation;

public sealed class WidgetTests : GameTest
{
    [Fact]
    public void Parts_keep_their_distance_in_the_drawing_order()
    {
        var thing = new SceneObject("Thing");
        var sprite = thing.Add<SpriteRenderer>();
        var mask = new SceneObject("Mask", thing.Transform).Add<SpriteMask>();
        var text = new SceneObject("Text", mask.Transform).Add<Text>();
        text.Object.SetActive(false);
        (sprite.Order, mask.FrontOrder, mask.BackOrder, text.Order) = (2, 3, 1, 5);
        var control = thing.Add<SortingOrderControl>();
        foreach (var order in (int[])[100, 10])
            control.SetSortingOrder(order);
        Assert.Equal((12, 13, 11, 15), (sprite.Order, mask.FrontOrder, mask.BackOrder, text.Order));
        control.SetEnabled(false);
        Assert.Equal((false, false, true), (sprite.Enabled, mask.Enabled, text.Enabled));
    }

    [Fact]
    public void What_was_shown_comes_back_step_by_step()
    {
        var thing = new SceneObject("Thing");
        var (shown, hidden) = (thing.Add<SpriteRenderer>(), new SceneObject("Hidden", thing.Transform).Add<SpriteRenderer>());
        hidden.Enabled = false;
        var parts = thing.Add<RendererSwitch>();
        Run();
        parts.Snapshot();
        parts.Show();
        parts.Snapshot();
        Assert.False(parts.Hide("Icon"));
        parts.Hide();
        Assert.Equal((false, false), (shown.Enabled, hidden.Enabled));
        parts.Restore();
        Assert.Equal((true, true), (shown.Enabled, hidden.Enabled));
        parts.Restore();
        Assert.Equal((true, false), (shown.Enabled, hidden.Enabled));
    }

    [Theory]
    [InlineData(400, 100, 200, 50)]
    [InlineData(100, 400, 25, 100)]
    [InlineData(100, 100, 100, 100)]
    [InlineData(0, 100, 0, 0)]
    public void Pictures_fit_their_box_unbent(float width, float height, float expectedWidth, float expectedHeight) =>
        Assert.Equal(new Vector2(expectedWidth, expectedHeight), ImageScalingRatioHold.Fit(new Vector2(width, height), new Vector2(200, 100)));
}
