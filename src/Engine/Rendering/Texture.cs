namespace Tavi.Engine;

/// <summary>
/// A picture in the hands of whoever draws. The engine knows its size; its pixels are the drawing side's matter. Whoever made it
/// disposes of it; what still shows it then shows nothing.
/// </summary>
public class Texture(string name, int width, int height) : IAsset, IDisposable
{
    public string Name { get; } = name;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>
    /// What the drawing side keeps with the picture: a <see cref="PictureFile"/> or <see cref="Pixels"/> at first, then what the
    /// graphics device holds.
    /// </summary>
    public object? Device { get; set; }

    /// <summary>
    /// A texture of a PNG or JPEG file's content. Its pixels are read in the background, once it is prepared or first seen.
    /// </summary>
    /// <exception cref="InvalidDataException">The data is neither, or its size makes no sense.</exception>
    public static Texture FromFile(string name, byte[] file)
    {
        var picture = new PictureFile(file);
        return new Texture(name, picture.Width, picture.Height) { Device = picture };
    }

    /// <summary>A texture of pixels made by code, row by row from the top.</summary>
    public static Texture FromPixels(string name, Pixels pixels) => new(name, pixels.Width, pixels.Height) { Device = pixels };

    /// <summary>Shows other pixels of the same size from now on, as a movie does with each of its pictures.</summary>
    public void Show(Pixels pixels)
    {
        if ((pixels.Width, pixels.Height) != (Width, Height))
            throw new ArgumentException($"{Name} is {Width} x {Height} pixels, not {pixels.Width} x {pixels.Height}.");
        if (World.CurrentOrNone?.View?.Show(this, pixels) == true)
            return;
        Dispose();
        Device = pixels;
    }

    /// <summary>
    /// Begins to bring the pixels to where they are drawn from. Whoever waits for the result sees the picture from its first frame
    /// on. None when there is nothing to wait for, as without a window.
    /// </summary>
    public ILoad? Prepare() => World.CurrentOrNone?.View?.Prepare(this);

    public void Dispose()
    {
        (Device as IDisposable)?.Dispose();
        Device = null;
        GC.SuppressFinalize(this);
    }
}
