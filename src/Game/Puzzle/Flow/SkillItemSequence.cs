namespace Tavi.Puzzle;

/// <summary>The full skill gauge throws its special pieces onto the board, one after the other.</summary>
public sealed class SkillItemSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    const int BoardMoves = 1, Search = 2, Flight = 3, Landed = 4;

    BlockInfo? cell;
    bool hasArrived;

    PuzzleSkillItemManager Items => PuzzleController.PuzzleSkillItemManager;

    public override void Sequence()
    {
        switch (State)
        {
            case 0:
                Hold(PuzzleFlag.Type.DisableTouch);
                Hold(PuzzleFlag.Type.Moving);
                State = BoardMoves;
                break;
            case BoardMoves when !PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.Moving, MY_NAME):
                State = Search;
                break;
            case Search:
                FindCell();
                break;
            case Flight when hasArrived:
                Land();
                SetTimer(0.2f);
                State = Landed;
                break;
            case Landed when !DecTimer():
                cell!.State = BlockState.Normal;
                if (Items.Appeared())
                {
                    State = Search;
                    break;
                }
                PuzzleController.PuzzleLogger.AddSkillUseCount();
                MainUI.ResetSkillGauge();
                End();
                break;
        }
    }

    void FindCell()
    {
        cell = Items.IsFixAppearPosition ? Items.GetFixedCell() : PuzzleController.FindChangeableBlock();
        if (cell is null)
        {
            // Whatever moves may bring one, and must not wait for this in turn.
            Release(PuzzleFlag.Type.Moving);
            if (PuzzleController.CheckMoving())
                return;
            // The rest waits for the next move; when none will come, it is lost.
            if (PuzzleController.IsLimit || PuzzleController.PuzzleTargetManager.IsAllClear())
            {
                Items.Discard();
                MainUI.ResetSkillGauge();
            }
            else
                Items.IsHold = true;
            End();
            return;
        }
        Hold(PuzzleFlag.Type.Moving);
        hasArrived = false;
        PuzzleController.PuzzleEffectManager.EffectSkillItemPool.Get().Show(
            MainUI.GetSkillGaugePosition(), PuzzleController.CalcBlockWorldPosition(cell.Position), Items.SkillType, () =>
                hasArrived = true);
        cell.State = BlockState.PieceChanging;
        State = Flight;
    }

    void Land()
    {
        if (cell!.PieceType.IsNone())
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
