namespace Tavi.Presentation;

/// <summary>Lets the back key press the button beside it, as long as that is there. The latest window comes first.</summary>
public sealed class BackKeyEventComponent : Component
{
    static int made;

    readonly string eventName = $"{nameof(BackKeyEventComponent)} {Interlocked.Increment(ref made)}";

    [Setting] public BackKeyManager.Priority priority { get; set; } = BackKeyManager.Priority.Dialog;

    protected override void OnActivate() => BackKeyManager.Instance.AddListener(eventName, priority, Press);

    protected override void OnDeactivate() => BackKeyManager.Instance.RemoveListener(eventName);

    void Press()
    {
        Object.Get<Button>()?.Click();
        if (Object.Get<BoxColliderButton>() is { Enabled: true, ButtonInactiveSystem: false } button)
            button.onClick.Invoke();
    }
}
