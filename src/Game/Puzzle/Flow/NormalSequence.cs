/*
 * Runs the main loop of a stage as a small state machine, with one TakeStep a frame until another
 * sequence takes over. Watch looks for reasons to leave, and once the board has been still for a
 * while it requests an analysis. Analyze turns the result into a shuffle or, after a further wait,
 * a hint. The waiting steps fall back to Normal when something more urgent turns up. Leaving goes
 * through Leave, which takes down the back key listener that Play has added.
 */
using System.Collections;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>Play itself: watches for everything that ends it, and shows a move when the player finds none.</summary>
public sealed class NormalSequence(PuzzleController puzzleController) : SequenceBase(puzzleController)
{
    /// <summary>
    /// A still board waits 0.5 seconds for the analysis and 2 more for the hint, so a hint comes
    /// after about 2.5 seconds at the earliest.
    /// </summary>
    const float ANALYZE_WAIT_TIME = 0.5f, GAME_OVER_WAIT_TIME = 0.5f, RECOMMEND_MATCH_WAIT_TIME = 2;

    enum Step
    {
        Normal, Analyzing, BeforeHint, GameOverWait
    }

    Step step;
    /// <summary>
    /// Set once an analysis has given a result, so that the same still board is not analyzed again;
    /// movement clears it.
    /// </summary>
    bool analyzed;
    float analyzeWaitTimer, gameOverWaitTimer;

    protected override IEnumerator Play()
    {
        MainUI.SetTouchEnable(!PuzzleController.TouchChecker.TransferControl);
        Release(PuzzleFlag.Type.DisableTouch);
        PuzzleController.IsActiveLimitTimer = true;
        analyzed = false;
        // The |= does not short-circuit, so each press tries to fold the menu; a break is
        // requested only when FoldMenu returns false.
        BackKeyManager.Instance.AddListener(
            BackKeyManager.BACKKEYACTION_PUZZLE, BackKeyManager.Priority.Puzzle,
            () => PuzzleController.IsRequestBreak |= !MainUI.FoldMenu());
        step = Step.Normal;
        while (true)
        {
            yield return null;
            TakeStep();
        }
    }

    void TakeStep()
    {
        switch (step)
        {
            case Step.Normal:
                Watch();
                break;
            case Step.Analyzing:
                Analyze();
                break;
            case Step.BeforeHint when IsReturnNormal:
                step = Step.Normal;
                break;
            // DecTimer is reached only when the case above has not matched. While it returns true
            // no case is taken and the wait goes on.
            case Step.BeforeHint when !DecTimer():
                ShowHint();
                PuzzleController.IsRecommending = true;
                step = Step.Normal;
                break;
            case Step.GameOverWait:
                // Any of these calls the game over off. Watch then judges the board again, and a
                // new game over starts its wait from 0.
                if (PuzzleController.IsRequestBreak || HasHammer
                    || PuzzleController.PuzzleTargetManager.IsAllClear() || PuzzleController.IsMovingAll)
                    step = Step.Normal;
                else if ((gameOverWaitTimer += Global.DeltaTime) >= GAME_OVER_WAIT_TIME)
                    Leave<GameOverSequence>();
                break;
        }
    }

    /// <summary>
    /// The order of the branches is their priority. A clear is seen before a game over, so a last
    /// move that wins counts as a win. A hammer in hand also comes before the game over; a request
    /// that gets as far as the shop branch has no hammer behind it.
    /// </summary>
    void Watch()
    {
        if (PuzzleController.IsRequestBreak)
        {
            PuzzleController.IsRequestBreak = false;
            Leave<BreakSequence>();
        }
        else if (PuzzleController.PuzzleSkillItemManager is { IsCharged: true, IsEnableAppear: true }
            && !PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.DoingBlast))
        {
            PuzzleController.IsRecommending = false;
            Leave<SkillItemSequence>();
        }
        else if (PuzzleController.CheckStageClear())
        {
            PuzzleController.IsRecommending = false;
            Leave<ClearBonusSequence>();
        }
        else if (HasHammer)
            Leave<HelpSequenceInputWait>();
        else if (PuzzleController.CheckGameOver())
        {
            PuzzleController.IsRecommending = false;
            gameOverWaitTimer = 0;
            step = Step.GameOverWait;
        }
        else if (PuzzleController.IsRequestUseHelpItem)
            Leave<HammerShopSequence>();
        else if (PuzzleController.IsMovingAll || PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.DisableAnalyze))
        {
            (analyzed, analyzeWaitTimer) = (false, 0);
            PuzzleController.IsRecommending = false;
        }
        else if (!PuzzleController.IsBusyWorker && !analyzed && (analyzeWaitTimer += Global.DeltaTime) >= ANALYZE_WAIT_TIME)
        {
            PuzzleController.RequestAnalyze();
            step = Step.Analyzing;
        }
    }

    /// <summary>The player has taken one up: its blow may still win a stage without moves.</summary>
    bool HasHammer => PuzzleController.IsRequestUseHelpItem && UIHelpItem.Owned > 0;

    void Analyze()
    {
        if (IsReturnNormal)
        {
            // What was analyzed may no longer hold. The analyzed flag stays false, so Watch asks
            // anew when the board is still.
            PuzzleController.WorkerCancel();
            step = Step.Normal;
        }
        else if (PuzzleController.IsCompleteAnalyze)
        {
            step = Step.Normal;
            // Without a result neither the flag nor the wait timer changes, so Watch can ask again
            // in its next step.
            if (PuzzleController.RecommendInfo is not { } moves)
                return;
            analyzed = true;
            if (!moves.IsExist)
            {
                Leave<ShuffleSequence>();
                return;
            }
            SetTimer(RECOMMEND_MATCH_WAIT_TIME);
            step = Step.BeforeHint;
        }
    }

    bool IsReturnNormal => PuzzleController.IsRequestUseHelpItem
        || PuzzleController.IsRequestBreak || PuzzleController.PuzzleSkillItemManager.IsCharged
        || PuzzleController.IsMovingAll || PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.DisableAnalyze);

    /// <summary>Lets the pieces of the best move show themselves.</summary>
    void ShowHint()
    {
        if (PuzzleController.RecommendInfo is not { } moves)
            return;
        // Only the first kind of move found is shown. In a match the first piece signals the flick
        // and the others signal without a direction.
        if (moves.BlockPositionList.Count > 0)
            for (var i = 0; i < moves.BlockPositionList.Count; i++)
                Signal(moves.BlockPositionList[i], i == 0 ? moves.FlickDir : FlickDir.None);
        else if (moves.BombInfoList.Count > 0)
            Signal(moves.BombInfoList[0].Position, FlickDir.None);
        else if (moves.RainbowInfoList.Count > 0)
        {
            Signal(moves.RainbowInfoList[0].Position, moves.RainbowInfoList[0].FlickDir);
            Signal(moves.RainbowInfoList[0].Partner, moves.RainbowInfoList[0].FlickDir.Reverse());
        }

        void Signal(BlockPosition position, FlickDir dir) =>
            PuzzleController.GetBlockInfo(position)?.Gimmick?.RequestFunction(
                GimmickObjectFunction.Signal, new FunctionArgs { Direction = dir });
    }

    void Leave<T>() where T : SequenceBase
    {
        // Removed before the change, because the next sequence may add its own listener for the
        // same key action.
        BackKeyManager.Instance.RemoveListener(BackKeyManager.BACKKEYACTION_PUZZLE);
        PuzzleController.ChangeSequence<T>();
    }
}
