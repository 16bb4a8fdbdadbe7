namespace Tavi.Puzzle;

/// <summary>Stays until it is asked to go, and goes by its own animation.</summary>
public abstract class LeavingBehaviour : EffectBehaviour
{
    public void RequestClose()
    {
        FirstAnimator?.SetTrigger("Close");
        State = 1;
    }

    protected override void OnFrame()
    {
        if (State > 0 && State++ > 1 && HasAnimationEnded)
            DestroySelf();
    }
}
