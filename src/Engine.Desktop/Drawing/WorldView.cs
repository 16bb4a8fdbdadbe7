using Microsoft.Xna.Framework.Graphics;

namespace Tavi.Engine.Desktop;

/// <summary>Draws worlds on a graphics device. Belongs to the thread that made it.</summary>
public sealed class WorldView : IWorldView, IDisposable
{
    readonly GraphicsDevice device;
    readonly TextureStore textures;
    readonly PictureTools pictures;
    readonly BatchSender sender;
    readonly GlyphAtlas glyphs;
    readonly List<Renderer> sorted = [];
    readonly List<Camera> cameras = [];
    readonly WeakReference<World?> shown = new(null);

    public WorldView(GraphicsDevice device)
    {
        this.device = device;
        textures = new TextureStore(device);
        pictures = new PictureTools(device, textures);
        sender = new BatchSender(device, textures, pictures);
        Painter.Glyphs = glyphs = new GlyphAtlas(device);
    }

    /// <summary>What cameras without a target of their own draw into; none for the window itself.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>How many textures the graphics devices of this program hold.</summary>
    public static int TextureCount => DeviceTexture.Count;

    /// <summary>Collects the geometry.</summary>
    public Painter Painter { get; } = new();

    public void Draw(World world)
    {
        if (!shown.TryGetTarget(out var before) || before != world)
        {
            // Each world has fonts of its own.
            glyphs.Forget();
            shown.SetTarget(world);
        }
        textures.Step();
        pictures.Step();
        glyphs.Step();
        var hasEffects = FindCameras(world);
        // Effects need the finished picture, which cannot be read from a window.
        var screen = Target;
        if (hasEffects && screen is null)
            screen = pictures.Rent(world.Screen.Width, world.Screen.Height);
        if (cameras.Find(static camera => camera.Target is null) is not { Clears: true })
        {
            Aim(screen);
            pictures.Clear(Color.Black);
        }
        foreach (var camera in cameras)
            Draw(camera, camera.Target ?? screen);
        if (screen is not null && screen != Target)
        {
            pictures.CopyToWindow(screen);
            pictures.Return(screen);
        }
        device.SetRenderTarget(null);
    }

    public void Draw(Camera camera)
    {
        Draw(camera, camera.Target ?? Target);
        device.SetRenderTarget(null);
    }

    public ILoad? Prepare(Texture texture) => textures.Prepare(texture);

    public bool IsFetching => textures.IsFetching;

    public bool Show(Texture texture, Pixels pixels) => TextureStore.Replace(texture, pixels);

    public void Copy(Texture from, RenderTexture to)
    {
        pictures.Copy(from, to);
        device.SetRenderTarget(null);
    }

    /// <summary>Draws the world once more, as it is now, and reads the picture back.</summary>
    public Pixels TakePicture(World world)
    {
        var (before, picture) = (Target, pictures.Rent(world.Screen.Width, world.Screen.Height));
        Target = picture;
        Draw(world);
        // What was not there yet at first sight is there now.
        if (textures.Settle())
            Draw(world);
        Target = before;
        var pixels = Read(picture);
        pictures.Return(picture);
        return pixels;
    }

    /// <summary>Reads back what a texture shows.</summary>
    public Pixels Read(RenderTexture texture)
    {
        var plain = texture;
        if (texture.Depth != ColorDepth.Bytes)
            Copy(texture, plain = pictures.Rent(texture.Width, texture.Height));
        var pixels = new Pixels(texture.Width, texture.Height);
        textures.Target(plain).GetData(pixels.Data);
        if (plain != texture)
            pictures.Return(plain);
        return pixels;
    }

    /// <summary>Sorts the cameras by depth, older ones first. True when the picture of one in the window is worked on afterwards.</summary>
    bool FindCameras(World world)
    {
        cameras.Clear();
        var hasEffects = false;
        for (var i = 0; i < world.Cameras.Count; i++)
        {
            var camera = world.Cameras[i];
            var at = cameras.Count;
            while (at > 0 && cameras[at - 1].Depth > camera.Depth)
                at--;
            cameras.Insert(at, camera);
            hasEffects |= camera.Target is null && NextEffect(camera, 0) >= 0;
        }
        return hasEffects;
    }

    void Draw(Camera camera, RenderTexture? target)
    {
        Aim(target);
        if (camera.Clears)
            pictures.Clear(camera.Background);
        else
            device.Clear(ClearOptions.Stencil, Microsoft.Xna.Framework.Color.Transparent, 0, 0);
        camera.World.Renderers.Sort(camera.Layers, sorted);
        Painter.Begin();
        Painter.PixelsPerUnit = camera.PixelSize.Y / camera.ViewSize.Y;
        Painter.Paint(sorted);
        sender.Send(Painter, camera.View, target);
        if (target is not null && NextEffect(camera, 0) >= 0)
            ApplyEffects(camera, target);
    }

    /// <summary>Lets everything that follows go into a picture, or into the window.</summary>
    void Aim(RenderTexture? target) => device.SetRenderTarget(target is null ? null : textures.Target(target));

    void ApplyEffects(Camera camera, RenderTexture target)
    {
        var (from, to) = (target, pictures.Rent(target.Width, target.Height, target.Depth));
        for (var at = NextEffect(camera, 0); at >= 0; at = NextEffect(camera, at + 1))
        {
            var effect = (ImageEffect)camera.Object.Components[at];
            try
            {
                effect.Draw(pictures, from, to);
                (from, to) = (to, from);
            }
            catch (Exception failure)
            {
                Log.Error($"The image effect failed on {effect}", failure);
            }
        }
        if (from != target)
            pictures.Copy(from, target);
        pictures.Return(from == target ? to : from);
    }

    static int NextEffect(Camera camera, int from)
    {
        var components = camera.Object.Components;
        for (var i = from; i < components.Count; i++)
            if (components[i] is ImageEffect { IsRunning: true, HasEffect: true })
                return i;
        return -1;
    }

    public void Dispose()
    {
        sender.Dispose();
        glyphs.Dispose();
        pictures.Dispose();
        textures.Dispose();
    }
}
