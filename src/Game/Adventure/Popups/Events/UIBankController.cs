/*
 * Shows the savings jar while it is closed, when it can be emptied, and as it is paid out.
 * OnActivate may put an opening performance in front and hide the window until its Done callback.
 * Show fills everything from the current run, and OnFrame calls it again when the days change or
 * the jar's hour comes. PayOut books the coins first and animates them afterwards. Show sets most
 * and daysLeft, on which SetSavingsNum and OnFrame rely.
 */
using System.Numerics;
using Tavi.Events;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// Ormand's savings jar: what is in it, what it can hold from which day on, when it opens, and then the way to the coins.
/// </summary>
[Template("Resident/Event/BankEvent/UIBank")]
public sealed class UIBankController : BasePopupUI
{
    const float PourTime = 1.6f;

    /// <summary>From here on days are counted instead of hours.</summary>
    static readonly TimeSpan Soon = TimeSpan.FromDays(2);

    [Part("Title")] readonly Text title = null!;
    [Part("Sentence")] readonly Text sentence = null!;
    [Part("Jar")] readonly Animator jar = null!;
    [Part] readonly SavingsJar picture = null!;
    [Part("Savings")] readonly Text savings = null!;
    [Part("Gauge")] readonly LayoutRect gauge = null!;
    [Part("Gauge/Fill")] readonly LayoutRect fill = null!;
    [Part("Level_0..2")] readonly BankLevelMark[] marks = [];
    [Part("Hint")] readonly Text hint = null!;
    [Part("Closed")] readonly SceneObject closed = null!;
    [Part("Days")] readonly Text days = null!;
    [Part] readonly CountdownText countdown = null!;
    [Part("Button_Info")] readonly Button info = null!;
    [Part("Button_Take")] readonly Button take = null!;
    [Part("Dark")] readonly SceneObject dark = null!;
    [Part("Base")] readonly SceneObject window = null!;
    [Part("Coins")] readonly RewardRow coinsToFly = null!;

    UIBankInfoController? explanation;
    BankUnlockPerformController? opening;

    int most, daysLeft;

    static BankEventController Bank => EventController.Instance.Bank;

    /// <summary>
    /// Depends on countdown.End, which Show sets, and turns negative once that moment has passed.
    /// </summary>
    TimeSpan TimeLeft => countdown.End - TimeManager.Instance.ServerUTCTime();

    protected override void OnCreate()
    {
        base.OnCreate();
        info.Clicked.Add(() => explanation = World.Make<UIBankInfoController>());
        take.Clicked.Add(() => StartRoutine(PayOut()));
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        coinsToFly.Object.SetActive(false);
        Bank.CheckBankUnlock();
        // The performance is made only when there is a run, which is why Run can be used without a
        // test further down.
        opening = BankEventController.Run is not null && Bank.TakeOpening() ? World.Make<BankUnlockPerformController>(Transform) : null;
        dark.SetActive(opening is null);
        window.SetActive(opening is null);
        Show();
        if (opening is null)
            return;
        opening.Show(BankEventController.Run!);
        // Called after the performance has destroyed itself, so opening counts as null from then
        // on and the close button works on this window again.
        opening.Done = () =>
        {
            dark.SetActive(true);
            window.SetActive(true);
            Motion.Open();
            Show();
        };
    }

    void Show()
    {
        Bank.CheckBankUnlock();
        if (BankEventController.Run is not { } run)
            return;
        var isOpen = run.State.IsUnlock;
        // Set before the marks and the filling are placed, since both divide by it.
        most = run.Most;
        var texts = TextManager.Instance;
        title.Words = texts.GetText(run.Details.TitleID);
        // Has to precede TimeLeft, which is measured against this end.
        countdown.End = TimeUtility.ToUtc(run.UnlockDate);
        var left = TimeLeft;
        daysLeft = left.Days;
        sentence.Words = !isOpen ? texts.GetText(run.Details.BeforeSentenceID, (run.UnlockDate - run.StartDate).Days)
            : texts.GetText(run.State.SavingsCoinNum > 0 ? run.Details.AfterSentenceID : "BANK_EMPTY");
        SetSavingsNum(run.State.SavingsCoinNum);

        // Gives -1 when the saved level is not in the list: a closed jar then shows all its marks
        // locked, and the hint stays empty.
        var reached = run.Levels.ToList().FindIndex(level => level.ID == run.State.SavingsPrivateID);
        for (var i = 0; i < marks.Length; i++)
        {
            marks[i].Object.SetActive(i < run.Levels.Count);
            if (i >= run.Levels.Count)
                continue;
            // Measured from the middle of the gauge: on a width of 400 with a most of 1000, a
            // limit of 500 lies at 0 and one of 1000 at 200.
            marks[i].Transform.LocalPosition = new Vector3((run.Levels[i].LimitValue / (float)most - 0.5f) * gauge.Size.X, 0, 0);
            marks[i].Show(run.Levels[i].LimitValue, isLocked: !isOpen && i > reached, isNew: !isOpen && i == reached && Bank.HasGrown);
        }
        // Cleared after the loop has read it, so the padlock springs off once and not at each
        // later Show.
        Bank.HasGrown = false;
        // The level's own sentence is used while the jar can grow or its last level is reached;
        // otherwise the hint names the present limit.
        hint.Words = reached < 0 || isOpen ? ""
            : run.CanGrow || reached == run.Levels.Count - 1 ? texts.GetText(run.Levels[reached].SentenceID)
            : texts.GetText("BANK_HOLDS", run.Levels[reached].LimitValue);

        closed.SetActive(!isOpen);
        take.Object.SetActive(isOpen);
        jar.Play(!isOpen ? "Rest" : Bank.TakeOpening() ? "Open" : "Opened");
        // Exactly 48 hours still count as days; anything less switches to the countdown.
        days.Object.SetActive(left >= Soon);
        countdown.Object.SetActive(left < Soon);
        days.Words = texts.GetText("BANK_DAYS", daysLeft);
    }

    void SetSavingsNum(int coins)
    {
        savings.Words = $"{coins}";
        // On a gauge 416 wide, 50 of 1000 coins would give 20 and are raised to 40, so a few coins
        // stay visible, while no coins give 0. The gauge must be at least 56 wide, because Clamp
        // throws when its lower bound exceeds the upper one.
        fill.SizeDelta = fill.SizeDelta with { X = coins == 0 ? 0 : Math.Clamp((gauge.Size.X - 16) * coins / most, 40, gauge.Size.X - 16) };
        picture.Show(coins, most);
    }

    /// <summary>
    /// Looks only while the closed part is up. Once Show finds the jar unlocked it switches that
    /// part off, which ends the checking.
    /// </summary>
    protected override void OnFrame()
    {
        // Its hour has come while somebody looks at it, or the device has slept meanwhile.
        if (closed.IsActive
            && (TimeLeft.Days != daysLeft
                || countdown is { IsOver: true, Object.IsActiveInScene: true } && BankEventController.Run is { IsReady: true }))
            Show();
    }

    /// <summary>
    /// OrNull treats a destroyed object as null, so neither field has to be cleared when its window
    /// goes.
    /// </summary>
    protected override bool IsBeside() => explanation.OrNull() is null && opening.OrNull() is null && base.IsBeside();

    /// <summary>
    /// During the performance the close button only hurries that along, and under the explanation
    /// it does nothing.
    /// </summary>
    public override void OnClickCloseButton()
    {
        if (opening.OrNull() is { } performance)
            performance.Leave();
        else if (explanation.OrNull() is null)
            base.OnClickCloseButton();
    }

    /// <summary>The coins are the player's before the first one flies.</summary>
    IEnumerator<Wait> PayOut()
    {
        // Without a positive number of coins there is nothing to fly, and the window just closes.
        if (BankEventController.DoUnlockAction() is not (> 0 and var coins))
        {
            Close();
            yield break;
        }
        // Takes the button away so that a second tap cannot start another payout.
        take.Object.SetActive(false);
        Animator.Play("Pay");
        jar.Play("Pour");
        coinsToFly.Object.SetActive(true);
        coinsToFly.Show([(eScenarioRewardType.Coin, coins)]);
        var flight = StartRoutine(coinsToFly.Fly());
        for (var time = 0f; flight is { IsRunning: true }; time += Framework.Global.DeltaTime)
        {
            // The level falls with time and not with the coins in flight: of 100 coins, 50 are
            // left after 0.8 seconds and 0 from 1.6 on, where Max holds it.
            SetSavingsNum((int)(coins * Math.Max(0, 1 - time / PourTime)));
            yield return Wait.Frame;
        }
        // The flight may end before the pouring time is over, so the jar is emptied here in any
        // case.
        SetSavingsNum(0);
        yield return Wait.Seconds(0.5f);
        dark.SetActive(false);
        Close();
    }

    /// <summary>However soon it is closed: the counter counts what came out of it, and the jar beside the place goes.</summary>
    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        // A performance still running goes with the window, so its Done is not called on a closed
        // one.
        opening.OrNull()?.Object.Destroy();
        if (World.IsQuitting || BankEventController.Run is not null
            || AdventureManager.GetInstance()?.UI is not { IsDestroyed: false } screen)
            return;
        screen.RequestParameterUIActive(true, true, true);
        screen.MainPartUI.CheckAllUIParameter();
    }
}
