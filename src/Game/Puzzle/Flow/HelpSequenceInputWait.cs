using System.Collections;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The hammer is in the player's hand: waits for the cell that it is to strike.</summary>
public sealed class HelpSequenceInputWait(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    protected override IEnumerator Play()
    {
        MainUI.SetTouchEnable(false);
        MainUI.HelpItemButton.Enabled = true;
        Hold(PuzzleFlag.Type.DisableTouch);
        PuzzleController.HelpMask.Show();
        BackKeyManager.Instance.AddListener(
            BackKeyManager.BACKKEYACTION_PUZZLE, BackKeyManager.Priority.Puzzle, () => PuzzleController.IsRequestUseHelpItem = false);
        var input = World.Current.Input;
        do
        {
            yield return null;
            if (input.Phase == TouchPhase.Began && PuzzleController.TouchChecker.TouchedCell is { } target && CanStrike(target))
            {
                BackKeyManager.Instance.RemoveListener(BackKeyManager.BACKKEYACTION_PUZZLE);
                PuzzleController.ShuffleCount = 0;
                PuzzleController.ChangeSequence<HelpSequence>().Strike(target);
                yield break;
            }
        }
        while (PuzzleController.IsRequestUseHelpItem && !IsOver && input.Phase != TouchPhase.Ended);
        BackKeyManager.Instance.RemoveListener(BackKeyManager.BACKKEYACTION_PUZZLE);
        PuzzleController.IsRequestUseHelpItem = false;
        PuzzleController.HelpMask.Hide();
        MainUI.HelpItemButton.ChangeStatus(false);
        PuzzleController.ChangeSequence<NormalSequence>();
    }

    /// <summary>The stage is won, even if a full gauge is still to be used, or its time is up.</summary>
    bool IsOver => !PuzzleController.IsMovingAll && PuzzleController.PuzzleTargetManager.IsAllClear()
        || PuzzleController is { LimitType: LimitType.Time, IsLimit: true };

    /// <summary>Whether there is something in a cell that a hammer can strike.</summary>
    static bool CanStrike(BlockInfo cell) =>
        cell is { BlockType: not BlockType.None, IsInvalidHelpItem: false }
            && (cell.IsExistGrass || cell.IsExistLawn || cell.Ivy is not null || cell is { Gimmick: not null, IsThroughHelpItem: false });
}
