using System.Numerics;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// Places whom and what the story's state names, lets one of them act for a tap, and draws the eye to what is left to find.
/// </summary>
public sealed class MainPartInfoHolderManager : Component
{
    const float SparkleTime = 3, SparklePause = 6, HopPause = 7;

    readonly List<MainPartInfoHolder> things = [];
    readonly List<Routine?> placing = [];
    readonly HashSet<(string? Person, Component Window)> elsewhere = [];
    MainPartInfoHolder? sparkling, pointedAt;
    float sparkleTimer = SparklePause, hopTimer = HopPause;
    int nextSpeaker;
    bool isTouched, wantsMessage, isGlittering = true;

    public IReadOnlyList<MainPartInfoHolder> InfoHolders => things;

    /// <summary>What was tapped in this frame; empty for nothing.</summary>
    public string ClickedInfoID { get; private set; } = "";

    public bool IsSetInfoDone => placing.TrueForAll(static routine => routine is not { IsRunning: true });

    static AdventureManager Hub => AdventureManager.Instance;

    /// <summary>Builds everything anew from the story's state.</summary>
    public void SetInfoDataFromSaveData()
    {
        foreach (var routine in placing)
            Hub.StopRoutine(routine);
        placing.Clear();
        foreach (var thing in things)
            thing.OrNull()?.Object.Destroy();
        things.Clear();
        sparkling = null;
        var areSpotsOpen = AreSpotsOpen();
        foreach (var info in Hub.AdvParameter.CopyMainPartObjectInfoList())
            if (areSpotsOpen || info.InfoType != MainPartInfoHolder.InfoType.BackgroundTap)
                SetInfoData(info);
        Hub.Tables.DoSetAreaObjectAbandonedCycleData();
        nextSpeaker = 0;
    }

    /// <summary>Coins can be found once the player has seen the scene that tells of them.</summary>
    static bool AreSpotsOpen()
    {
        var id = ParameterManager.Instance.VariableDataBase.GetText("VARIABLE_BG_TAP_UNLOCK_SCENARIO_ID");
        return Hub.Tables.ScenarioDatabase.SearchScenarioTable(id, out _) != ScenarioDataBase.Result.OK || !Hub.Tables.IsOpen(id);
    }

    public void SetInfoData(MainPartObjectInfo info)
    {
        // By the hub: the place may still be hidden.
        if (Transform.FindInChildren(info.PosName) is { } place)
            placing.Add(Hub.StartRoutine(Put(info, place)));
        else
            Log.Warning($"{Object.Name} has no spot {info.PosName} for {info.InfoID}");
    }

    IEnumerator<Wait> Put(MainPartObjectInfo info, Transform place)
    {
        ResourceManager.Instance.LoadResourceRequest(info.ResourceDataPath, LoadCategory.ADVENTURE);
        while (!ResourceManager.Instance.IsResourceFinished(info.ResourceDataPath))
            yield return Wait.Frame;
        if (IsDestroyed)
            yield break;
        if (ResourceManager.Instance.GetResource<SceneObject>(info.ResourceDataPath) is not { } template
            || World.Make<MainPartInfoHolder>() is not { } thing)
        {
            Log.Error($"{info.InfoID} cannot be placed without {info.ResourceDataPath}");
            yield break;
        }
        thing.Transform.SetParent(place, keepWorld: false);
        thing.SetParameter(info, template, place.Object.GetInParents<SortingGroup>()?.Order ?? 0);
        thing.IsHere = IsHere(thing);
        things.Add(thing);
    }

    protected override void OnFrame()
    {
        ClickedInfoID = "";
        var isFree = Hub.Gate.CanUserAction();
        // Nothing glitters behind a window.
        if (isFree != isGlittering)
        {
            isGlittering = isFree;
            sparkling.OrNull()?.Sparkle(isFree);
        }
        var canTap = isFree || Hub.Scenes.IsDoScriptTutorialMode && Hub.Gate.GetNotUserActionType() == NotUserActionType.DoScript;
        // A touch that began on something else, or before it had gone, is not for the place.
        if (InputManager.GetInputDown())
            isTouched = canTap && InputManager.GetCursorOnScreenObject().Count == 0;
        if (canTap && isTouched)
            TakeTap();
        PointOut(isFree);
        Sparkle(isFree);
        Hop(isFree);
        if (!wantsMessage || !isFree || !IsSetInfoDone)
            return;
        wantsMessage = false;
        PlayNextMessage();
    }

    /// <summary>
    /// A touch goes to whoever stands in front; what lies on the screen before them keeps it, and what somebody says goes when it is
    /// touched. In a lesson the touch goes to whom the script leaves awake.
    /// </summary>
    void TakeTap()
    {
        if (!InputManager.GetInputUp() || World.Gesture.IsSwipe || Camera.Main is not { } camera
            || InputManager.GetCursorOnScreenObject().Count > 0)
            return;
        var point = camera.ScreenToWorld(World.Input.Position);
        foreach (var thing in things)
            if (thing.SaysAt(point))
            {
                Hub.UI?.MainPartUI.PopUpWindow.ResetEntrySpeak();
                return;
            }
        if (FindFront(point) is not { } front)
            return;
        ClickedInfoID = front.Info.InfoID;
        World.Gesture.HasAsked = true;
        front.TapAction();
    }

    /// <summary>What a touch there would find.</summary>
    public MainPartInfoHolder? FindFront(Vector3 point)
    {
        MainPartInfoHolder? front = null;
        foreach (var thing in things)
            if (thing.IsUnder(point) && (front is null || thing.Layer > front.Layer))
                front = thing;
        return front;
    }

    /// <summary>What the mouse is over rises a little, if it can be tapped.</summary>
    void PointOut(bool isFree)
    {
        if (isFree && World.Input.Movement == Vector2.Zero)
            return;
        var next = isFree && Camera.Main is { } camera && World.Pointer.Find(World.Input.Position) is null
            ? FindFront(camera.ScreenToWorld(World.Input.Position))
            : null;
        if (next == pointedAt)
            return;
        pointedAt.OrNull()?.SetPointedAt(false);
        pointedAt = next;
        next?.SetPointedAt(true);
    }

    /// <summary>One of the things that are left to find glitters now and then.</summary>
    void Sparkle(bool isFree)
    {
        if (!isFree || (sparkleTimer -= Global.DeltaTime) > 0)
            return;
        if (sparkling.Exists())
        {
            sparkling!.Sparkle(false);
            (sparkling, sparkleTimer) = (null, SparklePause);
            return;
        }
        var left = things.FindAll(static thing => thing.HasSecret && IsInPicture(thing));
        if (left.Count > 0)
            (sparkling = left[StaticFunctions.RandomForPCG32(left.Count)]).Sparkle(true);
        sparkleTimer = SparkleTime;
    }

    /// <summary>A narrow window leaves out what stands near the edges of the place.</summary>
    static bool IsInPicture(MainPartInfoHolder thing) =>
        Camera.Main is { } camera && MathF.Abs(thing.Transform.Position.X - camera.Transform.Position.X) < camera.ViewSize.X / 2;

    /// <summary>The marks of missions that can be played hop together.</summary>
    void Hop(bool isFree)
    {
        hopTimer = isFree ? hopTimer - Global.DeltaTime : HopPause;
        if (hopTimer > 0)
            return;
        hopTimer = HopPause;
        foreach (var thing in things)
            thing.DoHighlightIcon();
    }

    /// <summary>Somebody says something by the way, once the player can listen.</summary>
    public void RequestRandomPlayMessageBalloon() => wantsMessage = true;

    public void ForceStopRequestRandomPlayMessageBalloon() => wantsMessage = false;

    void PlayNextMessage()
    {
        var turn = Hub.AdvParameter.AreaObjectAbandonedCycleData;
        if (turn.Count > 0 && things.Find(thing => thing.Info.InfoID == turn[nextSpeaker % turn.Count]) is { IsHaveOtherID: true } next)
        {
            nextSpeaker++;
            next.PlayMessage();
            return;
        }
        var speakers = things.FindAll(
            static thing => thing.IsHaveOtherID && thing.Info.InfoType != MainPartInfoHolder.InfoType.BackgroundTap);
        var offering = speakers.FindAll(static thing => thing.ScenarioInfoID.Length > 0);
        if (offering.Count > 0 && offering.Count < speakers.Count)
        {
            var chance = ParameterManager.Instance.VariableDataBase.GetNumber("VARIABLE_POPUP_MESSAGE_HAVE_MISSION_PROBABILITY");
            speakers = StaticFunctions.RandomForPCG32(100) < chance ? offering : [.. speakers.Except(offering)];
        }
        if (speakers.Count > 0)
            speakers[StaticFunctions.RandomForPCG32(speakers.Count)].PlayMessage();
    }

    MainPartInfoHolder? Find(string stInfoID) => things.Find(thing => thing.Info.InfoID == stInfoID);

    public void InactiveInfo(string stInfoID) => Find(stInfoID)?.Object.SetActive(false);

    public void SetObjectColliderActive(string stInfoID, bool isActive) => Find(stInfoID)?.CanTap = isActive;

    public void SetAllObjectColliderActive(bool isActive) => things.ForEach(thing => thing.CanTap = isActive);

    public void PlayHighlightingEffectObject(string infoID) => Find(infoID)?.Sparkle(true);

    public void StopHighlightingEffectObject(string infoID) => Find(infoID)?.Sparkle(false);

    /// <summary>Whoever stands in a window is not in the place as well, until no window shows them any more.</summary>
    /// <param name="charaID">None for everybody: something great needs the whole picture.</param>
    public static void ShowPerson(string? charaID, Component window, bool isOn)
    {
        if (AdventureManager.GetInstance()?.AdventureScene?.MainPartInfoHolderManager is not { } place
            || !(isOn ? place.elsewhere.Remove((charaID, window)) : place.elsewhere.Add((charaID, window))))
            return;
        foreach (var thing in place.things)
            thing.IsHere = place.IsHere(thing);
    }

    bool IsHere(MainPartInfoHolder thing) => !elsewhere.Any(one => one.Person is null || one.Person == thing.Info.CharaID);

    public void SetAllObjectsActive(bool isActive) => things.ForEach(thing => thing.Object.SetActive(isActive));

    /// <summary>Lets the person themselves say it, if they are here.</summary>
    public bool TryPlayMessageBalloonToHaveCharaID(string stCharaID, string stMessageTextID, string stCanSpeakCheckID) =>
        things.Exists(thing => thing.Info.CharaID == stCharaID && thing.PlayMessageBalloon(stMessageTextID, stCanSpeakCheckID));
}
