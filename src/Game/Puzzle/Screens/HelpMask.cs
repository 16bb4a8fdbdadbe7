using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Darkens everything but the board while the player chooses a cell for the hammer.</summary>
[Template("Puzzle/Prefabs/Other/PuzzleHelpMaskData")]
public sealed class HelpMask : Component
{
    [Part] readonly SpriteRenderer dark = null!;
    [Part("Cell")] readonly SceneObject shape = null!;
    PuzzleController board = null!;

    public static HelpMask Instantiate(PuzzleController board)
    {
        var mask = board.PuzzleManager.Make<HelpMask>(board.PuzzleObjectParents.UIParent);
        mask.board = board;
        mask.dark.Order = Priority.FADER.Order();
        mask.Hide();
        return mask;
    }

    public void Show()
    {
        if (shape.IsActive)
            CutCells();
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);

    /// <summary>Takes the shape of a cell out of the dark for every cell.</summary>
    void CutCells()
    {
        foreach (var cell in board.BlockInfoMap)
            if (cell.BlockType.IsExist())
                shape.Copy(Transform).Transform.Position = new Vector3(board.CalcBlockWorldPosition(cell.Position), 0);
        shape.SetActive(false);
    }
}
