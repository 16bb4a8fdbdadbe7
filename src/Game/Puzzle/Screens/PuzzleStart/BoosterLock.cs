namespace Tavi.Puzzle;

/// <summary>Lies over a booster until the player has come far enough; then it springs open and leaves.</summary>
public sealed class BoosterLock : Component
{
    [Part] readonly Animator animator = null!;

    public void PlayUnlock() => animator.SetTrigger("Unlock");

    public bool HasPlayedUnlock => animator.Is("UnlockWait");
}
