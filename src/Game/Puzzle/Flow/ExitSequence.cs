namespace Tavi.Puzzle;

/// <summary>Saves and leaves a stage that was won.</summary>
public sealed class ExitSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    public override void Sequence()
    {
        switch (State)
        {
            case 0 when PuzzleController.ResultDirector is not { IsFinished: false }:
                PuzzleController.IsResultTutorial = true;
                State = 1;
                break;
            case 1 when !PuzzleController.TouchChecker.TransferControl:
                PuzzleSoundManager.StopBGM(1);
                // What the bonus has used up still counts as left.
                (PuzzleController.MoveCount, PuzzleController.LimitTimer) =
                    (PuzzleController.MoveCountSave, PuzzleController.LimitTimerSave);
                PuzzleController.SendEndLog();
                PuzzleManager.Save();
                PuzzleManager.RequestExit(isStageClear: true, isChallengeNextStage: false);
                State = -1;
                break;
        }
    }
}
