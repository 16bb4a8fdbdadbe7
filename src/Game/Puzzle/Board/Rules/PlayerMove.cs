/*
 * Carries out a player's move in two phases. Fire and TrySwap change the board's data at once, ask
 * the pieces to animate, gather the resulting actions in made, and raise the Moving flag. TryEnd
 * is to be called again and again until the pieces have arrived; only then does it hand the
 * actions over and lower the flag. Since swapped and made carry the state between the phases, no
 * new move may start before TryEnd has returned true.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>
/// What the player does to the board: two neighbours change places, or a special piece goes off. What that makes begins once the pieces
/// have arrived.
/// </summary>
sealed class PlayerMove(PuzzleController puzzleController)
{
    const string Owner = "Touch";

    readonly List<BlockInfo> swapped = [];
    readonly List<GimmickObjectBase> requested = [];
    readonly List<MatchParam> made = [];

    /// <summary>Its pieces are on their way.</summary>
    public bool IsUnderWay { get; private set; }

    /// <summary>Sets off a special piece.</summary>
    public void Fire(BlockInfo cell)
    {
        AddExplosion(cell);
        puzzleController.DecMoveCount();
        Begin();
    }

    /// <summary>Swaps a cell's content with its neighbour's, or shows that it cannot be. False when nothing moves at all.</summary>
    public bool TrySwap(BlockInfo? cell, FlickDir dir)
    {
        // An empty cell is a valid partner, so a piece can be pushed into a gap; only two empty
        // cells are refused.
        if (cell is null || puzzleController.GetBlockInfo(cell.Position + dir.Step()) is not { } neighbour
            || !cell.CheckTouchPossible || !neighbour.CheckTouchPossible || IsFar(cell) || IsFar(neighbour)
            || cell.ExistWall(dir.Side()) || cell.PieceType.IsNone() && neighbour.PieceType.IsNone())
            return false;
        Swap(cell, neighbour);
        Begin();
        // True also for a swap that is turned back, since its animation has to be waited for as
        // well.
        return true;
    }

    /// <summary>What lies there by the rules is still seen somewhere else.</summary>
    bool IsFar(BlockInfo cell) => cell.Gimmick?.Body is { IsShown: true } body
        && Vector2.Distance(body.Place, puzzleController.CalcBlockWorldPosition(cell.Position)) > PuzzleController.CellPitch;

    void Begin()
    {
        puzzleController.PuzzleFlag.Add(PuzzleFlag.Type.Moving, Owner);
        IsUnderWay = true;
    }

    /// <summary>Adds what the move has made. False as long as its pieces are on their way.</summary>
    public bool TryEnd(List<MatchParam> actions)
    {
        if (!GimmickObjectBase.WaitRequest(requested))
            return false;
        // Only cells still in PieceFlick return to Normal. One that a match or explosion has
        // claimed meanwhile keeps its state.
        foreach (var cell in swapped)
            if (cell.State == BlockState.PieceFlick)
            {
                cell.State = BlockState.Normal;
                puzzleController.RegisterMatchCheckBlockInfo(cell);
            }
        swapped.Clear();
        IsUnderWay = false;
        puzzleController.PuzzleFlag.Remove(PuzzleFlag.Type.Moving, Owner);
        actions.AddRange(made);
        made.Clear();
        return true;
    }

    void AddExplosion(BlockInfo cell)
    {
        if (puzzleController.MatchChecker.CheckExplosion(cell, puzzleController.PuzzleBombManager.GetExplosionID(), 0, isManual: true)
            is { } explosion)
            made.Add(explosion);
    }

    void Swap(BlockInfo cell0, BlockInfo cell1)
    {
        // The contents change places before any check, so MatchChecker judges the board as it will
        // be; piece0 is therefore what has just come into cell0.
        Exchange(cell0, cell1);
        var (piece0, piece1) = (cell0.PieceType, cell1.PieceType);
        if (piece0.IsRainbowBlast() && piece1.IsRainbowBlast())
        {
            Move(cell1);
            Move(cell0);
            made.Add(puzzleController.MatchChecker.CheckBlastDouble(cell0, cell1, isManual: true));
            puzzleController.DecMoveCount();
            return;
        }

        var isMatch = puzzleController.MatchChecker.CheckMatch(cell0, cell1, isManual: true, made);
        if (isMatch)
            puzzleController.PuzzleLogger.AddMatchCount(made.Sum(static match => match.BlockInfoList.Count));
        // The star takes over the swap: a match the partner has made leaves the list and goes into
        // the blast instead, or null if there was none. These cells never enter swapped.
        if (piece0.IsRainbowBlast() && piece1.IsSwapBlast() || piece1.IsRainbowBlast() && piece0.IsSwapBlast())
        {
            var (star, partner) = piece0.IsRainbowBlast() ? (cell0, cell1) : (cell1, cell0);
            var match = made.FirstOrDefault();
            made.Clear();
            Move(cell1);
            Move(cell0);
            made.Add(puzzleController.MatchChecker.CheckBlastSingle(star, partner, match, isManual: true));
            puzzleController.DecMoveCount();
            return;
        }

        swapped.Add(cell0);
        swapped.Add(cell1);
        // Nothing comes of it, so a second exchange restores the data, both pieces only turn
        // towards each other, and no move is spent.
        if (!isMatch && !piece0.IsBomb() && !piece1.IsBomb())
        {
            Exchange(cell0, cell1);
            Turn(cell0, cell1);
            Turn(cell1, cell0);
            cell0.State = cell1.State = BlockState.PieceFlick;
            return;
        }
        Move(cell1);
        Move(cell0);
        // When both are special pieces, only the one now in cell1 is set off here.
        if (piece1.IsBomb())
            AddExplosion(cell1);
        else if (piece0.IsBomb())
            AddExplosion(cell0);
        foreach (var cell in swapped)
            if (cell.State == BlockState.Normal)
                cell.State = BlockState.PieceFlick;
        puzzleController.DecMoveCount();
    }

    static void Exchange(BlockInfo cell0, BlockInfo cell1) => (cell0.Gimmick, cell1.Gimmick) = (cell1.Gimmick, cell0.Gimmick);

    void Move(BlockInfo cell) => Request(cell.Gimmick, GimmickObjectFunction.Move, cell);

    void Turn(BlockInfo cell, BlockInfo towards) => Request(cell.Gimmick, GimmickObjectFunction.Turn, towards);

    void Request(GimmickObjectBase? container, GimmickObjectFunction function, BlockInfo cell)
    {
        // In a swap with an empty cell only the real piece gets a request, and TryEnd waits for
        // that one alone.
        if (container is null || container.PieceType.IsNone())
            return;
        container.RequestFunction(function, new FunctionArgs { Cell = cell });
        requested.Add(container);
    }
}
