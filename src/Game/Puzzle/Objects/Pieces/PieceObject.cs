/*
 * Drives an ordinary piece through its rest, its shuffling and the ways in which it leaves the
 * board. A hit method picks a function and passes it through Go to the container; the matching
 * Func method is then called frame after frame and steps through State until it calls
 * FinishedFunction. Most ways out share Vanish, which first offers the piece to the goals and
 * otherwise plays an animation, with or without a burst. Pieces are pooled, so Initialize has to
 * undo what an earlier use left behind, such as a hidden sprite or a locked drawing order.
 */
using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>An ordinary piece: shows its colour, and goes in the manner of what hit it.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/Piece")]
public class PieceObject : GimmickColorObject
{
    static readonly int
        Stop = Animator.Hash("Stop"), Idle = Animator.Hash("Idle"), Shuffling = Animator.Hash("Shuffle"),
        Reaction = Animator.Hash("Reaction"), Settled = Animator.Hash("Settled"),
        Disappear = Animator.Hash("Disappear"), DisappearExplosion = Animator.Hash("Disappear_Explosion"),
        DisappearRainbow = Animator.Hash("Disappear_RS"), DisappearMud = Animator.Hash("Disappear_Mud");

    /// <summary>Seconds for which the cell of a piece that flew to a goal stays empty.</summary>
    const float CollectedTime = 0.25f;

    /// <summary>
    /// World units per second: after 0.1 seconds a pushed piece is 0.5 units from its start.
    /// </summary>
    const float PushSpeed = 5;

    [Part("Root")] readonly Animator root = null!;
    [Part("Root")] readonly AnimationEvent marks = null!;
    [Part("Sprite_Piece")] readonly Animator signal = null!;
    PuzzleAnimator animator = null!;
    /// <summary>
    /// The first is set during a shuffle, so that position changes do not pull the piece back to
    /// its resting order. The second is set by a mark in the animation and tells FuncDisappear that
    /// the burst is due.
    /// </summary>
    bool isDisableCalcPriority, isStartDisappearEffect;
    Vector2 workPosition, vector;
    float length;

    public override GimmickObjectType Type => GimmickObjectType.Piece;

    public SpriteRenderer Picture => SpriteRenderer;

    [Part("Sprite_Piece")] protected SpriteRenderer SpriteRenderer { get; } = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        (animator, SignalAnimator) = (new PuzzleAnimator(root), signal);
        // The mark just leaves a note. The burst itself is made by Vanish when the function next
        // runs, where State can be moved on with it.
        marks.AddActions(0, () => isStartDisappearEffect = true);
        AddFunction(GimmickObjectFunction.Reaction, FuncReaction);
        AddFunction(GimmickObjectFunction.Disappear, FuncDisappear);
        AddFunction(GimmickObjectFunction.DisappearExplosion, FuncDisappearExplosion);
        AddFunction(GimmickObjectFunction.DisappearBlastSingle, FuncDisappearBlastSingle);
        AddFunction(GimmickObjectFunction.DisappearBlastDouble, FuncDisappearBlastDouble);
        AddFunction(GimmickObjectFunction.MoveBomb, FuncMoveBomb);
        AddFunction(GimmickObjectFunction.Shuffle, FuncShuffle);
        AddFunction(GimmickObjectFunction.DisappearMud, FuncDisappearMud);
    }

    public virtual void Initialize(PieceType pieceType)
    {
        SetPieceType(pieceType);
        SpriteRenderer.Sprite = PuzzleManager.GetPieceSprite(pieceType);
        SpriteRenderer.Color = Color.White;
        SpriteRenderer.Enabled = true;
        // Cleared before CalcPriority, which does nothing while it is set. A shuffle that was cut
        // short would otherwise leave it on for the next use.
        isDisableCalcPriority = false;
        CalcPriority();
    }

    protected void CalcPriority()
    {
        if (!isDisableCalcPriority)
            SpriteRenderer.Order = RelativePriority.PIECE.Order();
    }

    /// <summary>Offers itself to the stage's goals. True when one of them wants it and a copy flies there.</summary>
    protected virtual bool CheckCollectTarget() =>
        (PieceType.IsGummy() ? (TargetType)PieceType : PieceType.IsFlower() ? TargetType.Flower : TargetType.None)
            is var goal and not TargetType.None
            && PuzzleController.CheckCollectTarget(Container.Position, PuzzleManager.GetPieceFlyingSprite(PieceType),
                goal, 1, SeID.PieceCollected);

    // ---- animation

    public override void EnableAnimation(bool isEnable)
    {
        // A reaction ends by itself and then looks at the switch.
        if (animator.StateNameHash != Reaction)
            base.EnableAnimation(isEnable);
    }

    public override void StopAnimation() => animator.Play(Stop);

    public override void IdleAnimation()
    {
        if (IsLively)
            animator.Animator.SetBool("Lively", true);
        animator.Play(Idle);
    }

    /// <summary>Stirs now and then while it lies there.</summary>
    protected virtual bool IsLively => false;

    public override void PlayAnimation(int stateNameHash) => animator.Play(stateNameHash);

    public override bool IsFinishedAnimation => animator.IsFinished;

    public override void PositionChanged(Vector2 position) => CalcPriority();

    protected override void MoveEnd() => animator.Play(Settled);

    // ---- hits

    public override void Matched(GimmickObjectCallbackParameter hit) =>
        Go(hit, hit.IsExistMud ? GimmickObjectFunction.DisappearMud : GimmickObjectFunction.Disappear);

    /// <summary>
    /// Mud goes first: a piece in a muddy match dissolves where it is instead of flying into the
    /// new special piece.
    /// </summary>
    public override void MatchedToCreateBomb(GimmickObjectCallbackParameter hit) =>
        Go(hit, hit.IsExistMud ? GimmickObjectFunction.DisappearMud : GimmickObjectFunction.MoveBomb);

    public override void Exploded(GimmickObjectCallbackParameter hit) => GoIfDisappearing(hit, GimmickObjectFunction.DisappearExplosion);

    public override void FullBreak(GimmickObjectCallbackParameter hit) => GoIfDisappearing(hit, GimmickObjectFunction.DisappearExplosion);

    public override void BlastSingle(GimmickObjectCallbackParameter hit) => Go(hit, GimmickObjectFunction.DisappearBlastSingle);

    public override void BlastDouble(GimmickObjectCallbackParameter hit) =>
        GoIfDisappearing(hit, GimmickObjectFunction.DisappearBlastDouble);

    public override void GnomeAppeared(GimmickObjectCallbackParameter hit) => GoIfDisappearing(hit, GimmickObjectFunction.Disappear);

    public override SeID Tap() => SeID.PieceTap;

    /// <summary>
    /// A type that fails the test ignores the hit altogether: no function is requested and the hit
    /// is not marked.
    /// </summary>
    void GoIfDisappearing(GimmickObjectCallbackParameter hit, GimmickObjectFunction function)
    {
        if (PieceType.IsDisappearExplosion())
            Go(hit, function);
    }

    void Go(GimmickObjectCallbackParameter hit, GimmickObjectFunction function)
    {
        // Collects lets the function offer the piece to the goals. A function started without it
        // skips that. Cell and PieceType describe the special piece being made and matter to
        // FuncMoveBomb; Center matters to FuncDisappearBlastDouble.
        Container.RequestFunction(function,
            new FunctionArgs { Collects = true, Center = hit.CenterPosition, PieceType = hit.BombPieceType, Cell = hit.BombBlockInfo });
        hit.IsRequestedDisappear = true;
    }

    // ---- functions

    /// <summary>Answers a hit on what covers it, and stays.</summary>
    protected virtual void FuncReaction()
    {
        if (State == Begins)
        {
            animator.Play(Reaction);
            State = Runs;
        }
        else if (animator.IsFinished)
        {
            // Calls the base directly: the last state played is still Reaction, so the override
            // here would return without doing anything. This applies a switch that was changed
            // during the reaction.
            base.EnableAnimation(IsEnableAnimation);
            FinishedFunction();
        }
    }

    protected virtual void FuncDisappear() => Vanish(Disappear, isStartDisappearEffect, static piece =>
        piece.PuzzleController.PuzzleEffectManager.EffectPieceBreakPool.Get()
            .Show(piece.Container.Position, piece.PieceType.GetMatchColor(), piece.PuzzleController.PuzzleAction.BurstSize));

    protected virtual void FuncDisappearExplosion() => Vanish(DisappearExplosion);

    /// <summary>
    /// The burst is due at 65 percent of the animation. The state is checked as well, because the
    /// time alone could belong to the state that was playing before.
    /// </summary>
    protected virtual void FuncDisappearBlastSingle() =>
        Vanish(DisappearRainbow, animator.Animator.Is("Disappear_RS") && animator.Animator.NormalizedTime >= 0.65f, static piece =>
            piece.PuzzleController.PuzzleEffectManager.EffectPieceBreakRainbowPool.Get().Show(piece.Container.Position));

    /// <summary>Flies away from the middle of the blast.</summary>
    protected virtual void FuncDisappearBlastDouble()
    {
        if (State == Begins)
        {
            workPosition = Container.Position;
            var away = workPosition - Args.Center;
            // A piece right at the centre has no direction, and normalizing zero would give NaN,
            // so it stays in place. Otherwise the length becomes 1: centre (1, 1) and piece (4, 5)
            // give (3, 4), then (0.6, 0.8).
            vector = away == Vector2.Zero ? Vector2.Zero : Vector2.Normalize(away);
            length = 0;
            // A collected piece ends in this same frame, without the pause that TryCollect puts
            // in.
            if (Args.Collects && CheckCollectTarget())
                HideAndFinish();
            else
                Begin(DisappearExplosion);
            return;
        }
        length += Global.DeltaTime * PushSpeed;
        // Reckoned from the start position each time, not added to the current one. This moves the
        // piece itself, not its container.
        SetPosition(workPosition + vector * length);
        if (animator.IsFinished)
            HideAndFinish();
    }

    /// <summary>Washed away with the mud of its match.</summary>
    protected virtual void FuncDisappearMud()
    {
        const int Dissolves = 2;
        switch (State)
        {
            case Begins:
                if (Args.Collects)
                    EffectMudSplash.Instantiate(Container.Position);
                // The piece keeps its look for 0.2 seconds before it turns into mud. The goals are
                // not asked anywhere in this function.
                SetTimer(0.2f);
                State = Runs;
                break;
            case Runs when !DecTimer():
                // Match colours map onto the mud types by number: colour 1 gives Mud_Red, colour 2
                // the type after it. Just the sprite changes; PieceType stays as it was.
                SpriteRenderer.Sprite = PuzzleManager.GetPieceSprite((PieceType)(PieceType.GetMatchColor() + (int)PieceType.Mud_Red - 1));
                animator.Play(DisappearMud);
                State = Dissolves;
                break;
            case Dissolves when animator.IsFinished:
                HideAndFinish();
                break;
        }
    }

    /// <summary>Flies into the special piece that its match makes.</summary>
    protected virtual void FuncMoveBomb()
    {
        var container = Container;
        if (State == Begins)
        {
            // Needs the cell of the new special piece in the arguments; without it this throws.
            var way = PuzzleController.CalcBlockWorldPosition(Args.Cell!.Position) - container.Position;
            // Squeezes the piece across its way: a sideways flight starts from 0.8 of the height,
            // an upright one from 0.8 of the width. Both shrink to nothing.
            var scale = way.X + way.Y == 0 ? Vector2.One : way.X != 0 ? new Vector2(1, 0.8f) : new Vector2(0.8f, 1);
            // Grows with the distance along one axis, x unless it is zero. A distance of 1 gives
            // (0.1 + 0.01) * 2 * 0.95 = 0.209 seconds, 2 gives 0.399. The 0.01 keeps the time
            // above zero when there is no way to go.
            var time = (MathF.Abs(way.X != 0 ? way.X : way.Y) * 0.1f + 0.01f) * 2 * 0.95f;
            container.StartMove(container.Position + way, time, CubicEasingInOut);
            container.StartScale(scale, Vector2.Zero, time, CubicEasingInOut);
            container.ShowTrail(Args.PieceType.IsRainbowBlast() ? EffectBombParticle.EffectType.RBS : EffectBombParticle.EffectType.Bomb);
            State = Runs;
            return;
        }
        // Ends as soon as one of the two is through; both were given the same time. The scale is
        // stepped just in frames where the move is still under way.
        if (!container.UpdateMove() && !container.UpdateScale())
            return;
        // The answer does not matter here, as the piece has arrived and is hidden either way.
        if (Args.Collects)
            CheckCollectTarget();
        HideAndFinish();
    }

    /// <summary>Over all others to its new cell.</summary>
    protected virtual void FuncShuffle()
    {
        if (State == Begins)
        {
            // Kept until the piece arrives, when the container takes it as its cell.
            WorkBlockInfo = Args.Cell;
            isDisableCalcPriority = true;
            SpriteRenderer.Order = Priority.SHUFFLE.Order();
            animator.Play(Shuffling);
            Container.StartMove(Container.Position, PuzzleController.CalcBlockWorldPosition(Args.Cell!.Position), 0.76f, Curve(), Curve());
            State = Runs;
        }
        else if (Container.UpdateMove() & animator.IsFinished)
        {
            IdleAnimation();
            // Must come before CalcPriority, which would otherwise leave the piece in its raised
            // shuffle order.
            isDisableCalcPriority = false;
            CalcPriority();
            Container.BlockInfo = WorkBlockInfo;
            FinishedFunction();
        }

        // Called once for each of the two curves of a move, so they are drawn separately and
        // pieces take differing paths.
        static Utilities.Easing.Type Curve() =>
            (Utilities.Easing.Type)StaticFunctions.RandomForPCG32((int)QuadraticEasingIn, (int)QuadraticEasingInOut);
    }

    // ---- what they share

    const int HasBurst = 2, Collected = 3;

    /// <summary>Flies to a goal that wants it; otherwise plays an animation, in the midst of which it may burst.</summary>
    void Vanish(int animation, bool isBurstDue = false, Action<PieceObject>? burst = null)
    {
        switch (State)
        {
            case Begins:
                // The mark from an earlier disappearance would otherwise set off the burst at
                // once.
                isStartDisappearEffect = false;
                if (!TryCollect())
                    Begin(animation);
                break;
            // Stands before the finishing case on purpose: a piece that has a burst cannot end
            // before it has burst. Without a burst, Runs falls through to the case that waits for
            // the animation.
            case Runs when burst is not null:
                if (!isBurstDue)
                    break;
                burst(this);
                State = HasBurst;
                break;
            case Runs or HasBurst when animator.IsFinished:
                HideAndFinish();
                break;
            // The cell stays taken for CollectedTime, 0.25 seconds, and is then released by the
            // end of the function.
            case Collected when !DecTimer():
                FinishedFunction();
                break;
        }
    }

    void Begin(int animation)
    {
        PlaySE(SeID.PieceDisappear);
        animator.Play(animation);
        State = Runs;
    }

    /// <summary>A piece that a goal wants vanishes here while its copy flies there.</summary>
    bool TryCollect()
    {
        // Collects is tested first because asking the goals has an effect: a yes sends a copy
        // flying. Vanish asks once, at its beginning.
        if (!Args.Collects || !CheckCollectTarget())
            return false;
        SpriteRenderer.Enabled = false;
        SetTimer(CollectedTime);
        State = Collected;
        return true;
    }

    void HideAndFinish()
    {
        SpriteRenderer.Enabled = false;
        FinishedFunction();
    }
}
