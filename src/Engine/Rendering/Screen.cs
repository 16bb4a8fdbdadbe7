using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// The window's picture in pixels, origin at the bottom left. Whoever depends on its size compares <see cref="Version"/>.
/// </summary>
public sealed class Screen
{
    public int Width { get; private set; } = 1920;

    public int Height { get; private set; } = 1080;

    /// <summary>The part that no notch or bar covers.</summary>
    public Rect SafeArea { get; private set; } = new(0, 0, 1920, 1080);

    /// <summary>Rises with every change.</summary>
    public int Version { get; private set; }

    public Vector2 Size => new(Width, Height);

    public void Resize(int width, int height, Rect? safeArea = null)
    {
        var safe = safeArea ?? new Rect(0, 0, width, height);
        if ((Width, Height, SafeArea) == (width, height, safe) || width <= 0 || height <= 0)
            return;
        (Width, Height, SafeArea) = (width, height, safe);
        Version++;
    }
}
