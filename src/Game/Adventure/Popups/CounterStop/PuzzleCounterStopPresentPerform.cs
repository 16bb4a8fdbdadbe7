using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// What a box of the challenge holds, or a welcome: the player sees it, taps, and it flies to where it belongs. Whoever opens it takes it
/// away afterwards, and hands over what is still owed.
/// </summary>
[Template("Adventure/Prefabs/Popup/CounterStopPuzzle/CounterStopPuzzlePresent")]
public sealed class PuzzleCounterStopPresentPerform : Component
{
    [Part] readonly Animator animator = null!;
    [Part] readonly RewardRow rewards = null!;
    [Part("Title")] readonly UITextControl title = null!;
    [Part("Panel")] readonly LayoutRect panel = null!;
    [Part("Panel/Gift")] readonly SceneObject gift = null!;

    /// <summary>The narrowest panel, and what each further reward needs.</summary>
    const float Narrowest = 760, RewardWidth = 240;

    /// <summary>Coins alone lie beside the present that they come from.</summary>
    const float BesideGift = 150;

    Routine? perform;

    /// <summary>What stands above it.</summary>
    public string TitleID { set => title.textID = value; }

    /// <summary>Seconds after which it flies without a touch.</summary>
    public float Patience { get; set; } = float.PositiveInfinity;

    static AdventureManager Hub => AdventureManager.Instance;

    public void SetResultParameter(IEnumerable<(eScenarioRewardType Type, int Number)> rewardData)
    {
        var shown = rewardData.Where(static reward => reward.Type != eScenarioRewardType.Jackpot).ToArray();
        rewards.Show(shown);
        gift.SetActive(shown is [(eScenarioRewardType.Coin, _)]);
        rewards.Transform.SetLocalPositionX(gift.IsActive ? BesideGift : 0);
        panel.Resize(panel.Size with { X = Narrowest + RewardWidth * Math.Max(0, shown.Length - 1) });
    }

    protected override void OnActivate() => MainPartInfoHolderManager.ShowPerson(null, this, false);

    protected override void OnDeactivate()
    {
        if (!World.IsQuitting)
            MainPartInfoHolderManager.ShowPerson(null, this, true);
    }

    /// <param name="isAllButtonActiveAfterDone">Otherwise whoever opens it switches the buttons on again.</param>
    public void DoPerform(bool isAllButtonActiveAfterDone)
    {
        if (IsPerformDone())
            perform = StartRoutine(Perform(isAllButtonActiveAfterDone));
    }

    public bool IsPerformDone() => perform is not { IsRunning: true };

    IEnumerator<Wait> Perform(bool isAllButtonActiveAfterDone)
    {
        while (!Object.HasPictures())
            yield return Wait.Frame;
        yield return Wait.For(StartRoutine(animator.PlayThrough("Open")));
        var sight = Sight.Begin();
        for (var shown = 0f; shown < Patience && !sight.IsTapped; shown += Global.DeltaTime)
            yield return Wait.Frame;
        Hub.Gate.SetAllButtonActive(false);
        var close = StartRoutine(animator.PlayThrough("Close"));
        yield return Wait.For(StartRoutine(rewards.Fly(RewardFlight.GiveLives)));
        yield return Wait.For(close);
        if (isAllButtonActiveAfterDone)
            Hub.Gate.SetAllButtonActive(true);
    }
}
