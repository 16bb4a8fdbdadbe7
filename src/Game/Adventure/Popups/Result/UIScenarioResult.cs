using System.Numerics;
using Tavi.Common;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;
using static Tavi.MasterData.ScenarioResultDataBase;

namespace Tavi.Adventure;

/// <summary>
/// What a milestone of the story brings: a chest jumps off the gauge that has reached it, opens, and its rewards fly to where they belong.
/// They stand in the save before this begins; whatever ends it, the player has them all.
/// </summary>
[Template("Adventure/Prefabs/Popup/Result/ResultObjects")]
public sealed class UIScenarioResult : Component, IAdvPopupUI
{
    /// <summary>Scripts name these by their numbers.</summary>
    public enum eState
    {
        None = -1, GaugeLoad = 0, DoGauge = 1, IconJump = 2, IconAppear = 3, BoxOpen = 4, TitlePopDowm = 5, ItemPerform = 6, Close = 7
    }

    const float JumpTime = 0.5f, JumpHeight = 1.5f, SmallBox = 0.2f;

    /// <summary>Everybody cheers when a case is closed, and its chest is so much larger, and stands lower.</summary>
    const float CaseChest = 1.25f, CaseChestY = -205;

    /// <summary>In its end the other Lily comes out of her door.</summary>
    const int CaseOfTheOtherLily = 2;

    [Part] readonly Animator motion = null!;
    [Part("Box")] readonly Transform box = null!;

    /// <summary>A chest, or the smaller box on the way to it.</summary>
    [Part("Box/Chest/Open")] readonly SpriteVariationControl open = null!;
    [Part("Box/Chest/Shut")] readonly SpriteVariationControl shut = null!;
    [Part("Box/Chest")] readonly LayoutRect chest = null!;
    [Part("Title_Text")] readonly Text title = null!;
    [Part] readonly RewardRow rewards = null!;

    /// <summary>For a case that is closed: its name, and its friends in full light.</summary>
    [Part("Confetti")] readonly SceneObject confetti = null!;
    [Part("Title/Case")] readonly Text caseName = null!;
    [Part("Shade/Dark")] readonly SceneObject dark = null!;
    [Part("Cheer")] readonly CheeringFriends friends = null!;

    bool isScriptControl, isSide;
    eResultType type;
    string mission = "";
    eState now = eState.None, stop = eState.None;
    Routine? walk;
    AdvGaugeMove? gauge;
    SceneObject? mark;

    static AdventureManager Hub => AdventureManager.Instance;

    static ParameterManager Player => ParameterManager.Instance;

    /// <param name="bIsScriptControl">A script switches the buttons on again.</param>
    /// <param name="scenarioID">The mission that brought it; none for side missions.</param>
    public void SetNum(
        bool bIsScriptControl, bool bIsSubScenario, eResultType resultType, string scenarioID,
        IEnumerable<(eScenarioRewardType, int)> nNums)
    {
        (isScriptControl, isSide, type, mission) = (bIsScriptControl, bIsSubScenario, resultType, scenarioID);
        var isCase = !isSide && type == eResultType.MaxReword && IsLastOfCase(mission);
        title.Words = TextManager.Instance.GetText(
            isSide ? "RESULT_SIDE" : isCase ? "RESULT_CASE" : type == eResultType.MaxReword ? "RESULT_FULL" : "RESULT_HALFWAY");
        confetti.SetActive(isCase);
        if (isCase)
            Celebrate();
        rewards.Show(nNums);
        var look = type == eResultType.MaxReword ? 0 : 1;
        open.Select(look);
        shut.Select(look);
    }

    void Celebrate()
    {
        if (Hub.Tables.ScenarioDatabase.SearchScenarioTable(mission, out var row) == ScenarioDataBase.Result.OK)
        {
            caseName.Words = Hub.Tables.GetCasefileTitle(row!.SeasonNum, row.CasefileNum);
            friends.AreSeven = row.CasefileNum >= CaseOfTheOtherLily;
        }
        chest.SizeDelta *= CaseChest;
        chest.Transform.SetLocalPositionY(CaseChestY);
        dark.SetActive(false);
        friends.Object.SetActive(true);
    }

    static bool IsLastOfCase(string mission)
    {
        var table = Hub.Tables.ScenarioDatabase.GetScenarioTable();
        return table.FirstOrDefault(row => row.ID == mission) is { } last
            && table.Last(row => (row.SeasonNum, row.CasefileNum) == (last.SeasonNum, last.CasefileNum)) == last;
    }

    /// <summary>Plays from that phase to the end.</summary>
    public void DoAutoPerform(eState state)
    {
        StopRoutine(walk);
        walk = StartRoutine(Walk(state));
    }

    /// <summary>Holds the performance before a phase, until another one is named.</summary>
    public void StopPerform(eState state) => stop = state;

    public bool IsDonePhase(eState state) => state < now;

    IEnumerator<Wait> Walk(eState from)
    {
        // The chest opens on its rewards, not on empty places.
        while (!Object.HasPictures())
            yield return Wait.Frame;
        for (now = from; now <= eState.Close; now++)
        {
            while (now == stop)
                yield return Wait.Frame;
            yield return Wait.For(StartRoutine(now switch
            {
                eState.GaugeLoad => LoadGauge(),
                eState.DoGauge => FillGauge(),
                eState.IconJump => Jump(),
                eState.IconAppear => motion.PlayThrough("Land"),
                eState.BoxOpen => motion.PlayThrough("Open"),
                eState.TitlePopDowm => WaitForTouch(),
                eState.ItemPerform => rewards.Fly(RewardFlight.GiveLives),
                _ => Leave()
            }));
        }
    }

    /// <summary>However the performance ends, the window goes with it.</summary>
    protected override void OnFrame()
    {
        if (walk is { IsRunning: false })
            Object.Destroy();
    }

    // ---- the gauge

    IEnumerator<Wait> LoadGauge()
    {
        var (story, band) = (Hub.AdvParameter, Hub.UI!.InvestigationGauge);
        if (isSide)
            story.EntrySubGaugeAction?.Invoke();
        else if (Hub.Tables.ScenarioDatabase.SearchScenarioTable(
            isScriptControl ? mission : story.LatestScenarioID, out var row) == ScenarioDataBase.Result.OK)
            Hub.UI.SetRequestInvestigationGaugeData(AdventureTexturePathGetter.GetPath(row!.IconID), row.TitleID);
        while (!isSide && band.IsLoading)
            yield return Wait.Frame;
        var key = isSide ? story.EntrySubResultKey : type == eResultType.MaxReword ? UIInvestigationGaugeMove.MAX_RESULT_NAME : mission;
        gauge = isSide ? Hub.UI.PopupUI.Get<UISubMission>()?.Gauge : band.Gauge;
        mark = gauge?.Marks.FirstOrDefault(one => one.Key == key).Mark;
        HoldMark(true);
    }

    /// <summary>A gauge takes away what has been earned; this mark stays until the chest jumps off.</summary>
    void HoldMark(bool isHeld)
    {
        gauge.OrNull()?.IsForceWaitRewardInit = isHeld;
        mark.OrNull()?.SetActive(isHeld);
    }

    IEnumerator<Wait> FillGauge()
    {
        var band = Hub.UI!.InvestigationGauge;
        if (!isSide)
        {
            Hub.UI.DoInvestigationGaugePerform(true);
            band.IsForceWaitClose = true;
            while (gauge!.IsAddGaugeDone && !band.IsPerformDone)
                yield return Wait.Frame;
        }
        while (gauge.OrNull()?.IsAddGaugeDone == false)
            yield return Wait.Frame;
    }

    /// <summary>The chest leaves the gauge in a high bow and grows on its way.</summary>
    IEnumerator<Wait> Jump()
    {
        Transform.SiblingIndex = int.MaxValue;
        MainPartInfoHolderManager.ShowPerson(null, this, false);
        var to = box.Position;
        var from = mark.OrNull() is { IsActiveInScene: true } place ? place.Transform.Position : to;
        HoldMark(false);
        motion.Play("Jump");
        for (var passed = 0f; passed < JumpTime; passed += Global.DeltaTime)
        {
            var way = passed / JumpTime;
            box.Position = Vector3.Lerp(from, to, way) + new Vector3(0, JumpHeight * MathF.Sin(way * MathF.PI), 0);
            box.LocalScale = new Vector3(Easing.InQuad(passed, JumpTime, SmallBox, 1));
            ShowList(1 - way);
            yield return Wait.Frame;
        }
        (box.Position, box.LocalScale) = (to, Vector3.One);
        ShowList(0);
        Hub.UI?.InvestigationGauge.IsForceWaitClose = false;
    }

    /// <summary>The list of side missions makes way for the chest, and is back when it has gone.</summary>
    void ShowList(float alpha)
    {
        if (isSide)
            AdventureManager.GetInstance()?.UI?.PopupUI.Get<UISubMission>()?.Group.Alpha = alpha;
    }

    // ---- the rewards

    IEnumerator<Wait> WaitForTouch()
    {
        for (var sight = Sight.Begin(); !sight.IsTapped;)
            yield return Wait.Frame;
        motion.Play("Hand");
    }

    IEnumerator<Wait> Leave()
    {
        for (var close = motion.PlayThrough("Close"); close.MoveNext();)
        {
            ShowList(motion.NormalizedTime);
            yield return close.Current;
        }
    }

    protected override void OnActivate()
    {
        Hub.Gate.MakeWay();
        if (!isScriptControl)
            Hub.Gate.SetAllButtonActive(false);
    }

    protected override void OnDestroyed()
    {
        if (World.IsQuitting || AdventureManager.GetInstance() is not { IsInitialized: true, UI: { } screen } hub)
            return;
        MainPartInfoHolderManager.ShowPerson(null, this, true);
        HoldMark(false);
        ShowList(1);
        screen.InvestigationGauge.IsForceWaitClose = false;
        Player.GameParameter.SetRewardParameterSaveProperty.SaveParameter(Player, DataBaseManager.Instance.RewardDataBase);
        hub.AdvParameter.IsStopSetReward = false;
        hub.DoSaveGameParameter();
        screen.SetParameterUINumUpdate(UIAdventure.eParameterUIType.Coin, false);
        if (!isScriptControl)
            hub.Gate.SetAllButtonActive(true);
        if (isSide)
            hub.Gate.MakeWay();
        hub.Gate.ComeBack();
    }

    public bool IsAnimDone() => !Object.IsActiveInScene;

    public void SetActive(bool isActive, bool isAnim)
    {
        if (isActive)
            Object.SetActive(true);
        else
            Object.Destroy();
    }
}
