using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>The hammer's button: a press takes the hammer in hand, another puts it back.</summary>
public sealed class UIHelpItem : Component
{
    /// <summary>Over the button without any left, and over the hammer on a button that takes no press.</summary>
    static readonly Color Pale = new(0.96f, 0.9f, 0.82f), Asleep = new(0.8f, 0.76f, 0.8f, 0.55f);

    [Part] readonly Button button = null!;
    [Part("On")] readonly SceneObject on = null!;
    [Part("Off")] readonly SceneObject off = null!;
    [Part("Off/Hammer")] readonly Image hammer = null!;
    [Part("Count")] readonly SceneObject count = null!;
    Canvas canvas = null!;
    bool isEnabled = true, isLock;

    /// <summary>Told when a press has changed it.</summary>
    public Action<bool>? Toggled { get; set; }

    /// <summary>The hammer is in hand.</summary>
    public bool OnAndOff { get; private set; }

    /// <summary>Whether it can be pressed at the moment.</summary>
    public new bool Enabled
    {
        get => isEnabled && !isLock;
        set
        {
            isEnabled = value;
            ChangeStatus(OnAndOff);
        }
    }

    /// <summary>A lesson has locked it.</summary>
    public bool Lock
    {
        get => isLock;
        set
        {
            isLock = value;
            ChangeStatus(OnAndOff);
        }
    }

    /// <summary>Hammers in the player's stock.</summary>
    public static int Owned => ParameterManager.Instance.GameParameter.StatusParameter.SpoonNum;

    protected override void OnCreate()
    {
        canvas = Object.Add<Canvas>();
        (canvas.OverridesSorting, canvas.Order) = (true, Priority.RESULT_BACK.Order());
        button.Clicked.Add(Press);
        ChangeStatus(false);
    }

    public void ChangeStatus(bool flag)
    {
        OnAndOff = flag;
        on.SetActive(flag);
        off.SetActive(!flag);
        count.SetActive(Enabled);
        // In hand it stays bright over the darkened display.
        canvas.Enabled = flag;
        button.IsInteractable = Enabled;
        button.NormalColor = button.HoverColor = flag || Owned > 0 ? Color.White : Pale;
        hammer.Color = Enabled ? Color.White : Asleep;
    }

    void Press()
    {
        if (!Enabled)
            return;
        if (OnAndOff || Owned > 0)
            ChangeStatus(!OnAndOff);
        // Without one the way leads into the shop.
        Toggled?.Invoke(OnAndOff || Owned < 1);
    }
}
