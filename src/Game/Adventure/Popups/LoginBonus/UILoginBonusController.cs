/*
 * Plays the daily bonus from a result that is already known: the wheel only acts it out. Turn
 * starts Play, which fills the slots and the prize, waits for the guest and the pictures, and lets
 * the wheel turn until the stop button is pressed. It then stops at the given place, shows the
 * prize, waits for the second button and lets the prize fly. The buttons speak to Play only by
 * being hidden. When the routine has ended, OnFrame destroys the window, and OnDestroyed gives
 * back the screen that OnActivate had claimed.
 */
using System.Numerics;
using Tavi.Market;
using Tavi.Online;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// The daily wheel: the player stops it, it comes to rest where the server has drawn, and the prize flies to its counters. The prize is in
/// the save before the wheel turns.
/// </summary>
[Template("Adventure/Prefabs/Popup/LoginBonus/LoginBonusObject")]
public sealed class UILoginBonusController : Component, IAdvPopupUI
{
    [Part] readonly Animator motion = null!;
    [Part] readonly PrizeWheel wheel = null!;
    [Part] readonly WheelGuest guest = null!;
    [Part] readonly RewardRow prize = null!;
    [Part("Slot1..8")] readonly RewardItem[] slots = [];
    [Part("Stop_Button")] readonly Button stop = null!;
    [Part("Get_Button")] readonly Button get = null!;

    const float LargePrize = 2.1f, ManyPrizes = 0.86f;

    /// <summary>
    /// Null until Turn is called, so OnFrame doesn't destroy a window that has not begun yet.
    /// </summary>
    Routine? play;

    static AdventureManager Hub => AdventureManager.Instance;

    /// <summary>The wheel turns and waits for the player.</summary>
    public bool IsOpenDone => motion.Is("Turning") && stop.Object.IsActiveInScene;

    /// <summary>The prize lies there and waits for the player.</summary>
    public bool IsResultGetReady => get.Object.IsActiveInScene;

    protected override void OnCreate()
    {
        stop.Clicked.Add(() => Press(stop));
        get.Clicked.Add(() => Press(get));
    }

    /// <summary>
    /// Hiding the button is the whole signal: Play waits until it is no longer active. It also
    /// rules out a second press.
    /// </summary>
    static void Press(Button button) => button.Object.SetActive(false);

    public void Turn(GiftController.LoginBonusResult bonus) => play = StartRoutine(Play(bonus));

    IEnumerator<Wait> Play(GiftController.LoginBonusResult bonus)
    {
        var place = (int)bonus.LoginBonusData.RouletteIndex;
        // Entries with an index outside the slots or without items are passed over. Of several
        // items only the first is shown, and slot 0 shows the jackpot whatever it holds.
        foreach (var slot in bonus.LoginBonusTables)
            if (slot.RouletteIndex >= 0 && slot.RouletteIndex < slots.Length
                && bonus.LoginBonusItems.GetValueOrDefault(slot.ItemID) is [var first, ..])
                slots[slot.RouletteIndex].Show(
                    slot.RouletteIndex == 0 ? eScenarioRewardType.Jackpot : TypeOf((MarketItem)first.ItemID), (int)first.ItemNum,
                    countsLives: true);
        prize.Show(
            bonus.LoginBonusData.ProductItems.Select(static item => (TypeOf((MarketItem)item.ItemID), item.ItemNum)), countsLives: true);

        // One alone is shown large, and many fit into a narrow window.
        prize.Transform.LocalScale =
            new Vector3(bonus.LoginBonusData.ProductItems.Length switch { 1 => LargePrize, > 4 => ManyPrizes, _ => 1 });

        yield return Wait.For(StartRoutine(guest.Come()));
        // The wheel must not start before its pictures are there.
        while (!Object.HasPictures())
            yield return Wait.Frame;
        motion.Play("Turning");
        guest.Greet();
        Sight.Show(stop.Object);
        while (stop.Object.IsActive)
            yield return Wait.Frame;
        // The number of slots sets the width of a place: eight slots give 45 degrees each, so
        // place 2 has its middle at 90.
        wheel.StopAt(place, slots.Length);
        while (!wheel.IsAtRest)
            yield return Wait.Frame;
        guest.Rejoice();
        yield return Wait.For(StartRoutine(motion.PlayThrough("Stopped")));
        // Place 0 is the jackpot here as well, to match the slot drawn above.
        yield return Wait.For(StartRoutine(motion.PlayThrough(place == 0 ? "Jackpot" : "Won")));
        Sight.Show(get.Object);
        while (get.Object.IsActive)
            yield return Wait.Frame;
        motion.Play("Take");
        yield return Wait.For(StartRoutine(prize.Fly()));
        yield return Wait.For(StartRoutine(motion.PlayThrough("Close")));
    }

    /// <summary>However it ends, the window goes with it.</summary>
    protected override void OnFrame()
    {
        if (play is { IsRunning: false })
            Object.Destroy();
    }

    /// <summary>
    /// Translates shop items into the kinds that the reward pictures know. Whatever isn't named
    /// here is shown as coins.
    /// </summary>
    static eScenarioRewardType TypeOf(MarketItem item) => item switch
    {
        MarketItem.Heart => eScenarioRewardType.Life,
        MarketItem.AllItem => eScenarioRewardType.Jackpot,
        MarketItem.Bomb => eScenarioRewardType.Bomb,
        MarketItem.RainbowBlast => eScenarioRewardType.RB,
        MarketItem.DynamiteAndRB => eScenarioRewardType.DynamiteAndRB,
        MarketItem.Spoon => eScenarioRewardType.Spoon,
        MarketItem.InfinityLife => eScenarioRewardType.InfinityLife,
        MarketItem.InfinityBomb => eScenarioRewardType.BombInfinity,
        MarketItem.InfinityRainbowBlast => eScenarioRewardType.RBInfinity,
        MarketItem.InfinityDynamiteAndRainbowBlast => eScenarioRewardType.DynamiteAndRBInfinity,
        _ => eScenarioRewardType.Coin
    };

    /// <summary>
    /// Both buttons stay hidden until Play reaches their step. The gauge is held under this class's
    /// name, and OnDestroyed must remove the same name or the gauge stays stopped.
    /// </summary>
    protected override void OnActivate()
    {
        stop.Object.SetActive(false);
        get.Object.SetActive(false);
        Hub.Gate.MakeWay();
        Hub.UI?.InvestigationGauge.IsForceStopRequest.Add(nameof(UILoginBonusController));
    }

    protected override void OnDestroyed()
    {
        // On quitting, or without a working adventure screen, there is nothing to give back to.
        if (World.IsQuitting || AdventureManager.GetInstance() is not { IsInitialized: true, UI: { } screen } hub)
            return;
        screen.InvestigationGauge.IsForceStopRequest.Remove(nameof(UILoginBonusController));
        screen.SetParameterUINumUpdate(UIAdventure.eParameterUIType.Coin, false);
        hub.Gate.SetAllButtonActive(true);
        hub.Gate.ComeBack();
    }

    /// <summary>
    /// The registry is told that this window is never settled, for as long as it exists.
    /// </summary>
    public bool IsAnimDone() => false;

    /// <summary>
    /// Hiding destroys the window at once, with or without animation, and so leads to the clearing
    /// up in OnDestroyed.
    /// </summary>
    public void SetActive(bool isActive, bool isAnim)
    {
        if (isActive)
            Object.SetActive(true);
        else
            Object.Destroy();
    }
}
