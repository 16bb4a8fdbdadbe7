using Tavi.Events;

namespace Tavi.Puzzle;

/// <summary>After the result: on pancake days another pancake lands on the pile.</summary>
public sealed class EndEventSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    UIPuzzleScenePancake? pile;

    public override void Sequence()
    {
        switch (State)
        {
            case 0 when PancakeEventController.WonRun is null:
                PuzzleController.ChangeSequence<ExitSequence>();
                break;
            case 0 when PuzzleController.ResultDirector is not { IsFinished: false }:
                PuzzleController.ResultDirector?.Close();
                pile = UIPuzzleScenePancake.Instantiate(PuzzleController, PancakeEventController.WonRun!);
                State = 1;
                break;
            case 1 when pile!.IsEnd:
                PuzzleController.ChangeSequence<ExitSequence>();
                break;
        }
    }
}
