using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Debugging;

/// <summary>The short way into a stage.</summary>
public static class StageShortcut
{
    /// <summary>Leaves whatever runs for a stage.</summary>
    public static void Begin(int stageNo, StageType stageType = StageType.Normal)
    {
        RoutineManager.Instance.StartRoutine(Change());

        IEnumerator<Wait> Change()
        {
            var (scenes, cover) = (GameSceneManager.Instance, LoadingGimmick.Instance);
            // As a player would, from one stage to the next by way of the adventure.
            foreach (var next in (GameSceneType[])[GameSceneType.ADVENTURE, GameSceneType.PUZZLE])
            {
                while (scenes.SceneState != GameSceneManager.UpdateSceneState.DEFAULT
                    || cover.Status != LoadingGimmick.LoadIngStatus.Waiting)
                    yield return Wait.Frame;
                if (next == scenes.CurrentSceneType)
                    continue;
                cover.StartLoading(isHelp: false);
                while (cover.Status != LoadingGimmick.LoadIngStatus.LoadingWait)
                    yield return Wait.Frame;
                ParameterManager.Instance.TempParameter.PuzzleStartParameter.Set(PuzzleType.Normal, stageType, stageNo, $"{stageNo}");
                if (stageType == StageType.Normal)
                    ParameterManager.Instance.SetPuzzleStageNo(stageNo);
                scenes.ChangeScene(next);
            }
        }
    }
}
