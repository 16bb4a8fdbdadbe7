/*
 * Runs cargo as a state machine driven by two counters. Hits and moves only raise damageCount and
 * moveCount, and OnFrame works through them when the state allows. Unloading takes one piece at a
 * time, so two hits play two animations in turn. A half-empty boat waits after a move and is then
 * loaded again, unless a hit comes first. An empty one leaves once its cell is normal, telling
 * RiverGimmick before it is destroyed.
 */
namespace Tavi.Puzzle;

/// <summary>
/// Cargo on a lily pad, which holds the piece beneath it. Each hit unloads one of its two pieces; a boat that has lost only one is loaded
/// again after the next move.
/// </summary>
[Template(CargoObject.Template)]
public sealed class CargoObject : GimmickObject
{
    public const string Template = "Puzzle/Prefabs/Objects/Boat/Cargo";

    /// <summary>
    /// Settled is the resting state. Gone has no case in OnFrame, so a removed boat does nothing
    /// more.
    /// </summary>
    const int Settled = 0, Unloading = 1, Leaving = 2, Waiting = 3, Loading = 4, Gone = 5;
    const float LOAD_WAIT_TIME = 0.5f;

    static readonly int Idle = Animator.Hash("Idle"), Stop2 = Animator.Hash("Stop2"), Load = Animator.Hash("Load"),
        Unload1 = Animator.Hash("Unload1"), Unload2 = Animator.Hash("Unload2");

    [Part] readonly Animator root = null!;
    [Part("Cargo_Item")] readonly SpriteRenderer item = null!;
    PuzzleAnimator animator = null!;
    /// <summary>
    /// Hits not yet unloaded, moves not yet looked at, and the current state from the constants
    /// above.
    /// </summary>
    int damageCount, moveCount, updateState;

    public override GimmickObjectType Type => GimmickObjectType.Cargo;

    /// <summary>What is still on board.</summary>
    public CargoType CargoType { get; private set; }

    public void Initialize(CargoType cargoType)
    {
        // Must come before IdleAnimation, which chooses its pose by what is on board.
        CargoType = cargoType;
        IdleAnimation();
        SetVisualFlag(VisualFlag.EnableVisibleLowObject | VisualFlag.EnableAnimationLowObject, isEnable: false, isUpdate: false);
        SetActionFlag(ActionFlag.CanDrop | ActionFlag.CanWarp, false);
        SetJudgeFlag(JudgeFlag.SealdPiece | JudgeFlag.AffectExplosion | JudgeFlag.AffectBlastDouble | JudgeFlag.AffectAdjacentMatch
            | JudgeFlag.AffectAdjacentBlastSingle | JudgeFlag.TargetFireworks | JudgeFlag.CannotErodeHoney, true);
        SortingOrderControl.SetSortingGroupSortingOrder(RelativePriority.CARGO.Order());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = new PuzzleAnimator(root);
    }

    /// <summary>Shows the piece that it holds.</summary>
    public override void EnableVisible(bool isEnable)
    {
        base.EnableVisible(isEnable);
        if (isEnable)
            item.Sprite = Parent is null ? null : PuzzleManager.GetPieceSprite(Parent.PieceType);
    }

    /// <summary>
    /// With one piece left the boat rests in Stop2, otherwise in Idle.
    /// </summary>
    public override void IdleAnimation() => animator.Play(CargoType == CargoType.Cargo1 ? Stop2 : Idle);

    public override void PlayAnimation(int stateNameHash) => animator.Play(stateNameHash);

    public override bool IsFinishedAnimation => animator.IsFinished;

    /// <summary>The player has made a move.</summary>
    public void NotifyMove() => moveCount++;

    public override void Exploded(GimmickObjectCallbackParameter hit) => Damage(1);

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => Damage(1);

    public override void AdjacentMatch(GimmickObjectCallbackParameter hit) => Damage(1);

    public override void AdjacentBlastSingle(GimmickObjectCallbackParameter hit) => Damage(1);

    /// <summary>
    /// Two hits empty a full boat. If only one piece is left, the spare hit is never used, as an
    /// empty boat goes on to Leaving.
    /// </summary>
    public override void FullBreak(GimmickObjectCallbackParameter hit) => Damage(2);

    public override SeID Tap() => SeID.Tap_FloatingRing;

    void Damage(int hits)
    {
        damageCount += hits;
        // Set at once, so that the boat counts as moving before OnFrame has unloaded anything.
        SetMoving(true);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        switch (updateState)
        {
            // Stands before the case for moves, so that a hit is dealt with before any loading.
            case Settled when damageCount > 0:
                Unload();
                break;
            case Settled when moveCount > 0 && !PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.DoingBlast):
                // Several moves count as one, and a full boat simply forgets them. While a blast
                // is going on the count is kept for later.
                moveCount = 0;
                if (CargoType != CargoType.Cargo1)
                    break;
                SetTimer(LOAD_WAIT_TIME);
                updateState = Waiting;
                break;
            // Must stand before the next case, which would also match and send an empty boat back
            // to Settled.
            case Unloading when animator.IsFinished && CargoType == CargoType.None:
                updateState = Leaving;
                break;
            case Unloading or Loading when animator.IsFinished:
                IdleAnimation();
                // Hits that came during the animation keep it moving, and the next frame unloads
                // again. Without any it comes to rest.
                SetMoving(damageCount > 0);
                updateState = Settled;
                break;
            // Waits for the cell to be normal, so the boat is not removed while the cell is still
            // in some other state.
            case Leaving when Container.BlockInfo is { State: BlockState.Normal }:
                updateState = Gone;
                SetMoving(false);
                PuzzleController.PuzzleGimmickManager.Find<RiverGimmick>()?.RemoveCargoObject(this);
                RemoveAndDestroySelf(isCheckMatch: true, isCheckDisappear: true);
                break;
            // A hit during the wait comes before the timer, so the last piece goes and the loading
            // is dropped.
            case Waiting when damageCount > 0:
                Unload();
                break;
            case Waiting when !DecTimer():
                // Counts as full from the start of the animation. A hit during loading waits until
                // it ends and then takes one of two pieces.
                CargoType = CargoType.Cargo2;
                PlaySE(SeID.Load_FloatingRing);
                animator.Play(Load);
                updateState = Loading;
                break;
        }
    }

    /// <summary>
    /// Uses up one hit and clears the moves, so moves counted before this hit do not bring the
    /// piece back. The step down relies on None, Cargo1 and Cargo2 following each other in
    /// CargoType. A full boat hit twice goes from Cargo2 to Cargo1 with one hit left, then to None.
    /// </summary>
    void Unload()
    {
        (damageCount, moveCount) = (damageCount - 1, 0);
        CargoType--;
        PlaySE(SeID.Match_FloatingRing);
        animator.Play(CargoType == CargoType.None ? Unload2 : Unload1);
        updateState = Unloading;
    }
}
