namespace Tavi.Presentation;

/// <summary>Lets a sprite be chosen by its number, in the world or in a canvas.</summary>
public sealed class SpriteVariationControl : Component
{
    [Setting] public Sprite?[] Sprites { get; set; } = [];

    public SpriteRenderer? SpriteRenderer { get => field ??= Object.Get<SpriteRenderer>(); set; }

    public Sprite? GetSprite(int index) => Sprites.ElementAtOrDefault(index);

    /// <summary>Shows the sprite of that number; without one nothing changes.</summary>
    public void Select(int index)
    {
        if (GetSprite(index) is not { } sprite)
            return;
        SpriteRenderer?.Sprite = sprite;
        Object.Get<Image>()?.Sprite = sprite;
    }
}
