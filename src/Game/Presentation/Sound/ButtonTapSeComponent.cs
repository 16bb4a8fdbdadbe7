namespace Tavi.Presentation;

/// <summary>Gives a button its sound: a tap, or a refusal while it cannot be used.</summary>
public sealed class ButtonTapSeComponent : Component, IPressed, IClicked
{
    /// <summary>As it was when the finger came down: the click itself may switch the button off.</summary>
    bool isEnabled = true;

    public void OnPressed() => isEnabled = Object.Get<Button>() is not { IsInteractable: false };

    public void OnClicked()
    {
        if (!isEnabled)
            SystemSound.PlayRefusal();
    }

    protected override void OnCreate()
    {
        // The button tells its listeners even when the click has closed its window.
        Object.Get<Button>()?.Clicked.Add(SystemSound.PlayTap);
        Object.Get<BoxColliderButton>()?.onClick.Add(SystemSound.PlayTap);
    }
}
