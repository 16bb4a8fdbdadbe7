/*
 * Plays the shuffle logo, then moves the pieces to the cells that PuzzleShuffle.Arrange pairs them
 * with, and returns to NormalSequence. The board flags are held from the first step and released
 * just before the next sequence is named, because its first step runs inside that call. Move
 * empties the old cells and starts the flights; Play fills the new cells after all have landed.
 */
using System.Collections;

namespace Tavi.Puzzle;

/// <summary>Gives the pieces new places when there is no move left. The fifth time in a row the stage is over.</summary>
public sealed class ShuffleSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    const int MostInARow = 5;

    readonly List<(GimmickObjectBase Container, BlockInfo To)> moved = [];
    readonly List<GimmickObjectBase> requested = [];
    UIShuffleLogo? logo;

    protected override IEnumerator Play()
    {
        PuzzleController.ShuffleCount++;
        Hold(PuzzleFlag.Type.DisableTouch);
        Hold(PuzzleFlag.Type.Moving);
        Hold(PuzzleFlag.Type.StopDropPiece);
        Hold(PuzzleFlag.Type.Shuffling);
        logo ??= UIShuffleLogo.Instantiate(PuzzleController);
        logo.PlayAnimation();
        do
            yield return null;
        while (!logo.IsFinished);
        // The fifth shuffle in a row still shows the logo but moves nothing.
        if (PuzzleController.ShuffleCount >= MostInARow)
        {
            ReleaseBoard();
            PuzzleController.ChangeSequence<GameOverSequence>().IsForceGameOver = true;
            yield break;
        }

        Move();
        PlaySE(SeID.Shuffle);
        do
            yield return null;
        while (!GimmickObjectBase.WaitRequest(requested));
        // All old cells are empty by now, so two pieces can trade places in either order. Each
        // filled cell is registered because its new neighbours may match.
        foreach (var (container, to) in moved)
        {
            to.Gimmick = container;
            PuzzleController.RegisterMatchCheckBlockInfo(to);
        }
        moved.Clear();
        ReleaseBoard();
        PuzzleController.ChangeSequence<NormalSequence>();
    }

    void Move()
    {
        foreach (var (from, to) in PuzzleShuffle.Arrange(PuzzleController.BlockInfoMap))
            moved.Add((from.Gimmick!, to));
        // A separate pass, so that every piece is listed before the first cell is emptied.
        foreach (var (container, to) in moved)
        {
            container.BlockInfo!.Gimmick = null;
            container.RequestFunction(GimmickObjectFunction.Shuffle, new FunctionArgs { Cell = to });
            requested.Add(container);
        }
    }

    void ReleaseBoard()
    {
        Release(PuzzleFlag.Type.Shuffling);
        Release(PuzzleFlag.Type.StopDropPiece);
        Release(PuzzleFlag.Type.Moving);
    }
}
