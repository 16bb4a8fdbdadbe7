using Tavi.MasterData;
using Tavi.Presentation;
using static Tavi.MasterData.CharacterPatternDataBase;

namespace Tavi.Adventure;

/// <summary>Scenes that are seen again, lessons, and what several screens ask about missions.</summary>
public sealed partial class AdventureManager
{
    Routine? replay;

    /// <summary>A scene is seen again: it costs and changes nothing.</summary>
    public bool IsDoScriptAlbumMode { get; set; }

    /// <summary>The place is being entered from the end of a scene.</summary>
    public bool IsChangeMainPartFromScenarioEnd { get; set; }

    /// <summary>The same for a scene that was seen again.</summary>
    public bool IsStartLoadForScenarioEndAlbumMode { get; set; }

    /// <summary>The curtain stays down after the scene.</summary>
    public bool IsLockLoadingAfterScenario { get; set; }

    /// <summary>Today's wheel can be turned.</summary>
    public bool IsLoginBonus { get; set; }

    /// <summary>Points at something when the player has done nothing for a while.</summary>
    public AdventureAbandonedHandController? AdventureAbandonedHandController { get; set; }

    public ForceOpenMissionDialogOrPuzzleStartWindow ForceOpenMissionDialogOrPuzzleStartWindow =>
        field ??= new ForceOpenMissionDialogOrPuzzleStartWindow(this);

    /// <summary>The mission is open, not played yet, and the player has the ideas for it.</summary>
    public bool IsPlayable(string mission) =>
        FindMission(mission) is { } row && row.IdeaPoint <= Player.GetSparkleNum()
            && row.CanRead(Player, ScenarioFlagDataBase, ScenarioProgressDataBase, Player.GetScenarioProgress());

    /// <summary>The id of a character's face; empty for an unknown one.</summary>
    public string GetFaceIcon(string character, int number) =>
        FindCharacter(character) is { } person ? CharacterPatternDataBase.GetData(person.FaceIconID, eDataType.FaceIcon, number)?.ID ?? "" : "";

    public string GetCasefileTitle(int season, int casefile) =>
        CasefileDataBase.GetDataArray().FirstOrDefault(row => (row.SeasonNum, row.CasefileNum) == (season, casefile)) is { } file
            ? TextManager.Instance.GetText(file.TitleID) : "";

    /// <summary>Asks for a lesson that the player has not had yet; it plays in its turn, once.</summary>
    public bool RequestLesson(string id)
    {
        if (!IsLessonDue(id))
            return false;
        AdvParameter.AddScenarioInfo(id, ScenarioDatabase);
        RequestDoScanrioLuaScript(new(
            id, IsMainScenario: true, HideMainUI: false, IsOneShot: true, IsCloseLoading: false, IsTutorial: true, () => EndLesson(id), () => IsLessonDue(id)));
        return true;
    }

    /// <summary>Begins a lesson at once, over whatever is open. It is given with its end: who breaks off hears it again.</summary>
    public bool BeginLesson(string id)
    {
        if (!IsLessonDue(id) || PlayingScenarioID.Length > 0 || ScriptManager.Instance.IsActiveScript())
            return false;
        AdvParameter.AddScenarioInfo(id, ScenarioDatabase);
        if (DoScenarioLuaScript(new(
            id, IsMainScenario: true, HideMainUI: false, IsOneShot: true, IsCloseLoading: false, IsTutorial: true)) is null)
            return false;
        SetAllButtonActive(false);
        return true;
    }

    bool IsLessonDue(string id) => FindMission(id) is { } lesson
        && lesson.CanRead(Player, ScenarioFlagDataBase, ScenarioProgressDataBase, Player.GetScenarioProgress());

    /// <summary>The player has had the lesson, or needs it no longer.</summary>
    public void EndLesson(string id)
    {
        if (!IsOpen(id))
            return;
        Player.SetScenarioFlag(FindMission(id)!.ScenarioReadFlag, false);
        DoSaveGameParameter();
    }

    /// <summary>Shows a scene again that the player has seen.</summary>
    public void DoScriptAlbumMode(ScenarioDataBase.ScenarioItem scenarioItem)
    {
        if (replay is { IsRunning: true } || PlayingScenarioID.Length > 0)
            return;
        replay = StartRoutine(Replay());

        IEnumerator<Wait> Replay()
        {
            // The last one may still be on its way out.
            while (EnableSequenceType != SequenceType.OnPart)
                yield return Wait.Frame;
            IsDoScriptAlbumMode = true;
            UI?.RequestParameterUIActive(false, false, false);
            yield return Wait.For(StartRoutine(LoadingGimmick.Instance.Cover()));
            UI?.PopupUI?.SetPopupUIActive(false, false, ePopupUIType.MainMenu, true);
            UI?.SetScreenFadeObjectActive(true);
            UI?.SetScreenFadeAlpha(1, 0, false);
            BeginPlaying(scenarioItem.ID);
            PlayScene(scenarioItem.ScriptID, isCloseLoading: true);
        }
    }
}
