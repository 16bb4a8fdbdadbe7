namespace Tavi.Toolkit;

/// <summary>Passes a numbered mark of an animation on to what the template has wired to that number.</summary>
public sealed class AnimationEventAddFunction : Component
{
    [Setting] public SceneEvent[] entryEvent { get; set; } = [];

    public void OnCallEvents(int eventNumber)
    {
        if (eventNumber >= 0 && eventNumber < entryEvent.Length)
            entryEvent[eventNumber].Invoke();
    }

    protected override void OnDestroyed() => entryEvent = [];
}
