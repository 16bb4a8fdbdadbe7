using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// The side missions: first the casefiles, then those of one, over the gauge that they fill. Where only one casefile has any, its list
/// comes at once.
/// </summary>
[Template("Adventure/Prefabs/Popup/SubMission/SubMissionDialog")]
public sealed class UISubMission : BasePopupUI
{
    const float FillTime = 0.75f, FillRest = 0.6f;

    [Part("Casefiles")] readonly ScrollList casefileList = null!;
    [Part("Missions")] readonly SceneObject missionPage = null!;
    [Part("Missions/List")] readonly ScrollList missionList = null!;
    [Part("CasefileTitle_Text")] readonly Text title = null!;
    [Part("ToCasefile_Button")] readonly Button back = null!;
    [Part("Empty")] readonly SceneObject empty = null!;

    [Part("MissionGauge")] public AdvGaugeMove Gauge { get; } = null!;

    /// <summary>Opens the list of a casefile, and lets its gauge rise to what has been played.</summary>
    /// <param name="before">What it showed before, in percent; the same as now for a gauge at rest.</param>
    public static void Open(int season, int casefile, int before, int now)
    {
        var popups = Hub.UI!.PopupUI;
        popups.SetPopupUIActive(true, true, ePopupUIType.SubMissionDialog, !popups.IsActiveObject(ePopupUIType.Result));
        if (popups.Get<UISubMission>() is not { } dialog)
            return;
        dialog.ShowMissions(season, casefile);
        if (now != before)
        {
            dialog.Gauge.GaugeInitialize(before);
            dialog.StartRoutine(dialog.Fill(before, now));
        }
    }

    /// <summary>Behind a curtain nobody would see it.</summary>
    IEnumerator<Wait> Fill(int before, int now)
    {
        while (!Hub.Taps.CheckScreenFadeDone())
            yield return Wait.Frame;
        // The player may have gone to the casefiles meanwhile.
        if (missionPage.IsActive)
            Gauge.DoAddGauge(FillTime, FillRest, before, now);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        back.Clicked.Add(ShowCasefiles);
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        if (FindCasefiles() is [var only])
            ShowMissions(only.SeasonNum, only.CasefileNum);
        else
            ShowCasefiles();
    }

    /// <summary>Those that are out and have side missions.</summary>
    static List<CasefileDataBase.CasefileData> FindCasefiles()
    {
        var end = Hub.Tables.ScenarioNumberSyncProgressDataBase.GetSyncData(
            ParameterManager.Instance.TempParameter.LimitContentsValueData.LimitProgress, Hub.Tables.ScenarioProgressDataBase);
        return [.. Hub.Tables.CasefileDataBase.GetDataArray().Where(row =>
            (end is null || (row.SeasonNum, row.CasefileNum).CompareTo((end.Season, end.File)) < 0)
                && Hub.Tables.SubScenarioDataBase.GetScenarioDataList(row.SeasonNum, row.CasefileNum).Count > 0)];
    }

    static bool IsOpen(CasefileDataBase.CasefileData row) => (row.SeasonNum, row.CasefileNum).CompareTo(
        (AdventureParameter.GetScenarioSeasonAffectedByStopProgress(), AdventureParameter.GetScenarioFileAffectedByStopProgress())) <= 0;

    /// <summary>How many wait in the casefiles that are open.</summary>
    public static int CountNew() => FindCasefiles().Where(IsOpen).Sum(SubMissionCasefile.CountNew);

    void ShowCasefiles()
    {
        ShowPage(isMissions: false);
        var casefiles = FindCasefiles();
        empty.SetActive(casefiles.Count == 0);
        casefileList.Show<SubMissionCasefile>(casefiles.Count, (row, index) =>
        {
            var casefile = casefiles[index];
            row.SetParameter(
                casefile, isLock: !IsOpen(casefile),
                () => ShowMissions(casefile.SeasonNum, casefile.CasefileNum));
        });
    }

    void ShowMissions(int season, int casefile)
    {
        ShowPage(isMissions: true);
        back.Object.SetActive(FindCasefiles().Count > 1);
        title.Words = Hub.Tables.GetCasefileTitle(season, casefile);
        var own = Hub.Tables.SubScenarioDataBase.GetScenarioDataList(season, casefile).Select(static row => row.DataID).ToHashSet();
        var missions = Hub.AdvParameter.GetSubScenarioInfoList().Where(side => own.Contains(side.ScenarioData.DataID))
            .OrderBy(static side => side.ScenarioData.OrderNum).ToList();
        missionList.Show<SubMissionPanel>(missions.Count, (row, index) => row.SetParameter(missions[index]));
        // What is new must not lie below the list's end.
        missionList.Reveal(Math.Max(0, missions.FindIndex(static side =>
            side.CanRead && !ParameterManager.Instance.GetScenarioFlag(side.ScenarioData.ReadFlagID))));
        SubMissionCasefile.ShowProgress(Gauge, season, casefile);
        empty.SetActive(missions.Count == 0);
    }

    void ShowPage(bool isMissions)
    {
        casefileList.Object.SetActive(!isMissions);
        missionPage.SetActive(isMissions);
    }
}
