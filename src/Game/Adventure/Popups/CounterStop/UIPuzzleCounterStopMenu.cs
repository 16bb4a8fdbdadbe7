/*
 * Shows how much of the challenge is collected, the boxes along its gauge, the round, and a play
 * button that may have to wait. OnActivate fills the window from the save through Show. CountUp,
 * started after that by ChallengePrize, calls Show again with one item less and animates the last
 * one. OnFrame renews the button and the times once a second, and Play tests the wait and the time
 * limit afresh before it opens the puzzle window.
 */
using System.Globalization;
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The endless challenge: what has been collected, the boxes that it opens, and the way into the next stage.</summary>
[Template("Adventure/Prefabs/Popup/CounterStopPuzzle/UIPuzzleCounterStopMenu")]
public sealed class UIPuzzleCounterStopMenu : BasePopupUI
{
    [Part] readonly AdvGaugeMove gauge = null!;
    [Part("Count")] readonly Text count = null!;
    [Part("Item")] readonly Animator blossom = null!;
    [Part("Item")] readonly Image item = null!;
    [Part("Round")] readonly Text round = null!;
    [Part("Time")] readonly Text time = null!;
    [Part("Play_Button")] readonly Button play = null!;
    [Part("Play_Text")] readonly Text playWords = null!;

    int second = -1;

    static PuzzleCounterStopParameter Challenge => ParameterManager.Instance.GameParameter.PuzzleCounterStopParameter;

    protected override void OnCreate()
    {
        base.OnCreate();
        play.Clicked.Add(Play);
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        // Forgets the last second written, so the first frame after activation fills in button and
        // times at once.
        second = -1;
        if (DataBaseManager.Instance.PuzzleCounterStopData.TryGetData(AdventureScene.GetCounterStopID(), out var challenge))
            Show(challenge, Challenge.CollectedItemNum);
    }

    /// <summary>The last blossom comes in. The round that it has ended may be over by now.</summary>
    public IEnumerator<Wait> CountUp(PuzzleCounterStopData.CounterStopData challenge, int now)
    {
        // Starts one short, so that the gauge has a step left to grow. The number comes from the
        // caller because the count in the save may already belong to the next round.
        Show(challenge, now - 1);
        while (!IsAnimDone())
            yield return Wait.Frame;
        blossom.Play("Hop");
        count.Words = $"{now}/{challenge.LastCollectedNum}";
        // Whole percentages, multiplied before dividing because 7 / 30 alone would be 0: with 7 of
        // 30 the gauge goes from 20 to 23.
        gauge.DoAddGauge(0.6f, 0.6f, 100 * (now - 1) / challenge.LastCollectedNum, 100 * now / challenge.LastCollectedNum);
        while (!gauge.IsAddGaugeDone)
            yield return Wait.Frame;
    }

    void Show(PuzzleCounterStopData.CounterStopData challenge, int now)
    {
        if (DataBaseManager.Instance.EXItemDataBase.TryGetData(challenge.EXItemID, out var collected))
            item.Sprite = World.Assets.Load<Sprite>(AdventureTexturePathGetter.GetPath(collected.SpriteID));
        var last = challenge.LastCollectedNum;
        count.Words = $"{now}/{last}";
        // The blossom that ends a round is counted while the next one has begun.
        round.Words = TextManager.Instance.GetText("CHALLENGE_ROUND", Challenge.GetRoundNum + (Challenge.CollectedItemNum < now ? 0 : 1));
        // Sorted by count, because the last entry is treated as the final box below and the
        // gauge's marks are paired with the boxes in this order.
        var boxes = challenge.RewardData.OrderBy(static box => box.CollectedNum).ToList();
        // Each box gets its label, its place as a fraction of the whole, and a test that is true
        // while it is out of reach. The test keeps the number of this call: after Show with 29, a
        // box at 30 stays out of reach throughout CountUp.
        gauge.BoxDeploy(boxes.Select(box => (
            box.CollectedNum.ToString(CultureInfo.InvariantCulture), (float)box.CollectedNum / last,
            (Func<bool>)(() => box.CollectedNum > now))));
        gauge.GaugeInitialize(100 * now / last);
        foreach (var (box, (_, mark, _)) in boxes.Zip(gauge.Marks))
            mark.Get<MissionDialogPresentBoxController>()?.SetParameter(box == boxes[^1], box.RewardList);
    }

    protected override void OnFrame()
    {
        // The times change once a second: nothing is written in between.
        if ((int)World.Clock.UnscaledTime == second)
            return;
        second = (int)World.Clock.UnscaledTime;
        var wait = Challenge.EndRemainingWaitTime;
        play.IsInteractable = wait <= TimeSpan.Zero && Hub.Gate.NowAllButtonActive;
        // Total hours are used so that a wait of 26 hours reads 26:00:00 and not 2:00:00.
        playWords.Words = wait > TimeSpan.Zero
            ? $"{(int)wait.TotalHours}:{wait.Minutes:D2}:{wait.Seconds:D2}"
            : TextManager.Instance.GetText("UT9049", Challenge.GetStageNum);
        time.Object.SetActive(Challenge.IsDoneSetToEndTime && !Challenge.IsUnderZeroRemainingTime);
        if (time.Object.IsActive)
            time.Words = Challenge.GetRemainingTimeString();
    }

    void Play()
    {
        // The button's state can be up to a second old, so the wait is tested again here.
        if (Challenge.EndRemainingWaitTime > TimeSpan.Zero)
            return;
        if (!Challenge.IsCanPuzzleCounterStopForTime)
        {
            // ChallengePrize and the introduction read the same flag, so neither leads back to
            // this menu once the time is over.
            Hub.IsCanPuzzleCounterStop = false;
            Close();
            return;
        }
        ParameterManager.Instance.TempParameter.CounterStopStageData.IsPuzzleCounterStop = true;
        Hub.SetPuzzleWindowActive(true, bCheckPuzzleCounterStop: false);
    }
}
