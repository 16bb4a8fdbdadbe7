using Microsoft.Xna.Framework.Graphics;

namespace Tavi.Engine.Desktop;

/// <summary>What the graphics device holds of a texture, and how far its pixels have come.</summary>
sealed class DeviceTexture : ILoad, IDisposable
{
    static int count;

    /// <summary>How many the devices of this program hold.</summary>
    public static int Count => count;

    /// <summary>What is drawn; none as long as the pixels are on their way.</summary>
    public Texture2D? Shown { get; private set; }

    public bool IsDone { get; private set; }

    public bool HasFailed { get; private set; }

    public float Progress { get; set; }

    /// <summary>True when nobody wants the pixels any more.</summary>
    public bool IsDisposed { get; private set; }

    public void Finish(Texture2D shown, bool hasFailed = false)
    {
        (Shown, IsDone, HasFailed, Progress) = (shown, true, hasFailed, 1);
        if (!hasFailed)
            Interlocked.Increment(ref count);
    }

    public void Dispose()
    {
        // A stand-in is shared.
        if (!HasFailed && Shown is not null)
        {
            Shown.Dispose();
            Interlocked.Decrement(ref count);
        }
        (Shown, IsDone, IsDisposed) = (null, true, true);
    }
}
