namespace Tavi.Puzzle;

/// <summary>A pause, and the way out of the stage.</summary>
public sealed class BreakSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    UIBreak? uiBreak;

    public override void Sequence()
    {
        switch (State)
        {
            case 0:
                HoldBoard();
                PuzzleSoundManager.StopBGM(0.2f);
                // Whoever has done nothing yet goes without being asked, and without losing a heart.
                if (!PuzzleController.IsMoved && PuzzleController.PuzzleLogger.UseHummerNum == 0)
                {
                    PuzzleController.SaveEndLog();
                    PuzzleController.SendEndLog();
                    PuzzleManager.RequestExit(isStageClear: false, isChallengeNextStage: false);
                    State = -1;
                    break;
                }
                PuzzleController.Fader.BrightDown();
                PuzzleController.ShowContinueChar();
                uiBreak ??= UIBreak.Instantiate(PuzzleController);
                PlayJingle(SeID.Jingle_01, 5.2f);
                State = 1;
                break;
            case 1 when uiBreak!.Result != UIBreak.Choice.None:
                var choice = uiBreak.Result;
                uiBreak.DestroySelf();
                uiBreak = null;
                // What was still falling may have won the stage.
                if (choice == UIBreak.Choice.Exit && !PuzzleController.PuzzleTargetManager.IsAllClear())
                {
                    PuzzleController.ChangeSequence<RestartSequence>();
                    break;
                }
                PuzzleController.HideContinueChar();
                PuzzleController.Fader.BrightUp();
                PuzzleSoundManager.PlayBGM(Music);
                PuzzleController.ChangeSequence<NormalSequence>();
                break;
        }
    }
}
