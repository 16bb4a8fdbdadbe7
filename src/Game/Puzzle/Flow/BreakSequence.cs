using System.Collections;

namespace Tavi.Puzzle;

/// <summary>A pause, and the way out of the stage.</summary>
public sealed class BreakSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    protected override IEnumerator Play()
    {
        HoldBoard();
        PuzzleSoundManager.StopBGM(0.2f);
        // Whoever has done nothing yet goes without being asked, and without losing a heart.
        if (!PuzzleController.IsMoved && PuzzleController.PuzzleLogger.UseHummerNum == 0)
        {
            PuzzleController.SaveEndLog();
            PuzzleController.SendEndLog();
            PuzzleManager.RequestExit(isStageClear: false, isChallengeNextStage: false);
            yield break;
        }
        PuzzleController.Fader.BrightDown();
        PuzzleController.ShowContinueChar();
        var dialog = UIBreak.Instantiate(PuzzleController);
        PlayJingle(SeID.Jingle_01, 5.2f);
        do
            yield return null;
        while (dialog.Result == UIBreak.Choice.None);

        var choice = dialog.Result;
        dialog.DestroySelf();
        // What was still falling may have won the stage.
        if (choice == UIBreak.Choice.Exit && !PuzzleController.PuzzleTargetManager.IsAllClear())
        {
            PuzzleController.ChangeSequence<RestartSequence>();
            yield break;
        }
        PuzzleController.HideContinueChar();
        PuzzleController.Fader.BrightUp();
        PuzzleSoundManager.PlayBGM(Music);
        PuzzleController.ChangeSequence<NormalSequence>();
    }
}
