namespace Tavi.Presentation;

/// <summary>Shows what another sprite renderer shows at the moment, as a mirror or a lens does.</summary>
public sealed class SpriteCopy : Component
{
    [Setting] public SpriteRenderer? Of { get; set; }

    protected override void OnLateFrame()
    {
        if (Object.Get<SpriteRenderer>() is { } own && Of.Exists())
            own.Sprite = Of is { Enabled: true, Object.IsActiveInScene: true } ? Of.Sprite : null;
    }
}
