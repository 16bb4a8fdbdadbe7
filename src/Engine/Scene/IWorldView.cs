namespace Tavi.Engine;

/// <summary>Shows a world. It reads the scene and changes nothing in it.</summary>
public interface IWorldView
{
    /// <summary>Draws what all cameras see.</summary>
    void Draw(World world);

    /// <summary>Draws what one camera sees, at once.</summary>
    void Draw(Camera camera) { }

    /// <summary>Begins to bring a texture's pixels to where they are drawn from; none when there is nothing to wait for.</summary>
    ILoad? Prepare(Texture texture) => null;

    /// <summary>Pictures that were asked for, or should have been seen already, are still on their way.</summary>
    bool IsFetching => false;

    /// <summary>Changes the pixels of a texture that is already where it is drawn from. False when it is not.</summary>
    bool Show(Texture texture, Pixels pixels) => false;

    /// <summary>Fills a texture with what another shows now.</summary>
    void Copy(Texture from, RenderTexture to) { }
}
