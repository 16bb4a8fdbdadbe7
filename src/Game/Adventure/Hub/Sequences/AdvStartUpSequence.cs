/*
 * Prepares a visit before the story is looked at: it settles whether ordinary stages have run out,
 * loads and builds the screen, perhaps shows an advert, then hands over to the Setting sequence.
 * The work is one routine that the base class starts on activation, and its steps depend on their
 * order. The state of the endless challenge goes into the hub, the visit and the saved parameters,
 * where it outlives this sequence. Without the screen the routine ends with no switch, which the
 * base class reports as HasFailed.
 */
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Builds the screen, and finds out what the next stage will be.</summary>
sealed class AdvStartUpSequence(AdventureManager hub) : AdvSequence(hub)
{
    const string Screen = "Adventure/Prefabs/uiAdventure", TapEffect = "Adventure/Effects/TapEffect";

    protected override IEnumerator<Wait> Run()
    {
        // Must come first: the difficulty below is read from a stage file only when
        // IsNowPuzzleCounterStop is false.
        SetCounterStop();
        Hub.PuzzleDifficultyType = GetNextDifficulty();
        Hub.Tables.CharacterDataBase.CopyCache();
        Hub.Tables.SubScenarioDataBase.CountScenarioNumInScenarioNumber(Hub.Tables.ScenarioDatabase);

        // The same list is requested and then waited for, so a path added here is covered by both
        // loops.
        string[] needed = [Screen, TapEffect, .. UIAdventurePopup.Templates, .. AdventureDefine.RESIDENT_SE];
        foreach (var path in needed)
            ResourceManager.Instance.LoadResourceRequest(path, LoadCategory.ADVENTURE);
        yield return Wait.Frame;
        while (!needed.All(ResourceManager.Instance.IsResourceFinished))
            yield return Wait.Frame;
        // A finished request may still have given nothing, so the screen is checked before it is
        // copied.
        if (ResourceManager.Instance.GetResource<SceneObject>(Screen) is not { } screen)
        {
            Log.Error($"The adventure cannot begin without {Screen}");
            MessageDialogCreator.SceneBroken(Hub.Parts.BackToTitle);
            yield break;
        }
        Hub.UI = screen.Copy(UIManager.Instance.GetLayer(AdventureManager.MAIN_UI_LAYER_ID)?.Transform).Get<UIAdventure>();
        ResourceManager.Instance.GetResource<SceneObject>(TapEffect)?.Copy();
        // Comparing with true also keeps waiting while there is no AdventureScene yet.
        while (Hub.AdventureScene?.IsFindObjectsDone != true)
            yield return Wait.Frame;

        // Stepped by hand, the advert runs inside this routine; when none is due, it costs no
        // frame.
        var advert = ShowInterstitial();
        while (advert.MoveNext())
            yield return advert.Current;
        Hub.Taps.TapSe = SystemSound.Touch;
        PushNotificationManager.Instance.PuzzleLimitBreak(
            DataBaseManager.Instance.LimitContentsTimeSettingDataBase, TimeManager.Instance.CurrentUTCTime(), Player.GetPuzzleStageNo());
        Hub.SetSequence(SequenceType.Setting);
    }

    /// <summary>
    /// Normal stands in when ordinary stages have run out, no file is named, or the stage does not
    /// load.
    /// </summary>
    DifficultyType GetNextDifficulty() =>
        !Hub.IsNowPuzzleCounterStop && PuzzleResourceDefine.GetStageDataFileName() is { Length: > 0 } file
            && AssetBundleLoader.Instance.LoadAssetSync<ScriptablePuzzleStage>(file) is { } stage
                ? stage.Difficulty : DifficultyType.Normal;

    /// <summary>Whoever has won all stages goes on with the endless challenge, and may finish a round when new stages have come.</summary>
    void SetCounterStop()
    {
        var (saved, limits, stage) =
            (Player.GameParameter.PuzzleCounterStopParameter, Visit.LimitContentsValueData, Player.GetPuzzleStageNo());
        var tables = DataBaseManager.Instance;
        limits.UpdateLimitValues(tables.LimitContentsTimeSettingDataBase, Player.LocalParameter.LatestServerUTCTime);
        // The limit itself is already out of reach: with a limit of 100, stage 100 counts as
        // stopped, and stage 99 only if it has no row.
        Hub.IsNowPuzzleCounterStop = stage >= limits.LimitPuzzleStageNum || !tables.PuzzleStageNumberDataBase.TryGetData(stage, out _);

        // The next stage is one of the challenge only where there is no other, or once the player has chosen that.
        Visit.CounterStopStageData.IsPuzzleCounterStop &= Hub.IsNowPuzzleCounterStop;

        tables.PuzzleCounterStopData.TryGetData(AdventureScene.GetCounterStopID(), out var challenge);
        // While stages are lacking, the round has no end. The first visit after new ones arrive
        // sets it once: an EndTimeRemaining of 60 gives an hour from now. Only a later visit can
        // reach the last branch and close the round.
        if (Hub.IsNowPuzzleCounterStop)
            (saved.EndUTCTime, saved.IsDoneSetToEndTime) = (DateTime.MaxValue, false);
        else if (saved is { IsCounterStop: true, IsDoneSetToEndTime: false } && challenge is not null)
            (saved.EndUTCTime, saved.IsDoneSetToEndTime) =
                (TimeManager.Instance.CurrentUTCTime().AddMinutes(challenge.EndTimeRemaining), true);
        else if (saved is { IsCounterStop: true, IsUnderZeroRemainingTime: true })
            saved.EndCounterStop();
        // The right side reads the old IsCounterStop before it is overwritten. A round whose end
        // was never set, for want of a challenge row, stops here.
        Hub.IsCanPuzzleCounterStop = saved.IsCounterStop =
            Hub.IsNowPuzzleCounterStop || saved is { IsCounterStop: true, IsDoneSetToEndTime: true };
        if (!Hub.IsCanPuzzleCounterStop || challenge is null)
            return;
        if (tables.EXItemDataBase.TryGetData(challenge.EXItemID, out var item))
            (Visit.CounterStopStageData.PuzzleClearRewardSpritePath, Visit.CounterStopStageData.PuzzleClearRewardNum) =
                (AdventureTexturePathGetter.GetPath(item.SpriteID), challenge.EXItemNum);
        // A stage already drawn is kept, so coming back does not draw another.
        if (saved.SelectedStageData is null && PuzzleCounterStopData.TryLotteryStageData(saved.GetStageNum, challenge, out var drawn))
            saved.SelectedStageData = drawn;
    }

    /// <summary>Between two stages that were won one after the other, an advert may come.</summary>
    static IEnumerator<Wait> ShowInterstitial()
    {
        var (wins, adverts) = (Player.GameParameter.EtcParameter, SDKManager.Instance.Advertising);
        // ShowInterstitial stands last because it acts: it is called only once the other
        // conditions hold.
        if (Visit is not { BootAdvFromPuzzle: true, BootAdvFromTitle: false, IsPuzzleMoved: true }
            || !IsWon(wins.PuzzleClearStateTempHistoryPrev) || !IsWon(wins.PuzzleClearStateTempHistory) || !adverts.ShowInterstitial())
            yield break;
        while (adverts.InterstitialStatus == AdvertisingStatus.Opening)
            yield return Wait.Frame;
        adverts.RequestInterstitial();

        // The sign is tested too, since a negative value such as -1 has all bits set and would
        // pass the mask alone.
        static bool IsWon(PuzzleClearStateTemp state) => state > 0 && (state & PuzzleClearStateTemp.Clear) != 0;
    }
}
