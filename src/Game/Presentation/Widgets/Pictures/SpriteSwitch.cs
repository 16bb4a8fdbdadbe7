namespace Tavi.Presentation;

/// <summary>Shows one of several sprites, chosen by a number that an animation can drive.</summary>
public sealed class SpriteSwitch : Component
{
    int shown = -1, count;
    bool isEndless;

    /// <summary>Its whole part is the number of the sprite. Beyond the last one the picture stays as it is.</summary>
    [Setting] public float FrameValue { get; set; }

    [Setting] public Sprite[] frames { get; set; } = [];

    public int frame { get => (int)FrameValue; set => FrameValue = value; }

    public int frameLength => frames.Length;

    /// <summary>Goes round through all sprites, one a frame, for as long as it is on.</summary>
    public void InfinityChange(bool bIsActive) => isEndless = bIsActive;

    protected override void OnFrame()
    {
        if (isEndless && frames.Length > 0)
            Show(count++ % frames.Length);
    }

    protected override void OnLateFrame()
    {
        if (frame == shown || frame < 0 || frame >= frames.Length)
            return;
        shown = frame;
        Show(shown);
    }

    void Show(int number)
    {
        Object.Get<SpriteRenderer>()?.Sprite = frames[number];
        Object.Get<Image>()?.Sprite = frames[number];
    }
}
