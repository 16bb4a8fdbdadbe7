namespace Tavi.Puzzle;

/// <summary>Shows what the stage asks for.</summary>
public sealed class StageStartSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    UIStageStart? uiStageStart;

    public override void Sequence()
    {
        if (State == 0)
        {
            uiStageStart = UIStageStart.Instantiate(PuzzleController);
            State = 1;
        }
        if (uiStageStart is { IsFinished: false })
            return;
        uiStageStart = null;
        PuzzleController.ChangeSequence<ChangeBoosterSequence>();
    }
}
