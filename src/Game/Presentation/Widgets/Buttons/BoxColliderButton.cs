namespace Tavi.Presentation;

/// <summary>A button in the world: a picture with a box that the touch finds.</summary>
public class BoxColliderButton : Component
{
    (Color Color, Sprite? Sprite)? normal;
    bool isPressed;

    public enum Change
    {
        None = 0, Color = 1, Sprite = 2, Animation = 3
    }

    enum Look
    {
        Normal, Press, Inactive
    }

    [Setting] public SceneEvent onClick { get; set; } = new();

    [Setting] public SceneEvent onDown { get; set; } = new();

    /// <summary>In every frame in which it is held.</summary>
    [Setting] public SceneEvent onDrag { get; set; } = new();

    /// <summary>Whenever the touch ends, wherever that is.</summary>
    [Setting] public SceneEvent onUp { get; set; } = new();

    /// <summary>What shows how it stands; none for the object's own.</summary>
    [Setting] public SpriteRenderer? SpriteRenderer { get; set; }

    /// <summary>How it shows that it is pressed or cannot be.</summary>
    [Setting] public Change ClickChangeType { get; set; }

    [Setting] public Color ChangeColor { get; set; } = new(0.785f, 0.785f, 0.785f);

    [Setting] public Color inactiveColor { get; set; } = new(0.585f, 0.585f, 0.585f);

    [Setting] public Sprite? pressedSprite { get; set; }

    [Setting] public Sprite? inactiveSprite { get; set; }

    [Setting] public Animator? animator { get; set; }

    [Setting] public string normalAnimTrigger { get; set; } = "";

    [Setting] public string pressedAnimTrigger { get; set; } = "";

    [Setting] public string inactiveAnimTrigger { get; set; } = "";

    /// <summary>It looks as if it could not be pressed.</summary>
    public bool ButtonInactiveView
    {
        get;
        set => Show((field = value) ? Look.Inactive : Look.Normal);
    }

    /// <summary>The touch passes it by.</summary>
    public bool ButtonInactiveSystem
    {
        get => Object.Get<Collider>() is { Enabled: false };
        set => Object.Get<Collider>()?.Enabled = !value;
    }

    /// <summary>It can neither be pressed nor does it look so.</summary>
    public bool ButtonInactive
    {
        get;
        set => field = ButtonInactiveView = ButtonInactiveSystem = value;
    }

    /// <summary>A message that stands over everything keeps the touch for itself.</summary>
    bool IsTouched => !MessageDialogManager.Instance.IsOpen && InputManager.GetCursorOnObject().Contains(Object);

    protected virtual void OnClick() => onClick.Invoke();

    protected virtual void OnDown() => onDown.Invoke();

    protected override void OnLateFrame()
    {
        if (InputManager.GetInputDown())
        {
            if (!IsTouched)
                return;
            isPressed = true;
            OnDown();
            Show(Look.Press);
        }
        else if (InputManager.GetInput())
        {
            if (!isPressed)
                return;
            if (IsTouched)
            {
                onDrag.Invoke();
                return;
            }
            // Whoever slides off has thought better of it.
            isPressed = false;
            Show(Look.Normal);
        }
        else if (InputManager.GetInputUp())
        {
            var isClicked = isPressed && !World.Gesture.IsSwipe && IsTouched;
            // First, for the click may switch the button off.
            if (isPressed)
                Show(Look.Normal);
            isPressed = false;
            if (isClicked)
            {
                World.Gesture.HasAsked = true;
                OnClick();
            }
            onUp.Invoke();
        }
    }

    void Show(Look look)
    {
        if ((SpriteRenderer ??= Object.Get<SpriteRenderer>()) is not { } picture)
            return;
        var (color, sprite) = normal ??= (picture.Color, picture.Sprite);
        if (ClickChangeType == Change.Color)
            picture.Color = look switch { Look.Normal => color, Look.Press => ChangeColor, _ => inactiveColor };
        else if (ClickChangeType == Change.Sprite)
            picture.Sprite = look switch { Look.Normal => sprite, Look.Press => pressedSprite, _ => inactiveSprite };
        else if (ClickChangeType == Change.Animation)
            animator?.SetTrigger(
                look switch { Look.Normal => normalAnimTrigger, Look.Press => pressedAnimTrigger, _ => inactiveAnimTrigger });
    }
}
