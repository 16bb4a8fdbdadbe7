using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// A button or counter of the adventure's screen. All come and go together, by the triggers "Open" and "Close", and rest in the states
/// "Wait" and "InvisibleWaitting"; a tap's work is the class's own.
/// </summary>
public abstract class BaseNormalUIAdventure : Component
{
    [Part] protected Animator? Animator { get; }

    [Part] public Button? Button { get; }

    protected static AdventureManager Hub => AdventureManager.Instance;

    string ButtonActionName => $"{GetType().Name}_ButtonAction";

    protected override void OnCreate()
    {
        Hub.Gate.EntryButtonActiveAction(ButtonActionName, SetEnableButton);
        Button?.Clicked.Add(OnTap);
    }

    protected override void OnDestroyed() =>
        AdventureManager.GetInstance()?.Gate.RemoveButtonActiveAction(ButtonActionName, SetEnableButton);

    protected virtual void OnTap() { }

    /// <summary>Reads anew what it shows; one that has nothing to show hides itself.</summary>
    public virtual void CheckParameter() { }

    public void SetEnableButton(bool isOn) => Button.OrNull()?.IsInteractable = isOn;

    public void SetAnimationTrigger(string trigger)
    {
        if (Animator is { IsRunning: true })
            Animator.SetTrigger(trigger);
    }

    /// <summary>It is in that state, or cannot move at all.</summary>
    public bool IsActiveAnimState(string state) => Animator is not { IsRunning: true } || Animator.Is(state);

    protected static void Open(ePopupUIType popup) => Hub.UI?.PopupUI?.Open(popup);
}
