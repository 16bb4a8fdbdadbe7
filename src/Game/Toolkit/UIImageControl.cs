/*
 * Picks a sprite by language number, on activation or on request, and gives it to the object's
 * Image and SpriteRenderer, whichever exist.
 */
using Tavi.Storage;

namespace Tavi.Toolkit;

/// <summary>Shows the picture that belongs to the player's language.</summary>
public sealed class UIImageControl : Component
{
    /// <summary>By <see cref="LanguageType"/>.</summary>
    [Setting] public Sprite?[] Sprites { get; set; } = [];

    public void SetSprite(LanguageType languageType)
    {
        // Negative numbers count as 0; one past the array, such as 2 with two sprites, changes
        // nothing.
        if (Math.Max(0, (int)languageType) is var index && index >= Sprites.Length)
            return;
        Object.Get<Image>()?.Sprite = Sprites[index];
        Object.Get<SpriteRenderer>()?.Sprite = Sprites[index];
    }

    protected override void OnActivate() => SetSprite(ParameterManager.Instance.GetLanguage());
}
