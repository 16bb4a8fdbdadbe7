/*
 * Checks how several cameras share one picture and how a camera draws into a texture. Sprites on
 * the layer Hidden are kept from one camera and given to the other, so the place where a colour
 * turns up tells which camera drew it. Screen.Run hands each test a world, a window and a camera.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests.Drawing;

public sealed class CameraTests(Screen screen) : PictureTest(screen)
{
    const int Hidden = 10;

    [Fact]
    public void Cameras_draw_their_layers_one_over_the_other() => Screen.Run((world, window, camera) =>
    {
        Put(Red, -5);
        Put(Red, 5).Object.Layer = Hidden;
        camera.Layers = ~(1u << Hidden);
        var above = new SceneObject("Above").Add<Camera>();
        above.CopyFrom(camera);
        (above.Clears, above.Depth, above.Layers) = (false, 1, 1u << Hidden);
        above.Transform.Position += new Vector3(5, 0, 0);

        world.Step(1 / 60f);
        var picture = window.TakePicture(world);

        // The second camera stands 5 to the right, so the sprite at 5 appears in the middle, and
        // its own place stays black.
        Same(Red, At(picture, -5, 0));
        Same(Red, At(picture, 0, 0));
        Same(Color.Black, At(picture, 5, 0));
    });

    [Theory]
    [InlineData(ColorDepth.Bytes)]
    [InlineData(ColorDepth.HalfFloats)]
    public void A_camera_draws_at_once_into_a_texture_that_sprites_show(ColorDepth depth) => Screen.Run((world, window, camera) =>
    {
        Put(Blue, -5);
        var work = new SceneObject("Work").Add<Camera>();
        work.CopyFrom(camera);
        (work.Layers, work.Background) = (1u << Hidden, new Color(0, 0, 0, 0.2f));
        using var target = new RenderTexture("Work", Screen.Width, Screen.Height, depth);
        work.Target = target;
        Put(Red, 3, 2).Object.Layer = Hidden;
        work.DrawNow();
        // With its camera gone before the first step, the texture can only hold what DrawNow drew
        // at once.
        work.Object.Destroy();
        using var kept = target.Copy("Kept");
        world.Step(1 / 60f);

        var taken = window.View.Read(target);
        Same(Red, At(taken, 3, 2));
        Same(new Color(0, 0, 0, 0.2f), At(taken, -5, 0));

        // From here on the camera no longer sees the red sprite itself, so red at (3, 2) must come
        // from the copied texture.
        camera.Layers = ~(1u << Hidden);
        var shown = new SceneObject("Picture").Add<SpriteRenderer>();
        (shown.Sprite, shown.Order) = (Sprite.Of(kept) with { PixelsPerUnit = 10 }, 1);
        world.Step(1 / 60f);
        var picture = window.TakePicture(world);
        Same(Red, At(picture, 3, 2));
        // The copy's black has an opacity of 0.2 and lets 1 - 0.2 = 0.8 of the blue through.
        Same(Blue with { B = 0.8f }, At(picture, -5, 0));
    });
}
