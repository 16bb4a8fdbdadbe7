using System.Collections;

namespace Tavi.Puzzle;

/// <summary>Saves and leaves a stage that was won.</summary>
public sealed class ExitSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    protected override IEnumerator Play()
    {
        while (PuzzleController.ResultDirector is { IsFinished: false })
            yield return null;
        PuzzleController.IsResultTutorial = true;
        do
            yield return null;
        while (PuzzleController.TouchChecker.TransferControl);

        PuzzleSoundManager.StopBGM(1);
        // What the bonus has used up still counts as left.
        (PuzzleController.MoveCount, PuzzleController.LimitTimer) = (PuzzleController.MoveCountSave, PuzzleController.LimitTimerSave);
        PuzzleController.SendEndLog();
        PuzzleManager.Save();
        PuzzleManager.RequestExit(isStageClear: true, isChallengeNextStage: false);
    }
}
