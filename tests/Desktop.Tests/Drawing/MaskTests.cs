/*
 * Checks which parts of a sprite are drawn when masks or a clip limit it. Cut places a square mask
 * and Wide a long strip that heeds masks in a given way; after one step, colours are read at
 * points inside and outside the cut. Black at a point means that nothing was drawn there. The last
 * test needs no mask and uses a renderer of its own with a fixed rectangle.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests.Drawing;

public sealed class MaskTests(Screen screen) : PictureTest(screen)
{
    /// <summary>
    /// The position is set in the world after the mask has its parent, so x and y mean the same
    /// with or without a group.
    /// </summary>
    static SpriteMask Cut(float x, float y = 0, Transform? under = null)
    {
        var mask = new SceneObject("Mask", under).Add<SpriteMask>();
        mask.Sprite = Square;
        mask.Transform.Position = new Vector3(x, y, 0);
        return mask;
    }

    static SpriteRenderer Wide(Color color, MaskInteraction masking, int order = 0, Transform? under = null)
    {
        var renderer = Put(color, order: order, under: under);
        (renderer.Stretched, renderer.Masking) = (new Vector2(16, 2), masking);
        return renderer;
    }

    [Fact]
    public void Masks_are_one_shape_that_shows_or_hides() => Screen.Run((world, window, _) =>
    {
        Wide(Red, MaskInteraction.InsideMasks);
        Wide(Green, MaskInteraction.OutsideMasks).Transform.Position = new Vector3(0, 3, 0);
        Wide(Blue, MaskInteraction.None).Transform.Position = new Vector3(0, -3, 0);
        foreach (var y in (int[])[-3, 0, 3])
        {
            Cut(-4, y);
            // This mask overlaps the one before it, and together they cover -5 to -2. The points
            // -4.5 and -2.5 each lie in only one of them, so both must count.
            Cut(-3, y);
            // A mask that is switched off and one without a sprite cut nothing, which is why x = 4
            // counts as uncut.
            Cut(4, y).Object.SetActive(false);
            Cut(5, y).Sprite = null;
        }

        world.Step(1 / 60f);
        var picture = window.TakePicture(world);

        foreach (var (x, isCut) in ((float, bool)[])[(-6, false), (-4.5f, true), (-2.5f, true), (0, false), (4, false)])
        {
            Same(isCut ? Red : Color.Black, At(picture, x, 0));
            Same(isCut ? Color.Black : Green, At(picture, x, 3));
            Same(Blue, At(picture, x, -3));
        }
    });

    [Fact]
    public void A_range_leaves_out_its_ends() => Screen.Run((world, window, _) =>
    {
        var mask = Cut(0);
        (mask.HasRange, mask.BackOrder, mask.FrontOrder) = (true, 1, 3);
        for (var order = 1; order <= 3; order++)
        {
            var renderer = Put(Red, (order - 2) * 0.6f, order: order);
            (renderer.Stretched, renderer.Masking) = (new Vector2(0.5f, 1), MaskInteraction.OutsideMasks);
        }

        world.Step(1 / 60f);
        var picture = window.TakePicture(world);

        Same(Red, At(picture, -0.6f, 0));
        // Only order 2 lies strictly between 1 and 3 and is cut away; the sprites at both ends
        // stay.
        Same(Color.Black, At(picture, 0, 0));
        Same(Red, At(picture, 0.6f, 0));
    });

    [Fact]
    public void A_mask_in_a_group_cuts_its_parts_and_one_outside_cuts_whole_groups() => Screen.Run((world, window, _) =>
    {
        var (group, other) = (new SceneObject("Group").Add<SortingGroup>(), new SceneObject("Other").Add<SortingGroup>());
        (group.Order, other.Order) = (5, 10);
        Cut(-4, under: group.Transform);
        var outer = Cut(4);
        (outer.HasRange, outer.BackOrder, outer.FrontOrder) = (true, 4, 6);
        Wide(Red, MaskInteraction.OutsideMasks, order: 50, under: group.Transform);
        Wide(Green, MaskInteraction.OutsideMasks, order: 5, under: other.Transform).Transform.Position = new Vector3(0, 1, 0);

        world.Step(1 / 60f);
        var picture = window.TakePicture(world);

        // At this height only the red strip is drawn, as the green one begins at 0. Black at -4
        // comes from the mask within the group, black at 4 from the one outside.
        foreach (var (x, color) in ((float, Color)[])[(-4, Color.Black), (0, Red), (4, Color.Black)])
            Same(color, At(picture, x, -0.5f));
        foreach (var x in (float[])[-4, 0, 4])
            Same(Green, At(picture, x, 1.5f));
    });

    [Fact]
    public void The_cut_off_leaves_out_what_is_too_transparent() => Screen.Run((world, window, _) =>
    {
        // The opacities are 0x40 / 255, about 0.25, and 0xC0 / 255, about 0.75. At half a pixel
        // per unit the mask is four units wide, with the fainter half on the left.
        var half = new Pixels(2, 1, [0x40404040, 0xC0C0C0C0]);
        var sprite = Sprite.Of(Texture.FromPixels("Half", half)) with { PixelsPerUnit = 0.5f };
        for (var i = 0; i < 2; i++)
        {
            var mask = Cut(0, 3 - 4 * i);
            (mask.Sprite, mask.Cutoff) = (sprite, 0.5f * i);
            Wide(Red, MaskInteraction.InsideMasks).Transform.Position = new Vector3(0, 3 - 4 * i, 0);
        }

        world.Step(1 / 60f);
        var picture = window.TakePicture(world);

        Same(Red, At(picture, -1.7f, 3));
        Same(Red, At(picture, 1.7f, 3));
        Same(Color.Black, At(picture, -1.7f, -1));
        Same(Red, At(picture, 1.7f, -1));
    });

    [Fact]
    public void A_clip_shows_only_its_rectangle() => Screen.Run((world, window, _) =>
    {
        var clipped = new SceneObject("Clipped").Add<Clipped>();
        // The rectangle starts at (-1, -2) and is 3 wide and 2.5 high, so it ends at (2, 0.5). The
        // points below lie 0.1 to either side of its edges.
        clipped.Area = new Rect(-1, -2, 3, 2.5f);
        world.Step(1 / 60f);
        var picture = window.TakePicture(world);

        foreach (var (x, y, isSeen) in ((float, float, bool)[])[
            (-0.9f, -1.9f, true), (1.9f, 0.4f, true), (-1.1f, 0, false), (2.1f, 0, false), (0, 0.6f, false), (0, -2.1f, false)])
            Same(isSeen ? Color.White : Color.Black, At(picture, x, y));
    });

    sealed class Clipped : Renderer
    {
        public Rect Area;

        protected override Rect? Clip => Area;

        /// <summary>
        /// Paints far beyond the rectangle on purpose, so that only Clip can be what limits the
        /// picture.
        /// </summary>
        protected override void Paint(Painter painter) =>
            painter.Quad(Square.Texture, Transform.ToWorld, new Vector2(-8), new Vector2(8), Square.Area, Color);
    }
}
