/*
 * Checks which sprite covers which, alone and in groups, by reading the colour where they overlap.
 * A group takes one place among its neighbours by its own order, and its parts are sorted only
 * among themselves.
 */
using Tavi.Engine;

namespace Tavi.Tests.Drawing;

public sealed class OrderTests(Screen screen) : PictureTest(screen)
{
    [Fact]
    public void A_higher_order_covers_a_lower_one_and_a_group_stands_in_one_place() => Screen.Run((world, window, _) =>
    {
        // The higher order is put first, so drawing in the order of creation would wrongly show
        // green.
        Put(Red, -5, order: 2);
        Put(Green, -5, order: 1);
        // The group's parts have high orders of their own, but the group stands behind.
        var group = new SceneObject("Group").Add<SortingGroup>();
        group.Order = 0;
        Put(Green, 5, order: 100, under: group.Transform);
        Put(Blue, 5, order: 1);

        world.Step(1 / 60f);
        var picture = window.TakePicture(world);

        Same(Red, At(picture, -5, 0));
        Same(Blue, At(picture, 5, 0));
        Same(Color.Black, At(picture, 0, 0));
    });

    [Fact]
    public void A_group_fades_as_one_picture() => Screen.Run((world, window, _) =>
    {
        Put(Red, 1);
        for (var x = 0; x <= 5; x += 5)
        {
            // The group at 0 is half opaque and the one at 5 wholly transparent.
            var group = new SceneObject("Group").Add<SortingGroup>();
            (group.Order, group.Opacity) = (1, x == 0 ? 0.5f : 0);
            Put(Green, x, under: group.Transform);
            Put(Blue, x, order: 1, under: group.Transform);
        }
        // Stands in front of the groups and must keep its full colour.
        Put(Green, 1, 1.5f, order: 2);

        world.Step(1 / 60f);
        var picture = window.TakePicture(world);

        // Blue covers green within the group before the whole is faded, so half blue meets half of
        // the red behind it. Fading each part alone would let a quarter of green through.
        Same(new Color(0.5f, 0, 0.5f), At(picture, 0.5f, 0)); // nothing green shines through
        Same(new Color(0, 0, 0.5f), At(picture, -0.5f, 0));
        Same(Red, At(picture, 1.5f, 0));
        Same(Green, At(picture, 1, 1.5f));
        Same(Color.Black, At(picture, 5, 0));
    });
}
