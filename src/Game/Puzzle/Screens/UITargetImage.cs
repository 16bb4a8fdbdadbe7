namespace Tavi.Puzzle;

/// <summary>The picture of a goal.</summary>
public sealed class UITargetImage : Component
{
    [Part] readonly Image image = null!;

    /// <summary>Shows a goal's picture; no goal shows nothing.</summary>
    public void SetTargetType(TargetType targetType) => SetTargetSprite(PuzzleManager.GetInstance()?.GetTargetSprite(targetType));

    public void SetTargetSprite(Sprite? sprite) => (image.Enabled, image.Sprite) = (sprite is not null, sprite ?? image.Sprite);
}
