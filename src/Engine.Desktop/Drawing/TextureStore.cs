using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using StbImageSharp;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Tavi.Engine.Desktop;

/// <summary>
/// Brings textures to the graphics device. Files are decoded on threads of their own; their pixels go over in portions, a few
/// milliseconds a frame, so that no picture freezes while another arrives.
/// </summary>
sealed class TextureStore : IDisposable
{
    const int Decoders = 2;
    const int PixelsAPortion = 256 * 1024;
    static readonly TimeSpan TimeAFrame = TimeSpan.FromMilliseconds(3);

    readonly GraphicsDevice device;
    readonly BlockingCollection<(Texture Texture, PictureFile File, DeviceTexture State)> toDecode = [];
    readonly ConcurrentQueue<Upload> decoded = new();
    readonly Texture2D standIn;
    Upload? current;

    public TextureStore(GraphicsDevice device)
    {
        this.device = device;
        standIn = new Texture2D(device, 1, 1);
        standIn.SetData([new Color(0.62f, 0.58f, 0.66f).Pack()]);
        for (var i = 0; i < Decoders; i++)
            new Thread(Decode) { IsBackground = true, Name = "Picture decoder", Priority = ThreadPriority.BelowNormal }.Start();
    }

    /// <summary>Pixels on their way to the device. Without pixels the file could not be read.</summary>
    sealed record Upload(Texture Texture, DeviceTexture State, Pixels? Pixels)
    {
        public Texture2D? Target;
        public int Row;
    }

    /// <summary>What to draw for a texture; none while its pixels are on their way.</summary>
    public Texture2D? Find(Texture texture) => (texture.Device as DeviceTexture ?? Prepare(texture))?.Shown;

    /// <summary>Begins to fetch a texture's pixels. None for a texture that has none.</summary>
    public DeviceTexture? Prepare(Texture texture)
    {
        if (texture.Device is DeviceTexture known)
            return known;
        var state = new DeviceTexture();
        switch (texture.Device)
        {
            case PictureFile file:
                texture.Device = state;
                toDecode.Add((texture, file, state));
                return state;
            case Pixels pixels:
                texture.Device = state;
                var upload = new Upload(texture, state, pixels);
                if (pixels.Data.Length > PixelsAPortion || !Send(upload))
                    decoded.Enqueue(upload);
                return state;
            default:
                return null;
        }
    }

    /// <summary>The device's side of a texture that is drawn into.</summary>
    public RenderTarget2D Target(RenderTexture texture)
    {
        if (texture.Device is DeviceTexture { Shown: RenderTarget2D known })
            return known;
        var format = texture.Depth == ColorDepth.HalfFloats ? SurfaceFormat.HalfVector4 : SurfaceFormat.Color;
        var target = new RenderTarget2D(
            device, texture.Width, texture.Height, false, format, DepthFormat.Depth24Stencil8, 0, RenderTargetUsage.PreserveContents);
        var state = new DeviceTexture();
        state.Finish(target);
        texture.Device = state;
        return target;
    }

    /// <summary>Sends what has been decoded, for as long as a frame can spare.</summary>
    public void Step()
    {
        if (current is null && decoded.IsEmpty)
            return;
        var begin = Stopwatch.GetTimestamp();
        while ((current is not null || decoded.TryDequeue(out current)) && Stopwatch.GetElapsedTime(begin) < TimeAFrame)
            if (Send(current))
                current = null;
    }

    /// <summary>Sends a portion. True when all is there.</summary>
    bool Send(Upload upload)
    {
        var (texture, state, pixels) = upload;
        if (state.IsDisposed)
        {
            upload.Target?.Dispose();
            return true;
        }
        if (pixels is null)
        {
            state.Finish(standIn, hasFailed: true);
            return true;
        }
        try
        {
            upload.Target ??= new Texture2D(device, pixels.Width, pixels.Height);
            var rows = Math.Min(Math.Max(1, PixelsAPortion / pixels.Width), pixels.Height - upload.Row);
            upload.Target.SetData(0, new Rectangle(0, upload.Row, pixels.Width, rows), pixels.Data, upload.Row * pixels.Width, rows * pixels.Width);
            upload.Row += rows;
            state.Progress = (float)upload.Row / pixels.Height;
            if (upload.Row < pixels.Height)
                return false;
            state.Finish(upload.Target);
        }
        catch (Exception failure)
        {
            Log.Error($"The graphics device does not take the picture {texture.Name}", failure);
            upload.Target?.Dispose();
            state.Finish(standIn, hasFailed: true);
        }
        return true;
    }

    void Decode()
    {
        foreach (var (texture, file, state) in toDecode.GetConsumingEnumerable())
        {
            if (state.IsDisposed)
                continue;
            Pixels? pixels = null;
            try
            {
                var image = ImageResult.FromMemory(file.Data, ColorComponents.RedGreenBlueAlpha);
                pixels = new Pixels(image.Width, image.Height, MemoryMarshal.Cast<byte, uint>(image.Data).ToArray());
                Pixels.Premultiply(pixels.Data);
            }
            catch (Exception failure)
            {
                Log.Error($"The picture {texture.Name} cannot be read", failure);
            }
            decoded.Enqueue(new Upload(texture, state, pixels));
        }
    }

    public void Dispose()
    {
        toDecode.CompleteAdding();
        standIn.Dispose();
    }
}
