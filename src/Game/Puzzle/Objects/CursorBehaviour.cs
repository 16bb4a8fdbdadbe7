/*
 * Makes a cell marker under the UI parent, hidden at first, which is afterwards moved and switched
 * on or off instead of being made anew.
 */
namespace Tavi.Puzzle;

/// <summary>Shows which cell the player has chosen.</summary>
[Template("Puzzle/Prefabs/Objects/Cursor/Cursor")]
public sealed class CursorBehaviour : PuzzleBehaviour
{
    public static CursorBehaviour Instantiate()
    {
        var cursor = PuzzleManager.Instance.Make<CursorBehaviour>();
        cursor.Transform.SetParent(cursor.PuzzleController.PuzzleObjectParents.UIParent);
        cursor.SortingOrderControl.SetSortingOrder(Priority.CURSOR.Order());
        cursor.Hide();
        return cursor;
    }

    public void Show(BlockPosition blockPosition)
    {
        // Moved before it is switched on, so it does not appear at the cell it marked last.
        SetPosition(PuzzleController.CalcBlockWorldPosition(blockPosition));
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);
}
