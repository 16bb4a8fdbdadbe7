namespace Tavi.Engine;

/// <summary>
/// Changes the finished picture of the camera on its object. Several on one camera work one after the other, in the order in which
/// they were added.
/// </summary>
public abstract class ImageEffect : Component
{
    /// <summary>False lets the picture pass as it is, at no cost.</summary>
    public virtual bool HasEffect => true;

    /// <summary>Writes the next picture from the one that is finished.</summary>
    public abstract void Draw(IPictures pictures, RenderTexture from, RenderTexture to);
}
