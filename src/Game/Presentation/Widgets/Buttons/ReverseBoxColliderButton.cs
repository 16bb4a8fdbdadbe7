namespace Tavi.Presentation;

/// <summary>Answers a touch that begins beside it, as one that closes a window.</summary>
public sealed class ReverseBoxColliderButton : Component
{
    /// <summary>What may be touched without an answer; none for nothing.</summary>
    [Setting] public Collider? collider { get; set; }

    /// <summary>Buttons that mean the same.</summary>
    [Setting] public Button[] forcedExecutionButton { get; set; } = [];

    [Setting] public BoxColliderButton[] forcedExecutionBoxColliderButton { get; set; } = [];

    [Setting] public SceneEvent entryEvent { get; set; } = new();

    protected override void OnFirstFrame()
    {
        foreach (var button in forcedExecutionButton)
            button.Clicked.Add(entryEvent.Invoke);
        foreach (var button in forcedExecutionBoxColliderButton)
            button.onClick.Add(entryEvent.Invoke);
    }

    protected override void OnLateFrame()
    {
        if (InputManager.GetInputDown() && !MessageDialogManager.Instance.IsOpen
            && (collider is null || !InputManager.GetCursorOnObject().Contains(collider.Object)))
            entryEvent.Invoke();
    }
}
