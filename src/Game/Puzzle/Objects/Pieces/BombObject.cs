/*
 * Runs a bomb from its set-up by type, through hints, to its explosion. Initialize dresses an
 * object taken from the pool. The three kinds of hit all end in Detonate, which removes nothing
 * itself but asks the match checker for an explosion and queues it in WaitMatchParamList. The
 * picture takes a separate path: FuncExplosion, registered in OnCreate, plays it over several
 * frames. Body and hint carry the same sprite, and at most one of them is shown.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>A special piece that explodes, also when another explosion reaches it.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/Bomb")]
public sealed class BombObject : SpecialPieceObject
{
    static readonly int Explosion = Animator.Hash("Explosion"), Signal = Animator.Hash("Signal"), SignalStop = Animator.Hash("Signal_Stop");

    /// <summary>Where the fuse burns, from the cracker to the barrel.</summary>
    public static readonly Vector2[] SparkPositionArray = [new(0.34f, -0.34f), new(0.34f, 0.32f), new(-0.3f, 0.32f), new(0.26f, 0.36f)];

    [Part("Body")] readonly SpriteRenderer body = null!;
    [Part("Body")] readonly Animator animator = null!;
    [Part("Signal")] readonly SpriteRenderer hint = null!;
    [Part("Signal")] readonly Animator signal = null!;
    [Part("Spark")] readonly Transform spark = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        (Performance, SignalAnimator) = (new PuzzleAnimator(animator), signal);
        AddFunction(GimmickObjectFunction.Explosion, FuncExplosion);
    }

    public void Initialize(PieceType pieceType)
    {
        SetPieceType(pieceType);
        body.Sprite = hint.Sprite = PuzzleManager.GetPieceSprite(pieceType);
        body.Color = hint.Color = Color.White;
        (body.Enabled, hint.Enabled) = (true, false);
        SignalAnimator.OrNull()?.Play(SignalStop);
        // The type, counted from the cracker, is the index: a cracker gets entry 0, (0.34, -0.34).
        // A type outside the four entries throws.
        spark.LocalPosition = new Vector3(SparkPositionArray[pieceType - PieceType.Cracker], 0);
        // An explosion raises the bomb and does not lower it again, so a reused one must drop that
        // mark here, or PositionChanged would go on skipping the resting order.
        Lower();
    }

    protected override void SetRestingOrder() => SortingOrderControl.SetSortingGroupSortingOrder(RelativePriority.PIECE.Order());

    protected override void SetRaisedOrder() => SortingOrderControl.SetSortingGroupSortingOrder(Priority.SHUFFLE.Order());

    protected override void SetEffectActive(bool isActive)
    {
        foreach (var component in spark.Object.Components)
            component.Enabled = isActive;
    }

    protected override void FuncSignal()
    {
        IsSignal = true;
        (body.Enabled, hint.Enabled) = (false, true);
        SignalAnimator.OrNull()?.Play(Signal);
        // The function ends at once while the hint plays on, until StopSignal swaps the pictures
        // back.
        FinishedFunction();
    }

    protected override void StopSignal()
    {
        base.StopSignal();
        (body.Enabled, hint.Enabled) = (true, false);
    }

    public override void Exploded(GimmickObjectCallbackParameter hit) => Detonate(hit);

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => Detonate(hit);

    public override void FullBreak(GimmickObjectCallbackParameter hit) => Detonate(hit);

    /// <summary>Sets itself off in the next frame. Its cell is emptied by its own explosion.</summary>
    void Detonate(GimmickObjectCallbackParameter hit)
    {
        if (Container.BlockInfo is not { } cell)
            return;
        // A negative number means that the hit belongs to no chain yet, so a new one is drawn.
        // Otherwise the bomb joins the chain that reached it.
        var id = hit.ExplosionID < 0 ? PuzzleController.PuzzleBombManager.GetExplosionID() : hit.ExplosionID;
        if (PuzzleController.MatchChecker.CheckExplosion(cell, id, hit.ExplosionLevel, isManual: false) is { } explosion)
            PuzzleController.WaitMatchParamList.Add(explosion);
    }

    void FuncExplosion()
    {
        if (State == Begins)
        {
            Raise();
            SetEffectActive(false);
            Performance.Play(Explosion);
            State = Runs;
        }
        else if (Performance.IsFinished)
        {
            body.Enabled = false;
            FinishedFunction();
        }
    }
}
