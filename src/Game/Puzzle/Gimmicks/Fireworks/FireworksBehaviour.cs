/*
 * Plays one lit fireworks piece from fuse to end, led by its animations. OnFrame moves on only
 * when the current one is over: after the fuse it waits, with IsReady true, until FireworksGimmick
 * calls Fire. The rockets leave by an animation event, SendRockets, and not by a state change;
 * then the closing animation runs and the object destroys itself.
 */
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>Burning fireworks in their cell: the fuse, the wait for the others, the rockets.</summary>
[Template(FireworksBehaviour.Template)]
public sealed class FireworksBehaviour : EffectBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/Fireworks/Fireworks";

    const int Burns = 0, Waits = 1, Fires = 2, Ends = 3;

    static readonly int Break = Animator.Hash("Break"), FireState = Animator.Hash("Fire"), End = Animator.Hash("End");

    PuzzleAnimator animator = null!;
    FireworksGimmick gimmick = null!;
    PieceType pieceType;
    BlockInfo[] targets = [];

    public BlockInfo BlockInfo { get; private set; } = null!;

    /// <summary>The fuse has burnt down.</summary>
    public bool IsReady => State == Waits;

    public static FireworksBehaviour Instantiate(FireworksGimmick gimmick, BlockInfo cell, PieceType pieceType)
    {
        var fireworks = PuzzleManager.Make<FireworksBehaviour>(Template);
        (fireworks.gimmick, fireworks.BlockInfo, fireworks.pieceType) = (gimmick, cell, pieceType);
        fireworks.Begin(fireworks.PuzzleController.CalcBlockWorldPosition(cell.Position));
        fireworks.SwitchSprite(pieceType - PieceType.Fireworks_Red);
        fireworks.SortingOrderControl.SetSortingOrder(Priority.SHUFFLE.Order());
        fireworks.animator.Play(Break);
        return fireworks;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        KeepStep();
        animator = new PuzzleAnimator(FirstAnimator!);
        Object.GetInChildren<AnimationEvent>(withInactive: true)!.AddActions(0, SendRockets);
    }

    /// <summary>Sends a rocket to each of the cells.</summary>
    public void Fire(BlockInfo[] cells)
    {
        // Set before the animation starts, as its event reads them. With an empty array the
        // animation runs just the same and no rocket leaves.
        targets = cells;
        animator.Play(FireState);
        State = Fires;
    }

    void SendRockets()
    {
        for (var i = 0; i < targets.Length; i++)
            FireRocketBehaviour.Instantiate(gimmick, Position, targets[i], pieceType, i);
        // Emptied so that the event, should it come again, sends nothing twice.
        targets = [];
    }

    protected override void OnFrame()
    {
        if (!animator.IsFinished)
            return;
        // Waits has no case here: only Fire leads out of it.
        switch (State)
        {
            case Burns:
                State = Waits;
                break;
            case Fires:
                animator.Play(End);
                State = Ends;
                break;
            case Ends:
                DestroySelf();
                break;
        }
    }
}
