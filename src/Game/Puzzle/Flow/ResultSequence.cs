namespace Tavi.Puzzle;

/// <summary>Clears the screen for the result.</summary>
public sealed class ResultSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    public override void Sequence()
    {
        var parents = PuzzleController.PuzzleObjectParents;
        switch (State)
        {
            case 0:
                parents.BackgroundParent.Object.SetActive(true);
                PuzzleController.Background.RequestFadeIn();
                PuzzleController.Fader.BrightDown();
                MainUI.ExitScore();
                PuzzleController.ResultDirector = ResultDirector.Instantiate(PuzzleController);
                State = 1;
                break;
            case 1 when PuzzleController.Background.IsFinished || PuzzleController.ResultDirector!.IsFinished:
                parents.OtherParent.Object.SetActive(false);
                parents.PieceParent.Object.SetActive(false);
                // After a bonus that was hurried along pieces may still fall; nobody should hear what nobody sees.
                Hold(PuzzleFlag.Type.DisableMatch);
                Hold(PuzzleFlag.Type.StopDropPiece);
                PuzzleController.ResultDirector!.IsRequestAppearWallet = true;
                State = 2;
                break;
            case 2 when PuzzleController.ResultDirector!.IsCollecting:
                PuzzleController.ChangeSequence<BankEventSequence>();
                break;
        }
    }
}
