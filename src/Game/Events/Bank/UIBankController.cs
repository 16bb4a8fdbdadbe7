/*
 * Draws the current savings run and pays it out. Show redraws the window from
 * BankEventController.Run, on activation and again when the countdown runs out while the window is
 * open. PayOut first has DoUnlockAction credit the coins and end the run, then animates the
 * emptying from the amount returned. OnDeactivate refreshes the adventure screen once no run is
 * left. Show has to set the shared maximum before SetSavingsNum divides by it.
 */
using System.Numerics;
using Tavi.Adventure;
using Tavi.Presentation;

namespace Tavi.Events;

/// <summary>Ormand's savings jar: what is in it, what it can hold from which day on, when it opens, and then the way to the coins.</summary>
[Template("Resident/Event/BankEvent/UIBank")]
public sealed class UIBankController : BasePopupUI
{
    const int Pictures = 5;

    /// <summary>From here on days are counted instead of hours.</summary>
    static readonly TimeSpan Soon = TimeSpan.FromDays(2);

    [Part("Title")] readonly Text title = null!;
    [Part("Sentence")] readonly Text sentence = null!;
    [Part("Jar")] readonly Animator jar = null!;
    [Part("Jar/Glass")] readonly SpriteVariationControl glass = null!;
    [Part("Savings")] readonly Text savings = null!;
    [Part("Gauge")] readonly LayoutRect gauge = null!;
    [Part("Gauge/Fill")] readonly LayoutRect fill = null!;
    [Part("Level_0..2")] readonly BankLevelMark[] marks = [];
    [Part("Hint")] readonly Text hint = null!;
    [Part("Closed")] readonly SceneObject closed = null!;
    [Part("Days")] readonly Text days = null!;
    [Part] readonly Countdown countdown = null!;
    [Part("Button_Info")] readonly Button info = null!;
    [Part("Button_Take")] readonly Button take = null!;
    [Part("Rain")] readonly SceneObject rain = null!;

    /// <summary>
    /// Set by the info button and never cleared; IsBeside and OnClickCloseButton read it through
    /// OrNull and hold this window back while that yields one.
    /// </summary>
    UIBankInfoController? explanation;

    /// <summary>Coins that the jar can hold once all its levels are open.</summary>
    int most;

    static BankEventController Bank => EventController.Instance.Bank;

    protected override void OnCreate()
    {
        base.OnCreate();
        info.Clicked.Add(() => explanation = World.Make<UIBankInfoController>());
        take.Clicked.Add(() => StartRoutine(PayOut()));
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        // PayOut turns the rain on and leaves it on, so each activation starts by hiding it.
        rain.SetActive(false);
        Show();
    }

    void Show()
    {
        // Comes before the state is read, so an unlocking that it records shows in this same pass.
        Bank.CheckBankUnlock();
        if (BankEventController.Run is not { } run)
            return;
        var isOpen = run.State.IsUnlock;
        most = run.Levels.Max(static level => level.LimitValue);
        var texts = TextManager.Instance;
        title.Words = texts.GetText(run.Details.TitleID);
        sentence.Words = texts.GetText(isOpen ? run.Details.AfterSentenceID : run.Details.BeforeSentenceID);
        SetSavingsNum(run.State.SavingsCoinNum);

        // Stays -1 when no level has the saved ID; then each visible mark is locked and the hint
        // is empty.
        var reached = run.Levels.ToList().FindIndex(level => level.ID == run.State.SavingsPrivateID);
        for (var i = 0; i < marks.Length; i++)
        {
            marks[i].Object.SetActive(i < run.Levels.Count);
            if (i >= run.Levels.Count)
                continue;
            // The share less a half: with a maximum of 1000, a level of 500 gets 0 and one of 1000
            // gets plus half the gauge's width.
            marks[i].Transform.LocalPosition = new Vector3((run.Levels[i].LimitValue / (float)most - 0.5f) * gauge.Size.X, 0, 0);
            marks[i].Show(run.Levels[i].LimitValue, isLocked: i > reached, isNew: i == reached && Bank.HasGrown);
        }
        // Cleared only after the marks have read it, so a later Show marks no level as new until
        // the jar grows again.
        Bank.HasGrown = false;
        hint.Words = reached < 0 || isOpen ? "" : texts.GetText(run.Levels[reached].SentenceID);

        closed.SetActive(!isOpen);
        take.Object.SetActive(isOpen);
        jar.Play(isOpen ? "Open" : "Rest");
        countdown.End = Online.TimeUtility.ToUtc(run.UnlockDate);
        // 2 days 5 hours read as 2 days; 47 hours go to the countdown.
        var left = countdown.End - Online.TimeManager.Instance.ServerUTCTime();
        days.Object.SetActive(left >= Soon);
        countdown.Object.SetActive(left < Soon);
        days.Words = texts.GetText("BANK_DAYS", left.Days);
    }

    /// <summary>
    /// One coin is enough for a fill of 40 and picture 1. With a maximum of 1000, 250 coins select
    /// picture 2, and 750 or more picture 4. The gauge must be at least 56 wide, as Clamp throws
    /// when its minimum exceeds its maximum.
    /// </summary>
    void SetSavingsNum(int coins)
    {
        savings.Words = $"{coins}";
        fill.SizeDelta = fill.SizeDelta with { X = coins == 0 ? 0 : Math.Clamp((gauge.Size.X - 16) * coins / most, 40, gauge.Size.X - 16) };
        glass.Select(coins == 0 ? 0 : 1 + Math.Min(Pictures - 2, coins * (Pictures - 1) / most));
    }

    protected override void OnFrame()
    {
        // Its hour has come while somebody looks at it.
        if (closed.IsActive && countdown is { IsOver: true, Object.IsActiveInScene: true } && BankEventController.Run is { IsReady: true })
            Show();
    }

    protected override bool IsBeside() => explanation.OrNull() is null && base.IsBeside();

    public override void OnClickCloseButton()
    {
        if (explanation.OrNull() is null)
            base.OnClickCloseButton();
    }

    /// <summary>The coins are the player's before the first one falls.</summary>
    IEnumerator<Wait> PayOut()
    {
        // Null for a jar that is locked, over or already emptied, so a second press pays nothing.
        // Afterwards the run is gone, and the animation lives on the returned amount.
        if (BankEventController.DoUnlockAction() is not { } coins)
            yield break;
        take.Object.SetActive(false);
        rain.SetActive(true);
        jar.Play("Pour");
        for (var time = 0f; time < 1.8f; time += Framework.Global.DeltaTime)
        {
            SetSavingsNum((int)(coins * (1 - time / 1.8f)));
            yield return Wait.Frame;
        }
        // The loop can end with a few coins still showing, so zero is set outright.
        SetSavingsNum(0);
        yield return Wait.Seconds(0.8f);
        Close();
    }

    /// <summary>However soon it is closed: the counter counts what came out of it, and the jar beside the place goes.</summary>
    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        if (World.IsQuitting || BankEventController.Run is not null || AdventureManager.GetInstance()?.UI is not { IsDestroyed: false } screen)
            return;
        screen.RequestParameterUIActive(true, true, true);
        screen.MainPartUI.CheckAllUIParameter();
    }
}
