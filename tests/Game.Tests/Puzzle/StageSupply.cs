using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>The ways of new pieces through a board.</summary>
static class StageSupply
{
    /// <summary>The cells that stay empty for good once their piece is gone: no way leads there.</summary>
    public static List<BlockPosition> FindHoles(BlockInfo[,] map)
    {
        var reached = new HashSet<BlockInfo>();
        int before;
        // Burrows lead upwards as well.
        do
        {
            before = reached.Count;
            foreach (var cell in map)
                if ((cell.CanStay || cell.BlockType.IsShoal() || cell.IsExistGrass) && (cell.IsNewPiecePoint || Falls(cell) || Emerges(cell)
                    || cell.CanStay && (Slides(cell, -1, WallBit.Left, WallBit.Right) || Slides(cell, 1, WallBit.Right, WallBit.Left))))
                    reached.Add(cell);
        }
        while (reached.Count > before);
        return [.. map.Cast<BlockInfo>().Where(cell => cell.CanStay && !reached.Contains(cell)).Select(static cell => cell.Position)];

        BlockInfo? At(BlockInfo cell, int side) =>
            cell.Position is var (x, y) && y > 0 && x + side >= 0 && x + side < map.GetLength(1) && reached.Contains(map[y - 1, x + side])
                ? map[y - 1, x + side]
                : null;

        bool Falls(BlockInfo cell) => At(cell, 0)?.ExistWall(WallBit.Under) == false;

        bool Emerges(BlockInfo cell) => cell.WarpInfo is { IsWayIn: false, Partner: { } way } && reached.Contains(way.BlockInfo);

        // Down and then sideways, or sideways and then down.
        bool Slides(BlockInfo cell, int side, WallBit near, WallBit far) => At(cell, side) is { CanStay: true } from
            && (!from.ExistWall(WallBit.Under) && !cell.ExistWall(near) || !from.ExistWall(far) && !cell.ExistWall(WallBit.Top));
    }
}
