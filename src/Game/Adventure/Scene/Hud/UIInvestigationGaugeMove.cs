using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The band that slides in when the investigation has come further: the mission, and the gauge with its rewards.</summary>
public sealed class UIInvestigationGaugeMove : Component
{
    /// <summary>The mark of the last reward.</summary>
    public const string MAX_RESULT_NAME = "MaxResult";

    const string Rest = "Wait", Away = "InvisibleWaitting";

    [Part("Band")] readonly Animator band = null!;
    [Part("MissionBandIcon")] readonly Image icon = null!;
    [Part("MissionNameText")] readonly Text title = null!;

    readonly HashSet<string> stops = [];
    Routine? perform;

    [Part] public AdvGaugeMove Gauge { get; } = null!;

    [Setting] public float ProductionTime { get; set; } = 0.75f;

    /// <summary>How long it stays.</summary>
    [Setting] public float WAIT_TIME { get; set; } = 1.4f;

    /// <summary>What each mark along the gauge gives.</summary>
    public Dictionary<string, IReadOnlyList<RewardDataBase.RewardData>> DicRewardItem { get; } = [];

    /// <summary>Where the marks stand, for another gauge of the same episode.</summary>
    public IReadOnlyList<(string Key, float Percent, Func<bool> IsDue)> Rewards { get; private set; } = [];

    /// <summary>While somebody holds one of these names, it stays away.</summary>
    public ISet<string> IsForceStopRequest => stops;

    /// <summary>A reward performance has it, and lets it go itself.</summary>
    public bool IsForceWaitClose { get; set; }

    public bool IsPerformDone => perform is not { IsRunning: true };

    public bool IsLoading { get; private set; }

    static AdventureManager Hub => AdventureManager.Instance;

    protected override void OnFirstFrame() => BoxDeploy();

    public void GaugeInitialize() => Gauge.GaugeInitialize(Hub.AdvParameter.InvestigationNum);

    /// <summary>Puts a mark for each reward of the episode that is still to be earned.</summary>
    /// <param name="rewardGroupID">One that is being given just now, and is shown all the same.</param>
    public void BoxDeploy(string rewardGroupID = "")
    {
        var (player, now) = (ParameterManager.Instance, ParameterManager.Instance.GetScenarioProgress());
        var missions = Hub.GetGaugeMissions();
        var marks = new List<(string, float, Func<bool>)>();
        DicRewardItem.Clear();
        foreach (var row in Hub.Tables.ScenarioResultDataBase.GetDataList())
        {
            var place = missions.FindIndex(mission => mission.ID == row.ScenarioID);
            if (place < 0 || row.RewardGroupID != rewardGroupID && IsReached(place))
                continue;
            var isLast = row.ResultType == ScenarioResultDataBase.eResultType.MaxReword;
            var key = isLast ? MAX_RESULT_NAME : row.ScenarioID;
            if (!DicRewardItem.TryAdd(key, DataBaseManager.Instance.RewardDataBase.GetData(row.RewardGroupID)))
                continue;
            marks.Add((key, isLast ? 1 : (place + 1f) / missions.Count, () => isLast || !IsReached(place)));
        }
        Gauge.BoxDeploy(Rewards = marks);
        foreach (var (key, mark, _) in Gauge.Marks)
            mark.Get<SpriteVariationControl>()?.Select(key == MAX_RESULT_NAME ? 0 : 1);

        // Missions that stand side by side can be played in any order: what counts is how many have been.
        bool IsReached(int place) => missions.Count(IsRead) > place;

        bool IsRead(ScenarioDataBase.ScenarioItem mission) =>
            mission.IsReaded(player, Hub.Tables.ScenarioFlagDataBase, Hub.Tables.ScenarioProgressDataBase, now);
    }

    public void SetRequestData(string stIconPath, string stTitleID)
    {
        if (TextManager.Instance.TryGetText(stTitleID, out var text))
            title.Words = text;
        IsLoading = stIconPath.Length > 0;
        if (IsLoading)
            ConvertToSprite.LoadSprite(stIconPath, sprite =>
            {
                IsLoading = false;
                if (!IsDestroyed)
                    icon.Sprite = sprite;
            });
    }

    /// <param name="isForce">Even where somebody keeps it away.</param>
    public void DoPerform(bool isForce)
    {
        if (stops.Count > 0 && !isForce)
            return;
        StopRoutine(perform);
        IsForceWaitClose = false;
        perform = StartRoutine(Perform());
    }

    IEnumerator<Wait> Perform()
    {
        var story = Hub.AdvParameter;
        Gauge.GaugeInitialize(story.BeforeInvestigationNum);
        while (IsLoading || !LoadingGimmick.Instance.IsSmallLoadingDone || !Hub.Taps.CheckMapNotificationDone())
            yield return Wait.Frame;
        band.Play("Open");
        // Whoever opens a window just then has sent it away again.
        do
            yield return Wait.Frame;
        while (!band.Is(Rest) && !band.Is(Away));
        if (band.Is(Away))
            yield break;
        Gauge.DoAddGauge(ProductionTime, WAIT_TIME, story.BeforeInvestigationNum, story.InvestigationNum);
        while (IsForceWaitClose || !Gauge.IsAddGaugeDone && Hub.UI?.PopupUI.IsActiveObjects() != true)
            yield return Wait.Frame;
        ForceClose();
        // What somebody says next stands where it lies.
        while (!band.Is(Away))
            yield return Wait.Frame;
    }

    public void ForceClose()
    {
        if (!Object.IsActiveInScene || band.Is(Away))
            return;
        GaugeInitialize();
        band.Play("Close");
    }
}
