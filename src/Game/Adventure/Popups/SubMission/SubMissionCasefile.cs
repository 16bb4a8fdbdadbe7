using System.Globalization;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>A casefile among those with side missions: how far they have been played, what that brings, and how many are new.</summary>
public sealed class SubMissionCasefile : Component
{
    [Part] readonly Button button = null!;
    [Part] readonly AdvGaugeMove gauge = null!;
    [Part("Picture")] readonly StoryPicture picture = null!;
    [Part("Title")] readonly Text title = null!;
    [Part("Badge_New")] readonly SceneObject badge = null!;
    [Part("Badge_New/Count")] readonly Text count = null!;
    [Part("Lock")] readonly SceneObject locked = null!;

    const float OverGauge = 46;

    Action? open;

    protected override void OnCreate() => button.Clicked.Add(() => open?.Invoke());

    public void SetParameter(CasefileDataBase.CasefileData row, bool isLock, Action open)
    {
        this.open = open;
        // A casefile that has not begun gives nothing away.
        title.Words = TextManager.Instance.GetText(isLock ? "UT0137" : row.TitleID);
        ShowProgress(gauge, row.SeasonNum, row.CasefileNum);
        var fresh = CountNew(row);
        badge.SetActive(fresh > 0 && !isLock);
        count.Words = fresh.ToString(CultureInfo.InvariantCulture);
        locked.SetActive(isLock);
        title.Rect!.AnchoredPosition = title.Rect.AnchoredPosition with { Y = isLock ? 0 : OverGauge };
        gauge.Object.SetActive(!isLock);
        button.IsInteractable = !isLock;
        picture.Show(isLock ? "" : row.SpriteID);
    }

    /// <summary>How many of a casefile's side missions can be played and have not been.</summary>
    public static int CountNew(CasefileDataBase.CasefileData row) =>
        AdventureManager.Instance.Tables.SubScenarioDataBase.GetScenarioDataList(row.SeasonNum, row.CasefileNum).Count(static side =>
            AdventureManager.Instance.AdvParameter.GetSubScenarioInfo(side.DataID)?.CanRead == true
            && !ParameterManager.Instance.GetScenarioFlag(side.ReadFlagID));

    /// <summary>How many of a casefile's side missions have been played, and the rewards that are still to be earned with them.</summary>
    public static void ShowProgress(AdvGaugeMove gauge, int season, int casefile)
    {
        var hub = AdventureManager.Instance;
        var results = hub.Tables.ScenarioResultDataBase.GetSubDataList()
            .Where(row => (row.SeasonNum, row.FileNum) == (season, casefile)).ToList();
        gauge.BoxDeploy(results.Select(row => (row.ID, row.Percent / 100f, (Func<bool>)(() => ReadPercent() < row.Percent))));
        foreach (var ((_, mark, _), row) in gauge.Marks.Zip(results))
        {
            mark.Get<SpriteVariationControl>()?.Select(row.Percent >= 100 ? 0 : 1);
            mark.Get<MissionDialogPresentBoxController>()?.SetParameter(
                row.Percent >= 100, DataBaseManager.Instance.RewardDataBase.GetData(row.RewardGroupID));
        }
        gauge.GaugeInitialize(ReadPercent());

        int ReadPercent() => hub.Tables.SubScenarioDataBase.GetReadIntPercent(season, casefile, hub.Tables.ScenarioFlagDataBase);
    }
}
