using System.Numerics;

namespace Tavi.Presentation;

/// <summary>
/// Opens and closes a window by the states "Open" and "Close" of its animator. Whoever has asked for it can be quicker than it: a tap that
/// comes while it still opens counts for the button that will lie there. One beside it counts only once it is open, and one that comes
/// while it closes is for nobody. What stands beside it as "BackGround" grows dark with it, and its button closes it. It comes up once
/// all its pictures are there.
/// </summary>
public sealed class WindowMotion : Component
{
    static readonly int OpenState = Animator.Hash("Open"), CloseState = Animator.Hash("Close");

    [Part] readonly Animator animator = null!;
    [Part] readonly CanvasGroup group = null!;

    (Vector2 Place, Button? Button)? touched;
    Vector2? missed;
    Image? ground;
    Button? beside;
    Color dark;

    /// <summary>Some of its pictures are still on their way.</summary>
    bool isHeld;

    /// <summary>The latest touch was for the window, or for what lies beside it.</summary>
    bool isMeant = true;

    /// <summary>What it was told last; none at first.</summary>
    int state;

    /// <summary>It has opened and waits for the player.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>It has closed, or was never opened.</summary>
    public bool IsHidden => state != OpenState && (state == 0 || !Object.IsActiveInScene || HasEnded);

    public Sight Sight => group.Sight;

    /// <summary>A tap ends somewhere, and it was meant for the open window or for what lies beside it.</summary>
    public bool IsTapped => IsOpen && Sight.IsTapped;

    bool HasEnded => animator.StateHash == state && animator.NormalizedTime >= 1;

    public void Open()
    {
        Object.SetActive(true);
        Play(OpenState);
        Renew();
    }

    /// <summary>It says something else now, which nobody has read yet.</summary>
    public void Renew() => group.Sight = Sight.Begin();

    public void Close()
    {
        if (state == OpenState)
            Play(CloseState);
    }

    void Play(int next)
    {
        // Whoever closes it before it has come up has seen nothing of it, and sees nothing go.
        animator.Play(next, from: isHeld && next == CloseState ? 1 : 0);
        (state, touched, missed, IsOpen) = (next, null, null, false);
        group.IsInteractable = next == OpenState;
        Hold(next == OpenState && World.View is not null);
    }

    void Hold(bool isOn)
    {
        isHeld = isOn;
        animator.Speed = isOn ? 0 : 1;
    }

    protected override void OnCreate()
    {
        var behind = Transform.Parent?.At("BackGround")?.Object;
        (ground, beside) = (behind?.Get<Image>(), behind?.Get<Button>());
        dark = ground?.Color ?? default;
        Darken();
    }

    protected override void OnLateFrame() => Darken();

    void Darken() => ground?.Color = dark with { A = dark.A * group.Alpha };

    protected override void OnFrame()
    {
        var input = World.Input;
        if (input.Phase == TouchPhase.Began)
            isMeant = Sight.TakesTouch;
        beside?.IsInteractable = IsOpen && isMeant;
        if (state != OpenState || IsOpen)
            return;
        if (isHeld && (Object.GetInParents<Canvas>()?.Object ?? Object).HasPictures())
        {
            Hold(false);
            Renew();
            // Nobody can have meant a button of which nothing was to be seen.
            (touched, missed) = (null, null);
        }
        if (input.Phase == TouchPhase.Began && isMeant)
            touched = (input.Position, ButtonAt(input.Position));
        // What has been hit on its way has heard of it, and may have gone with that.
        else if (input.Phase == TouchPhase.Ended && !World.Gesture.IsSwipe
            && touched is var (place, button) && (button is null || button.IsRunning && button != ButtonAt(place)))
            missed = place;
        IsOpen = HasEnded;
        if (IsOpen && missed is { } where)
            ButtonAt(where)?.Click();
    }

    Button? ButtonAt(Vector2 place) =>
        World.Pointer.Find(place)?.GetInParents<Button>() is { } button && button.Object.GetInParents<CanvasGroup>() == group
            ? button
            : null;
}
