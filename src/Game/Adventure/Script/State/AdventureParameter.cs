using Tavi.MasterData;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// What the story offers where the player stands now: missions, people and things at the place, clues, the gauge. It is never saved;
/// whenever the player comes to a place, the setting scripts tell it anew. What hands something from one scene to the next stays.
/// </summary>
public sealed partial class AdventureParameter(AdventureManager hub) : IDisposable
{
    readonly List<ScenarioDataBase.ScenarioItem> missions = [];
    readonly List<SubScenarioDataProperty> sideMissions = [];
    readonly List<MainPartObjectInfo> objects = [];
    readonly List<MainMenuKeyDataBase.KeyData> clues = [];
    readonly List<PersonFileInfo> personFiles = [];

    /// <param name="CanRead">It can be played: its main mission lies behind the player.</param>
    public sealed record SubScenarioDataProperty(SubScenarioDataBase.ScenarioData ScenarioData, bool CanRead);

    /// <param name="SummaryData">The picture; none where the casefile has none.</param>
    public sealed record AdvPieceData(
        AdventurePieceDataBase.SummaryData? SummaryData, IReadOnlyList<int> UnLockIndexes, int SeasonNum, int CasefileNum);

    public sealed record SummaryData(SummaryDataBase.SummaryData? Data, string Text);

    /// <summary>People in the notebook.</summary>
    public List<CharacterDataBase.CharacterItem> ProfileDataList { get; } = [];

    /// <summary>The news.</summary>
    public List<InformationController.InformationData>? InfomationDataList { get; set; }

    /// <summary>How full the episode's gauge is, in percent.</summary>
    public int InvestigationNum
    {
        get;
        set
        {
            field = value;
            if (value < 1)
                BeforeInvestigationNum = 0;
        }
    }

    /// <summary>The same before the last mission: there the gauge begins to move.</summary>
    public int BeforeInvestigationNum { get; set; }

    /// <summary>The jigsaw of this casefile.</summary>
    public AdvPieceData NowAdvPieceData { get; private set; } = NoPieces;

    /// <summary>What has happened so far.</summary>
    public SummaryData NowSummaryData { get; set; } = new(null, "");

    /// <summary>Who speaks in turn while the player does nothing.</summary>
    public IReadOnlyList<string> AreaObjectAbandonedCycleData { get; private set; } = [];

    /// <summary>The reward that a side mission has brought, and what moves its gauge meanwhile.</summary>
    public string EntrySubResultKey { get; set; } = "";
    public Action? EntrySubGaugeAction { get; set; }

    /// <summary>A performance hands out the rewards; nobody else must.</summary>
    public bool IsStopSetReward { get; set; }

    public ePartState RequestPart { get; set; } = ePartState.MainPart;

    /// <summary>The main mission that has ended last.</summary>
    public string LatestScenarioID { get; set; } = "";

    /// <summary>More of the story has come out than is on this device.</summary>
    public bool IsCanNextCasefileMove { get; set; }

    /// <summary>The daily gift could not be shown, and the player knows it.</summary>
    public bool IsLoginBonusFailure { get; set; }
    public bool IsLoginBonusFailureAfterNext { get; set; }

    static AdvPieceData NoPieces => new(null, [], -1, -1);

    /// <summary>Empties what the setting scripts tell.</summary>
    public void Reset()
    {
        missions.Clear();
        sideMissions.Clear();
        objects.Clear();
        clues.Clear();
        personFiles.Clear();
        ProfileDataList.Clear();
        (InvestigationNum, NowAdvPieceData, NowSummaryData, AreaObjectAbandonedCycleData) = (0, NoPieces, new(null, ""), []);
    }

    public void Dispose() => EntrySubGaugeAction = null;

    // ---- missions

    public List<ScenarioDataBase.ScenarioItem> CopyScenarioInfoList() => [.. missions];

    public ScenarioDataBase.ScenarioItem? GetScenarioInfo(string stInfoID) => missions.Find(mission => mission.ID == stInfoID);

    /// <summary>Offers a mission, unless it is offered already.</summary>
    public void AddScenarioInfo(string stInfoID, ScenarioDataBase scenarioDataBase)
    {
        if (GetScenarioInfo(stInfoID) is null
            && scenarioDataBase.SearchScenarioTable(stInfoID, out var mission) == ScenarioDataBase.Result.OK)
            missions.Add(mission!);
    }

    public void RemoveScenarioInfo(string stInfoID) => Remove(missions, GetScenarioInfo(stInfoID));

    // ---- side missions

    public IReadOnlyList<SubScenarioDataProperty> GetSubScenarioInfoList() => sideMissions;

    public SubScenarioDataProperty? GetSubScenarioInfo(string stInfoID) => sideMissions.Find(side => side.ScenarioData.DataID == stInfoID);

    public void AddSubScenarioInfo(
        string stID, ParameterManager player, ScenarioFlagDataBase flags, SubScenarioDataBase sideMissionTable,
        ScenarioDataBase missionTable,
        ScenarioProgressDataBase steps)
    {
        if (!sideMissionTable.TryGetData(stID, out var side))
            return;
        // An earlier release may have opened it sooner, and whoever has played it then keeps it.
        var canRead = player.GetScenarioFlag(side.ReadFlagID)
            || missionTable.SearchScenarioTable(side.AddScenarioID, out var main) == ScenarioDataBase.Result.OK
            && steps.ContainsKey(main!.Progress) && main.IsReaded(player, flags, steps, GetScenarioProgressAffectedByStopProgress())
            && VillageDays.CountSinceEnd(steps) >= sideMissionTable.GetDataArray().TakeWhile(other => other != side)
                .Count(other => other.AddScenarioID == side.AddScenarioID);
        sideMissions.Add(new SubScenarioDataProperty(side, canRead));
    }

    public void RemoveSubScenarioInfo(string stInfoID) => Remove(sideMissions, GetSubScenarioInfo(stInfoID));

    // ---- whom and what the player meets

    public IReadOnlyList<MainPartObjectInfo> GetMainPartObjectInfoList() => objects;

    public List<MainPartObjectInfo> CopyMainPartObjectInfoList() => [.. objects];

    public MainPartObjectInfo? GetMainPartObjectInfo(string stInfoID) => objects.Find(one => one.InfoID == stInfoID);

    /// <summary>False when something of that id is there already.</summary>
    public bool AddMainPartObjectInfo(MainPartObjectInfo info)
    {
        if (GetMainPartObjectInfo(info.InfoID) is not null)
            return false;
        objects.Add(info);
        return true;
    }

    public void RemoveMainPartObjectInfo(string stInfoID) => Remove(objects, GetMainPartObjectInfo(stInfoID));

    /// <summary>Those of the story's step who are here take turns.</summary>
    public void SetAreaObjectAbandonedCycleData(PopUpMessageDataBase messages, int nowProgress, ScenarioProgressDataBase steps) =>
        AreaObjectAbandonedCycleData = messages.TryGetAbandonedCycleData(nowProgress, steps, out var cycle)
            ? [.. cycle.AreaDeployObjectID.Where(id => GetMainPartObjectInfo(id) is not null)]
            : [];

    // ---- clues and people

    public List<MainMenuKeyDataBase.KeyData> GetMainMenuKeyDataList() => clues;

    public MainMenuKeyDataBase.KeyData? GetMainMenuKeyData(string stInfoID) => clues.Find(clue => clue.DataID == stInfoID);

    /// <param name="bIsLock">The player still has to find it.</param>
    public void AddMainMenuKeyData(string stInfoID, MainMenuKeyDataBase mainMenuKeyDataBase, bool bIsLock)
    {
        if (!mainMenuKeyDataBase.TryGetData(stInfoID, out var clue))
            return;
        clue.IsLock = bIsLock;
        clues.Add(clue);
    }

    public void RemoveMenuKeyData(string stInfoID) => Remove(clues, GetMainMenuKeyData(stInfoID));

    public void SortByOrderNumMainMenuKeyData() => clues.Sort(static (one, other) => one.OrderNum.CompareTo(other.OrderNum));

    public IReadOnlyList<PersonFileInfo> CopyPersonFileInfoList() => [.. personFiles];

    /// <summary>Each slot holds one file: a new one takes the place of the old.</summary>
    public void AddPersonFileInfo(PersonFileInfo info)
    {
        if (personFiles.Exists(file => file.InfoID == info.InfoID))
            return;
        personFiles.RemoveAll(file => file.PersonFileIndex == info.PersonFileIndex);
        personFiles.Add(info);
    }

    // ---- the jigsaw

    /// <summary>Looks which pieces are uncovered, when the player has come to another casefile.</summary>
    public void NowAdvPieceUpdateToLatest()
    {
        var (season, file, _) = Place;
        if ((NowAdvPieceData.SeasonNum, NowAdvPieceData.CasefileNum) == (season, file))
            return;
        foreach (var panel in hub.Tables.AdventurePieceDataBase.GetDataArray())
            if ((panel.SeasonNum, panel.CasefileNum) == (season, file))
            {
                NowAdvPieceData = GetAdvPieceData(panel, ParameterManager.Instance.GetScenarioProgress());
                return;
            }
    }

    public AdvPieceData GetAdvPieceData(AdventurePieceDataBase.SummaryData panel, int nProgressNum) => new(
        panel,
        [
            .. panel.DetailsData.Where(piece => piece.IsUnLock(
                nProgressNum, hub.Tables.ScenarioDatabase, hub.Tables.ScenarioFlagDataBase, hub.Tables.ScenarioProgressDataBase,
                ParameterManager.Instance, ""))
                .Select(static piece => piece.PieceIndex)
        ],
        panel.SeasonNum, panel.CasefileNum);

    static void Remove<T>(List<T> list, T? one) where T : class
    {
        if (one is not null)
            list.Remove(one);
    }
}
