/*
 * Lays pictures of banks along the edges of water cells. BuildBanks visits each cell that isWater
 * accepts, first puts straight banks on its sides, then decides for each of its four corners
 * whether an inner, an outer or no corner piece belongs there. Both steps ask HasBank, so the
 * corners agree with the sides.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>The banks around water: along its sides, and in its corners.</summary>
public static class RiversideBehaviour
{
    /// <summary>
    /// The order matters: sides are reached by counting from Top_L in step with FlickDir, corners
    /// by counting from Inside_LT or Outside_LT, and the number itself goes to BoardPicture.Place.
    /// </summary>
    enum RiversideType
    {
        Top_L, Bottom_L, Left_L, Right_L, Inside_LT, Inside_RT, Inside_LB, Inside_RB, Outside_LT, Outside_RT, Outside_LB, Outside_RB
    }

    /// <param name="isWater">Which ground belongs to the same water.</param>
    public static void BuildBanks(PuzzleController board, TemplateID template, Func<BlockType, bool> isWater)
    {
        foreach (var cell in board.BlockInfoMap)
        {
            if (!isWater(cell.BlockType))
                continue;
            for (var side = FlickDir.Up; side <= FlickDir.Right; side++)
                if (HasBank(cell, side))
                    Place(cell, RiversideType.Top_L + (side - FlickDir.Up), side.Step(), Priority.RIVERSIDE_BOTTOM);
            for (var corner = 0; corner < 4; corner++)
            {
                // Corners run left top, right top, left bottom, right bottom, as in RiversideType.
                // Corner 2 gives Down and Left, and so Inside_LT + 2, which is Inside_LB.
                var (row, column) = (corner < 2 ? FlickDir.Up : FlickDir.Down, corner % 2 == 0 ? FlickDir.Left : FlickDir.Right);
                var way = row.Step() + column.Step();
                var (isRowBank, isColumnBank) = (HasBank(cell, row), HasBank(cell, column));
                // Two banks that meet need an inner corner. With neither bank, only a diagonal
                // neighbour without water leaves a tip to cover; with just one, the straight bank
                // runs on.
                if (isRowBank && isColumnBank)
                    Place(cell, RiversideType.Inside_LT + corner, way, Priority.RIVERSIDE_TOP);
                else if (!isRowBank && !isColumnBank && !isWater(TypeAt(cell.Position + way)))
                    Place(cell, RiversideType.Outside_LT + corner, way, Priority.RIVERSIDE_TOP);
            }
        }

        // A place without a cell counts as None, so water at the edge of the board gets a bank
        // there too.
        BlockType TypeAt(BlockPosition position) => board.GetBlockInfo(position)?.BlockType ?? BlockType.None;

        // Where a river leaves the board or enters it, it has no bank.
        bool HasBank(BlockInfo cell, FlickDir side) => TypeAt(cell.Position + side.Step()) is var beside && !isWater(beside)
            && !(cell.BlockType.IsWarpOut() && beside == BlockType.None)
            && !(cell.BlockType.IsWarpIn() && cell.BlockType.GetFlowDirection() == side);

        // Half a cell along the way lies the edge, or for a diagonal way the corner. Y is turned
        // round because rows count downwards and the world upwards.
        void Place(BlockInfo cell, RiversideType type, BlockPosition way, Priority priority) => BoardPicture.Place(
            template, board.PuzzleObjectParents.FrameParent,
            board.CalcBlockWorldPosition(cell.Position) + new Vector2(way.X, -way.Y) * (PuzzleController.CellPitch / 2),
            (int)type, priority);
    }
}
