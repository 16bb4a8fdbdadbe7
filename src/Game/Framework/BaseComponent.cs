namespace Tavi.Framework;

/// <summary>A component that remembers its commonly used neighbours and finds them again when they are gone.</summary>
public abstract class BaseComponent : Component
{
    Renderer? ownRenderer;

    /// <summary>The first renderer on this object or below it.</summary>
    public Renderer? Renderer => ownRenderer.OrNull() ?? (ownRenderer = Object.GetInChildren<Renderer>());
}
