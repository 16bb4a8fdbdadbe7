/*
 * Plays the pancake pile between the result and ExitSequence; without a won run it goes to
 * ExitSequence in its first step.
 */
using System.Collections;
using Tavi.Events;

namespace Tavi.Puzzle;

/// <summary>After the result: on pancake days another pancake lands on the pile.</summary>
public sealed class EndEventSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    protected override IEnumerator Play()
    {
        // Waits for the result only when there is a run to show, so a day without pancakes is not
        // held up here.
        while (PancakeEventController.WonRun is not null && PuzzleController.ResultDirector is { IsFinished: false })
            yield return null;
        if (PancakeEventController.WonRun is { } run)
        {
            PuzzleController.ResultDirector?.Close();
            var pile = UIPuzzleScenePancake.Instantiate(PuzzleController, run);
            do
                yield return null;
            while (!pile.IsEnd);
        }
        PuzzleController.ChangeSequence<ExitSequence>();
    }
}
