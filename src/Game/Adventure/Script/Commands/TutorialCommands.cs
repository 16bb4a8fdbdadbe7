/*
 * Carries out the script commands of a lesson by passing them to one TutorialGimmick, or to the
 * UIIDManager for numbered parts of the screen. CreateTutorialGimmick has to come first: without a
 * lesson nothing is drawn, and the checks a script waits on answer true. Hole numbers go through
 * Holes and Issue, which share holeOf and used, so no hole is issued twice before ClearScene.
 * LoadTutorialMaskForComponent reserves holes for a part; SetActiveTutorialMaskForComponent then
 * opens them and lets PointAt place hand and words. ClearScene destroys the lesson, shows hidden
 * parts again and empties the shared state.
 */
using System.Numerics;
using Tavi.MasterData;
using Tavi.Presentation;
using static Tavi.MasterData.CharacterPatternDataBase;

namespace Tavi.Adventure;

/// <summary>
/// Lessons: the dark with its holes, whoever explains, and the finger that points. Scripts number the holes as they like; a number gets the
/// next free hole when it is first used.
/// </summary>
public sealed class TutorialCommands(LuaEventController bridge) : ILeavesTraces
{
    /// <summary>
    /// Upper limit of WindowScale: a view 1.2 times the usual height gives 1.2, one twice as high
    /// gives 1.5, and a lower one, or no camera, gives 1.
    /// </summary>
    const float LargestWindow = 1.5f;

    /// <summary>
    /// The palm of the pointing hand lies so far outside of a part that its fingertip touches it, and takes so much room.
    /// </summary>
    const float PalmDistance = 0.8f, HandSize = 1.5f;

    /// <summary>
    /// Numbers of screen parts, both ends included, that PointAt keeps free of the words.
    /// </summary>
    const int FirstCounter = 11, LastCounter = 13;

    /// <summary>
    /// From the number a script uses to the index of the hole in the lesson. A number missing here
    /// has no hole yet.
    /// </summary>
    readonly Dictionary<int, int> holeOf = [];
    /// <summary>
    /// The holes reserved for each part, by its number, with the object whose position and scale
    /// each hole takes over.
    /// </summary>
    readonly Dictionary<int, List<(SceneObject Place, int Hole)>> holesOfPart = [];
    /// <summary>
    /// Every hole given out so far. It stays taken until ClearScene, even when its number has since
    /// moved on to another hole.
    /// </summary>
    readonly HashSet<int> used = [];
    /// <summary>
    /// Only parts that were active when SetUIActive hid them, so ClearScene shows nothing that was
    /// off already.
    /// </summary>
    readonly List<SceneObject> hidden = [];
    TutorialGimmick? lesson;

    AdventureManager Hub => bridge.Hub;

    /// <summary>In high windows there is room for larger letters.</summary>
    static float WindowScale => Math.Clamp((Camera.Main?.ViewSize.Y ?? 0) / Camera.UsualHeight, 1, LargestWindow);

    /// <summary>
    /// Keeps a lesson that still exists, with its holes, and makes a new one only when there is
    /// none or it has been destroyed.
    /// </summary>
    [Command] public void CreateTutorialGimmick() => lesson = lesson.OrNull() ?? TutorialGimmick.Instantiate();

    public void ClearScene()
    {
        lesson.OrNull()?.DestroySelf();
        lesson = null;
        // Has to run before holesOfPart is emptied, since its keys tell which parts may still
        // stand before the dark.
        foreach (var part in holesOfPart.Keys)
            Hub.UIIDManager.SetInFront(part, null);
        holeOf.Clear();
        holesOfPart.Clear();
        used.Clear();
        // A part may have been destroyed in the meantime, hence OrNull.
        hidden.ForEach(static part => part.OrNull()?.SetActive(true));
        hidden.Clear();
    }

    // ---- who explains, and what

    [Command]
    public void SetTutorialCharacter(string stCharaID)
    {
        // Both tables must know the guide; otherwise finger and icon stay as they are. The second
        // lookup also fills person, which is used below.
        if (!Hub.Tables.TutorialCharacterDataBase.TryGetData(stCharaID, out var guide)
            || Hub.Tables.CharacterDataBase.SearchDataTable(guide.CharaID, out var person) != CharacterDataBase.Result.OK)
        {
            Log.Error($"A script asks for \"{stCharaID}\", who explains nothing");
            return;
        }
        lesson.OrNull()?.SetFingerSprite(TutorialCharacterDataBase.GetTutorialFingerSpritePath(guide.FingerID));
        SetTutorialCharaIcon(Hub.Tables.CharacterPatternDataBase.GetData(person!.FaceIconID, eDataType.FaceIcon, 0)?.ID ?? "");
    }

    [Command]
    public void SetTutorialCharaIcon(string stSpriteID) => lesson.OrNull()?.SetCharaIcon(AdventureTexturePathGetter.GetPath(stSpriteID));

    /// <summary>
    /// No lesson counts as loaded, here and in the two checks below, so a script that waits for
    /// true is not held up for ever.
    /// </summary>
    [Command] public bool CheckTutorialCharaIconLoaded() => lesson.OrNull()?.IsCharaIconLoaded != false;

    [Command] public bool CheckTutorialFingerIconLoaded() => lesson.OrNull()?.IsFingerIconLoaded != false;

    [Command] public bool CheckTutorialWindowAnimDone() => lesson.OrNull()?.IsWindowAnimDone != false;

    [Command("SetTutorialMessageActiveProcessing")]
    public void SetTutorialMessageActive(bool bIsActive)
    {
        lesson.OrNull()?.SetMessageActive(bIsActive);
        lesson.OrNull()?.AsksForTap = bIsActive;
        // Only showing the message begins a new Sight; hiding it leaves the last one in Taps.
        if (bIsActive)
            Hub.Taps.Lesson = Sight.Begin();
    }

    [Command("SetTutorialMessageProcessing")]
    public void SetTutorialMessage(string stMessageID)
    {
        // Measured anew for each message, so a changed view height counts from the next one on.
        lesson.OrNull()?.SetMessageWindowScale(WindowScale);
        lesson.OrNull()?.OnlySetMessage(TextManager.Instance.GetText(stMessageID));
    }

    [Command]
    public void SetTutorialMessageWindowPos(float fTime, float fWorldPosX, float fWorldPosY, float fWorldPosZ) =>
        lesson.OrNull()?.SetMessageWindowPos(fTime, new Vector3(fWorldPosX, fWorldPosY, fWorldPosZ));

    // ---- finger and circle

    [Command] public void SetTutorialFingerActive(bool bIsActive) => lesson.OrNull()?.SetFingerActive(bIsActive);

    [Command]
    public void SetTutorialFingerPos(float fTime, float fWorldPosX, float fWorldPosY, float fWorldPosZ) =>
        lesson.OrNull()?.SetFingerPos(fTime, new Vector3(fWorldPosX, fWorldPosY, fWorldPosZ));

    [Command]
    public void SetTutorialFingerEulerAngle(float fWorldEulerAngleX, float fWorldEulerAngleY, float fWorldEulerAngleZ) =>
        lesson.OrNull()?.SetFingerEulerAngle(new Vector3(fWorldEulerAngleX, fWorldEulerAngleY, fWorldEulerAngleZ));

    [Command] public void SetTutorialCircleEffectActive(bool bIsActive) => lesson.OrNull()?.SetCircleEffectActive(bIsActive);

    [Command]
    public void SetTutorialCircleEffectPos(float fWorldPosX, float fWorldPosY, float fWorldPosZ) =>
        lesson.OrNull()?.SetCircleEffectPos(new Vector3(fWorldPosX, fWorldPosY, fWorldPosZ));

    [Command]
    public void SetTutorialCircleEffectLocalScale(float fLocalScaleX, float fLocalScaleY, float fLocalScaleZ) =>
        lesson.OrNull()?.SetCircleEffectLocalScale(new Vector3(fLocalScaleX, fLocalScaleY, fLocalScaleZ));

    // ---- the dark and its holes

    [Command] public void SetTutorialBlackoutAlpha(float fTime, float fAlpha) => lesson.OrNull()?.SetBlackoutAlpha(fTime, fAlpha);

    /// <summary>
    /// Issue looks only among holes that exist, so they have to be added before a script uses their
    /// numbers.
    /// </summary>
    [Command] public void AddTutorialMask(int nAddNum) => lesson.OrNull()?.AddMask(nAddNum);

    /// <summary>
    /// Without a lesson the arguments are not evaluated either, so Holes gives out nothing. The
    /// same holds for the three commands below.
    /// </summary>
    [Command]
    public void SetTutorialMaskActive(bool bIsActive, params int[] nIndexes) => lesson.OrNull()?.SetMaskActive(bIsActive, Holes(nIndexes));

    [Command]
    public void SetTutorialMaskSprite(string stSpriteID, params int[] nIndexes) =>
        lesson.OrNull()?.SetMaskSprite(TutorialCharacterDataBase.GetTutorialMaskSpritePath(stSpriteID), Holes(nIndexes));

    [Command]
    public void SetTutorialMaskPosition(
        float fMoveTime, float fMoveWorldPosX, float fMoveWorldPosY, float fMoveWorldPosZ, params int[] nIndexes) =>
        lesson.OrNull()?.SetMaskPosition(fMoveTime, new Vector3(fMoveWorldPosX, fMoveWorldPosY, fMoveWorldPosZ), Holes(nIndexes));

    [Command]
    public void SetTutorialMaskLocalScale(float fTime, float fLocalScaleX, float fLocalScaleY, float fLocalScaleZ, params int[] nIndexes) =>
        lesson.OrNull()?.SetMaskLocalScale(fTime, new Vector3(fLocalScaleX, fLocalScaleY, fLocalScaleZ), Holes(nIndexes));

    /// <summary>Makes the holes that a part of the screen lays out for itself. They stay hidden at first.</summary>
    [Command]
    public void LoadTutorialMaskForComponent(int uiID)
    {
        if (lesson.OrNull() is not { } dark || Hub.UIIDManager.GetTutorialMaskSettingComponent(uiID) is not { } mask)
            return;
        var places = mask.CreateMaskObjects();
        // Has to come before Issue, which searches only below MaskCount.
        dark.AddMask(places.Count);
        if (!holesOfPart.TryGetValue(uiID, out var holes))
            holesOfPart[uiID] = holes = [];
        // ToList matters: Issue changes state, and made is read twice below, so a lazy query would
        // take a second set of holes. Issue also points the numbers 0, 1, 2 and so on at these
        // holes, replacing what the script had under them.
        var made = places.Select((place, number) => (place.Place, place.SpriteID, Hole: Issue(number))).ToList();
        holes.AddRange(made.Select(static one => (one.Place, one.Hole)));
        // One call for each shape: seven places with two different sprites make two calls.
        foreach (var shape in made.GroupBy(static one => one.SpriteID))
            dark.SetMaskSprite(TutorialCharacterDataBase.GetTutorialMaskSpritePath(shape.Key), [.. shape.Select(static one => one.Hole)]);
        // Closes all holes of the part, including those from an earlier load.
        dark.SetMaskActive(false, [.. holes.Select(static hole => hole.Hole)]);
    }

    /// <summary>
    /// Opens or closes them, where the part is now. What is lit stands in front of the dark, since its badge reaches out of the hole; hand
    /// and words go there, and the script can put them elsewhere afterwards.
    /// </summary>
    [Command]
    public void SetActiveTutorialMaskForComponent(int uiID, bool isActive)
    {
        if (lesson.OrNull() is not { } dark)
            return;
        // Closing passes null, which takes the part back from before the dark.
        Hub.UIIDManager.SetInFront(uiID, isActive ? dark.Blackout : null);
        // A part for which nothing was loaded has no holes to switch, but is still pointed at
        // below.
        foreach (var (place, hole) in holesOfPart.GetValueOrDefault(uiID, []))
        {
            dark.SetMaskActive(isActive, hole);
            // The hole of a place that is gone is still switched, but stays where it was.
            if (!place.Exists())
                continue;
            dark.SetMaskLossyScale(0, place.Transform.WorldScale, hole);
            dark.SetMaskPosition(0, place.Transform.Position, hole);
        }
        // Comes after the holes, and only on opening; closing leaves hand and words where they
        // are.
        if (isActive && Hub.UIIDManager.GetUITransform(uiID) is { } part)
            PointAt(part, dark);
    }

    /// <summary>The hand points from where there is room, and what is said stands where it covers nobody.</summary>
    void PointAt(Transform part, TutorialGimmick dark)
    {
        // Without a camera the size of the view is unknown, so hand and words stay put.
        if (Camera.Main is not { } camera)
            return;
        // Half the view size, so that -view and view are its corners around the origin.
        var (lit, view) = (Spot.Around(part), camera.ViewSize / 2);
        var isLow = lit.Middle.Y < 0;
        // A part in the lower half gets the hand above it, one in the upper half below it. Lit
        // from -4 to -3, the palm is at -3 + 0.8 = -2.2; lit from 1 to 2, it is at 1 - 0.8 = 0.2
        // and the hand is turned by 180.
        var hand = new Vector2(lit.Middle.X, isLow ? lit.Max.Y + PalmDistance : lit.Min.Y - PalmDistance);
        dark.SetFingerPos(0, new Vector3(hand, 0));
        dark.SetFingerEulerAngle(new Vector3(0, 0, isLow ? 0 : 180));
        // Only characters that are active in the scene count; without a scene or its holders the
        // list is empty.
        var people = Hub.AdventureScene?.MainPartInfoHolderManager?.InfoHolders.Where(
            static thing => thing.Info.InfoType == MainPartInfoHolder.InfoType.Character && thing.Object.IsActiveInScene) ?? [];
        // Gives 11, 12 and 13; OfType drops the numbers that no part has.
        var counters = Enumerable.Range(FirstCounter, LastCounter - FirstCounter + 1)
            .Select(Hub.UIIDManager.GetUITransform).OfType<Transform>();
        // Takes the whole view, the lit part, and then what else is to stay uncovered: a square of
        // 0.75 to each side of the palm, the busts and the counters.
        new WordsPlace(new Spot(-view, view), [lit],
            [
                new Spot(hand - new Vector2(HandSize / 2), hand + new Vector2(HandSize / 2)),
                .. people.Select(static person => person.Bust), .. counters.Select(Spot.Around)
            ]).Put(dark, dark.Message, WindowScale);
    }

    /// <summary>
    /// Keeps the order of the numbers but names each hole once. Numbers that got none all become
    /// -1, which stays in the result as a single entry.
    /// </summary>
    int[] Holes(int[] numbers) =>
        [.. numbers.Select(number => holeOf.TryGetValue(number, out var known) ? known : Issue(number)).Distinct()];

    /// <summary>-1 when all holes are taken.</summary>
    int Issue(int number)
    {
        // Add fails for a taken hole, so the lowest free one is found. With holes 0 to 2 and 0
        // taken, number 9 gets hole 1. Without a lesson the comparison with null is false and the
        // loop does not run.
        for (var hole = 0; hole < lesson?.MaskCount; hole++)
            if (used.Add(hole))
                return holeOf[number] = hole;
        // Nothing is recorded for the number, so it is tried again at its next use, when there may
        // be more holes.
        return -1;
    }

    // ---- parts of the screen, by their numbers

    [Command("IsAdvUIClick")] public bool IsUIClick(int nUIID) => Hub.UIIDManager.IsUIButtonClick(nUIID);

    /// <summary>What the script hides comes back with the end of the scene, at the latest.</summary>
    [Command]
    public void SetUIActive(int nUIID, bool isActive)
    {
        if (Hub.UIIDManager.GetUITransform(nUIID)?.Object is not { } part)
            return;
        // Has to look at IsActive before SetActive changes it. Hiding a part twice adds it once,
        // and showing it takes it off the list.
        if (isActive)
            hidden.Remove(part);
        else if (part.IsActive)
            hidden.Add(part);
        part.SetActive(isActive);
    }

    /// <summary>
    /// Nothing happens for an unknown number or an empty trigger name; the same goes for the two
    /// commands below.
    /// </summary>
    [Command] public void DoAdvUIHighLight(int nUIID) => Hub.UIIDManager.DoHighLight(nUIID);

    [Command] public void DoAdvUIWait(int nUIID) => Hub.UIIDManager.DoWait(nUIID);

    [Command] public void SetAdvUIAnimTrigger(string stTriggerName, int nUIID) => Hub.UIIDManager.SetAnimTrigger(stTriggerName, nUIID);

    [Command] public void SetAdvUIButtonActive(bool bIsActive, int nUIID) => Hub.UIIDManager.SetUIButtonActive(bIsActive, nUIID);

    /// <summary>
    /// An unknown number gives (0, 0, 0), which a script cannot tell from a part at the origin.
    /// </summary>
    [Command("GetUIPosToTable")] public Vector3 GetUIPos(int nUIIndex) => Hub.UIIDManager.GetUITransform(nUIIndex)?.Position ?? default;
}
