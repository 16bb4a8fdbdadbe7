/*
 * Runs a lawn mower from its empty tank to the end of its drive. Initialize works out the route
 * and returns a ColorCharge, which LawnMowerGimmick keeps and which calls TakeCharge when it gains
 * pieces. OnFrame moves the gauge after the charge and takes updateState through its steps in
 * order: shutter, engine, waiting for a free route, driving, gone. While driving, Drive breaks the
 * cells of the route as the mower reaches them.
 */
using System.Numerics;
using Tavi.Framework;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>
/// A lawn mower with an empty tank. Once it is full it drives straight on to the edge of the board and takes along whatever lies there.
/// </summary>
[Template("Puzzle/Prefabs/Objects/LawnMower/LawnMower_Up")]
public sealed class LawnMowerObject : GimmickObject
{
    /// <summary>One for each direction in which it can drive.</summary>
    public static readonly string[] Templates = ["Puzzle/Prefabs/Objects/LawnMower/LawnMower_Up",
        "Puzzle/Prefabs/Objects/LawnMower/LawnMower_Down",
        "Puzzle/Prefabs/Objects/LawnMower/LawnMower_Left", "Puzzle/Prefabs/Objects/LawnMower/LawnMower_Right"];

    /// <summary>
    /// The values of updateState, which only ever goes up by one.
    /// </summary>
    const int Fills = 0, Opens = 1, Starts = 2, Drives = 3, Gone = 4;
    const float GaugeSpeed = 0.8f, CellTime = 0.19f;

    static readonly int Stop = Animator.Hash("Stop"), Shutter = Animator.Hash("Shutter"), Engine = Animator.Hash("Engine"),
        Charge = Animator.Hash("Charge");

    readonly List<BlockInfo> route = [];
    [Part] readonly Animator root = null!;
    [Part("Sprite_Gauge")] readonly Transform gauge = null!;
    [Part("Text_Number")] readonly Text number = null!;
    PuzzleAnimator animator = null!;
    ColorCharge charge = null!;
    Vector2 start;
    float gaugeValue;
    /// <summary>
    /// The number of route cells broken so far, and so also the index of the next one.
    /// </summary>
    int updateState, mown;

    public override GimmickObjectType Type => GimmickObjectType.LawnMower;

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = new PuzzleAnimator(root);
    }

    /// <summary>
    /// Must run before the first frame, because OnFrame reads the charge.
    /// </summary>
    public ColorCharge Initialize(BlockInfo cell, LawnMowerData data)
    {
        var step = FlickDirExtension.All[data.direction].Step();
        charge = new ColorCharge(data.color, data.chargeMax, data.chargePriority)
        {
            Place = () => Container.Position, Charged = TakeCharge, IsCovered = () => !IsActiveSelf, IsHopped = true
        };
        SwitchSprite(data.color);
        // The route begins with the mower's own cell and ends before the first cell without a
        // block, or at the edge, where there is no cell.
        for (var next = cell; next is { BlockType: not BlockType.None }; next = PuzzleController.GetBlockInfo(next.Position + step))
            route.Add(next);
        SortingOrderControl.SetSortingGroupSortingOrder(RelativePriority.LAWNMOWER.Order());
        SetJudgeFlag(JudgeFlag.AffectExplosion | JudgeFlag.InfluenceGround | JudgeFlag.CannotErodeHoney | JudgeFlag.ThroughHelpItem, true);
        ShowCharge();
        return charge;
    }

    public override void IdleAnimation() => animator.Play(Stop);

    public override void PlayAnimation(int stateNameHash) => animator.Play(stateNameHash);

    public override bool IsFinishedAnimation => animator.IsFinished;

    void TakeCharge()
    {
        PuzzleController.PuzzleEffectManager.EffectPieceShinePool.Get().Show(Container.Position);
        PlaySE(SeID.LawnMower_Charge);
        ShowCharge();
        animator.Play(Charge);
        // The board waits for what comes now.
        SetMoving(charge.IsFull);
    }

    void ShowCharge() => number.Words = charge.IsFull ? "" : $"{charge.Rest}";

    protected override void OnFrame()
    {
        base.OnFrame();
        // The gauge trails the charge at a fixed speed: from 0 to 0.5 takes about 0.6 seconds. The
        // mower starts up only when the gauge is full to the eye, not as soon as the last piece is
        // in.
        if (gaugeValue < charge.Rate)
        {
            gaugeValue = Math.Min(charge.Rate, gaugeValue + GaugeSpeed * Global.DeltaTime);
            gauge.LocalScale = new Vector3(1, gaugeValue, 1);
        }
        switch (updateState)
        {
            case Fills when gaugeValue >= 1:
                PlaySE(SeID.LawnMower_Gauge);
                animator.Play(Shutter);
                updateState = Opens;
                break;
            case Opens when animator.IsFinished:
                PlaySE(SeID.LawnMower_Engine);
                animator.Play(Engine);
                foreach (var cell in route)
                    PuzzleController.PuzzleEffectManager.RequestFlashLightBlock(cell.Position);
                updateState = Starts;
                break;
            // It may wait here for many frames, until the board has come to rest and the route is
            // free.
            case Starts when animator.IsFinished && !PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.Moving) && IsRouteFree():
                SetOut();
                updateState = Drives;
                break;
            case Drives when Drive():
                // Gone has no case above, so the removal cannot run a second time.
                updateState = Gone;
                SetMoving(false);
                RemoveAndDestroySelf(isCheckMatch: true, isCheckDisappear: true);
                break;
        }
    }

    /// <summary>
    /// Leaves out the first cell, which holds the mower itself. The others must be in their normal
    /// state with nothing dropping into them.
    /// </summary>
    bool IsRouteFree()
    {
        for (var i = 1; i < route.Count; i++)
            if (route[i] is not { State: BlockState.Normal, DropGimmick: null })
                return false;
        return true;
    }

    void SetOut()
    {
        // Reserved cells are no longer normal, so another mower whose way crosses this one fails
        // IsRouteFree and waits.
        foreach (var cell in route)
            cell.State = BlockState.LawnMowerReserve;
        start = Container.Position;
        // The time grows with the distance: a route of 5 cells has 4 steps and takes 0.76 seconds.
        Container.StartMove(PuzzleController.CalcBlockWorldPosition(route[^1].Position),
            (route.Count - 1) * CellTime, QuadraticEasingInOut);
    }

    /// <summary>Breaks every cell as it comes to its middle. True at the end of the way.</summary>
    bool Drive()
    {
        var hasArrived = Container.UpdateMove();
        var way = Vector2.Distance(start, Container.Position);
        // Catches up on all cells passed since the last frame: at 2.5 cells from the start with
        // none broken yet, it breaks cells 0, 1 and 2. On arrival it breaks whatever is left, so
        // the last cell does not depend on rounding of the distance.
        for (; mown < route.Count && (hasArrived || way >= mown * PuzzleController.CellPitch); mown++)
        {
            PuzzleController.MatchParamList.Add(PuzzleMatchChecker.CheckFullBreak(route[mown]));
            EffectLawnMowerDust.Instantiate(Container.Position);
        }
        return hasArrived;
    }
}
