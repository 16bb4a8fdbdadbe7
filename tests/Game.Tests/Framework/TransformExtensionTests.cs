using System.Numerics;
using Tavi.Engine;
using Tavi.Framework;

namespace Tavi.Tests.Framework;

public sealed class TransformExtensionTests : IDisposable
{
    readonly World world = new();
    readonly Transform it;

    public TransformExtensionTests() => it = new SceneObject("it").Transform;

    public void Dispose() => world.Dispose();

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{expected} != {actual}");

    [Fact]
    public void Single_axes_and_planes_leave_the_rest_alone()
    {
        it.SetPosition(1, 2, 5);
        it.SetPosition(3, 4);
        it.AddPositionX(1);
        Near(new Vector3(4, 4, 5), it.Position);
        it.SetLocalScale(3, 1, 4);
        it.SetLocalScaleY(2);
        Near(new Vector3(3, 2, 4), it.LocalScale);
        it.ClampPositionX(5, 10);
        it.ClampPosition(new Vector2(0, 0), new Vector2(4.5f, 3));
        Near(new Vector3(4.5f, 3, 5), it.Position);
    }

    [Fact]
    public void Interpolation_stops_at_its_ends()
    {
        it.LerpPosition(new Vector3(1, 2, 3), 1.5f);
        Near(new Vector3(1, 2, 3), it.Position);
        it.LerpPositionX(0, 10, 0.25f);
        Near(new Vector3(2.5f, 2, 3), it.Position);
        it.SmoothStepLocalPositionX(0, 1, 0.25f);
        Near(new Vector3(0.15625f, 2, 3), it.Position);
    }

    [Fact]
    public void Angles_take_the_shorter_way_and_smooth_steps_the_plain_one()
    {
        it.LerpLocalEulerAnglesZ(350, 10, 0.5f);
        Assert.Equal(360, it.LocalAngles.Z);
        it.SmoothStepLocalEulerAnglesZ(350, 10, 0.5f);
        Assert.Equal(180, it.LocalAngles.Z);
    }

    [Fact]
    public void A_world_scale_is_reached_through_the_parents()
    {
        var parent = new SceneObject("parent").Transform;
        parent.SetLocalScale(2, 0, 0);
        it.SetParent(parent, keepWorld: false);
        it.SetLocalScale(1, 1, 0);
        it.SetWorldScale(1, 1, 1);
        Near(new Vector3(0.5f, 1, 1), it.LocalScale);
    }
}
