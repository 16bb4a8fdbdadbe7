/*
 * Decides which help a player gets on arriving at the place, from the story progress, the outcome
 * of the last stage and texts in the variable table. Offer replaces the hub's pointing hand and
 * queues windows at the gate, which shows them when their turn comes. Speak is a separate entry
 * that picks fitting lines and hands them to the message window. Nothing is stored here: the hand
 * lives on the hub, and each call reads the player's state anew.
 */
using System.Globalization;
using System.Numerics;
using Tavi.MasterData;
using Tavi.Puzzle;
using Tavi.Storage;
using static Tavi.Adventure.ForceOpenMissionDialogOrPuzzleStartWindow;

namespace Tavi.Adventure;

/// <summary>What helps the player on arrival: a window that opens by itself, a hand that points, a line that someone says.</summary>
static class ArrivalHints
{
    /// <summary>The hand leaves the name of the next stage to be read.</summary>
    const float AboveName = 0.5f;

    static ParameterManager Player => ParameterManager.Instance;

    static string Value(string variable) => Player.VariableDataBase.GetText(variable);

    /// <summary>
    /// The invariant culture makes "0.5" read the same under every device language. Text that is no
    /// number gives 0.
    /// </summary>
    static float Number(string variable) => float.TryParse(Value(variable), CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static void Offer(AdventureManager hub)
    {
        var now = Player.GetScenarioProgress();
        // The old hand goes first, because PointOut may return null and the reference to it would
        // then be lost.
        hub.AdventureAbandonedHandController?.Destroy();
        hub.AdventureAbandonedHandController = PointOut(hub, now);
        if (IsDue("MISSION_DIALOG"))
            hub.ForceOpenMissionDialogOrPuzzleStartWindow.SetOpenType(OpenType.MissionDialog);
        if (IsDue("PUZZLE_START_UI"))
            hub.ForceOpenMissionDialogOrPuzzleStartWindow.SetOpenType(OpenType.PuzzleStartWindow);
        // Only a stage just won counts, so a player who lost or left the last one doesn't get the
        // notice, nor does one for whom the counter stop has already begun.
        if (hub.IsNowPuzzleCounterStop && !Player.GameParameter.PuzzleCounterStopParameter.HasBegun
            && Player.TempParameter is { BootAdvFromPuzzle: true, PuzzleClearStateTemp: var outcome } && IsWon(outcome))
            hub.Gate.EntryAdventureStartPopup(new AllStagesWon(hub));

        bool IsDue(string window)
        {
            // Both ends are inclusive, and a missing end leaves that side open: with a start of 10
            // and no end, progress 12 is due and 9 is not. With neither end the window is never
            // due.
            var (start, end) = (StepOf(hub, $"VARIABLE_{window}_OPEN_START_PROGRESS"), StepOf(hub, $"VARIABLE_{window}_OPEN_END_PROGRESS"));
            return (start ?? end) is not null && (start ?? int.MinValue) <= now && now <= (end ?? int.MaxValue);
        }
    }

    /// <summary>
    /// Goes from variable to progress name to number. Null means the name isn't in the table, which
    /// keeps it apart from a real step 0.
    /// </summary>
    static int? StepOf(AdventureManager hub, string variable) =>
        hub.Tables.ScenarioProgressDataBase.TryGetData(Value(variable), out var step) ? step.Value : null;

    /// <summary>The hand of a newcomer's friend: at a mission that can be played, or at the way into the next stage.</summary>
    static AdventureAbandonedHandController? PointOut(AdventureManager hub, int now)
    {
        // Without a step the limit falls to the lowest int, which in effect switches that kind of
        // pointing off.
        var missionsUntil = StepOf(hub, "VARIABLE_NAVIGATE_HAND_PROGRESS") ?? int.MinValue;
        var stagesUntil = StepOf(hub, "VARIABLE_NAVIGATE_HAND_PUZZLE_PROGRESS") ?? int.MinValue;
        var mission = now <= missionsUntil
            ? hub.AdventureScene?.MainPartInfoHolderManager?.InfoHolders
                .FirstOrDefault(thing => hub.Tables.IsPlayable(thing.ScenarioInfoID))
            : null;
        // A mission wins over the stage button, which is pointed at only while no mission can be
        // played. The target is a function so that the position is read at each call and not fixed
        // here.
        Func<Vector3>? target = mission is not null ? () => mission.IconWorldPos
            : now <= stagesUntil && !hub.Scenes.CanMissionPlayCheckAll() && hub.UI?.MainPartUI?.PuzzleButton is { } button
                ? () => button.Transform.Position + new Vector3(0, AboveName, 0)
            : null;
        var friends = hub.Tables.TutorialCharacterDataBase;
        if (target is null || !friends.TryGetData(Value("VARIABLE_NAVIGATE_HAND_TUTORIAL_CHARA_ID"), out var friend))
            return null;
        // This comes on top of AboveName for the stage button: a value of 0.2 puts the hand 0.7
        // above it, but 0.2 above a mission's icon.
        var above = new Vector3(0, Number("VARIABLE_NAVIGATE_HAND_ADD_Y"), 0);
        return new AdventureAbandonedHandController(
            () => target() + above, Number("VARIABLE_NAVIGATE_HAND_TIME"),
            TutorialCharacterDataBase.GetTutorialFingerSpritePath(friend.FingerID));
    }

    /// <summary>After a stage whoever helped there says something to it; on a fresh start, whoever is there.</summary>
    public static void Speak(AdventureManager hub)
    {
        // A start from the title is looked at first and excludes the talk about a stage. The
        // friend's key is padded to four digits, so number 7 becomes CHR0007.
        var visit = Player.TempParameter;
        if (visit.BootAdvFromTitle)
            hub.AdventureScene?.MainPartInfoHolderManager?.RequestRandomPlayMessageBalloon();
        // After the last life a notice stands where they would speak.
        else if (visit is { BootAdvFromPuzzle: true, PuzzleClearStateTemp: not PuzzleClearStateTemp.Cancel }
            && Player.GameParameter.HeartParameter is { IsInfinity: true } or { Value: > 0 })
            SpeakOfStage(hub, $"CHR{visit.BeforeSkillType.GetCharacterNo():D4}", visit.PuzzleClearStateTemp);
    }

    static void SpeakOfStage(AdventureManager hub, string friend, PuzzleClearStateTemp outcome)
    {
        if (hub.UI?.MainPartUI?.PopUpWindow is not { } words)
            return;
        // Guide lines are found whoever the friend is, so the default character is tried only when
        // neither a guide nor a line of the friend fits.
        var lines = FindLines(hub, friend, outcome);
        if (lines.Count == 0)
            lines = FindLines(hub, Value("VARIABLE_POPUP_MESSAGE_PUZZLE_DEFAULT_CHARACTER_ID"), outcome);
        // What leads on comes before praise, and what belongs to this place before what fits everywhere.
        if (lines.Exists(IsGuide))
            lines.RemoveAll(static line => !IsGuide(line));
        // This must follow the choice of guides: a guide that is global then stays, even if praise
        // for this very place was found too.
        if (lines.Exists(static line => !line.IsGlobal))
            lines.RemoveAll(static line => line.IsGlobal);
        foreach (var line in lines)
            words.AddMessage(new(
                ePopUpMessageTriggerType.FromPuzzle, hub.Tables.GetFaceIcon(line.CharaID, line.FaceIconNum), line.TextID, line.CharaID,
                line.VoiceID));
        if (lines.Count > 0)
            hub.UI.RequestPopUpMessage(ePopUpMessageTriggerType.FromPuzzle);
    }

    /// <summary>
    /// The sign test is needed because a negative number can contain the Clear bit by chance, as -1
    /// has all bits set.
    /// </summary>
    static bool IsWon(PuzzleClearStateTemp outcome) => outcome > 0 && outcome.HasFlag(PuzzleClearStateTemp.Clear);

    static bool IsGuide(PopUpMessageDataBase.FromPuzzleData line) => line.TriggerState == PuzzleClearStateTemp.Navigate;

    static List<PopUpMessageDataBase.FromPuzzleData> FindLines(AdventureManager hub, string friend, PuzzleClearStateTemp outcome)
    {
        var (now, isWon) = (Player.GetScenarioProgress(), IsWon(outcome));
        PuzzleClearStateTemp[] marks = [PuzzleClearStateTemp.Safe, PuzzleClearStateTemp.Barely, PuzzleClearStateTemp.UseMoreSkill];
        // Lines are compared for equality, so the outcome is cut down to one mark, the first in
        // the order of the list: Clear with Barely and UseMoreSkill becomes Clear with Barely. A
        // win without marks stays plain Clear, and a loss with Barely becomes Barely alone.
        var state = isWon
            ? PuzzleClearStateTemp.Clear | marks.FirstOrDefault(mark => outcome.HasFlag(mark))
            : outcome.HasFlag(PuzzleClearStateTemp.Barely) ? PuzzleClearStateTemp.Barely : outcome;
        return [.. hub.Tables.PopUpMessageDataBase.GetFromPuzzleDataArray().Where(line =>
            (IsGuide(line) ? isWon : line.CharaID == friend && line.TriggerState == state)
                && hub.Tables.ScenarioProgressDataBase.IsWithinOpenRange(line.StartProgressID, line.EndProgressID, now) && Fits(line))];

        // A guide needs something still to be played, its own mission if it names one. Another
        // line that names a mission needs that mission to have been played.
        bool Fits(PopUpMessageDataBase.FromPuzzleData line) => (IsGuide(line), line.MissionID.Length > 0) switch
        {
            (true, true) => hub.Scenes.CanMissionPlay(line.MissionID),
            (true, false) => hub.Scenes.CanMissionPlayCheckAll(),
            (false, true) => hub.Tables.IsPlayed(line.MissionID),
            _ => true
        };
    }
}
