using Tavi.Engine;
using Tavi.Presentation;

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

        camera.Layers = ~(1u << 10);
        var shown = new SceneObject("Picture").Add<SpriteRenderer>();
        shown.Sprite = Sprite.Of(picture);
        ScreenShotsUtility.FitTextureToScreen(shown, camera);
        world.Step(1 / 60f);
        var again = window.TakePicture(world);
        Same(Red, At(again, -5, 0));
        Same(Green, At(again, 5, 0));
    });
}
