using System.Globalization;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>A casefile among those with side missions: how many of them have been played, and how many are new.</summary>
public sealed class SubMissionCasefile : Component
{
    [Part] readonly Button button = null!;
    [Part("Picture")] readonly StoryPicture picture = null!;
    [Part("Title")] readonly Text title = null!;
    [Part("Percent")] readonly Text percent = null!;
    [Part("Badge_New")] readonly SceneObject badge = null!;
    [Part("Badge_New/Count")] readonly Text count = null!;
    [Part("Lock")] readonly SceneObject locked = null!;

    Action? open;

    protected override void OnCreate() => button.Clicked.Add(() => open?.Invoke());

    public void SetParameter(CasefileDataBase.CasefileData row, bool isLock, Action open)
    {
        this.open = open;
        var (hub, player) = (AdventureManager.Instance, ParameterManager.Instance);
        title.Words = TextManager.Instance.GetText(row.TitleID);
        percent.Words = hub.SubScenarioDataBase.GetReadIntPercent(row.SeasonNum, row.CasefileNum, hub.ScenarioFlagDataBase)
            .ToString(CultureInfo.InvariantCulture) + "%";
        var own = hub.SubScenarioDataBase.GetScenarioDataList(row.SeasonNum, row.CasefileNum);
        var fresh = own.Count(side =>
            hub.AdvParameter.GetSubScenarioInfo(side.DataID)?.CanRead == true && !player.GetScenarioFlag(side.ReadFlagID));
        badge.SetActive(fresh > 0 && !isLock);
        count.Words = fresh.ToString(CultureInfo.InvariantCulture);
        locked.SetActive(isLock);
        button.IsInteractable = !isLock;
        picture.Show(row.SpriteID);
    }
}
