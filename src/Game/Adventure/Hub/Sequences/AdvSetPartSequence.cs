using Tavi.Events;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// Enters the part that was asked for. On arrival at the place it first settles what is due there: gifts, rewards, windows.
/// </summary>
sealed class AdvSetPartSequence(AdventureManager hub) : AdvSequence(hub)
{
    const float FadeTime = 0.3f;

    /// <summary>How long the first coins can be looked at before they fly into the purse.</summary>
    const float WelcomeTime = 2.5f;

    bool isNewDay;
    int firstCoins;

    protected override IEnumerator<Wait> Run()
    {
        var isPlace = Hub.AdvParameter.RequestPart == ePartState.MainPart;
        if (isPlace)
        {
            Hub.Day = TimeManager.Instance.CurrentLocalTime().Date;
            SetGauge();
            SetSummary();
            yield return Do(CheckLogin());
            EventController.Instance.Arrive(isNewDay);
            EventController.Instance.CheckStartPopup(isNewDay);
            Hub.CampaignShopController.CheckCampaignShop();
            if (SyncSaveDataManager.Instance.IsSyncSaveCountError)
                Hub.Gate.EntryAdventureStartPopup(new SyncSaveCountErrorController());
            GiveRewards();
            Player.GameParameter.UserParameter.LastHomeInUTCTime = TimeManager.Instance.CurrentUTCTime();
            Hub.DoSaveGameParameter();
        }
        yield return Wait.For(Hub.Parts.ChangePart(Hub.AdvParameter.RequestPart));
        while (Hub.AdventureScene?.MainPartInfoHolderManager is { IsSetInfoDone: false })
            yield return Wait.Frame;
        if (isPlace)
        {
            // Behind a curtain nobody sees it get light, and soon it opens.
            var isHidden = LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.LoadingWait;
            Hub.UI?.SetScreenFadeAlpha(0, isHidden ? 0 : FadeTime, true);
            if (firstCoins > 0)
                yield return Do(Welcome());
            Hub.Gate.RequestMainPartUIActiveWaitCanUserAction();
            Hub.Gate.RequestParamUIActive(true);
            ArrivalHints.Offer(Hub);
        }
        else
            Hub.UI?.RequestParameterUIActive(false, false, false);

        var isCovered = Hub.Scenes.After != AfterScene.None;
        Hub.Scenes.After = AfterScene.None;
        // They were off until the next scene begins, which may switch them itself.
        Hub.Gate.SetAllButtonActive(true);
        for (var scene = Hub.Scenes.StartRequestLua(); scene is { IsLoading: true };)
            yield return Wait.Frame;
        if (isPlace && (Visit.BootAdvFromPuzzle || Visit.BootAdvFromTitle || Visit.BootAdvFromDebugBoot))
        {
            ArrivalHints.Speak(Hub);
            isCovered = true;
            Visit.BootAdvFromPuzzle = Visit.BootAdvFromTitle = Visit.BootAdvFromDebugBoot = false;
        }
        if (isCovered)
            yield return Do(Uncover());
        if (isPlace)
            Hub.UI?.MainPartUI?.CheckAllUIParameter();
        Hub.SetSequence(SequenceType.OnPart);
    }

    /// <summary>Takes the curtain away, if there is one.</summary>
    public static IEnumerator<Wait> Uncover()
    {
        while (LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.Loading)
            yield return Wait.Frame;
        if (LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.LoadingWait)
            LoadingGimmick.Instance.EndLoading();
        while (LoadingGimmick.Instance.Status != LoadingGimmick.LoadIngStatus.Waiting)
            yield return Wait.Frame;
    }

    void SetGauge()
    {
        Hub.CalcNowInvestigationGaugeNum(out var now, out var before);
        (Hub.AdvParameter.InvestigationNum, Hub.AdvParameter.BeforeInvestigationNum) = (Math.Max(0, now), Math.Max(0, before));
        Hub.UI?.InvestigationGaugeInitialize();
    }

    void SetSummary()
    {
        var now = AdventureParameter.GetScenarioProgressAffectedByStopProgress();
        var row = Hub.Tables.SummaryDataBase.GetDataArray().FirstOrDefault(
            row => Hub.Tables.ScenarioProgressDataBase.IsWithinOpenRange(row.StartProgressID, row.EndProgressID, now));
        Hub.AdvParameter.NowSummaryData = new(row, row is null ? "" : TextManager.Instance.GetText(row.TextID));
    }

    /// <summary>The first gift, and whether today's wheel can be turned.</summary>
    IEnumerator<Wait> CheckLogin()
    {
        Hub.IsLoginBonus = isNewDay = false;
        firstCoins = 0;
        var user = Player.GameParameter.UserParameter;
        // Stages soon hand over what the first gift brings, also to somebody who has no ear for the story yet.
        var isAhead = Player.GetPuzzleStageNo() >= Player.VariableDataBase.GetNumber("VARIABLE_LOGIN_BONUS_GIVE_PUZZLE_NUM", int.MaxValue);
        if (!isAhead && (StepOf("VARIABLE_LOGIN_BONUS_GIVE_PROGRESS") is not { } start || Player.GetScenarioProgress() < start))
            yield break;
        if (user.LoginCount < 1)
            GiveFirstGift();
        isNewDay = user.CheckLoginBonus();
        if (isNewDay)
        {
            UserAttributeManager.Instance.UpdateDate();
            Player.LocalParameter.CampaignNotificationToday = true;
        }
        yield return Do(Hub.ServerPatience.For(Hub.AskForLoginBonus()));
        if (Hub.IsLoginBonus)
            Hub.Scenes.RequestLesson(AdventureManager.LoginBonusLesson);
    }

    static int? StepOf(string variable) =>
        new ScenarioProgressDataBase().TryGetData(Player.VariableDataBase.GetText(variable), out var step) ? step.Value : null;

    void GiveFirstGift()
    {
        var (coins, bomb, star, both, hammer) = (Number("COIN"), Number("BOMB"), Number("RB"), Number("DYNAMITE_RB"), Number("HAMMER"));
        Player.AddCoinNum(firstCoins = coins);
        Player.AddItemNum(bomb, star, both, hammer, BoosterGetType.Scenario);
        Note(ItemType.FreeCoin, coins, Player.GameParameter.CoinParameter.FreeCoins);
        Note(ItemType.Booster1, bomb, Player.GetBoosterBombNum());
        Note(ItemType.Booster2, star, Player.GetBoosterRainbowNum());
        Note(ItemType.Booster3, both, Player.GetBoosterDynamiteNum());
        Note(ItemType.Hammer, hammer, Player.GetBoosterSpoonNum());

        static int Number(string what) => Player.VariableDataBase.GetNumber($"VARIABLE_INITIAL_ACTIVATION_{what}");

        static void Note(ItemType item, int change, long total) =>
            InventoryLogManager.Instance.AddItemLog(item, change, total, FluctuationType.FirstReward);
    }

    /// <summary>
    /// The first coins are the player's already; now they are seen to come. The helpers of that gift come with their stages.
    /// </summary>
    IEnumerator<Wait> Welcome()
    {
        yield return Do(Uncover());
        var gift = Hub.World.Make<PuzzleCounterStopPresentPerform>(Hub.UI?.PopupUI.Transform);
        gift?.TitleID = "WELCOME_TITLE";
        gift?.Patience = WelcomeTime;
        gift?.SetResultParameter([(eScenarioRewardType.Coin, firstCoins)]);
        gift?.DoPerform(isAllButtonActiveAfterDone: false);
        while (gift.OrNull()?.IsPerformDone() == false)
            yield return Wait.Frame;
        gift.OrNull()?.Object.Destroy();
    }

    /// <summary>What an interrupted performance still owes. One that is about to run gives its rewards itself.</summary>
    void GiveRewards()
    {
        if (Visit.CounterStopRewardPerformData is { } prize)
        {
            // The endless challenge has opened a box.
            Visit.CounterStopRewardPerformData = null;
            Hub.AdvParameter.IsStopSetReward = true;
            Hub.Gate.EntryAdventureStartPopup(new ChallengePrize(prize));
        }
        if (Hub.AdvParameter.IsStopSetReward)
            return;
        Player.GameParameter.SetRewardParameterSaveProperty.SaveParameter(Player, DataBaseManager.Instance.RewardDataBase);
    }
}
