/*
 * Polls once a frame until the controller is initialized, then logs the start, tunes and plays the
 * music, and hands over to StageStartSequence.
 */
using System.Collections;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>Waits for the board to be built.</summary>
public sealed class InitializeSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    protected override IEnumerator Play()
    {
        while (!PuzzleController.IsInitialized)
            yield return null;
        PuzzleController.SaveStartLog();
        // The flag is true for any difficulty but Normal.
        BGMManager.Instance.Tune(Music, PuzzleController.DifficultyType != DifficultyType.Normal);
        PuzzleSoundManager.PlayBGM(Music);
        PuzzleController.ChangeSequence<StageStartSequence>();
    }
}
