/*
 * Pays out the oldest full gauge, one piece per round: find a cell, fly the effect there, change
 * the piece, pause, then ask Appeared whether more are owed. The Moving flag is held throughout,
 * except while no cell can be found. If nothing else moves either, GiveUp ends the sequence early.
 * Both ways out pass through End, which releases the flag and returns to NormalSequence.
 */
using System.Collections;

namespace Tavi.Puzzle;

/// <summary>The full skill gauge throws its special pieces onto the board, one after the other.</summary>
public sealed class SkillItemSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    PuzzleSkillItemManager Items => PuzzleController.PuzzleSkillItemManager;

    protected override IEnumerator Play()
    {
        Hold(PuzzleFlag.Type.DisableTouch);
        Hold(PuzzleFlag.Type.Moving);
        do
            yield return null;
        while (PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.Moving, MY_NAME));
        do
        {
            yield return null;
            BlockInfo? cell;
            while ((cell = FindCell()) is null)
            {
                // Whatever moves may bring one, and must not wait for this in turn.
                Release(PuzzleFlag.Type.Moving);
                if (!PuzzleController.CheckMoving())
                {
                    GiveUp();
                    yield break;
                }
                yield return null;
            }
            Hold(PuzzleFlag.Type.Moving);
            var hasArrived = false;
            PuzzleController.PuzzleEffectManager.EffectSkillItemPool.Get().Show(
                MainUI.GetSkillGaugePosition(), PuzzleController.CalcBlockWorldPosition(cell.Position), Items.SkillType, () =>
                    hasArrived = true);
            // Marks the cell as changing for the flight and the short pause after it; it returns
            // to Normal only then.
            cell.State = BlockState.PieceChanging;
            do
                yield return null;
            while (!hasArrived);
            Land(cell);
            SetTimer(0.2f);
            do
                yield return null;
            while (DecTimer());
            cell.State = BlockState.Normal;
        }
        while (Items.Appeared());
        // Counted once per gauge, not per piece: with 3 pieces owed, Appeared answers true, true,
        // false, and one use is logged.
        PuzzleController.PuzzleLogger.AddSkillUseCount();
        MainUI.ResetSkillGauge();
        End();
    }

    BlockInfo? FindCell() => Items.IsFixAppearPosition ? Items.GetFixedCell() : PuzzleController.FindChangeableBlock();

    /// <summary>The rest waits for the next move; when none will come, it is lost.</summary>
    void GiveUp()
    {
        // Discard drops the whole charge, so with 1 of 3 pieces placed the other 2 are lost.
        // IsHold instead keeps the remaining 2 owed.
        if (PuzzleController.IsLimit || PuzzleController.PuzzleTargetManager.IsAllClear())
        {
            Items.Discard();
            MainUI.ResetSkillGauge();
        }
        else
            Items.IsHold = true;
        End();
    }

    void Land(BlockInfo cell)
    {
        // The cell may hold no piece type on arrival. The throw still counts then, as Appeared is
        // called either way.
        if (cell.PieceType.IsNone())
        {
            cell.ResetGimmick();
            return;
        }
        cell.ChangePieceType(Items.SkillType.GetPieceType());
        cell.PieceOrigin = PieceOrigin.Skill;
    }

    void End()
    {
        Release(PuzzleFlag.Type.Moving);
        PuzzleController.ChangeSequence<NormalSequence>();
    }
}
