namespace Tavi.Engine;

/// <summary>A texture that a camera draws into.</summary>
public sealed class RenderTexture(string name, int width, int height, ColorDepth depth = ColorDepth.Bytes) : Texture(name, width, height)
{
    public ColorDepth Depth { get; } = depth;

    /// <summary>A texture of its own with what this one shows now. It belongs to the caller.</summary>
    public Texture Copy(string name)
    {
        var copy = new RenderTexture(name, Width, Height, Depth);
        World.CurrentOrNone?.View?.Copy(this, copy);
        return copy;
    }
}
