/*
 * Steps two sequences by their State number, not by a coroutine: ResultSequence starts the fade
 * and waits for it before the board is hidden, then ExitSequence waits until touch control is
 * free, saves, logs and requests the exit.
 */
namespace Tavi.Puzzle;

/// <summary>Clears the screen for the result.</summary>
public sealed class ResultSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    public override void Sequence()
    {
        if (State == 0)
        {
            PuzzleController.Background.RequestFadeIn();
            PuzzleController.Fader.BrightDown();
            MainUI.ExitScore();
            State = 1;
        }
        else if (PuzzleController.Background.IsFinished)
        {
            // The objects stay active until the background has finished; hidden earlier, they
            // would vanish in full view.
            PuzzleController.PuzzleObjectParents.OtherParent.Object.SetActive(false);
            PuzzleController.PuzzleObjectParents.PieceParent.Object.SetActive(false);
            PuzzleController.ChangeSequence<ExitSequence>();
        }
    }
}

/// <summary>Saves and leaves a stage that was won.</summary>
public sealed class ExitSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    public override void Sequence()
    {
        if (State != 0 || PuzzleController.TouchChecker.TransferControl)
            return;
        PuzzleSoundManager.StopBGM(1);
        // What the bonus has used up still counts as left.
        (PuzzleController.MoveCount, PuzzleController.LimitTimer) = (PuzzleController.MoveCountSave, PuzzleController.LimitTimerSave);
        PuzzleManager.Save();
        PuzzleController.SendEndLog();
        PuzzleManager.RequestExit(isStageClear: true, isChallengeNextStage: false);
        // Makes the guard above return from now on, so a later call can't save, log or request the
        // exit twice.
        State = -1;
    }
}
