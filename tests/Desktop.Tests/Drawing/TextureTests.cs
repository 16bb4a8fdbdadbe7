/*
 * Checks the two ways in which a texture gets its pixels: from file data, through a load that ends
 * while the world is stepped, and from pixels handed over while a sprite already shows it. Both
 * tests run on the shared device's thread and judge the result by the window's picture.
 */
using Tavi.Engine;

namespace Tavi.Tests.Drawing;

public sealed class TextureTests(Screen screen) : PictureTest(screen)
{
    [Fact]
    public void A_file_is_shown_once_its_load_has_ended_and_a_damaged_one_as_a_stand_in() => Screen.Run((world, window, _) =>
    {
        // Larger than one portion, half transparent.
        var pixels = new Pixels(1024, 700);
        Array.Fill(pixels.Data, 0x80000080);
        using var file = new MemoryStream();
        pixels.SavePng(file);
        var good = file.ToArray();
        // Keeps the start of the file with its size, so width and height are known although the
        // pixels are lost.
        var damaged = good[..200];

        var shown = new List<ILoad>();
        foreach (var (data, x) in ((byte[], float)[])[(good, -4), (damaged, 4)])
        {
            var texture = Texture.FromFile("Picture", data);
            Assert.Equal((1024, 700), (texture.Width, texture.Height));
            var renderer = Put(Color.White, x);
            // 1024 pixels become 5.12 units, so the pictures around -4 and 4 do not overlap.
            renderer.Sprite = Sprite.Of(texture) with { PixelsPerUnit = 200 };
            shown.Add(texture.Prepare()!);
        }
        Assert.DoesNotContain(shown, load => load.IsDone);
        Patience.Until(() => shown.TrueForAll(load => load.IsDone), () => world.Step(1 / 60f));

        // A failed load counts as done too, or the wait above would not end.
        Assert.Equal([false, true], shown.Select(load => load.HasFailed));
        var picture = window.TakePicture(world);
        Same(new Color(0.5f, 0, 0), At(picture, -4, 0));
        Assert.NotEqual(Color.Black, At(picture, 4, 0));
    });

    [Fact]
    public void Pixels_can_be_replaced_as_a_movie_does() => Screen.Run((world, window, _) =>
    {
        // Has a texture of its own, since Show would recolour the one that all users of Square
        // share.
        var texture = White(2);
        Put(Color.White).Sprite = Sprite.Of(texture) with { PixelsPerUnit = 1 };
        foreach (var color in (Color[])[Red, Green])
        {
            var pixels = new Pixels(2, 2);
            Array.Fill(pixels.Data, color.Pack());
            texture.Show(pixels);
            world.Step(1 / 60f);
            Same(color, At(window.TakePicture(world), 0, 0));
        }
    });
}
