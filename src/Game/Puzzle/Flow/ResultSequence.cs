using System.Collections;

namespace Tavi.Puzzle;

/// <summary>Clears the screen for the result.</summary>
public sealed class ResultSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    protected override IEnumerator Play()
    {
        var parents = PuzzleController.PuzzleObjectParents;
        parents.BackgroundParent.Object.SetActive(true);
        PuzzleController.Background.RequestFadeIn();
        PuzzleController.Fader.BrightDown();
        MainUI.ExitScore();
        var director = PuzzleController.ResultDirector = ResultDirector.Instantiate(PuzzleController);
        do
            yield return null;
        while (!PuzzleController.Background.IsFinished && !director.IsFinished);

        parents.OtherParent.Object.SetActive(false);
        parents.PieceParent.Object.SetActive(false);
        // After a bonus that was hurried along pieces may still fall; nobody should hear what nobody sees.
        Hold(PuzzleFlag.Type.DisableMatch);
        Hold(PuzzleFlag.Type.StopDropPiece);
        director.IsRequestAppearWallet = true;
        do
            yield return null;
        while (!director.IsCollecting);
        PuzzleController.ChangeSequence<BankEventSequence>();
    }
}
