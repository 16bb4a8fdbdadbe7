namespace Tavi.Presentation;

public static class AnimatorExtension
{
    /// <summary>Plays a state for a routine, which goes on at its end.</summary>
    public static IEnumerator<Wait> PlayThrough(this Animator animator, string state)
    {
        animator.Play(state);
        do
            yield return Wait.Frame;
        while (animator.IsRunning && animator.Is(state) && animator.NormalizedTime < 1);
    }
}
