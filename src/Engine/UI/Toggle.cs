namespace Tavi.Engine;

/// <summary>A button with two positions. Within a <see cref="ToggleGroup"/> only one stands on at a time.</summary>
public sealed class Toggle : Button
{
    bool isOn;

    [Setting]
    public bool IsOn
    {
        get => isOn;
        set => Set(value, tells: true);
    }

    /// <summary>Shown only while it stands on.</summary>
    [Setting] public SceneObject? Mark { get; set; }

    [Setting]
    public ToggleGroup? Group
    {
        get;
        set
        {
            if (IsRunning)
            {
                field?.Members.Remove(this);
                value?.Members.Add(this);
            }
            field = value;
        }
    }

    public SceneEvent<bool> Changed { get; } = new();

    /// <summary>Sets the position; the listeners hear of it only when they are to.</summary>
    public void Set(bool value, bool tells)
    {
        Mark.OrNull()?.SetActive(value);
        if (isOn == value)
            return;
        isOn = value;
        if (value && Group.Exists())
            Group.TurnOffOthers(this);
        if (tells)
            Changed.Invoke(value);
    }

    public override void Click()
    {
        if (!CanBeUsed || isOn && Group is { Exists: true, AllowsNone: false })
            return;
        IsOn = !isOn;
        Clicked.Invoke();
    }

    protected internal override void OnActivate()
    {
        base.OnActivate();
        Mark.OrNull()?.SetActive(isOn);
        Group.OrNull()?.Members.Add(this);
    }

    protected internal override void OnDeactivate()
    {
        base.OnDeactivate();
        Group?.Members.Remove(this);
    }
}
