namespace Tavi.Puzzle;

/// <summary>
/// Finds the match that a cell makes: every shape in every place that covers the cell, the highest number wins. Also makes the records of
/// special actions.
/// </summary>
public sealed partial class PuzzleMatchChecker(PuzzleController puzzleController)
{
    readonly record struct Placement(int No, int X, int Y, bool IsPrediction);

    readonly bool[] isChecked = new bool[MatchPattern.Number + 1];
    Placement winner;
    bool isEnablePrediction;

    /// <summary>The last check held a cell back: a piece on its way will make the match larger.</summary>
    public bool IsStopped { get; private set; }

    /// <summary>Checks one or two cells. Adds a record for each that made a match; false when none did.</summary>
    /// <param name="isManual">The player has swapped them; then nothing is foreseen, and the swapped cell gets the special piece.</param>
    public bool CheckMatch(BlockInfo? blockInfo0, BlockInfo? blockInfo1, bool isManual, List<MatchParam> found)
    {
        isEnablePrediction = !isManual;
        var (count, isHeld) = (found.Count, false);
        Check(blockInfo0);
        Check(blockInfo1);
        IsStopped = isHeld;
        return found.Count > count;

        void Check(BlockInfo? cell)
        {
            if (cell is not { CanMatch: true })
                return;
            if (CreateMatchedList(cell, isManual) is { } match)
                found.Add(match);
            else
                isHeld |= IsStopped;
        }
    }

    MatchParam? CreateMatchedList(BlockInfo cell, bool isManual)
    {
        IsStopped = false;
        if (cell.MatchColor.IsNone())
            return null;
        Array.Clear(isChecked);
        winner = default;
        CheckMatchPattern(MatchPattern.m3_w3h1, cell);
        CheckMatchPattern(MatchPattern.m3_w1h3, cell);
        if (winner.No == 0)
            return null;
        if (winner.IsPrediction)
        {
            IsStopped = true;
            return null;
        }

        var shape = MatchPattern.Get(winner.No);
        var members = new List<BlockInfo>(shape.Cells.Length);
        // The cell that leads gets the special piece: the one that the player moved, or the shape's own.
        if (isManual)
            members.Add(cell);
        else if (shape.Cells.Length > 3)
            Add(Array.Find(shape.Cells, static c => c.IsCenter));
        foreach (var at in shape.Cells)
            Add(at);
        foreach (var member in members)
            (member.IsMatchedManual, member.State) = (isManual, BlockState.PieceWait);
        return new MatchParam(MatchPattern.GetMatchType(winner.No), isManual)
        {
            MatchColor = members[0].MatchColor, BlockInfoList = members
        };

        void Add(MatchPattern.Cell at)
        {
            var member = puzzleController.BlockInfoMap[winner.Y + at.Y, winner.X + at.X];
            if (!members.Contains(member))
                members.Add(member);
        }
    }

    void CheckMatchPattern(int no, BlockInfo cell)
    {
        if (isChecked[no])
            return;
        isChecked[no] = true;
        var shape = MatchPattern.Get(no);
        var isFound = false;
        foreach (var anchor in shape.Cells)
        {
            var (x, y) = (cell.Position.X - anchor.X, cell.Position.Y - anchor.Y);
            if (!Fits(shape, x, y, cell.MatchColor, out var isPrediction))
                continue;
            isFound = true;
            if (no > winner.No || no == winner.No && !isPrediction)
                winner = new Placement(no, x, y, isPrediction);
        }
        if (!isFound)
            return;
        foreach (var larger in MatchPattern.GetRecommendedList(no))
            CheckMatchPattern(larger, cell);
    }

    bool Fits(MatchPattern.Shape shape, int x, int y, MatchColor color, out bool isPrediction)
    {
        isPrediction = false;
        var map = puzzleController.BlockInfoMap;
        if (x < 0 || y < 0 || x + shape.Width > map.GetLength(1) || y + shape.Height > map.GetLength(0))
            return false;
        foreach (var at in shape.Cells)
        {
            var cell = map[y + at.Y, x + at.X];
            if (cell.Gimmick is not null)
            {
                if (cell.State != BlockState.Normal || !cell.CanMatch || cell.MatchColor != color)
                    return false;
            }
            else if (isEnablePrediction && CheckUpperMatchPiece(cell, color))
                isPrediction = true;
            else
                return false;
        }
        return true;
    }

    /// <summary>Whether the next piece that falls into an empty cell will have the colour.</summary>
    bool CheckUpperMatchPiece(BlockInfo cell, MatchColor color)
    {
        if (cell.DropArea == 0 || !cell.CanStay)
            return false;
        if (cell.DropGimmick is { } falling && falling.PieceType.GetMatchColor() == color)
            return true;
        for (var y = cell.Position.Y - 1;
            puzzleController.GetBlockInfo(cell.Position.X, y) is { } above && above.DropArea == cell.DropArea; y--)
        {
            if (above.BlockType.IsShoal() && !above.IsExistLily)
                continue;
            if ((above.Gimmick ?? above.DropGimmick) is { } next)
                return next.PieceType.GetMatchColor() == color;
        }
        return false;
    }
}
