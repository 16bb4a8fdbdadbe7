using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Darkens everything but the board while the player chooses a cell for the hammer.</summary>
public sealed class HelpMask
{
    readonly PuzzleController board;
    SceneObject? mask;

    public HelpMask(PuzzleController board) => this.board = board;

    public void Show()
    {
        mask ??= Make();
        mask.SetActive(true);
    }

    public void Hide() => mask?.SetActive(false);

    /// <summary>A dark picture over the display, out of which the template's cell shape is cut for every cell.</summary>
    SceneObject Make()
    {
        var made = board.PuzzleManager.Make(TemplateID.OBJECT_HELPMASKDATA, board.PuzzleObjectParents.UIParent);
        made.GetInChildren<SpriteRenderer>(withInactive: true)?.Order = Priority.FADER.Order();
        if (made.Transform.Find("Cell") is not { } shape)
            return made;
        foreach (var cell in board.BlockInfoMap)
            if (cell.BlockType.IsExist())
                shape.Object.Copy(made.Transform).Transform.Position = new Vector3(board.CalcBlockWorldPosition(cell.Position), 0);
        shape.Object.SetActive(false);
        return made;
    }
}
