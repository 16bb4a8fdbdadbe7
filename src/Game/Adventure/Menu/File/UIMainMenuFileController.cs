/*
 * Builds the casefile list once in OnCreate and chooses the player's current casefile. Choose then
 * fills the episode list and the header for that casefile, and a tap on an episode goes to Play.
 * The row callbacks read the fields chosen, casefiles and episodes when they run, so a field must
 * be set before its list is shown or refreshed.
 */
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// The casefiles that are out, and the episodes of one of them that the player has played. A tap plays an episode again.
/// </summary>
sealed class UIMainMenuFileController : Component
{
    const int Season = 1;

    [Part("Casefiles")] readonly ScrollList casefileList = null!;
    [Part("Episodes")] readonly ScrollList episodeList = null!;
    [Part("Header_Text")] readonly Text title = null!;
    [Part("Count_Text")] readonly Text count = null!;
    [Part("Empty")] readonly SceneObject empty = null!;

    IReadOnlyList<CasefileDataBase.CasefileData> casefiles = [];
    IReadOnlyList<ScenarioDataBase.ScenarioItem> episodes = [];
    CasefileDataBase.CasefileData? chosen;

    static AdventureManager Hub => AdventureManager.Instance;

    static ParameterManager Player => ParameterManager.Instance;

    static int CurrentCasefile => AdventureParameter.GetScenarioFileAffectedByStopProgress();

    /// <summary>
    /// The flag works the other way round from its name: set means still new, and Play clears it.
    /// </summary>
    static bool IsNew(ScenarioDataBase.ScenarioItem episode) =>
        Hub.Tables.ScenarioFlagDataBase.TryGetData(episode.AlbumReadFlag, out var flag) && Player.GetScenarioFlag(flag.Key);

    static IEnumerable<ScenarioDataBase.ScenarioItem> Played(int casefile) =>
        AllOf(casefile).Where(static episode => Hub.Tables.IsPlayed(episode.ID)).OrderBy(static episode => episode.OrderNum);

    /// <summary>
    /// Episodes with a negative OrderNum are left out here, and so from the total in the count as
    /// well.
    /// </summary>
    static IEnumerable<ScenarioDataBase.ScenarioItem> AllOf(int casefile) => Hub.Tables.ScenarioDatabase.GetScenarioTable().Where(episode =>
        episode is { SeasonNum: Season, OrderNum: >= 0 } && episode.CasefileNum == casefile);

    protected override void OnCreate()
    {
        // Without a limit, nothing beyond the player's own casefile is shown.
        var limit = Hub.Tables.ScenarioNumberSyncProgressDataBase.GetSyncData(
            Player.TempParameter.LimitContentsValueData.LimitProgress, Hub.Tables.ScenarioProgressDataBase);
        // The end is exclusive: with no limit and current casefile 2 it is 3, so 0 to 2 are
        // listed. A limit in a later season lets all of this season through, one in an earlier
        // season nothing.
        var (lastSeason, end) = limit is null ? (Season, CurrentCasefile + 1) : (limit.Season, limit.File);
        casefiles = [.. Hub.Tables.CasefileDataBase.GetDataArray().Where(row =>
            row.SeasonNum == Season && (lastSeason > Season || lastSeason == Season && row.CasefileNum < end))];
        casefileList.Show<CasefilePanel>(casefiles.Count, (panel, index) => panel.Show(
            casefiles[index], isLock: casefiles[index].CasefileNum > CurrentCasefile, casefiles[index] == chosen,
            () => Choose(casefiles[index])));
        if (casefiles.Count == 0)
            return;
        // This is a position in the list, not a casefile number. Without a match the default tuple
        // gives 0, the first entry, which is why an empty list has to return before.
        var now = casefiles.Index().FirstOrDefault(static row => row.Item.CasefileNum == CurrentCasefile).Index;
        Choose(casefiles[now]);
        casefileList.Reveal(now);
    }

    /// <summary>Also back from an episode that was read again.</summary>
    protected override void OnActivate() => episodeList.Refresh();

    void Choose(CasefileDataBase.CasefileData casefile)
    {
        chosen = casefile;
        // Taken when the casefile is chosen; OnActivate redraws these rows but does not search for
        // newly played episodes.
        episodes = [.. Played(casefile.CasefileNum)];
        title.Words = TextManager.Instance.GetText(casefile.TitleID);
        count.Words = $"{episodes.Count}/{AllOf(casefile.CasefileNum).Count()}";
        empty.SetActive(episodes.Count == 0);
        episodeList.Show<UIMainMenuFileContent>(episodes.Count, (row, index) =>
            row.Show(episodes[index], IsNew(episodes[index]), () => Play(episodes[index])));
        // Moves the ring: each panel compares its casefile with chosen again, which was set above.
        casefileList.Refresh();
    }

    void Play(ScenarioDataBase.ScenarioItem episode)
    {
        Object.GetInParents<UIAdventureMainMenu>()!.SetSaveFlag(episode.AlbumReadFlag, false);
        Hub.Scenes.DoScriptAlbumMode(episode);
    }
}
