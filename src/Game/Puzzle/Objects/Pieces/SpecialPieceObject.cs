/*
 * Gives special pieces their common animation handling and drawing order. A subclass supplies the
 * effect and the two orders, and sets Performance in its OnCreate, before any animation is asked
 * for. Raise and Lower switch between the orders, and isRaised remembers which one holds while the
 * piece moves.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>
/// What bombs and rainbow stars share: an effect of their own while they stand, and a place above their neighbours while they perform.
/// </summary>
public abstract class SpecialPieceObject : GimmickColorObject
{
    static readonly int Stop = Animator.Hash("Stop"), Idle = Animator.Hash("Idle"), Appear = Animator.Hash("Appear");

    bool isRaised;

    public override GimmickObjectType Type => GimmickObjectType.Piece;

    public override bool IsFinishedAnimation => Performance.IsFinished;

    protected PuzzleAnimator Performance { get; set; } = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        AddFunction(GimmickObjectFunction.AppearBomb, FuncAppearBomb);
    }

    public override void StopAnimation()
    {
        SetEffectActive(false);
        Performance.Play(Stop);
    }

    public override void IdleAnimation()
    {
        SetEffectActive(true);
        Performance.Play(Idle);
    }

    public override void PlayAnimation(int stateNameHash) => Performance.Play(stateNameHash);

    public override void PositionChanged(Vector2 position)
    {
        // A moving piece that performs must stay above its neighbours, so its order is left alone
        // until Lower.
        if (!isRaised)
            SetRestingOrder();
    }

    public override SeID Tap() => SeID.PieceTap;

    protected abstract void SetEffectActive(bool isActive);

    protected abstract void SetRestingOrder();

    protected abstract void SetRaisedOrder();

    /// <summary>Draws above the neighbours until the performance is over.</summary>
    protected void Raise()
    {
        isRaised = true;
        SetRaisedOrder();
    }

    protected void Lower()
    {
        isRaised = false;
        SetRestingOrder();
    }

    void FuncAppearBomb()
    {
        if (State == Begins)
        {
            // The effect stays off while the piece appears; IdleAnimation turns it on again at the
            // end.
            SetEffectActive(false);
            Raise();
            Performance.Play(Appear);
            PuzzleController.PuzzleEffectManager.EffecBombCreatePool.Get().Show(Container.Position);
            State = Runs;
        }
        else if (Performance.IsFinished)
        {
            IdleAnimation();
            // The appearing piece stays on the board, so it has to give up its raised place
            // itself.
            Lower();
            FinishedFunction();
        }
    }
}
