/*
 * Checks the arithmetic of places, angles and scales through a hierarchy, and of rectangles
 * anchored to their parents. Each test sets local values and compares the resulting world values,
 * or sets a world value and reads back the local one. Expected numbers are worked out by hand, and
 * vectors that pass through rotations are compared with a small tolerance by Near.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests.Scene;

public class TransformTests : WorldTest
{
    static Transform Make(Transform? parent = null) => new SceneObject("t", parent).Transform;

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{expected} != {actual}");

    [Fact]
    public void A_place_in_the_world_follows_the_parents()
    {
        var parent = Make();
        var child = Make(parent);
        child.LocalPosition = new Vector3(1, 0, 0);
        Near(new Vector3(1, 0, 0), child.Position);
        parent.LocalPosition = new Vector3(0, 5, 0);
        parent.LocalScale = new Vector3(2, 2, 1);
        parent.LocalAngles = new Vector3(0, 0, 90);
        // Scale comes first, then rotation, then position: (1,0,0) becomes (2,0,0), turns by 90
        // degrees to (0,2,0) and moves to (0,7,0).
        Near(new Vector3(0, 7, 0), child.Position);
        Near(new Vector3(0, 0, 90), child.WorldAngles);
        Near(new Vector3(2, 2, 1), child.WorldScale);
        Near(new Vector3(-1, 0, 0), child.Up);
        child.Position = Vector3.Zero;
        // The same path backwards: (0,-5,0) from the parent, turned back to (-5,0,0) and halved by
        // the scale to -2.5.
        Near(new Vector3(-2.5f, 0, 0), child.LocalPosition);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_parent_keeps_the_place_in_the_world_or_the_local_one(bool keepWorld)
    {
        // The negative scale mirrors the parent, so keeping the child's world angle takes more
        // than subtracting the parent's 30 degrees.
        var parent = Make();
        (parent.LocalPosition, parent.LocalScale, parent.LocalAngles) =
            (new Vector3(3, 0, 0), new Vector3(-2, 2, 1), new Vector3(0, 0, 30));
        var child = Make();
        (child.LocalPosition, child.LocalAngles) = (new Vector3(1, 2, 0), new Vector3(0, 0, 45));
        child.SetParent(parent, keepWorld);
        if (keepWorld)
        {
            Near(new Vector3(1, 2, 0), child.Position);
            Near(new Vector3(0, 0, 45), child.WorldAngles);
        }
        else
            Near(new Vector3(1, 2, 0), child.LocalPosition);
    }

    /// <summary>
    /// With x at 90 the other two angles turn about the same axis, so many pairs give one rotation.
    /// The way back must then choose y as 0 and leave all 40 in z.
    /// </summary>
    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(-80, 170, -30)]
    [InlineData(90, 0, 40)]
    public void Angles_survive_the_way_through_a_rotation(float x, float y, float z) =>
        Near(new Vector3(x, y, z), Angles.FromRotation(Angles.ToRotation(new Vector3(x, y, z))));

    [Fact]
    public void Rectangles_follow_their_anchors()
    {
        var outer = new SceneObject("outer").Add<LayoutRect>();
        outer.SizeDelta = new Vector2(200, 100);
        var inner = new SceneObject("inner", outer.Transform).Add<LayoutRect>();
        inner.Stretch(10);
        // Ten units are taken off at each side: 200 - 20 by 100 - 20.
        Assert.Equal(new Vector2(180, 80), inner.Size);
        var corner = new SceneObject("corner", inner.Transform).Add<LayoutRect>();
        (corner.AnchorMin, corner.AnchorMax, corner.Pivot) = (Vector2.One, Vector2.One, Vector2.One);
        corner.AnchoredPosition = new Vector2(-5, -5);
        // The top right of the inner rectangle is at (90,40), half its size from the centre; the
        // offset of -5 leads to (85,35).
        Near(new Vector3(85, 35, 0), corner.Transform.Position);
        outer.SizeDelta = new Vector2(400, 100);
        // The inner rectangle is now 380 wide, so its right edge moves from 90 to 190 and takes
        // the corner along.
        Near(new Vector3(185, 35, 0), corner.Transform.Position);
        corner.Transform.Position = Vector3.Zero;
        // Setting the world position rewrites the offset from the anchor, which is at (190,40).
        Assert.Equal(new Vector2(-190, -40), corner.AnchoredPosition);
        // With its pivot at the top right, the rectangle lies to the lower left of zero. The depth
        // of 9 plays no part.
        Assert.True(corner.Contains(new Vector3(-1, -1, 9)));
        Assert.False(corner.Contains(new Vector3(1, 1, 9)));
    }

    [Fact]
    public void A_rectangle_keeps_its_place_under_a_parent_of_another_size()
    {
        var (large, small) = (new SceneObject("large").Add<LayoutRect>(), new SceneObject("small").Add<LayoutRect>());
        (large.SizeDelta, small.SizeDelta) = (new Vector2(400), new Vector2(200));
        var moved = new SceneObject("moved", large.Transform).Add<LayoutRect>();
        (moved.AnchorMin, moved.AnchorMax, moved.AnchoredPosition) = (Vector2.Zero, Vector2.Zero, new Vector2(200));
        moved.Transform.SetParent(small.Transform);
        // 200 from the bottom left of the large parent is its centre. Under the small parent that
        // corner is at -100 instead of -200, so the offset has to change for the place to stay.
        Near(Vector3.Zero, moved.Transform.Position);
    }
}
