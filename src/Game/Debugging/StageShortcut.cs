using Tavi.Adventure;
using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Debugging;

/// <summary>The short way into a stage.</summary>
public static class StageShortcut
{
    /// <summary>Leaves whatever runs for a stage.</summary>
    /// <param name="lesson">The lesson to give; empty when nobody is to teach, none for what the player would hear.</param>
    public static void Begin(int stageNo, StageType stageType = StageType.Normal, string? lesson = null)
    {
        RoutineManager.Instance.StartRoutine(Change());

        IEnumerator<Wait> Change()
        {
            var (scenes, cover) = (GameSceneManager.Instance, LoadingGimmick.Instance);
            // As a player would, from one stage to the next by way of the adventure.
            foreach (var next in (GameSceneType[])[GameSceneType.ADVENTURE, GameSceneType.PUZZLE])
            {
                while (scenes.SceneState != GameSceneManager.UpdateSceneState.DEFAULT)
                    yield return Wait.Frame;
                if (next == scenes.CurrentSceneType)
                    continue;
                if (AdventureManager.GetInstance() is { } hub)
                {
                    ScriptManager.Instance.RemoveAllScript();
                    hub.SetSequence(SequenceType.EndAdv);
                    // It may still have waited for an answer.
                    cover.EndSmallPerform(nameof(AdvSettingSequence));
                }
                yield return Wait.For(RoutineManager.Instance.StartRoutine(cover.Cover()));
                var start = ParameterManager.Instance.TempParameter.PuzzleStartParameter;
                start.Set(PuzzleType.Normal, stageType, stageNo, $"{stageNo}");
                start.Lesson = lesson;
                if (stageType == StageType.Normal)
                    ParameterManager.Instance.SetPuzzleStageNo(stageNo);
                scenes.ChangeScene(next);
            }
        }
    }
}
