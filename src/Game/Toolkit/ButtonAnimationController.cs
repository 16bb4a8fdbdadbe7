/*
 * Turns a button's presses and its changes of usability into animator triggers. Usability is
 * compared with wasUsable in each frame, while presses and releases arrive as calls and count only
 * on a usable button.
 */
namespace Tavi.Toolkit;

/// <summary>Lets an animator show how its button stands.</summary>
public sealed class ButtonAnimationController : Component, IPressed, IReleased
{
    Animator? animator;
    Button? button;
    bool wasUsable;

    [Setting] public string normalAnimTrigger { get; set; } = "";

    [Setting] public string pressedAnimTrigger { get; set; } = "";

    [Setting] public string inactiveAnimTrigger { get; set; } = "";

    bool IsUsable => button is { IsInteractable: true };

    public void OnPressed() => Answer(pressedAnimTrigger);

    public void OnReleased() => Answer(normalAnimTrigger);

    protected override void OnCreate()
    {
        (animator, button) = (Object.Get<Animator>(), Object.Get<Button>());
        button?.Tints = false;
    }

    protected override void OnActivate()
    {
        // Taken afresh, so a change made while this was inactive does not count as one in the next
        // frame.
        wasUsable = IsUsable;
        if (!wasUsable)
            Set(inactiveAnimTrigger);
    }

    protected override void OnFrame()
    {
        if (wasUsable == IsUsable)
            return;
        wasUsable = IsUsable;
        Set(wasUsable ? normalAnimTrigger : inactiveAnimTrigger);
    }

    void Answer(string trigger)
    {
        if (IsUsable)
            Set(trigger);
    }

    void Set(string trigger)
    {
        // An empty name means that this state sets no trigger.
        if (trigger.Length > 0)
            animator?.SetTrigger(trigger);
    }
}
