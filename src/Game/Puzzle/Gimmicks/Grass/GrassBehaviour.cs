/*
 * Shows the high grass of one cell and keeps its level. Instantiate puts it on the board with the
 * idle animation of its level, and each Cut takes a level and plays the change. After the last cut
 * OnFrame waits for the animation to end, counts the grass for the goal and destroys the object.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>High grass in a cell: pieces fall through it, but none rests there until it is cut.</summary>
[Template(GrassBehaviour.Template)]
public sealed class GrassBehaviour : PuzzleBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/Grass/Grass";

    public const int Highest = 2;

    /// <summary>As long as the end of its animation, with which it counts.</summary>
    const float DisappearTime = 0.5f;

    [Part("Root")] readonly Animator root = null!;
    PuzzleAnimator animator = null!;

    /// <summary>The cuts that it still takes.</summary>
    public int Level { get; private set; }

    public static GrassBehaviour Instantiate(int level, BlockPosition blockPosition)
    {
        var grass = PuzzleManager.Make<GrassBehaviour>(Template);
        grass.Transform.SetParent(grass.PuzzleController.PuzzleObjectParents.OtherParent);
        grass.SetPosition(grass.PuzzleController.CalcBlockWorldPosition(blockPosition));
        grass.SortingOrderControl.SetSortingOrder(Priority.GRASS.Order());
        grass.Level = Math.Min(level, Highest);
        grass.animator.Play($"Idle{grass.Level}");
        return grass;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = new PuzzleAnimator(root);
    }

    public void Cut()
    {
        Level--;
        PlaySE(SeID.Match_Brick);
        animator.Play(Level > 0 ? "Change_2_1" : "Disappear");
        // Only the picture flies off here, and not once the stage is clear. The goal itself is
        // counted in OnFrame, in either case.
        if (Level == 0 && !PuzzleController.IsStageClear)
            PuzzleController.ShowCollected(Transform.Position.AsVector2(), TargetType.Grass, DisappearTime);
    }

    protected override void OnFrame()
    {
        // A finished idle or change animation must not remove grass that still has a level.
        if (Level > 0 || !animator.IsFinished)
            return;
        if (PuzzleController.IsCollectTarget(TargetType.Grass, 1))
            PuzzleController.NotifyCollectTarget(null, TargetType.Grass, 1, SeID.PieceCollected);
        DestroySelf();
    }
}
