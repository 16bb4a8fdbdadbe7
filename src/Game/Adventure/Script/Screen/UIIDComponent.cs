using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Gives a part of the screen a number, by which scripts can point at it, wait for its click, and make it stand out.</summary>
public sealed class UIIDComponent : Component
{
    Button? button;
    BoxColliderButton? box;
    SortingGroup? front;

    [Setting] public int ID { get; set; }

    [Setting] public Animator? HighLightAnimator { get; set; }

    [Setting] public string HighLightTriggerName { get; set; } = "";

    [Setting] public string WaitTriggerName { get; set; } = "";

    public bool IsClick { get; private set; }

    /// <summary>Written out on the part, or else a frame around it.</summary>
    public ITutorialMaskSetting? Mask =>
        (ITutorialMaskSetting?)Object.Get<TutorialMaskSettingComponent>() ?? Object.Get<TutorialMaskSettingForRectComponent>();

    protected override void OnCreate()
    {
        if (AdventureManager.GetInstance() is not { } hub)
            return;
        button = Object.Get<Button>();
        box = button is null ? Object.Get<BoxColliderButton>() : null;
        (button?.Clicked ?? box?.onClick)?.Add(() => IsClick = true);
        hub.UIIDManager.AddUI(ID, this);
    }

    // Scripts have their turn before: they are older than any screen.
    protected override void OnFrame() => IsClick = false;

    public void SetUIButtonActive(bool isActive)
    {
        button?.IsInteractable = isActive;
        box?.ButtonInactive = !isActive;
    }

    /// <summary>Only what surrounds the place: in a window something may lie on it, such as a padlock.</summary>
    public void SetInFront(SpriteRenderer? dark)
    {
        if (Object.GetInParents<UIAdventureMainPart>() is null)
            return;
        if (dark is not null)
            ((front ??= Object.Add<SortingGroup>()).SortingLayer, front.Order) = (dark.SortingLayer, dark.Order + 2);
        front?.Enabled = dark is not null;
    }

    public void DoHighLight() => SetAnimTrigger(HighLightTriggerName);

    public void DoWait() => SetAnimTrigger(WaitTriggerName);

    public void SetAnimTrigger(string trigger)
    {
        if (trigger.Length > 0)
            HighLightAnimator?.SetTrigger(trigger);
    }
}
