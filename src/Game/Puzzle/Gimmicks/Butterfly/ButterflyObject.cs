/*
 * Shows a butterfly in its container and turns what happens to it into functions. The gimmick asks
 * for ButterflyMove and any hit asks for ButterflyDamage. Each function sets itself up while State
 * is Begins, and later calls carry it on until it reports FinishedFunction. Initialize must come
 * before both, since they tell the group and gimmick stored there of an escape or a catch.
 */
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>A butterfly on the board: matches like a piece of its colour, and any hit catches it.</summary>
[Template(ButterflyObject.Template)]
public sealed class ButterflyObject : GimmickColorObject
{
    public const string Template = "Puzzle/Prefabs/Objects/Butterfly/Butterfly";

    const float MoveTime = 0.19f, CaughtTime = 1 / 3f;

    static readonly int Stop = Animator.Hash("Stop"), Idle = Animator.Hash("Idle"), Move = Animator.Hash("Move"),
        Calm = Animator.Hash("Calm"), Restless = Animator.Hash("Restless");

    PuzzleAnimator animator = null!;
    [Part("Sprite_Butterfly")] readonly SpriteRenderer picture = null!;
    [Part("Root")] readonly Animator root = null!;
    [Part("Flutter")] readonly Animator flutter = null!;
    ButterflyGimmick gimmick = null!;
    ButterflyGroupInfo group = null!;
    bool isRestless;

    public override GimmickObjectType Type => GimmickObjectType.Piece;

    protected override void OnCreate()
    {
        base.OnCreate();
        SignalAnimator = picture.Object.Get<Animator>();
        animator = new PuzzleAnimator(root);
        AddFunction(GimmickObjectFunction.ButterflyMove, FuncButterflyMove);
        AddFunction(GimmickObjectFunction.ButterflyDamage, FuncButterflyDamage);
    }

    /// <param name="color">That of the pieces with which it matches.</param>
    public void Initialize(PieceType color, ButterflyGimmick gimmick, ButterflyGroupInfo group)
    {
        (this.gimmick, this.group) = (gimmick, group);
        // Both lines keep the colour's distance from Red: Red gives sprite 0 and Butterfly_Red.
        SwitchSprite(color - PieceType.Red);
        SetPieceType(color - PieceType.Red + PieceType.Butterfly_Red);
        SortingOrderControl.SetSortingOrder(RelativePriority.PIECE.Order());
    }

    // ---- animation

    public override void StopAnimation() => animator.Play(Stop);

    public override void IdleAnimation() => animator.Play(Idle);

    public override void PlayAnimation(int stateNameHash) => animator.Play(stateNameHash);

    public override bool IsFinishedAnimation => animator.IsFinished;

    /// <summary>Shows when the next move is the last chance to catch it.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        // A butterfly still moving, or in a cell that is not Normal, is not taken to be leaving.
        var isLeaving = Parent is { IsFinishedFunction: true, BlockInfo: { State: BlockState.Normal } cell } && gimmick.IsLastCell(cell);
        // Only a change goes on, so that the flutter animation is not started afresh each frame.
        if (isLeaving == isRestless)
            return;
        isRestless = isLeaving;
        flutter.Play(isRestless ? Restless : Calm);
    }

    // ---- hits

    public override void Matched(GimmickObjectCallbackParameter hit) => Damage(hit);

    public override void MatchedToCreateBomb(GimmickObjectCallbackParameter hit) => Damage(hit);

    public override void Exploded(GimmickObjectCallbackParameter hit) => Damage(hit);

    public override void BlastSingle(GimmickObjectCallbackParameter hit) => Damage(hit);

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => Damage(hit);

    public override void FullBreak(GimmickObjectCallbackParameter hit) => Damage(hit);

    public override void GnomeAppeared(GimmickObjectCallbackParameter hit) => Damage(hit);

    public override SeID Tap() => SeID.Tap_Butterfly;

    void Damage(GimmickObjectCallbackParameter hit)
    {
        Container.RequestFunction(GimmickObjectFunction.ButterflyDamage);
        hit.IsRequestedDisappear = true;
    }

    // ---- functions

    /// <summary>To the cell of the arguments; without one it flies off the top of the board.</summary>
    void FuncButterflyMove()
    {
        var container = Container;
        if (State == Begins)
        {
            // Off the top there is no cell to aim at, so the move ends one CellPitch above the
            // container.
            var to = Args.Cell is { } cell
                ? PuzzleController.CalcBlockWorldPosition(cell.Position)
                : container.Position with { Y = container.Position.Y + PuzzleController.CellPitch };
            container.StartMove(to, MoveTime, QuadraticEasingInOut);
            animator.Play(Move);
            State = Runs;
            return;
        }
        if (!container.UpdateMove())
            return;
        if (Args.Cell is null)
        {
            // The picture vanishes and the escape effect goes on from the same spot. NotifyEscaped
            // sets IsGone and must run before FinishedFunction, because HasExchanged looks at it
            // as soon as the function is finished.
            Hide();
            ButterflyGimmick.NotifyEscaped(group, PieceType, container.Position);
        }
        else
            IdleAnimation();
        FinishedFunction();
    }

    /// <summary>
    /// The group learns of the catch at the start, so it is free for the next butterfly at once;
    /// the function itself goes on for CaughtTime, a third of a second, with the picture already
    /// hidden.
    /// </summary>
    void FuncButterflyDamage()
    {
        if (State == Begins)
        {
            Hide();
            gimmick.NotifyDamaged(group, PieceType, Container.Position);
            PlaySE(SeID.Match_Butterfly);
            SetTimer(CaughtTime);
            State = Runs;
        }
        else if (!DecTimer())
            FinishedFunction();
    }

    /// <summary>
    /// Only the picture goes; the object stays and can still finish its function.
    /// </summary>
    void Hide()
    {
        animator.Enabled = false;
        picture.Enabled = false;
    }
}
