namespace Tavi.Engine;

/// <summary>
/// Can be clicked while two switches are on: the component's own and <see cref="IsInteractable"/>. One graphic can show its state by a
/// colour that is laid over it, and an image by other sprites.
/// </summary>
public class Button : Component, IPressed, IReleased, IClicked, IHovered
{
    bool isPressed, isHovered;
    Graphic? shown;

    /// <summary>Whether it can be used at the moment.</summary>
    [Setting] public bool IsInteractable { get; set => Show(ref field, value); } = true;

    /// <summary>What shows the state; none for the object's own graphic.</summary>
    [Setting] public Graphic? Look { get; set => Show(ref field, value); }

    /// <summary>Whether the look follows the state at all.</summary>
    [Setting] public bool Tints { get; set => Show(ref field, value); } = true;

    [Setting] public Color NormalColor { get; set => Show(ref field, value); } = Color.White;

    [Setting] public Color HoverColor { get; set => Show(ref field, value); } = Color.White;

    [Setting] public Color PressedColor { get; set => Show(ref field, value); } = new(0.86f, 0.86f, 0.9f);

    [Setting] public Color DisabledColor { get; set => Show(ref field, value); } = new(0.72f, 0.7f, 0.76f, 0.9f);

    /// <summary>Takes the place of the image's own sprite while the pointer is over it; none to keep that one.</summary>
    [Setting] public Sprite? HoverSprite { get; set => Show(ref field, value); }

    [Setting] public Sprite? PressedSprite { get; set => Show(ref field, value); }

    [Setting] public Sprite? DisabledSprite { get; set => Show(ref field, value); }

    /// <summary>Clicked several times in a row, as an arrow is: each click counts, however fast they come.</summary>
    [Setting] public bool IsQuick { get; set; }

    [Setting] public SceneEvent Clicked { get; set; } = new();

    public bool CanBeUsed => IsRunning && IsInteractable && CanvasGroup.LetsUse(Object);

    /// <summary>Does what a click does, if it can be used.</summary>
    public virtual void Click()
    {
        if (CanBeUsed)
            Clicked.Invoke();
    }

    public virtual void OnPressed() => Show(ref isPressed, true);

    public virtual void OnReleased() => Show(ref isPressed, false);

    void IClicked.OnClicked() => Click();

    void IHovered.OnEntered() => Show(ref isHovered, true);

    void IHovered.OnLeft() => Show(ref isHovered, false);

    protected internal override void OnActivate() => ShowState();

    /// <summary>Code may have added the graphic after the button.</summary>
    protected internal override void OnFirstFrame() => ShowState();

    protected internal override void OnDeactivate()
    {
        isPressed = isHovered = false;
        ShowState();
    }

    void Show<T>(ref T field, T value)
    {
        field = value;
        // While a template is read or copied, the parts that a setting names are not in place yet.
        if (IsRunning)
            ShowState();
    }

    void ShowState()
    {
        var look = Tints ? Look.OrNull() ?? Object.Get<Graphic>() : null;
        if (look != shown)
            Lay(Color.White, null);
        shown = look;
        var (color, sprite) = !IsInteractable ? (DisabledColor, DisabledSprite)
            : isPressed ? (PressedColor, PressedSprite)
            : isHovered ? (HoverColor, HoverSprite)
            : (NormalColor, null);
        Lay(color, sprite);
    }

    void Lay(Color color, Sprite? sprite)
    {
        shown?.Tint = color;
        (shown as Image)?.StateSprite = sprite;
    }
}
