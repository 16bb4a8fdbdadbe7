using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Finds new places for the ordinary pieces of the board.</summary>
public static class PuzzleShuffle
{
    /// <summary>Where a piece goes.</summary>
    public readonly record struct ShuffleMoveInfo(BlockInfo From, BlockInfo To);

    /// <summary>Every piece that may be moved with its new cell, which may be its old one. Every order is equally likely.</summary>
    public static List<ShuffleMoveInfo> Arrange(BlockInfo[,] board)
    {
        var cells = new List<BlockInfo>();
        foreach (var cell in board)
            if (!cell.IsSealdPiece && cell.PieceType.IsShuffle() && cell.PieceOrigin != PieceOrigin.Initial)
                cells.Add(cell);
        var sources = cells.ToArray();
        for (var i = sources.Length - 1; i > 0; i--)
        {
            var other = StaticFunctions.RandomForPCG32(0, i + 1);
            (sources[i], sources[other]) = (sources[other], sources[i]);
        }
        return [.. sources.Zip(cells, static (from, to) => new ShuffleMoveInfo(from, to))];
    }
}
