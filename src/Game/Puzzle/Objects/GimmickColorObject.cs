namespace Tavi.Puzzle;

/// <summary>A board object that can show the hint: the move that the player has not seen.</summary>
public abstract class GimmickColorObject : GimmickObject
{
    static readonly int SignalStop = Animator.Hash("Signal_Stop"), Signal = Animator.Hash("Signal");
    static readonly int[] SignalTo =
        [Signal, Animator.Hash("Signal_U"), Animator.Hash("Signal_D"), Animator.Hash("Signal_L"), Animator.Hash("Signal_R")];

    /// <summary>Plays the hint; there may be none.</summary>
    protected Animator? SignalAnimator { get; set; }

    /// <summary>The hint shows.</summary>
    protected bool IsSignal { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        AddFunction(GimmickObjectFunction.Signal, FuncSignal);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsSignal && !PuzzleController.IsRecommending)
            StopSignal();
    }

    /// <summary>Points the way of the arguments until the hint is over.</summary>
    protected virtual void FuncSignal()
    {
        SignalAnimator.OrNull()?.Play(SignalTo[(int)Args.Direction]);
        IsSignal = true;
        EffectHint.Instantiate(Container.Position, Args.Direction);
        FinishedFunction();
    }

    protected virtual void StopSignal()
    {
        SignalAnimator.OrNull()?.Play(SignalStop);
        IsSignal = false;
    }
}
