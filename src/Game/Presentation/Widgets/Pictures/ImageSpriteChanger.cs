namespace Tavi.Presentation;

/// <summary>Shows one of several pictures.</summary>
public sealed class ImageSpriteChanger : Component
{
    int now;

    [Setting] public Sprite?[] Sprites { get; set; } = [];

    /// <summary>The image takes the size of its picture.</summary>
    [Setting] public bool IsKeepSpriteSize { get; set; }

    /// <summary>A number beyond the ends means the end.</summary>
    public void SetSprite(int index)
    {
        if (Sprites.Length == 0 || Object.Get<Image>() is not { } image)
            return;
        image.Sprite = Sprites[Math.Clamp(index, 0, Sprites.Length - 1)];
        if (IsKeepSpriteSize && image.Sprite is not null)
            image.FitToPicture();
    }

    public void NextSprite()
    {
        if (Sprites.Length > 0)
            SetSprite(now = (now + 1) % Sprites.Length);
    }
}
