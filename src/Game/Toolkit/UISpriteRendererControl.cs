using Tavi.Storage;

namespace Tavi.Toolkit;

/// <summary>Shows the sprite that belongs to the player's language, from its beginning on.</summary>
public sealed class UISpriteRendererControl : Component
{
    /// <summary>By <see cref="LanguageType"/>.</summary>
    [Setting] public Sprite?[] Sprites { get; set; } = [];

    protected override void OnCreate()
    {
        if (Math.Max(0, (int)ParameterManager.Instance.GetLanguage()) is var index && index < Sprites.Length)
            Object.Get<SpriteRenderer>()?.Sprite = Sprites[index];
    }
}
