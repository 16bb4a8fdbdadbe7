using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// What a box of the challenge holds: the player sees it, taps, and it flies to where it belongs. Whoever opens it takes it away afterwards,
/// and hands over what is still owed.
/// </summary>
[Template("Adventure/Prefabs/Popup/CounterStopPuzzle/CounterStopPuzzlePresent")]
public sealed class PuzzleCounterStopPresentPerform : Component
{
    [Part] readonly Animator animator = null!;
    [Part] readonly RewardRow rewards = null!;

    Routine? perform;

    static AdventureManager Hub => AdventureManager.Instance;

    public void SetResultParameter(IEnumerable<(eScenarioRewardType Type, int Number)> rewardData) =>
        rewards.Show(rewardData.Where(static reward => reward.Type != eScenarioRewardType.Jackpot));

    /// <param name="isAllButtonActiveAfterDone">Otherwise whoever opens it switches the buttons on again.</param>
    public void DoPerform(bool isAllButtonActiveAfterDone)
    {
        if (IsPerformDone())
            perform = StartRoutine(Perform(isAllButtonActiveAfterDone));
    }

    public bool IsPerformDone() => perform is not { IsRunning: true };

    IEnumerator<Wait> Perform(bool isAllButtonActiveAfterDone)
    {
        yield return Wait.For(StartRoutine(animator.PlayThrough("Open")));
        while (!InputManager.GetInputDown())
            yield return Wait.Frame;
        Hub.Gate.SetAllButtonActive(false);
        var close = StartRoutine(animator.PlayThrough("Close"));
        yield return Wait.For(StartRoutine(rewards.Fly(RewardRow.GiveLives)));
        yield return Wait.For(close);
        if (isAllButtonActiveAfterDone)
            Hub.Gate.SetAllButtonActive(true);
    }
}
