using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// Early in the story the next step opens by itself: a mission that can be played, or else the way into the next stage, which Lily shows
/// before the first one.
/// </summary>
public sealed class ForceOpenMissionDialogOrPuzzleStartWindow(AdventureManager hub) : IAdventureStartPopup
{
    [Flags]
    public enum OpenType
    {
        None = 0, MissionDialog = 1, PuzzleStartWindow = 2
    }

    const string StageLesson = "SI_TUTORIAL_0010";

    OpenType openType;

    /// <summary>Adds a wish; all are settled at once when their turn comes.</summary>
    public void SetOpenType(OpenType type)
    {
        openType |= type;
        hub.Gate.EntryAdventureStartPopup(this);
    }

    public AdventureStartPopupPriority GetPriority() => AdventureStartPopupPriority.ForceOpenMissionDialogOrPuzzleStartWindow;

    public bool IsPopup() => true;

    public void DoPopup()
    {
        var missions = hub.AdvParameter.GetMainPartObjectInfoList().Where(static info => info.ScenarioInfoID.Length > 0).ToList();
        var playable = missions.Find(info => hub.Tables.IsPlayable(info.ScenarioInfoID));
        var opensStage = playable is null && (missions.Count > 0
            ? openType.HasFlag(OpenType.PuzzleStartWindow)
            : openType == OpenType.MissionDialog);
        if (playable is not null && openType.HasFlag(OpenType.MissionDialog))
            hub.UI!.PopupUI!.SetMissionDialog(playable.ScenarioInfoID);
        else if (opensStage && !hub.Scenes.RequestLesson(StageLesson))
            hub.UI!.PopupUI!.Open(ePopupUIType.PuzzleStartWindow);
        openType = OpenType.None;
    }

    public bool IsPopupEnd() => hub.UI?.PopupUI.IsActiveObjects() != true;
}
