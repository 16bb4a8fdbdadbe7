/*
 * Plans the opening deal in a work grid and puts it on the board only at the end. Run is stepped
 * frame by frame: it plants a few ready moves, asks for a piece that makes no match for each entry
 * still empty, and then creates the pieces. Planting goes from a starting cell through the
 * patterns to checks of the space, the move and the colour. All steps share one PieceUtilityWork,
 * and planting has to come before filling because it needs empty entries.
 */
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Deals the pieces that the stage leaves open: no match is ready, but up to three moves that make one are.</summary>
public static class RandomPieceInitialize
{
    const int MATCH_CANDIDATA_MAX = 3;

    /// <summary>
    /// How a move can lie: "o" pieces stay, "m" is moved to "x" and completes the three.
    /// </summary>
    static readonly string[][] Patterns =
    [
        ["oox", "..m"], ["..m", "oox"], ["oxo", ".m."], [".m.", "oxo"], ["xoo", "m.."], ["m..", "xoo"], ["ooxm"], ["mxoo"],
        ["o.", "o.", "xm"], [".o", ".o", "mx"], ["o.", "xm", "o."], [".o", "mx", ".o"], ["xm", "o.", "o."], ["mx", ".o", ".o"],
        ["o", "o", "x", "m"], ["m", "x", "o", "o"]
    ];

    public static IEnumerator<Wait> Run(PuzzleController puzzleController, byte[,]? map)
    {
        var work = new PieceUtilityWork(puzzleController);
        yield return Wait.Frame;
        if (DecideMatchCandidatePieces(puzzleController, work, MATCH_CANDIDATA_MAX, isRandom: true) == 0)
        {
            yield return Wait.Frame;
            // The random pass passes over the cells before its random starts and can plant
            // nothing, so this one scans from the top left corner and stops at its first move.
            DecideMatchCandidatePieces(puzzleController, work, 1, isRandom: false);
        }
        yield return Wait.Frame;
        // An "x" cell that a planted move left empty is filled here as well, so that its three
        // stays one move short.
        foreach (var cell in puzzleController.BlockInfoMap)
            if (work.Pieces[cell.Position.Y, cell.Position.X].IsNone())
                work.DecideNoMatchPieceType(cell.Position);
        yield return Wait.Frame;
        foreach (var cell in puzzleController.BlockInfoMap)
            if (work.IsTarget[cell.Position.Y, cell.Position.X]
                && work.Pieces[cell.Position.Y, cell.Position.X] is var piece and not PieceType.None)
            {
                // A container that the cell already has is kept and gets the piece.
                cell.Gimmick ??= puzzleController.PuzzleGimmickObjectManager.GetContainer(cell, PieceOrigin.None);
                puzzleController.PuzzleGimmickObjectManager.Create(cell.Gimmick, piece);
            }
    }

    /// <returns>How many moves were planted.</returns>
    static int DecideMatchCandidatePieces(PuzzleController board, PieceUtilityWork work, int most, bool isRandom)
    {
        var count = 0;
        for (var y = Start(work.Height); y < work.Height; y++)
            for (var x = Start(work.Width); x < work.Width; x++)
            {
                if (!IsFree(board, work, x, y) || !TryPlant(board, work, x, y))
                    continue;
                if (++count == most)
                    return count;
                // At most one in a row, and the next some rows further down.
                if (isRandom)
                    y += StaticFunctions.RandomForPCG32(3, 5);
                // The loop itself adds one row more: after a move in row 2, a draw of 3 or 4 goes
                // on at row 6 or 7.
                break;
            }
        return count;

        // The upper bound is exclusive: a length of 9 starts at 0 to 4, one of 5 or less at 0. The
        // column is drawn anew for each row.
        int Start(int length) => isRandom ? StaticFunctions.RandomForPCG32(0, Math.Max(length - 4, 1)) : 0;
    }

    static bool TryPlant(PuzzleController board, PieceUtilityWork work, int x, int y)
    {
        foreach (var pattern in Patterns)
            for (var row = 0; row < pattern.Length; row++)
            {
                // Only the first piece in a pattern row is laid on the cell; a row with "x" alone
                // is skipped. For "..m" at x = 5 the pattern begins at column 3.
                var column = pattern[row].AsSpan().IndexOfAny('o', 'm');
                if (column >= 0 && TryPlant(board, work, pattern, x - column, y - row))
                    return true;
            }
        return false;
    }

    static bool TryPlant(PuzzleController board, PieceUtilityWork work, string[] pattern, int left, int top)
    {
        if (left < 0 || top < 0 || left + pattern[0].Length > work.Width || top + pattern.Length > work.Height)
            return false;
        var pieces = new List<(int X, int Y)>(3);
        BlockInfo? moved = null, goal = null;
        for (var row = 0; row < pattern.Length; row++)
            for (var column = 0; column < pattern[row].Length; column++)
            {
                var (x, y) = (left + column, top + row);
                switch (pattern[row][column])
                {
                    case 'x':
                        // This cell need not be free; CheckMovePiece alone decides whether it will
                        // do.
                        goal = board.GetBlockInfo(x, y);
                        break;
                    case 'o' or 'm':
                        if (!IsFree(board, work, x, y))
                            return false;
                        // Pieces are only noted here, so giving up halfway leaves nothing to undo.
                        pieces.Add((x, y));
                        if (pattern[row][column] == 'm')
                            moved = board.GetBlockInfo(x, y);
                        break;
                }
            }
        // The colour check comes last because it writes to the work grid when it succeeds.
        return moved is not null && goal is not null && CheckMovePiece(moved, goal) && CheckMatchablePieceType(work, pieces);
    }

    static bool IsFree(PuzzleController board, PieceUtilityWork work, int x, int y) =>
        work.IsTarget[y, x] && work.Pieces[y, x].IsNone() && !board.BlockInfoMap[y, x].IsSealdPiece;

    static bool CheckMovePiece(BlockInfo from, BlockInfo to) =>
        to.CheckTouchPossible && from.Position.DirectionTo(to.Position) is var dir and not FlickDir.None && !from.ExistWall(dir.Side());

    /// <summary>Finds one colour for all that makes no match as they lie.</summary>
    static bool CheckMatchablePieceType(PieceUtilityWork work, List<(int X, int Y)> pieces)
    {
        // One colour has to suit all the cells, so those possible for the first are the only
        // candidates.
        var colors = work.CreateNoMatchPieceTypeList(pieces[0].X, pieces[0].Y);
        Mixing.Mix(colors);
        foreach (var color in colors)
        {
            var isFitting = true;
            foreach (var (x, y) in pieces)
            {
                // Each cell is coloured before the next is checked, so that the later ones take
                // the earlier ones into account.
                isFitting &= work.CreateNoMatchPieceTypeList(x, y).Contains(color);
                work.Pieces[y, x] = color;
            }
            if (isFitting)
                return true;
            // The cells were empty before, so None restores them for the next colour.
            foreach (var (x, y) in pieces)
                work.Pieces[y, x] = PieceType.None;
        }
        return false;
    }
}
