/*
 * Checks that the camera converts places between the world, the picture (0 to 1 each way) and
 * pixels, there and back. A first round uses known points in a window of 1920 by 1080; a second
 * turns the camera, makes the window square and tests the way back again.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests.Rendering;

public sealed class CameraTests : WorldTest
{
    [Fact]
    public void Places_convert_between_world_picture_and_pixels()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = new Vector3(1, 2, -10);
        World.Screen.Resize(1920, 1080);

        // The view is 19.2 by 10.8 units, so its edges lie 9.6 and 5.4 from the camera at (1, 2).
        // The three points are the centre, the lower left corner, which is (0, 0), and the middle
        // of the right edge.
        foreach (var (world, viewport) in ((Vector3, Vector2)[])[
            (new Vector3(1, 2, 0), new Vector2(0.5f)), (new Vector3(1 - 9.6f, 2 - 5.4f, 0), Vector2.Zero),
            (new Vector3(1 + 9.6f, 2, 0), new Vector2(1, 0.5f))])
        {
            // Another depth must not change where the point appears. The ways back below give a
            // place with Z = 0.
            Near(viewport, camera.WorldToViewport(world with { Z = 7 }));
            Near(viewport * new Vector2(1920, 1080), camera.WorldToScreen(world));
            Assert.True(Vector3.Distance(world, camera.ViewportToWorld(viewport)) < 1e-4f);
            Assert.True(Vector3.Distance(world, camera.ScreenToWorld(viewport * new Vector2(1920, 1080))) < 1e-4f);
        }

        // A turned camera still finds its way back, and another window shape changes what it sees, not how high.
        camera.Transform.LocalAngles = new Vector3(0, 0, 30);
        World.Screen.Resize(1000, 1000);
        // The height stays 10.8, and the width shrinks from 19.2 to match the square window.
        Assert.Equal(new Vector2(10.8f), camera.ViewSize);
        var pixel = new Vector2(123, 456);
        Assert.True(Vector2.Distance(pixel, camera.WorldToScreen(camera.ScreenToWorld(pixel))) < 0.01f);
    }

    static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"Expected {expected}, was {actual}");
}
