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
    /// <summary>Sizes that are kept of a picture file: its own, a half, a quarter.</summary>
    public const int Levels = 3;

    static readonly int Decoders = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);
    const int PixelsAPortion = 256 * 1024;
    static readonly TimeSpan TimeAFrame = TimeSpan.FromMilliseconds(3);

    readonly GraphicsDevice device;
    readonly BlockingCollection<(Texture Texture, PictureFile File, DeviceTexture State)> toDecode = [];
    readonly ConcurrentQueue<Upload> decoded = new();
    readonly Texture2D standIn;
    Upload? current;
    int onTheirWay;

    public TextureStore(GraphicsDevice device)
    {
        this.device = device;
        standIn = new Texture2D(device, 1, 1);
        standIn.SetData([new Color(0.62f, 0.58f, 0.66f).Pack()]);
        for (var i = 0; i < Decoders; i++)
            new Thread(Decode) { IsBackground = true, Name = "Picture decoder", Priority = ThreadPriority.BelowNormal }.Start();
    }

    /// <summary>
    /// Pixels on their way to the device, each level half as large as the one before. Without any the file could not be read.
    /// </summary>
    sealed record Upload(Texture Texture, DeviceTexture State, params Pixels[] Levels)
    {
        public Texture2D? Target;
        public int Level, Row;
    }

    /// <summary>Some texture that was asked for is not there yet.</summary>
    public bool IsFetching => Volatile.Read(ref onTheirWay) > 0;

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
                Interlocked.Increment(ref onTheirWay);
                toDecode.Add((texture, file, state));
                return state;
            case Pixels pixels:
                texture.Device = state;
                var upload = new Upload(texture, state, pixels);
                if (pixels.Data.Length > PixelsAPortion || !Send(upload))
                {
                    Interlocked.Increment(ref onTheirWay);
                    decoded.Enqueue(upload);
                }
                return state;
            default:
                return null;
        }
    }

    /// <summary>Changes the pixels of a texture that the device holds already.</summary>
    public static bool Replace(Texture texture, Pixels pixels)
    {
        if (texture.Device is not DeviceTexture { HasFailed: false, Shown: { LevelCount: 1 } shown })
            return false;
        shown.SetData(pixels.Data);
        return true;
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

    /// <summary>Waits until every texture that was asked for is there. False when all were there already.</summary>
    public bool Settle()
    {
        if (!IsFetching)
            return false;
        while (IsFetching)
        {
            Step();
            Thread.Sleep(1);
        }
        return true;
    }

    /// <summary>Sends what has been decoded, for as long as a frame can spare.</summary>
    public void Step()
    {
        if (current is null && decoded.IsEmpty)
            return;
        var begin = Stopwatch.GetTimestamp();
        while ((current is not null || decoded.TryDequeue(out current)) && Stopwatch.GetElapsedTime(begin) < TimeAFrame)
            if (Send(current))
            {
                current = null;
                Interlocked.Decrement(ref onTheirWay);
            }
    }

    /// <summary>Sends a portion. True when all is there.</summary>
    bool Send(Upload upload)
    {
        var (texture, state, levels) = upload;
        if (state.IsDisposed)
        {
            upload.Target?.Dispose();
            return true;
        }
        if (levels.Length == 0)
        {
            state.Finish(standIn, hasFailed: true);
            return true;
        }
        try
        {
            upload.Target ??= new Texture2D(device, levels[0].Width, levels[0].Height, levels.Length > 1, SurfaceFormat.Color);
            var pixels = levels[upload.Level];
            var rows = Math.Min(Math.Max(1, PixelsAPortion / pixels.Width), pixels.Height - upload.Row);
            upload.Target.SetData(
                upload.Level, new Rectangle(0, upload.Row, pixels.Width, rows),
                pixels.Data, upload.Row * pixels.Width, rows * pixels.Width);
            upload.Row += rows;
            if (upload.Level == 0)
                state.Progress = (float)upload.Row / pixels.Height;
            if (upload.Row < pixels.Height)
                return false;
            upload.Row = 0;
            if (++upload.Level < levels.Length)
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
            Pixels[] levels = [];
            try
            {
                levels = Halve(PngReader.Read(file) ?? ReadOther(file));
            }
            catch (Exception failure)
            {
                Log.Error($"The picture {texture.Name} cannot be read", failure);
            }
            decoded.Enqueue(new Upload(texture, state, levels));
        }
    }

    static Pixels ReadOther(PictureFile file)
    {
        var image = ImageResult.FromMemory(file.Data, ColorComponents.RedGreenBlueAlpha);
        var pixels = new Pixels(image.Width, image.Height, MemoryMarshal.Cast<byte, uint>(image.Data).ToArray());
        Pixels.Premultiply(pixels.Data);
        return pixels;
    }

    /// <summary>Adds smaller versions, without which pictures shown much smaller than they are would flicker.</summary>
    static Pixels[] Halve(Pixels pixels)
    {
        var levels = new List<Pixels> { pixels };
        while (levels.Count < Levels && levels[^1] is { Width: > 1, Height: > 1 } large)
        {
            var small = new Pixels(large.Width / 2, large.Height / 2);
            for (var y = 0; y < small.Height; y++)
            {
                var upper = large.Data.AsSpan(2 * y * large.Width);
                var lower = upper[large.Width..];
                for (var x = 0; x < small.Width; x++)
                    small[x, y] = Mean(upper[2 * x], upper[2 * x + 1], lower[2 * x], lower[2 * x + 1]);
            }
            levels.Add(small);
        }
        return [.. levels];
    }

    /// <summary>Two channels at a time.</summary>
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint Even = 0x00FF00FF;
        var even = (a & Even) + (b & Even) + (c & Even) + (d & Even) + 0x00020002;
        var odd = (a >> 8 & Even) + (b >> 8 & Even) + (c >> 8 & Even) + (d >> 8 & Even) + 0x00020002;
        return even >> 2 & Even | (odd >> 2 & Even) << 8;
    }

    public void Dispose()
    {
        toDecode.CompleteAdding();
        standIn.Dispose();
    }
}
