/*
 * Turns the ground, place, prohibition, wall and fixed piece layers of a stage into state on the
 * cells of BlockInfoMap and objects on the board. Each method has the shape of a
 * GimmickInitializer step: it takes the board and one layer, indexed [y, x], and is an iterator,
 * so nothing happens until the routine is advanced. The steps share no state but the cells and
 * lists of the controller. FixPieces reads IsDontArrange on the cells, so whatever sets that flag
 * has to run before it.
 */
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Reads the layers of the board itself: its ground, its places, its walls and the pieces that the stage sets.</summary>
public static class BoardInitialize
{
    /// <summary>
    /// Index 0 is the horizontal wall and index 1 the vertical one; Walls picks them by these
    /// positions, so the order matters.
    /// </summary>
    static readonly LoadProperty[] WallResources =
        [new("Puzzle/Prefabs/Objects/Wall/WallH", LoadCategory.PUZZLE), new("Puzzle/Prefabs/Objects/Wall/WallV", LoadCategory.PUZZLE)];

    public static IEnumerator<Wait> Blocks(PuzzleController puzzleController, byte[,] map)
    {
        // Every cell gets its BlockType before the frame and the banks are built, since those are
        // handed the whole board and not one cell.
        foreach (var cell in puzzleController.BlockInfoMap)
        {
            cell.BlockType = (BlockType)map[cell.Position.Y, cell.Position.X];
            if (cell.BlockType.IsExist())
                BlockBehaviour.Instantiate(cell.BlockType, cell.Position);
            if (cell.BlockType.IsRiver())
                WaterSurface.Instantiate(cell.Position);
        }
        yield return Wait.Frame;
        FrameBehaviour.BuildFrame(puzzleController);
        yield return Wait.Frame;
        RiversideBehaviour.BuildBanks(puzzleController, TemplateID.SHOALSIDE, static type => type.IsShoal() || type.IsMarsh());
        RiversideBehaviour.BuildBanks(puzzleController, TemplateID.RIVERSIDE, BlockTypeExtension.IsRiver);
    }

    public static IEnumerator<Wait> Places(PuzzleController puzzleController, byte[,] map)
    {
        foreach (var cell in puzzleController.BlockInfoMap)
        {
            cell.PlaceType = (PlaceType)map[cell.Position.Y, cell.Position.X];
            if (cell.PlaceType is not (PlaceType.NewPiece or PlaceType.NewPieceWithLemonade))
                continue;
            // The cell is added first and the count read afterwards, so numbers start at 1 and the
            // cell stands at index NewPiecePointNo - 1. The map is walked row by row from the top,
            // which fixes the order of the points.
            puzzleController.NewPiecePointList.Add(cell);
            cell.NewPiecePointNo = puzzleController.NewPiecePointList.Count;
        }
        yield break;
    }

    public static IEnumerator<Wait> PlaceProhibits(PuzzleController puzzleController, byte[,] map)
    {
        // Only the lowest bit counts: 1 and 3 prohibit, 0 and 2 do not.
        foreach (var cell in puzzleController.BlockInfoMap)
            cell.IsDontArrangeItem = (map[cell.Position.Y, cell.Position.X] & 1) != 0;
        yield break;
    }

    public static IEnumerator<Wait> Walls(PuzzleController puzzleController, byte[,] map)
    {
        yield return Wait.For(RoutineManager.Instance.StartIE(ResourceLoader.Run(WallResources)));
        foreach (var cell in puzzleController.BlockInfoMap)
        {
            // Neighbours are read from the layer and not from their WallBit, so the order of the
            // cells is of no matter. A 1 at column 2 gives that cell Right and column 3 Left. No
            // code stands for Top, so the cell below need not be asked.
            var (x, y) = (cell.Position.X, cell.Position.Y);
            // Each wall is told once and known on both sides.
            cell.WallBit = Own(x, y)
                | (Own(x - 1, y).HasFlag(WallBit.Right) ? WallBit.Left : 0)
                | (Own(x + 1, y).HasFlag(WallBit.Left) ? WallBit.Right : 0)
                | (Own(x, y - 1).HasFlag(WallBit.Under) ? WallBit.Top : 0);
        }
        foreach (var cell in puzzleController.BlockInfoMap)
        {
            // A wall between two cells is known to both but gets one object, made by the cell on
            // its left or above it. Left is therefore drawn only in column 0, where no neighbour
            // could do it.
            if (cell.Position.X == 0 && cell.ExistWall(WallBit.Left))
                WallBehaviour.Instantiate(cell, WallBit.Left, WallResources[1].filePath);
            if (cell.ExistWall(WallBit.Right))
                WallBehaviour.Instantiate(cell, WallBit.Right, WallResources[1].filePath);
            if (cell.ExistWall(WallBit.Under))
                WallBehaviour.Instantiate(cell, WallBit.Under, WallResources[0].filePath);
        }

        // Positions outside the layer count as having no wall, which lets the loop ask for
        // neighbours at the edges.
        WallBit Own(int x, int y) => x < 0 || y < 0 || x >= map.GetLength(1) || y >= map.GetLength(0) ? WallBit.None : map[y, x] switch
        {
            1 => WallBit.Right,
            2 => WallBit.Under,
            3 => WallBit.Right | WallBit.Under,
            4 => WallBit.Left,
            5 => WallBit.Left | WallBit.Under,
            6 => WallBit.Left | WallBit.Right,
            7 => WallBit.Left | WallBit.Right | WallBit.Under,
            _ => WallBit.None
        };
    }

    public static IEnumerator<Wait> FixPieces(PuzzleController puzzleController, byte[,] map)
    {
        foreach (var cell in puzzleController.BlockInfoMap)
        {
            if (cell.IsDontArrange)
                continue;
            var piece = FixPieceType.GetPieceType(map[cell.Position.Y, cell.Position.X]);
            if (piece.IsFuka())
                cell.IsDontArrange = true;
            else if (piece.IsExist())
            {
                // A container that an earlier step put into the cell is kept and the piece is
                // created in it.
                cell.Gimmick ??= puzzleController.PuzzleGimmickObjectManager.GetContainer(cell, PieceOrigin.Initial);
                puzzleController.PuzzleGimmickObjectManager.Create(cell.Gimmick, piece);
            }
        }
        yield break;
    }
}
