/*
 * Asks board content to move, in a fixed order: stale columns are analysed, pieces fall straight,
 * new ones enter, and gaps left over are fed from the side. AnalyzeColumns writes DropArea,
 * DropAreaIndex and IsNewPiecePointLine on the cells, and the later steps build on them, so a
 * change in a column has to be reported through RequestAnalyze. GetDropPossibleBlockInfo finds a
 * single step, FindRoute chains steps into the shared route list, and Drop hands that list to the
 * piece.
 */
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>
/// Lets pieces fall, slide and enter. Each column is divided into runs of cells through which pieces fall; a cell that nothing above can
/// fill is filled from the side.
/// </summary>
public sealed class PuzzleDrop
{
    /// <summary>
    /// These size the arrays below: a board may have at most 12 columns, and entry points must lie
    /// in rows 0 to 8.
    /// </summary>
    public const int LargestWidth = 12, LastNewPieceRow = 8;

    /// <summary>Seconds between two pieces that enter at the same point.</summary>
    const float NewPieceInterval = 0.1f;

    /// <summary>The sides to which a piece may slide.</summary>
    [Flags]
    public enum DropWayBit
    {
        None = 0, Left = 1, Right = 2
    }

    readonly PuzzleController puzzleController;
    readonly bool[] isColumnStale = new bool[LargestWidth];
    /// <summary>
    /// Holds one route at a time, without the starting cell; it is cleared and refilled for each
    /// drop.
    /// </summary>
    readonly List<BlockInfo> route = [];

    /// <summary>Cells that are not on the board, in which new pieces begin: one row above each board row.</summary>
    readonly BlockInfo[,] virtualBlockInfoMap = new BlockInfo[LastNewPieceRow + 1, LargestWidth];

    public PuzzleDrop(PuzzleController puzzleController)
    {
        this.puzzleController = puzzleController;
        // All columns start stale, so the first Run that is not stopped analyses the whole board.
        Array.Fill(isColumnStale, true);
        for (var row = 0; row <= LastNewPieceRow; row++)
            for (var x = 0; x < LargestWidth; x++)
                virtualBlockInfoMap[row, x] = new BlockInfo(new BlockPosition(x, row - 1));
    }

    /// <summary>Something in the cell's column has changed.</summary>
    public void RequestAnalyze(BlockInfo? blockInfo)
    {
        // Null and columns outside 0 to 11 are ignored, so callers need not check first.
        if (blockInfo is { Position.X: >= 0 and < LargestWidth } cell)
            isColumnStale[cell.Position.X] = true;
    }

    public void Run()
    {
        // Returns before the analysis, so stale marks set during the stop are kept for later.
        if (puzzleController.PuzzleFlag.Check(PuzzleFlag.Type.StopDropPiece))
            return;
        AnalyzeColumns();
        DropStraight();
        DropNewPieces();
        DropDiagonally();
    }

    void AnalyzeColumns()
    {
        var map = puzzleController.BlockInfoMap;
        for (var x = 0; x < map.GetLength(1); x++)
        {
            if (!isColumnStale[x])
                continue;
            isColumnStale[x] = false;
            // Goes from top to bottom. isLine says that new pieces get through from the cell
            // above, isStart that the next open cell begins a run. With five cells, no walls and
            // the third blocked, the areas are 1, 1, 0, 2, 2 and the indexes 0, 1, 2, 0, 1.
            var (isLine, isStart, area, index) = (false, true, 0, 0);
            for (var y = 0; y < map.GetLength(0); y++)
            {
                var cell = map[y, x];
                var isReached = cell.IsNewPiecePoint || isLine;
                var isBlocked = false;
                // Pieces fall through shallow water and grass without resting there.
                if (!cell.BlockType.IsShoal() && !cell.IsExistGrass)
                {
                    isBlocked = !cell.CanStay;
                    isReached &= cell.CanStay;
                }
                // Content that cannot fall closes the column like an obstacle, even in shallow
                // water or grass.
                if (cell.Gimmick is not null && !cell.CanDropGimmick)
                    (isBlocked, isReached) = (true, false);
                cell.IsNewPiecePointLine = isReached;
                if (!isBlocked && isStart)
                    (area, index) = (area + 1, 0);
                else
                    index++;
                (cell.DropArea, cell.DropAreaIndex) = (isBlocked ? 0 : area, index);
                // A floor ends the run below this cell, though the cell itself still belongs to
                // it.
                var hasFloor = cell.ExistWall(WallBit.Under);
                (isLine, isStart) = (isReached && !hasFloor, isBlocked || hasFloor);
            }
        }
    }

    /// <summary>The next cell into which the content of a cell may move; none when it stays.</summary>
    public BlockInfo? GetDropPossibleBlockInfo(BlockInfo cell, DropWayBit ways)
    {
        var (x, y) = (cell.Position.X, cell.Position.Y + 1);
        // Straight down goes first. Examine may return true with no cell when the one below is
        // busy; the piece then stays and waits instead of sliding aside.
        if (!cell.ExistWall(WallBit.Under) && Examine(puzzleController.GetBlockInfo(x, y), isStraight: true, out var found))
            return found;
        if ((ways & DropWayBit.Left) != 0 && IsOpenTo(cell, x - 1, y, WallBit.Left, WallBit.Right, out var left)
            && Examine(left, isStraight: false, out found))
            return found;
        if ((ways & DropWayBit.Right) != 0 && IsOpenTo(cell, x + 1, y, WallBit.Right, WallBit.Left, out var right)
            && Examine(right, isStraight: false, out found))
            return found;
        return null;
    }

    /// <summary>Whether walls leave a way to the cell diagonally below.</summary>
    bool IsOpenTo(BlockInfo from, int x, int y, WallBit near, WallBit far, out BlockInfo? to)
    {
        to = puzzleController.GetBlockInfo(x, y);
        // A piece can round the corner by its side and the target's top, or by its floor and the
        // target's facing side. The last two tests each pair a wall on one way with a wall on the
        // other, as when a floor here meets a wall on the target's top.
        return to is not null && !from.ExistWall(WallBit.Under | near) && !to.ExistWall(far | WallBit.Top)
            && !(to.ExistWall(far) && from.ExistWall(near)) && !(to.ExistWall(WallBit.Top) && from.ExistWall(WallBit.Under));
    }

    /// <summary>Looks at one way. True when that settles the question, be it with no cell at all.</summary>
    bool Examine(BlockInfo? cell, bool isStraight, out BlockInfo? answer)
    {
        answer = null;
        if (cell is null)
            return false;
        // Something is falling into or through the cell, so it may soon be free or filled: the
        // answer is to wait.
        if (cell.DropGimmick is not null || cell.DropRouteGimmick is not null
            || cell.State is BlockState.PieceDropStart or BlockState.PieceDropping)
            return true;
        // Here the way is closed rather than busy, so the caller goes on to try the sides.
        if (cell.State != BlockState.Normal || cell.IsDropProhibit || cell.BlockType is BlockType.None or BlockType.Marsh)
            return false;
        // A lily makes the cell ordinary ground: the rules for river, shallow water and grass are
        // passed over.
        if (!cell.IsExistLily)
        {
            if (cell.BlockType.IsRiver())
                return false;
            if (cell.BlockType.IsShoal() || cell.IsExistGrass)
            {
                // As nothing rests here, the cell is open only if the way leads on below it. The
                // call repeats through several such cells and ends at the bottom of the board at
                // the latest.
                if (!isStraight || cell.Gimmick is not null || GetDropPossibleBlockInfo(cell, DropWayBit.None) is null)
                    return false;
                answer = cell;
                return true;
            }
        }
        // A slide is refused where a piece can still come from above, so supply within the column
        // goes before supply from the side.
        if (cell.Gimmick is not null || !isStraight && (cell.IsNewPiecePointLine || IsPossibleDropUpper(cell)))
            return false;
        answer = cell;
        return true;
    }

    /// <summary>Whether something above the cell, in its own run, will come to it.</summary>
    public bool IsPossibleDropUpper(BlockInfo cell)
    {
        // Counts resting pieces too, while IsPossibleMoveUpper does not: a still piece directly
        // above gives true here, but by itself false there.
        for (var y = cell.Position.Y - 1;
            puzzleController.GetBlockInfo(cell.Position.X, y) is { } above && above.DropArea == cell.DropArea; y--)
            if (above.Gimmick is not null || above.DropGimmick is not null || above.DropRouteGimmick is not null)
                return true;
        return false;
    }

    /// <summary>Whether something above the cell, in its own run, moves or is about to.</summary>
    public bool IsPossibleMoveUpper(BlockInfo cell)
    {
        for (var y = cell.Position.Y - 1;
            puzzleController.GetBlockInfo(cell.Position.X, y) is { } above && above.DropArea == cell.DropArea; y--)
            if (above.State != BlockState.Normal || above.Gimmick is null
                && (above.DropGimmick is not null || above.DropRouteGimmick is not null || above.IsNewPiecePointLine))
                return true;
        return false;
    }

    void DropStraight()
    {
        var map = puzzleController.BlockInfoMap;
        // The last row has nothing below it. Going upwards, a lower piece has been asked to fall
        // before the one above it looks for a way.
        for (var y = map.GetLength(0) - 2; y >= 0; y--)
            for (var x = 0; x < map.GetLength(1); x++)
            {
                var cell = map[y, x];
                if (CanLeave(cell) && FindRoute(cell, DropWayBit.None))
                    Drop(cell);
            }
    }

    /// <summary>
    /// Drop uses the content without a null check and relies on CanDropGimmick for that.
    /// </summary>
    static bool CanLeave(BlockInfo cell) => cell.State == BlockState.Normal && !cell.IsDropProhibit && cell.CanDropGimmick;

    /// <summary>Follows the way down from a cell. False when there is none.</summary>
    bool FindRoute(BlockInfo from, DropWayBit waysAfterFirst)
    {
        route.Clear();
        // The first step is always straight; only later ones may slide. Each step goes one row
        // down, so the loop ends. With three empty cells below, the route holds those three,
        // nearest first.
        for (var next = GetDropPossibleBlockInfo(from, DropWayBit.None); next is not null;
            next = GetDropPossibleBlockInfo(next, waysAfterFirst))
            route.Add(next);
        return route.Count > 0;
    }

    void Drop(BlockInfo from)
    {
        // A piece loses its Initial mark with its first fall; other origins are kept.
        if (from.PieceOrigin == PieceOrigin.Initial)
            from.PieceOrigin = PieceOrigin.None;
        from.Gimmick!.RequestFunction(GimmickObjectFunction.Drop, new FunctionArgs { Route = route });
    }

    void DropNewPieces()
    {
        // While new pieces are stopped, the timers of the entry points stand still as well.
        if (puzzleController.PuzzleFlag.Check(PuzzleFlag.Type.StopNewDropPiece))
            return;
        foreach (var point in puzzleController.NewPiecePointList)
        {
            point.NewPieceTimer = Math.Max(0, point.NewPieceTimer - Global.DeltaTime);
            // The virtual cell lies one row above the point: for a point in row 3 it has Y = 2, so
            // the first step down leads into the point itself.
            var start = virtualBlockInfoMap[point.Position.Y, point.Position.X];
            if (!FindRoute(start, DropWayBit.Left | DropWayBit.Right))
                continue;
            // A container is fetched only once a route exists, and its content is decided before
            // it is told to fall.
            var container = puzzleController.PuzzleGimmickObjectManager.GetContainer(start, PieceOrigin.Drop);
            puzzleController.PuzzleAppearPiece.DecideNewDropObject(point, container);
            container.RequestFunction(
                GimmickObjectFunction.Drop, new FunctionArgs { Route = route, IsNew = true, Delay = point.NewPieceTimer });
            // What remains of the interval becomes the next delay: if a second piece is requested
            // 0.02 s after the first, it waits 0.08 s and so starts 0.1 s behind it.
            point.NewPieceTimer += NewPieceInterval;
        }
    }

    /// <summary>At most one piece for each run of cells, from the upper left before the upper right.</summary>
    void DropDiagonally()
    {
        var map = puzzleController.BlockInfoMap;
        for (var x = 0; x < map.GetLength(1); x++)
        {
            // Areas count from 1, so 0 means that no run of this column has been served yet.
            var filledArea = 0;
            for (var y = 1; y < map.GetLength(0); y++)
            {
                var target = map[y, x];
                // Leaves out cells that are blocked, in a run already served, fed by an entry
                // point, or occupied, awaited or held.
                if (target.DropArea == 0 || target.DropArea == filledArea || target.IsNewPiecePointLine
                    || target.State != BlockState.Normal || target.IsDropProhibit
                    || !target.CanStay || target.Gimmick is not null
                    || target.DropGimmick is not null || target.DropRouteGimmick is not null)
                    continue;
                if (TryFill(target, -1, DropWayBit.Right) || TryFill(target, 1, DropWayBit.Left))
                    filledArea = target.DropArea;
            }
        }
    }

    bool TryFill(BlockInfo target, int side, DropWayBit way)
    {
        // Below the top cell of a run, the slide waits until nothing above the source moves. The
        // top cell, with index 0, does not wait.
        if (puzzleController.GetBlockInfo(target.Position.X + side, target.Position.Y - 1) is not { } source || !CanLeave(source)
            || target.DropAreaIndex > 0 && IsPossibleMoveUpper(source)
            || GetDropPossibleBlockInfo(source, way) is not { } next)
            return false;
        // The route is a single step; where the piece goes from there is worked out anew in a
        // later Run.
        route.Clear();
        route.Add(next);
        Drop(source);
        return true;
    }
}
