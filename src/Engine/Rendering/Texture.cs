namespace Tavi.Engine;

/// <summary>A picture in the hands of whoever draws. The engine knows its size; its pixels are the drawing side's matter.</summary>
public class Texture(string name, int width, int height) : IAsset
{
    public string Name { get; } = name;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>What the drawing side keeps with the picture: decoded pixels at first, then what the graphics device holds.</summary>
    public object? Device { get; set; }
}
