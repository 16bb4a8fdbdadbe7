using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// An episode begins: its name goes across the picture while the music holds its breath. The gauge begins anew with it. A touch shortens
/// its stay, but never to less than a glance.
/// </summary>
[Template("Adventure/Prefabs/Popup/NextScenarioBand")]
public sealed class UINextScenarioBand : Component, IAdvPopupUI
{
    /// <summary>Parts of its time: by then everything can be read; there it begins to fade.</summary>
    const float Glance = 0.5f, Leaves = 0.89f;

    [Part] readonly Animator animator = null!;
    [Part("Title_Text")] readonly Text title = null!;
    [Part("FileName_Text")] readonly Text fileName = null!;
    [Part("Episode_Text")] readonly UITextControl episode = null!;

    Routine? perform;
    bool wereButtonsOn;

    [Setting] public float BGMFadeOutTime { get; set; } = 0.4f;

    [Setting] public float BGMFadeInTime { get; set; } = 1;

    static AdventureManager Hub => AdventureManager.Instance;

    /// <summary>Of the mission that plays, which in a replay is not where the player is.</summary>
    static (int Season, int Casefile, int Episode) Place =>
        Hub.Tables.ScenarioDatabase.SearchScenarioTable(Hub.Scenes.PlayingScenarioID, out var mission) == ScenarioDataBase.Result.OK
            ? (mission!.SeasonNum, mission.CasefileNum, mission.EpisodeNum)
            : Hub.Scenes.PlayingScenarioNumber;

    public void DoPerform(string stTitleID)
    {
        perform?.Stop();
        perform = StartRoutine(Perform(stTitleID));
    }

    IEnumerator<Wait> Perform(string titleID)
    {
        var place = Place;
        title.Words = TextManager.Instance.GetText(titleID);
        fileName.Words = TextManager.Instance.GetText(
            "SCENE_CASEFILE", place.Casefile + 1, Hub.Tables.GetCasefileTitle(place.Season, place.Casefile));
        episode.UpdateText();
        episode.SetText(string.Format(episode.text, place.Episode));
        BGMManager.Instance.ChangeVolume(0, BGMFadeOutTime);
        animator.Play("Open");
        var (sight, isHurried) = (Sight.Begin(), false);
        do
        {
            yield return Wait.Frame;
            isHurried |= sight.IsTapped;
            if (isHurried && animator.Is("Open") && animator.NormalizedTime is >= Glance and < Leaves)
                animator.Play("Open", 0, Leaves);
        }
        while (!animator.Is("Open") || animator.NormalizedTime < 1);
        Object.SetActive(false);
    }

    public bool IsAnimDone() => !Object.IsActiveInScene;

    public void SetActive(bool isActive, bool isAnim)
    {
        if (isActive)
        {
            Hub.UI?.InvestigationGaugeInitialize();
            Hub.AdvParameter.InvestigationNum = 0;
        }
        Object.SetActive(isActive);
    }

    protected override void OnActivate()
    {
        wereButtonsOn = Hub.Gate.NowAllButtonActive;
        Hub.Gate.SetAllButtonActive(false);
    }

    /// <summary>However it ends, the music and the buttons are as before.</summary>
    protected override void OnDeactivate()
    {
        if (World.IsQuitting || AdventureManager.GetInstance() is not { } hub)
            return;
        BGMManager.Instance.ChangeVolume(AdventureDefine.BGM_VOLUME, BGMFadeInTime);
        hub.Gate.SetAllButtonActive(wereButtonsOn);
    }
}
