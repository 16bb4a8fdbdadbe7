using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>Acts at once when it is pressed, and again and again while it is held.</summary>
public sealed class UIRepeatButton : Component, IPressed, IReleased
{
    bool isHeld;
    float left;

    /// <summary>Seconds before it begins to repeat.</summary>
    [Setting] public float repeatStartTime { get; set; } = 0.5f;

    [Setting] public float repeatIntervalTime { get; set; } = 0.1f;

    [Setting] public SceneEvent onRepeat { get; set; } = new();

    public void OnPressed()
    {
        (isHeld, left) = (true, repeatStartTime);
        onRepeat.Invoke();
    }

    public void OnReleased() => isHeld = false;

    protected override void OnFrame()
    {
        if (!isHeld || (left -= Global.DeltaTime) > 0)
            return;
        left = repeatIntervalTime;
        onRepeat.Invoke();
    }

    protected override void OnDeactivate() => isHeld = false;
}
