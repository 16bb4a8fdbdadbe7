/*
 * Tries each available booster in turn through Place, which finds cells for all its pieces first
 * and only then changes them. If any was placed, a sound and a short wait follow before
 * NormalSequence takes over.
 */
using System.Collections;

namespace Tavi.Puzzle;

/// <summary>Puts the boosters that the player has chosen on the board.</summary>
public sealed class ChangeBoosterSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    static readonly (BoosterType Booster, PieceType[] Pieces)[] Boosters =
    [
        (BoosterType.Bomb, [PieceType.Bomb, PieceType.Bomb]),
        (BoosterType.RainbowBlast, [PieceType.RainbowBlast]),
        (BoosterType.Dynamite, [PieceType.Dynamite, PieceType.RainbowBlast])
    ];

    protected override IEnumerator Play()
    {
        var isPlaced = false;
        // The |= still calls Place when an earlier booster has been placed.
        foreach (var (booster, pieces) in Boosters)
            if (PuzzleManager.IsAvailableBooster(booster))
                isPlaced |= Place(booster, pieces);
        if (isPlaced)
        {
            PlaySE(SeID.BoosterItemAppear);
            SetTimer(0.5f);
            do
                yield return null;
            while (DecTimer());
        }
        PuzzleController.ChangeSequence<NormalSequence>();
    }

    /// <summary>All of a booster's pieces or none: what finds no room is not spent.</summary>
    bool Place(BoosterType booster, PieceType[] pieces)
    {
        var cells = new List<BlockInfo>();
        while (cells.Count < pieces.Length && PuzzleController.FindChangeableBlock() is { } cell)
        {
            // Marked for the time of the search, so that a booster of two pieces doesn't get the
            // same cell twice.
            cell.State = BlockState.PieceChanging;
            cells.Add(cell);
        }
        // Unmarked whether or not there was room, so no cell stays in PieceChanging after a failed
        // search.
        cells.ForEach(static cell => cell.State = BlockState.Normal);
        if (cells.Count < pieces.Length)
        {
            PuzzleManager.DisableBoosterUseFlag(booster);
            return false;
        }
        for (var i = 0; i < pieces.Length; i++)
            PuzzleController.ChangeBoosterItem(cells[i], pieces[i]);
        return true;
    }
}
