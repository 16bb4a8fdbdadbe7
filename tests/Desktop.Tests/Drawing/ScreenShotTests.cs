/*
 * Draws small scenes on the shared device and checks single pixels of two effects: a picture taken
 * of one layer alone, and the blur of the Background layer. Each test runs whole inside Screen.Run
 * and steps the world before it takes the window's picture. Places are in world units, which At
 * turns into pixels.
 */
using System.Numerics;
using Tavi.Engine;
using Tavi.Presentation;
using Tavi.Toolkit;

namespace Tavi.Tests.Drawing;

public sealed class ScreenShotTests(Screen screen) : PictureTest(screen)
{
    [Fact]
    public void One_layer_becomes_a_picture_that_covers_the_same_place() => Screen.Run((world, window, camera) =>
    {
        Put(Red, -5).Object.Layer = 10;
        Put(Green, 5);

        using var picture = ScreenShotsUtility.CreateScreenShots(camera, 10);

        var taken = window.View.Read(picture);
        Same(Red, At(taken, -5, 0));
        Same(default, At(taken, 5, 0));

        // Hides the red square itself, so that red at -5 can only come from the picture.
        camera.Layers = ~(1u << 10);
        var shown = new SceneObject("Picture").Add<SpriteRenderer>();
        shown.Sprite = Sprite.Of(picture);
        ScreenShotsUtility.FitTextureToScreen(shown, camera);
        world.Step(1 / 60f);
        var again = window.TakePicture(world);
        Same(Red, At(again, -5, 0));
        Same(Green, At(again, 5, 0));
    });

    [Fact]
    public void What_is_far_away_is_out_of_focus() => Screen.Run((world, window, _) =>
    {
        foreach (var (color, x) in ((Color, float)[])[(Red, -10), (Green, 10)])
        {
            var half = Put(color, x);
            // Each half becomes 20 units wide, so the two meet at x = 0, where the blur must mix
            // them.
            half.Transform.LocalScale = new Vector3(10);
            half.Object.Layer = LayerName.NumberOf("Background");
        }
        var distance = Put(Color.White, order: 1);
        distance.Sprite = null;
        distance.Object.Add<BGScript>();
        Put(Blue, 0, 3, order: 2);

        for (var i = 0; i < 10; i++)
            world.Step(1 / 60f);

        var seen = window.TakePicture(world);
        Same(Red, At(seen, -4, 0));
        Same(Green, At(seen, 4, 0));
        Same(new Color(0.5f, 0.5f, 0), At(seen, 0, 0), 0.2f);
        // One pixel inside the square's edge at x = 1, so a blurred square would fail here.
        Same(Blue, At(seen, 0.9f, 3));
    });
}
