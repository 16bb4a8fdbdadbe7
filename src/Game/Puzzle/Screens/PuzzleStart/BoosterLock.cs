using Tavi.MasterData;

namespace Tavi.Puzzle;

/// <summary>Lies over a booster until the player has come far enough; then it springs open and leaves.</summary>
public sealed class BoosterLock : Component
{
    [Part] readonly Animator animator = null!;
    [Part("Stage/Words")] readonly Text words = null!;

    /// <summary>Tells the stage that opens it.</summary>
    public void SetStage(int stage) => words.Words = TextManager.Instance.GetText("UT9001", stage);

    public void PlayUnlock() => animator.SetTrigger("Unlock");

    public bool HasPlayedUnlock => animator.Is("UnlockWait");
}
