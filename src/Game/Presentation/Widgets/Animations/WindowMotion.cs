using System.Numerics;
using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>
/// Opens and closes a window by the animations "Open" and "Close" of its object "Base". A tap that comes while it still opens counts for
/// the button that will lie there.
/// </summary>
public sealed class WindowMotion
{
    enum Step
    {
        Hidden, Opening, Open, Closing
    }

    static readonly int OpenState = Animator.Hash("Open"), CloseState = Animator.Hash("Close");

    readonly Animator animator;
    readonly CanvasGroup? group;
    (Vector2 Place, Button? Button)? touched;
    Vector2? missed;
    Step step;

    /// <param name="window">The whole window, which has an object "Base" with an animator.</param>
    public WindowMotion(Transform window)
    {
        Base = window.Child("Base");
        animator = window.Part<Animator>("Base");
        group = Base.Object.Get<CanvasGroup>();
    }

    public Transform Base { get; }

    /// <summary>It has opened and waits for the player.</summary>
    public bool IsOpen => step == Step.Open;

    public bool IsHidden => step == Step.Hidden;

    public void Open() => Begin(Step.Opening, OpenState);

    public void Close()
    {
        if (step is Step.Opening or Step.Open)
            Begin(Step.Closing, CloseState);
    }

    /// <summary>Moves on, once a frame.</summary>
    public void Run()
    {
        if (step == Step.Opening)
            RunOpening();
        else if (step == Step.Closing && HasEnded(CloseState))
            step = Step.Hidden;
    }

    void RunOpening()
    {
        var input = World.Current.Input;
        if (input.Phase == TouchPhase.Began)
            touched = (input.Position, ButtonAt(input.Position));
        // What has been hit on its way has heard of it.
        else if (input.Phase == TouchPhase.Ended && touched is var (place, button) && (button is null || button != ButtonAt(place)))
            missed = place;
        if (!HasEnded(OpenState))
            return;
        step = Step.Open;
        if (missed is { } where)
            ButtonAt(where)?.Click();
    }

    Button? ButtonAt(Vector2 place) =>
        World.Current.Pointer.Find(place)?.GetInParents<Button>() is { } button && button.Object.GetInParents<CanvasGroup>() == group
            ? button
            : null;

    void Begin(Step next, int state)
    {
        (step, touched, missed) = (next, null, null);
        Base.Object.SetActive(true);
        animator.Play(state);
    }

    bool HasEnded(int state) => animator.StateHash == state && animator.NormalizedTime >= 1;
}
