using System.Numerics;
using Tavi.Puzzle;

namespace Tavi.Drive;

/// <summary>What must hold in each frame of a board: no piece hangs between cells, leaps, vanishes, or lies where another does.</summary>
public sealed class MovingBoard(PuzzleController board)
{
    /// <summary>In frames: for so long nobody notices.</summary>
    const int Moment = 15;

    /// <summary>Nearer than this two pieces look like one.</summary>
    const float Near = 0.4f;

    /// <param name="IsWhole">It neither grows nor shrinks.</param>
    /// <param name="IsFree">Nothing but a fall moves it.</param>
    /// <param name="Hanging">For so many frames it has stood between cells.</param>
    /// <param name="Covered">For so many it has lain where another does.</param>
    readonly record struct Sight(Vector2 Place, PieceType Type, bool IsWhole, bool IsFree, int Hanging, int Covered);

    Dictionary<GimmickObjectBase, Sight> before = [], now = [];

    /// <summary>Once a frame.</summary>
    public IEnumerable<string> FindFaults()
    {
        (before, now) = (now, before);
        now.Clear();
        // After a win a touch lets everything run four times as fast.
        if (!board.IsGameActive || board.IsStageClear || board.World.Clock.Scale != 1)
            yield break;
        foreach (var piece in board.BlockInfoMap.Cast<BlockInfo>().Select(static cell => cell.Gimmick).Concat(board.FallingObjects))
            if (piece?.GetHighestGimmickObject()?.Type == GimmickObjectType.Piece)
                now[piece] = Look(piece);
        foreach (var (piece, sight) in now)
        {
            if (sight.Hanging == Moment)
                yield return $"{sight.Type} hangs between cells";
            if (before.TryGetValue(piece, out var last) && last.Type == sight.Type && last.IsWhole && sight.IsWhole
                && Vector2.Distance(last.Place, sight.Place) > PuzzleController.CellPitch)
                yield return $"{sight.Type} leaps";
            if (sight.Covered == Moment)
                yield return $"{sight.Type} lies where another piece does";
        }
        if (!board.PuzzleFlag.Check(PuzzleFlag.Type.Shuffling))
            foreach (var (piece, last) in before)
                // What has no colour may be on its way to a goal.
                if (last is { IsWhole: true, IsFree: true } && last.Type.GetMatchColor() != MatchColor.None
                    && piece.GimmickObjectCount == 0)
                    yield return $"{last.Type} vanishes";
    }

    Sight Look(GimmickObjectBase piece)
    {
        var (place, last) = (piece.Transform.Position.AsVector2(), before.GetValueOrDefault(piece));
        var isFree = piece.BlockInfo is null or { State: BlockState.Normal or BlockState.PieceDropStart or BlockState.PieceDropping };
        // Two rainbow stars turn about each other.
        var hangs = place == last.Place && piece.BlockInfo?.State != BlockState.PieceDisappear_BlastDouble
            && Vector2.Distance(place, board.CalcBlockWorldPosition(board.CalcBlockPosition(place))) > Near;
        var isCovered = isFree
            && now.Any(other => other.Value.IsFree && Vector2.Distance(place, other.Value.Place) < Near && other.Key != piece);
        // While the board waits for what falls, all else stands still.
        var frames = board.World.Clock.HeldBy is null ? 1 : 0;
        return new Sight(place, piece.PieceType, piece.Transform.LocalScale.X > 0.9f, isFree,
            hangs ? last.Hanging + frames : 0, isCovered ? last.Covered + frames : 0);
    }
}
