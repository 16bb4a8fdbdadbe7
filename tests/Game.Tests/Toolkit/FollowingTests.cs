/*
 * Checks the components that tie one object to another: SyncTransform follows a leader,
 * FixWorldScale holds a size against its parent's scale, and UILayer with StretchRectTransform
 * puts a window under its layer and stretches a part to it. Each test hangs its objects below the
 * shared parent, sets their fields and then runs frames before it looks at the result. The parent
 * is new for each case, because xUnit makes an instance per case.
 */
using System.Numerics;
using Tavi.Engine;
using Tavi.Presentation;
using Tavi.Toolkit;

namespace Tavi.Tests.Toolkit;

public sealed class FollowingTests : GameTest
{
    readonly SceneObject parent;

    public FollowingTests() => parent = new SceneObject("Parent");

    /// <summary>
    /// The parent stands at x = 10 and the leader at x = 4, so Local copies the 4 while World needs
    /// 4 - 10 = -6 below the parent. The leader's y of 5 must not come over, as only the x axis is
    /// chosen.
    /// </summary>
    [Theory]
    [InlineData(SyncSpace.None, 0, 0, 0, 1)]
    [InlineData(SyncSpace.Local, 4, 0, 30, 2)]
    [InlineData(SyncSpace.World, 4 - 10, 0, 30, 0.5f)]
    public void A_follower_takes_over_the_axes_that_it_is_told(SyncSpace space, float x, float y, float turn, float scale)
    {
        parent.Transform.Position = new Vector3(10, 0, 0);
        var leader = new SceneObject("Leader").Transform;
        (leader.Position, leader.LocalAngles, leader.LocalScale) = (new Vector3(4, 5, 0), new Vector3(0, 0, 30), new Vector3(2));
        var follower = new SceneObject("Follower", parent.Transform).Add<SyncTransform>();
        (follower.targetTransform, follower.PositionAxes, follower.isUpdateEveryFrame) = (leader, Vector3.UnitX, true);
        (follower.syncTransPosition, follower.syncTransRotation, follower.syncTransScale) = (space, space, space);
        Run();
        Assert.Equal(new Vector3(x, y, 0), follower.Transform.LocalPosition);
        Assert.Equal(turn, follower.Transform.LocalAngles.Z, 1e-3f);
        Assert.Equal(scale, follower.Transform.LocalScale.Y, 1e-3f);
        // A follower outlives its leader: two more frames must pass without a logged error.
        leader.Object.Destroy();
        Run(2);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_size_in_the_world_stays_until_it_is_let_go()
    {
        var thing = new SceneObject("Thing", parent.Transform).Add<FixWorldScale>();
        thing.worldScale = new Vector3(3);
        parent.Transform.LocalScale = new Vector3(2);
        Run();
        // A world size of 3 below a parent of scale 2 needs a local scale of 3 / 2 = 1.5.
        Assert.Equal(1.5f, thing.Transform.LocalScale.X);
        (thing.StopFix, parent.Transform.LocalScale) = (true, Vector3.One);
        Run();
        // If the size were still held, the parent's new scale of 1 would have made this 3.
        Assert.Equal(1.5f, thing.Transform.LocalScale.X);
    }

    [Fact]
    public void Whoever_names_a_layer_fills_it_from_the_beginning()
    {
        World.Assets.Mount(new WrittenContent(("BuildIn/UI/Prefabs/uiRoot.tpl", "size 1920 1080\nCanvas"),
            ("BuildIn/UI/Prefabs/uiLayer.tpl", "size 10 10")));
        new SceneObject("Camera") { Tag = Camera.MainTag }.Add<Camera>();
        UIManager.Instance.Initialize();
        var layer = UIManager.Instance.GetLayer(UILayerSetting.eLayerID.LAYER_TITLE)!;
        layer.SetActive(true);
        var (window, part) = (parent.Add<LayoutRect>(), new SceneObject("Part", parent.Transform).Add<LayoutRect>());
        window.SizeDelta = part.SizeDelta = new Vector2(30);
        part.Object.Add<StretchRectTransform>();
        // The parent sleeps while the layer is added, so that LayerID is set before the component
        // wakes.
        parent.SetActive(false);
        parent.Add<UILayer>().LayerID = UILayerSetting.eLayerID.LAYER_TITLE;
        parent.SetActive(true);
        Run();
        Assert.Equal((layer.Transform, layer.Rect!.Size, layer.Rect.Size), (parent.Transform.Parent, window.Size, part.Size));
    }
}
