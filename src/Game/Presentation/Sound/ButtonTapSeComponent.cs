namespace Tavi.Presentation;

/// <summary>Gives a button its sound: a tap, or a refusal while it cannot be used.</summary>
public sealed class ButtonTapSeComponent : Component, IPressed, IClicked
{
    static readonly WorldLocal<long?> PressedAt = new();

    /// <summary>As it was when the finger came down: the click itself may switch the button off.</summary>
    bool isEnabled = true;

    /// <summary>The place behind the button has a sound for touches, too: this one is not for it.</summary>
    public void OnPressed()
    {
        isEnabled = Object.Get<Button>() is not { IsInteractable: false };
        KeepPlaceSilent();
    }

    /// <summary>A button with a sound of its own was pressed in this frame.</summary>
    public static bool IsPressed => PressedAt.Value == World.Current.Clock.Frame;

    static void KeepPlaceSilent() => PressedAt.Value = World.Current.Clock.Frame;

    public void OnClicked()
    {
        if (!isEnabled)
            SystemSound.PlayRefusal();
    }

    protected override void OnCreate()
    {
        // The button tells its listeners even when the click has closed its window.
        Object.Get<Button>()?.Clicked.Add(SystemSound.PlayTap);
        if (Object.Get<BoxColliderButton>() is not { } button)
            return;
        button.onClick.Add(SystemSound.PlayTap);
        button.onDown.Add(KeepPlaceSilent);
    }
}
