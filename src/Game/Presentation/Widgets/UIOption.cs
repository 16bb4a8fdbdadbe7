namespace Tavi.Presentation;

/// <summary>A menu that fans its buttons out from behind a gear, one after the other, and folds them back.</summary>
public sealed class UIOption : Component
{
    readonly List<Entry> buttons = [];
    bool isOpen, isEnabled = true;
    float turn;

    sealed record Entry(Button Button, CanvasGroup Group, float Place)
    {
        public float Wait { get; set; }
        public float Out { get; set; }
    }

    /// <summary>Seconds in which a button slides out or back.</summary>
    [Setting] public float SlideTime { get; set; } = 0.22f;

    /// <summary>Seconds between the starts of two buttons.</summary>
    [Setting] public float IntervalTime { get; set; } = 0.05f;

    [Setting] public Button? OpenButton { get; set; }

    /// <summary>Turns while the menu opens or closes.</summary>
    [Setting] public SceneObject? Gear { get; set; }

    /// <summary>What slides: each of its children has a button and the place to which it goes.</summary>
    [Setting] public SceneObject? Buttons { get; set; }

    /// <summary>Switches all of it on or off; what moves then stands still.</summary>
    public void SetAllButtonEnable(bool enable)
    {
        isEnabled = enable;
        OpenButton?.IsInteractable = enable;
        foreach (var entry in buttons)
            entry.Button.IsInteractable = enable;
    }

    /// <summary>Opens or closes the menu.</summary>
    public void OnOptionEvent()
    {
        isOpen = !isOpen;
        for (var i = 0; i < buttons.Count; i++)
            buttons[i].Wait = IntervalTime * (isOpen ? i : buttons.Count - 1 - i);
    }

    protected override void OnCreate()
    {
        foreach (var child in Buttons?.Transform.Children ?? [])
            if (child.Object is { IsActive: true } thing && thing.Get<Button>() is { } button)
                buttons.Add(new Entry(button, thing.Get<CanvasGroup>() ?? thing.Add<CanvasGroup>(), child.LocalPosition.Y));
        foreach (var entry in buttons)
            Show(entry);
    }

    protected override void OnFrame()
    {
        if (!isEnabled)
            return;
        var step = World.Clock.Delta / SlideTime;
        turn = Math.Clamp(turn + (isOpen ? step : -step), 0, 1);
        Gear?.Transform.LocalAngles = new System.Numerics.Vector3(0, 0, -90 * Ease(turn));
        foreach (var entry in buttons)
        {
            if ((entry.Wait -= World.Clock.Delta) > 0 || entry.Out == (isOpen ? 1 : 0))
                continue;
            entry.Out = Math.Clamp(entry.Out + (isOpen ? step : -step), 0, 1);
            Show(entry);
        }
    }

    /// <summary>A button answers only once it is all the way out.</summary>
    void Show(Entry entry)
    {
        var place = entry.Button.Transform.LocalPosition;
        entry.Button.Transform.LocalPosition = place with { Y = entry.Place * Ease(entry.Out) };
        entry.Group.Alpha = entry.Out;
        entry.Group.TakesTouches = isOpen && entry.Out == 1;
    }

    static float Ease(float part) => part * part * (3 - 2 * part);
}
