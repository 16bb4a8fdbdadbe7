/*
 * Puts up the sign at a lemonade goal; LemonadeGimmick calls Instantiate for each goal cell while
 * it lays out the stage, and the sign takes no part in collecting.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>The sign below a cell in which lemonade leaves the board.</summary>
[Template(GoalMarkBehaviour.Template)]
public sealed class GoalMarkBehaviour : PuzzleBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/GoalMark/GoalMark";

    const float REL_Y = -0.6f;

    public static void Instantiate(BlockPosition position)
    {
        var sign = PuzzleManager.Make<GoalMarkBehaviour>(Template);
        sign.Transform.SetParent(sign.PuzzleController.PuzzleObjectParents.OtherParent);
        // A cell whose centre is at y 2 gets its sign at y 1.4.
        sign.SetPosition(sign.PuzzleController.CalcBlockWorldPosition(position) + new Vector2(0, REL_Y));
        sign.SortingOrderControl.SetSortingOrder(Priority.GOAL_MARK.Order());
    }
}
