/*
 * Takes the player from the stage dialog into the puzzle scene over several frames. Open loads the
 * stage and shows the dialog, and OnFrame polls for its answer. Play sets isLeaving and starts the
 * loading screen; once that reports LoadingWait, the start data is stored and the scene changes.
 */
using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Leads to the next stage: the dialog before it, and then the way in.</summary>
public sealed class StageGate : Component
{
    [Part("Label")] readonly Text number = null!;
    UIPuzzleStart? dialog;
    bool isLeaving;

    protected override void OnFirstFrame() =>
        number.Words = TextManager.Instance.GetText("UT9001", ParameterManager.Instance.GetPuzzleStageNo());

    public void Open()
    {
        // A second dialog would overwrite the field, and the first one's answer would go unread.
        if (dialog.Exists() || isLeaving)
            return;
        var file = PuzzleResourceDefine.GetStageDataFileName();
        if (file.Length == 0 || AssetBundleLoader.Instance.LoadAssetSync<ScriptablePuzzleStage>(file) is not { } stage)
        {
            // UT9234 is for an empty file name, UT9233 for a stage that did not load.
            Toast.Show(TextManager.Instance.GetText(file.Length == 0 ? "UT9234" : "UT9233"));
            return;
        }
        LogEventManager.Instance.TapUILogEvent(LogEventManager.UIType.PuzzleButton);
        dialog = UIPuzzleStart.Instantiate(UIPuzzleStart.Mode.Normal, stage);
    }

    protected override void OnFrame()
    {
        if (dialog.OrNull() is { Answer: not UIPuzzleStart.Result.None } answered)
        {
            // Any answer but Play leaves this false, so Open can show a dialog again.
            isLeaving = answered.Answer == UIPuzzleStart.Result.Play;
            if (answered.Answer == UIPuzzleStart.Result.Failure)
                Toast.Show(TextManager.Instance.GetText("UT9228", ParameterManager.Instance.GameParameter.HeartParameter));
            answered.Object.Destroy();
            dialog = null;
            if (isLeaving)
                LoadingGimmick.Instance.StartLoading(isHelp: true);
        }
        if (!isLeaving || LoadingGimmick.Instance.Status != LoadingGimmick.LoadIngStatus.LoadingWait)
            return;
        if (PuzzleResourceDefine.TryGetPuzzleStartData(out var puzzleType, out var stageType, out var number, out var name))
            ParameterManager.Instance.TempParameter.PuzzleStartParameter.Set(puzzleType, stageType, number, name);
        LogEventManager.Instance.TapUILogEvent(LogEventManager.UIType.PuzzlePlayButton);
        GameSceneManager.Instance.ChangeScene(GameSceneType.PUZZLE);
        // As isLeaving stays true, another pass during LoadingWait would request the scene again.
        Enabled = false;
    }
}
