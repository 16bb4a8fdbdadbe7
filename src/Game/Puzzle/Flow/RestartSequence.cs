/*
 * Takes a lost attempt from the advert to another try or the exit. Play waits out an interstitial
 * if one is shown, saves and sends the log, asks Recommend for a booster to hint at, then opens
 * the start window in restart mode. Hearts matter only when the player has moved, both for the
 * early exit and for the charge after the dialog. No next sequence is named: the last step is a
 * request to PuzzleManager for a restart or an exit, and later frames do nothing.
 */
using System.Collections;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>A stage that was not won: perhaps a hint at a booster, then another try, or back to where the player came from.</summary>
public sealed class RestartSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    static GameParameter Player => ParameterManager.Instance.GameParameter;

    protected override IEnumerator Play()
    {
        var adverts = SDKManager.Instance.Advertising;
        if (adverts.ShowInterstitial())
        {
            do
                yield return null;
            while (adverts.InterstitialStatus != AdvertisingStatus.Closed);
            adverts.RequestInterstitial();
            LogEventManager.Instance.AddInterstitialLogEvent(adverts.InterstitialPlayTime);
        }
        yield return null;

        Player.EtcParameter.ResetPuzzleStraightClearCount();
        PuzzleController.SaveEndLog();
        PuzzleController.SendEndLog();
        var recommended = Recommend();
        if (recommended != BoosterType.None)
        {
            var hint = UIBoosterHint.Instantiate(PuzzleController, recommended);
            do
                yield return null;
            while (hint.Result == UIBreak.Choice.None);
            // Only Exit turns the hint down; any other answer keeps the booster, to be chosen in
            // the dialog or stored for a later try.
            if (hint.Result == UIBreak.Choice.Exit)
                recommended = BoosterType.None;
            hint.DestroySelf();
        }
        yield return null;

        // An attempt without a move costs no heart, so even a player with none left still gets the
        // dialog.
        if (PuzzleController.IsMoved && Player.HeartParameter is { Value: <= 0, IsInfinity: false })
        {
            // The next try is some time away. What was chosen for it waits there.
            if (recommended != BoosterType.None)
                ParameterManager.Instance.TempParameter.UseBooster[(int)recommended - 1] = true;
            PuzzleManager.UseHeart();
            Toast.Show(TextManager.Instance.GetText("UT9228", Player.HeartParameter));
            GiveUp();
            yield break;
        }
        var dialog = UIPuzzleStart.Instantiate(UIPuzzleStart.Mode.Restart, PuzzleManager.StageData);
        if (dialog?.PlayButton is { } button)
            HeartBalloon.Instantiate(PuzzleController, button);
        if (recommended != BoosterType.None)
            dialog?.Choose(recommended);
        PlayJingle(SeID.Jingle_03, 3.6f);
        // With no dialog the comparison is false, so the wait ends after one frame and the missing
        // answer counts as giving up.
        do
            yield return null;
        while (dialog?.Answer == UIPuzzleStart.Result.None);

        var isRetry = dialog?.Answer == UIPuzzleStart.Result.Play;
        dialog?.Object.Destroy();
        PuzzleController.HideContinueChar();
        PuzzleSoundManager.StopBGM(0.2f);
        if (PuzzleController.IsMoved)
            PuzzleManager.UseHeart();
        if (isRetry)
            PuzzleManager.RequestRestart();
        else
            GiveUp();
    }

    void GiveUp()
    {
        PuzzleManager.ResultFailed();
        PuzzleManager.RequestExit(isStageClear: false, isChallengeNextStage: false);
    }

    /// <summary>
    /// The booster to speak of now. It is chosen at the first lost try of a stage and named again at every third one, as long as the player
    /// has one.
    /// </summary>
    BoosterType Recommend()
    {
        var status = Player.StatusParameter;
        // The choice is stored, so a random pick stays the same at later losses. When Choose finds
        // nothing, None stays stored and the next loss tries again.
        if (status.RecommendBoosterType == (int)BoosterType.None)
            status.RecommendBoosterType = (int)Choose();
        var booster = (BoosterType)status.RecommendBoosterType;
        // Running out of stock silences the hint but keeps the stored choice, which can be named
        // again once the player has one.
        if (booster is < BoosterType.Bomb or > BoosterType.Dynamite || PuzzleManager.GetBoosterNumber(booster) < 1)
            return BoosterType.None;
        var relief = PuzzleController.PuzzleHelpManager.ReliefRetryCount;
        // A count in the stage data wins. Otherwise the first hint comes at play 4, or one after
        // the relief count if that is 4 or more: relief 6 gives plays 7, 10, 13.
        var first = PuzzleManager.StageData.boosterHintCount is var count and not 0 ? count : relief < 4 ? 4 : relief + 1;
        return status.StagePlayCount >= first && (status.StagePlayCount - first) % 3 == 0 ? booster : BoosterType.None;
    }

    BoosterType Choose()
    {
        const int AnyBooster = 0, Last = 3;
        var wanted = PuzzleManager.StageData.boosterHintType;
        // 0 leaves the choice open, 1 to 3 name a booster, and anything higher switches the hint
        // off for the stage.
        if (wanted > Last)
            return BoosterType.None;
        // Stock is not asked for here, as Recommend checks it. A locked booster falls through to
        // the draw among those owned.
        if (wanted != AnyBooster && PuzzleManager.IsUnlockedBooster((BoosterType)wanted))
            return (BoosterType)wanted;
        BoosterType[] owned =
        [
            .. Enumerable.Range(1, Last).Select(static i => (BoosterType)i)
                .Where(type => PuzzleManager.IsUnlockedBooster(type) && PuzzleManager.GetBoosterNumber(type) > 0)
        ];
        return owned.Length > 0 ? owned[StaticFunctions.RandomForPCG32(0, owned.Length)] : BoosterType.None;
    }
}
