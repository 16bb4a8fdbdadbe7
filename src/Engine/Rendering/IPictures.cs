namespace Tavi.Engine;

/// <summary>What an image effect can do with pictures.</summary>
public interface IPictures
{
    /// <summary>A picture for a moment; what it shows at first is not defined. Give it back with <see cref="Return"/>.</summary>
    RenderTexture Rent(int width, int height, ColorDepth depth = ColorDepth.Bytes);

    void Return(RenderTexture rented);

    /// <summary>Fills a picture with another, stretched to its size and drawn in the material's way.</summary>
    void Copy(Texture from, RenderTexture to, Material? material = null);

    void Clear(RenderTexture picture, Color color);
}
