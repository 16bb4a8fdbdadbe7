namespace Tavi.Puzzle;

/// <summary>Stays until it is asked to go, and goes by its own animation.</summary>
public abstract class LeavingBehaviour : EffectBehaviour
{
    public void RequestClose()
    {
        FirstAnimator?.SetTrigger("Close");
        Do(EndWithAnimation());
    }
}
