/*
 * Picks the tile picture for one cell from its type, or for plain ground from its position, and
 * places it through BoardPicture.
 */
namespace Tavi.Puzzle;

/// <summary>The tile of a cell.</summary>
public static class BlockBehaviour
{
    enum BlockSprite
    {
        Block1, Block2, Block3, Block4, Shoal, Marsh, River_H, River_V
    }

    public static void Instantiate(BlockType blockType, BlockPosition blockPosition)
    {
        // Plain tiles shift by one in odd rows: (3, 0) gets Block4, while (3, 1) gives 4 % 4 = 0,
        // Block1.
        var sprite = blockType switch
        {
            BlockType.Shoal => BlockSprite.Shoal,
            BlockType.Marsh => BlockSprite.Marsh,
            _ when blockType.IsRiver() =>
                blockType.GetFlowDirection() is FlickDir.Up or FlickDir.Down ? BlockSprite.River_V : BlockSprite.River_H,
            _ => (BlockSprite)((blockPosition.X + blockPosition.Y % 2) % 4)
        };
        var board = PuzzleController.Instance!;
        BoardPicture.Place(TemplateID.BLOCK, board.PuzzleObjectParents.BlockParent,
            board.CalcBlockWorldPosition(blockPosition), (int)sprite, Priority.BLOCK);
    }
}
