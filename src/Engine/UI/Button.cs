namespace Tavi.Engine;

/// <summary>
/// Can be clicked while two switches are on: the component's own and <see cref="IsInteractable"/>. Its look can follow its state by a
/// colour that is laid over one graphic.
/// </summary>
public class Button : Component, IPressed, IReleased, IClicked, IHovered
{
    bool isPressed, isHovered;
    Color? authored;

    /// <summary>Whether it can be used at the moment.</summary>
    [Setting] public bool IsInteractable { get; set; } = true;

    /// <summary>What the state's colour is laid over; none for the object's own graphic.</summary>
    [Setting] public Graphic? Look { get; set; }

    /// <summary>Whether the look follows the state at all.</summary>
    [Setting] public bool Tints { get; set; } = true;

    [Setting] public Color NormalColor { get; set; } = Color.White;

    [Setting] public Color HoverColor { get; set; } = Color.White;

    [Setting] public Color PressedColor { get; set; } = new(0.86f, 0.86f, 0.9f);

    [Setting] public Color DisabledColor { get; set; } = new(0.72f, 0.7f, 0.76f, 0.9f);

    [Setting] public SceneEvent Clicked { get; set; } = new();

    public bool CanBeUsed => IsRunning && IsInteractable && CanvasGroup.LetsUse(Object);

    public bool IsPressed => isPressed;

    /// <summary>Does what a click does, if it can be used.</summary>
    public virtual void Click()
    {
        if (CanBeUsed)
            Clicked.Invoke();
    }

    public virtual void OnPressed() => isPressed = true;

    public virtual void OnReleased() => isPressed = false;

    void IClicked.OnClicked() => Click();

    void IHovered.OnEntered() => isHovered = true;

    void IHovered.OnLeft() => isHovered = false;

    protected internal override void OnDeactivate() => isPressed = isHovered = false;

    protected internal override void OnLateFrame()
    {
        if (!Tints || (Look ?? Object.Get<Graphic>()) is not { } look)
            return;
        var state = !IsInteractable ? DisabledColor : isPressed ? PressedColor : isHovered ? HoverColor : NormalColor;
        if (authored is null && state == Color.White)
            return;
        authored ??= look.Color;
        look.Color = authored.Value * state;
    }
}
