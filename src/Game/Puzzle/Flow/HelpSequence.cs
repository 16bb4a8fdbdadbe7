/*
 * Lets the hammer strike the cell that the player chose. Strike has to be called before Play gets
 * past its first wait, because it sets the cell and notes its content. Play then checks that the
 * blow is still wanted and possible, swings, and puts the resulting match on MatchParamList.
 * Struck or not, it clears the request and returns to NormalSequence.
 */
using System.Collections;
using System.Numerics;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>
/// The hammer falls on a cell, once the board is still: it would miss what moves. Until then the player can put it back, and when what was
/// touched has gone meanwhile, nothing is struck and no hammer spent.
/// </summary>
public sealed class HelpSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    HelpHammer? hammer;
    BlockInfo? target;
    (GimmickObjectBase?, PieceType) touched;

    public void Strike(BlockInfo cell)
    {
        (target, touched) = (cell, ContentOf(cell));
        PuzzleController.HelpMask.Hide();
        PuzzleController.IsRequestUseHelpItem = true;
    }

    static (GimmickObjectBase?, PieceType) ContentOf(BlockInfo cell) => (cell.Gimmick, cell.PieceType);

    protected override IEnumerator Play()
    {
        do
            yield return null;
        while (PuzzleController.IsMovingAll);
        if (ParameterManager.Instance.GameParameter.StatusParameter.SpoonNum > 0
            && !PuzzleController.PuzzleTargetManager.IsAllClear()
            && PuzzleController.IsRequestUseHelpItem && ContentOf(target!) == touched)
        {
            var hammer = Swing(target!);
            do
                yield return null;
            while (!hammer.HasStruck);
            // Waits for HasStruck, so that the match begins when the hammer lands and not when it
            // is raised.
            Break(target!);
        }
        PuzzleController.IsRequestUseHelpItem = false;
        MainUI.HelpItemButton.ChangeStatus(false);
        PuzzleController.ChangeSequence<NormalSequence>();
    }

    HelpHammer Swing(BlockInfo cell)
    {
        // The hammer stays in the field, so a later swing of the same sequence only moves it.
        if (hammer is null)
        {
            hammer = PuzzleManager.Make<HelpHammer>(PuzzleController.PuzzleObjectParents.EffectParent);
            PlaySE(SeID.HammerBreak);
        }
        MainUI.HelpItemButton.Enabled = false;
        hammer.Transform.Position = new Vector3(PuzzleController.CalcBlockWorldPosition(cell.Position), 0);
        hammer.Swing();
        // Spent and saved before the blow lands: leaving in mid-swing does not keep the hammer.
        PuzzleManager.UseHammer(PuzzleController.MoveCount);
        PuzzleController.PuzzleLogger.AddHummerUseCount();
        PuzzleManager.Save();
        PlaySE(SeID.HammerDisp);
        return hammer;
    }

    void Break(BlockInfo cell)
    {
        PuzzleController.PuzzleAction.ResetChainSE();
        // An unsealed rainbow blasts together with a random ordinary piece. Sealed, or without
        // such a partner, it takes the plain smash like other cells.
        if (cell.PieceType.IsRainbowBlast() && !cell.IsSealdPiece && FindPartner() is { } partner)
            PuzzleController.MatchParamList.Add(PuzzleController.MatchChecker.CheckBlastSingle(cell, partner, null, isManual: true));
        else
            PuzzleController.MatchParamList.Add(PuzzleMatchChecker.CheckHelpSmash(cell));
    }

    /// <summary>Any ordinary piece; none on a board that has none.</summary>
    BlockInfo? FindPartner()
    {
        var pieces = new List<BlockInfo>();
        foreach (var cell in PuzzleController.BlockInfoMap)
            if (cell.State == BlockState.Normal && cell.PieceType.IsGummy())
                pieces.Add(cell);
        return pieces.Count == 0 ? null : pieces[StaticFunctions.RandomForPCG32(0, pieces.Count)];
    }
}
