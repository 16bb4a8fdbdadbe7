namespace Tavi.Presentation;

/// <summary>One drawn part that can be shown and hidden, with a stack of what it was before.</summary>
public sealed class RenderOption(Component drawn)
{
    ulong snapshot = drawn.Enabled ? 1u : 0u;

    public string Name => drawn.Object.Name;

    public void Show() => Set(true);

    public void Hide() => Set(false);

    public void Snapshot() => snapshot = snapshot << 1 | (drawn is { IsDestroyed: false, Enabled: true } ? 1u : 0u);

    public void Restore()
    {
        Set((snapshot & 1) == 1);
        snapshot >>= 1;
    }

    void Set(bool isShown)
    {
        if (!drawn.IsDestroyed)
            drawn.Enabled = isShown;
    }
}
