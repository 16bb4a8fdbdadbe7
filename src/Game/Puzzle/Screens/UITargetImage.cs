namespace Tavi.Puzzle;

/// <summary>The picture of a goal with its shadow.</summary>
public sealed class UITargetImage : Component
{
    /// <summary>Shows a goal's picture; no goal shows nothing.</summary>
    public void SetTargetType(TargetType targetType) => SetTargetSprite(PuzzleManager.GetInstance()?.GetTargetSprite(targetType));

    public void SetTargetSprite(Sprite? sprite)
    {
        foreach (var image in Object.GetAllInChildren<Image>(withInactive: true))
            if (image.Object.Name is "Image_Target" or "Image_Shadow")
                (image.Enabled, image.Sprite) = (sprite is not null, sprite ?? image.Sprite);
    }
}
