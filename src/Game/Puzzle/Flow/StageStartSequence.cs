/*
 * Waits frame by frame until the stage banner has finished, then hands over to
 * ChangeBoosterSequence; without a banner it does so at once.
 */
using System.Collections;

namespace Tavi.Puzzle;

/// <summary>Shows what the stage asks for.</summary>
public sealed class StageStartSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    protected override IEnumerator Play()
    {
        var banner = UIStageStart.Instantiate(PuzzleController);
        while (banner is { IsFinished: false })
            yield return null;
        PuzzleController.ChangeSequence<ChangeBoosterSequence>();
    }
}
