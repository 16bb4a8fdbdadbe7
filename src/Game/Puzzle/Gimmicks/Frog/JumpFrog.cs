/*
 * Flies a copy of the caught frog along a curve to the goal's picture in one second, then reports
 * the catch to the goal and destroys itself. Instantiate sets everything up and OnFrame does the
 * rest.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>A caught frog on its leap to the goal.</summary>
[Template(JumpFrog.Template)]
public sealed class JumpFrog : EffectBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/Frog/JumpFrog";

    readonly BezierCurve way = new();

    public static void Instantiate(Vector2 position, MatchColor color)
    {
        var frog = PuzzleManager.Make<JumpFrog>(Template);
        frog.Begin(position);
        frog.SwitchSprite((int)color - 1);
        frog.SortingOrderControl.SetSortingOrder(Priority.FLOAT_PIECE.Order());
        // Needs a frog goal on the stage; FrogObject asks IsCollectTarget first. The place is read
        // once, at the start.
        var goal = frog.PuzzleController.PuzzleTargetManager.GetTargetInfo(TargetType.Frog)!.SamplePosition;
        frog.way.Initialize(position, goal, position + new Vector2(-0.5f, 7), goal + new Vector2(1, 6), totalTime: 1);
        frog.SetMoving(true);
    }

    protected override void OnFrame()
    {
        var hasArrived = way.Run();
        // Set before the arrival check, so the last point of the curve is drawn too.
        SetPosition(way.NowPos);
        if (!hasArrived)
            return;
        PuzzleController.PuzzleEffectManager.EffectPieceShinePool.Get().Show(way.NowPos);
        PuzzleController.NotifyCollectTarget(this, TargetType.Frog, 1, SeID.GimmickCollected);
        DestroySelf();
    }
}
