/*
 * Sets a wall on one edge of a cell, in the drawing band for walls, and registers a touch action
 * there that plays the knock. Without the resource it leaves the board as it is, with neither
 * picture nor touch.
 */
using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>A wall between two cells. It answers touches with a knock.</summary>
public sealed class WallBehaviour : PuzzleBehaviour
{
    const float TOUCH_RADIUS = 0.3f;

    public static void Instantiate(BlockInfo blockInfo, WallBit wallBit, string resource)
    {
        if (ResourceManager.Instance.GetResource<SceneObject>(resource) is not { } template)
            return;
        var wall = template.Copy().Add<WallBehaviour>();
        const float Half = PuzzleController.CellPitch / 2;
        // Whatever is not Top, Under or Left lands on the right edge, so pass a single side.
        var place = wall.PuzzleController.CalcBlockWorldPosition(blockInfo.Position) + wallBit switch
        {
            WallBit.Top => new Vector2(0, Half),
            WallBit.Under => new Vector2(0, -Half),
            WallBit.Left => new Vector2(-Half, 0),
            _ => new Vector2(Half, 0)
        };
        wall.Transform.SetParent(wall.PuzzleController.PuzzleObjectParents.OtherParent);
        wall.SetPosition(place);
        wall.SortingOrderControl.SetSortingOrder(Priority.WALL.Order());
        // The spot is fixed here and would not follow a wall that is moved later.
        wall.PuzzleController.TouchChecker.AddTouchAction(place, TOUCH_RADIUS, () => wall.PlaySE(SeID.Tap_Wall));
    }
}
