/*
 * Checks the effects that change a camera's whole picture and the materials that change a single
 * sprite. Make builds a material from keys and values; Look hangs one Copying effect per material
 * on the camera, steps the world once and takes the picture. Effects stay on the camera between
 * calls of Look, so a later picture in the same test still runs through the earlier ones.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests.Drawing;

public sealed class EffectTests(Screen screen) : PictureTest(screen)
{
    sealed class Copying : ImageEffect
    {
        public Material? Material;

        public override bool HasEffect => Material is not null;

        /// <summary>
        /// The effect is nothing but a copy through the material, so what changes in the picture is
        /// the material's doing.
        /// </summary>
        public override void Draw(IPictures pictures, RenderTexture from, RenderTexture to) => pictures.Copy(from, to, Material);
    }

    /// <summary>
    /// The values come as plain objects, and their type at run time picks the fitting overload of
    /// Set.
    /// </summary>
    static Material Make(string kind, params (string Key, object Value)[] values)
    {
        var material = new Material(kind, kind);
        foreach (var (key, value) in values)
            switch (value)
            {
                case Color color: material.Set(key, color); break;
                case Vector2 place: material.Set(key, place); break;
                case float number: material.Set(key, number); break;
                case float[] numbers: material.Set(key, numbers); break;
                case Texture texture: material.Set(key, texture); break;
            }
        return material;
    }

    static Pixels Look(World world, Engine.Desktop.DesktopWindow window, Camera camera, params Material[] effects)
    {
        foreach (var material in effects)
            camera.Object.Add<Copying>().Material = material;
        world.Step(1 / 60f);
        return window.TakePicture(world);
    }

    [Fact]
    public void Effects_of_one_camera_run_in_order() => Screen.Run((world, window, camera) =>
    {
        camera.Background = Red;
        var half = Make(MaterialKinds.Tint, ("_OutColor", Blue.WithAlpha(0.5f)));
        var full = Make(MaterialKinds.Tint, ("_OutColor", Green));
        // Green covers the red background and half of blue goes over it, which gives (0, 0.5,
        // 0.5). In the other order the picture would be plain green.
        Same(new Color(0, 0.5f, 0.5f), At(Look(world, window, camera, full, half), 0, 0));
        // This adds a third effect behind the two from before, and being opaque it hides them.
        Same(Green, At(Look(world, window, camera, full), 0, 0));
    });

    [Fact]
    public void A_blur_softens_an_edge_and_keeps_the_brightness() => Screen.Run((world, window, camera) =>
    {
        // Eight wide around 4, the white reaches from 0 to 8 and has its left edge in the middle
        // of the picture.
        Put(Color.White, 4).Stretched = new Vector2(8, 9);
        var picture = Look(world, window, camera, Make(MaterialKinds.Blur, ("_GaussWeight", new[] { 0.1f, 0.2f, 0.4f, 0.2f, 0.1f })));
        Same(Color.Black, At(picture, -3, 0));
        Same(Color.White, At(picture, 3, 0));
        // The pixel just left of the edge has two white neighbours on its right: 0.2 + 0.1 = 0.3.
        // The one on the other side adds its own weight, 0.4 + 0.2 + 0.1 = 0.7. The weights sum to
        // 1, so even areas keep their brightness.
        Same(new Color(0.3f, 0.3f, 0.3f), At(picture, -0.1f, 0));
        Same(new Color(0.7f, 0.7f, 0.7f), At(picture, 0, 0));
    });

    [Fact]
    public void A_wave_bends_the_picture_only_where_its_ring_is() => Screen.Run((world, window, camera) =>
    {
        for (var x = -8; x <= 8; x += 2)
            Put(Color.White, x).Stretched = new Vector2(1, 9);
        var before = Look(world, window, camera);
        var material = Make(MaterialKinds.Wave, ("_Center", new Vector2(0.5f)), ("_PlayTime", 0.5f), ("_Speed", 0.4f));
        var during = Look(world, window, camera, material);
        Assert.NotEqual(before.Data, during.Data);
        Same(At(before, 0, 0), At(during, 0, 0), 0.05f);
        // So late, the ring has long left the picture. The effect is still on the camera, yet each
        // byte must be as before.
        material.Set("_PlayTime", float.MaxValue / 2);
        Assert.Equal(before.Data, Look(world, window, camera).Data);
    });

    [Fact]
    public void A_mask_leaves_the_light_where_its_texture_is_opaque() => Screen.Run((world, window, camera) =>
    {
        camera.Background = Color.White;
        // The left pixel is transparent and the right one opaque black, so it is the opacity and
        // not the colour that keeps the light. On the left 1 - 0.6 = 0.4 of it remains.
        var halves = Texture.FromPixels("Halves", new Pixels(2, 1, [0, 0xFF000000]));
        var picture = Look(world, window, camera, Make(MaterialKinds.Mask, ("_MaskTex", halves), ("_Dark", 0.6f)));
        Same(new Color(0.4f, 0.4f, 0.4f), At(picture, -7, 0));
        Same(Color.White, At(picture, 7, 0));
    });

    [Fact]
    public void Materials_change_how_a_sprite_is_drawn() => Screen.Run((world, window, camera) =>
    {
        Put(Red, -5).Material = Make(MaterialKinds.Tint, ("_OutColor", Blue.WithAlpha(0.25f)));
        Put(Red).Material = Make(MaterialKinds.Outline, ("_OutColor", Green), ("_Width", 0.5f));
        var scrolled = Put(Color.White, 5);
        var four = Texture.FromPixels("Four", new Pixels(2, 2, [0xFF0000FF, 0xFF00FF00, 0xFFFF0000, 0xFFFFFFFF]));
        scrolled.Sprite = Sprite.Of(four) with { PixelsPerUnit = 1 };
        // A shift of 1.5 widths and one whole height comes to half a width, as the texture
        // repeats. The upper two pixels change places, with green now left of red.
        scrolled.Material = Make(MaterialKinds.Scroll, ("_MainTex", new Vector2(1.5f, -1)));
        // A kind that nobody knows must still draw the sprite in its usual way.
        Put(Red, 0, 3).Material = Make("Unheard of");

        var picture = Look(world, window, camera);

        Same(new Color(0.75f, 0, 0.25f), At(picture, -5, 0));
        // The square ends at 1 and its outline of 0.5 at 1.5, so 1.3 lies within the outline and
        // 1.7 outside.
        Same(Green, At(picture, 1.3f, 0));
        Same(Color.Black, At(picture, 1.7f, 0));
        Same(Red, At(picture, 0, 3));
        Same(Green, At(picture, 4.55f, 0.55f), 0.1f);
        Same(Red, At(picture, 5.55f, 0.55f), 0.1f);
    });
}
