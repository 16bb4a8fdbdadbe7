using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>Opens and closes a window by the animations "Open" and "Close" of its object "Base".</summary>
public sealed class WindowMotion
{
    enum Step
    {
        Hidden, Opening, Open, Closing
    }

    static readonly int OpenState = Animator.Hash("Open"), CloseState = Animator.Hash("Close");

    readonly Animator animator;
    Step step;

    /// <param name="window">The whole window, which has an object "Base" with an animator.</param>
    public WindowMotion(Transform window)
    {
        Base = window.Child("Base");
        animator = window.Part<Animator>("Base");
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
        if (step == Step.Opening && HasEnded(OpenState))
            step = Step.Open;
        else if (step == Step.Closing && HasEnded(CloseState))
            step = Step.Hidden;
    }

    void Begin(Step next, int state)
    {
        step = next;
        Base.Object.SetActive(true);
        animator.Play(state);
    }

    bool HasEnded(int state) => animator.StateHash == state && animator.NormalizedTime >= 1;
}
