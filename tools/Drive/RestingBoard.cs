/*
 * Checks a puzzle board that has come to rest and describes each broken rule in a sentence.
 * FindFaults joins what is wrong around the board, such as flags, buttons, music and goals, with
 * what is wrong in its cells; no sentences means no faults. FindUnrest answers the opposite
 * question, naming what still moves or waits when a board does not settle. Nothing here changes
 * the board or keeps state between calls.
 */
using System.Numerics;
using Tavi.Presentation;
using Tavi.Puzzle;

namespace Tavi.Drive;

/// <summary>What must hold whenever a board waits for the player's next move.</summary>
public static class RestingBoard
{
    /// <summary>
    /// Both halves are iterators, so the board is read only while the result is walked. Walk it
    /// before the game takes its next step, or it describes a later board.
    /// </summary>
    public static IEnumerable<string> FindFaults(PuzzleController board) => FindOnScreen(board).Concat(FindOnBoard(board));

    /// <summary>What keeps a board from coming to rest.</summary>
    public static string FindUnrest() => PuzzleController.Instance is not { } board
        ? "no board"
        : string.Join(", ", board.MovingObjects.Select(static thing => $"{thing}")
            .Concat(board.FallingObjects.Select(static thing => $"{thing.GetHighestGimmickObject()} falls"))
            .Concat(board.MatchParamList.Select(static action => $"{action.MatchType} in step {action.State}"))
            .Concat(board.BlockInfoMap.Cast<BlockInfo>()
                .Where(static cell => cell.State != BlockState.Normal
                    || cell.IsWaitingMatchCheck || cell is { IsNewPiecePoint: true, Gimmick: null })
                .Select(static cell => $"{cell} waits")));

    static IEnumerable<string> FindOnScreen(PuzzleController board)
    {
        if (board.PuzzleFlag.ToString() is { Length: > 0 } held)
            yield return $"still held: {held}";
        if (board.ContinueChar is not null)
            yield return "the character of the dialogs is still there";
        // The var pattern matches whatever the button is, so hammer is set for the next check too,
        // even when this one finds nothing.
        if (board.MainUI.HelpItemButton is var hammer && hammer.OnAndOff != board.IsRequestUseHelpItem
            // Without any, a press leads into the shop.
            && UIHelpItem.Owned > 0)
            yield return "the hammer's button and the hammer do not agree";
        if (!hammer.Enabled)
            yield return "the hammer cannot be taken";
        if (!BackKeyManager.Instance.Enable)
            yield return "the back key is off";
        if (BGMManager.Instance.BGMName.Length == 0)
            yield return "there is no music";
        // At rest nothing is under way to a goal any more, so a reservation other than zero would
        // never be settled.
        foreach (var goal in board.PuzzleTargetManager.TargetInformations)
            if (goal.Reserved != 0)
                yield return $"the goal {goal.TargetType} waits for {goal.Reserved} that never come";
    }

    static IEnumerable<string> FindOnBoard(PuzzleController board)
    {
        var seen = new HashSet<GimmickObjectBase>();
        foreach (var cell in board.BlockInfoMap)
        {
            if (cell.State != BlockState.Normal || cell.DropGimmick is not null || cell.DropRouteGimmick is not null || cell.IsDropProhibit)
                yield return $"{cell} is busy";
            // An empty cell is a fault only where a piece can stay and new ones arrive; the checks
            // further down need a content and are skipped.
            if (cell.Gimmick is not { } content)
            {
                if (cell.CanStay && cell.IsNewPiecePointLine)
                    yield return $"{cell} is not filled";
                continue;
            }
            // Add stands first so that it runs for each content. If one piece is held by two
            // cells, the second is reported even when the piece names that cell as its own.
            if (!seen.Add(content) || content.BlockInfo != cell)
                yield return $"what lies in {cell} is elsewhere too";
            // Allows a hundredth of a unit for rounding, whereas the scale below must be exactly
            // one.
            if (Vector2.Distance(content.Position, board.CalcBlockWorldPosition(cell.Position)) > 0.01f)
                yield return $"{cell} lies beside its cell";
            if (!content.IsActiveSelf || content.GimmickObjectCount == 0 || content.Transform.LocalScale != Vector3.One)
                yield return $"{cell} cannot be seen as it is";
            if (IsInLine(board, cell, 1, 0) || IsInLine(board, cell, 0, 1))
                yield return $"{cell} begins a match that nobody makes";
        }
    }

    /// <summary>
    /// Looks only towards higher coordinates: from X 3 it compares 4 and 5. A row of four from 3 to
    /// 6 is thus reported at 3 and at 4. A missing neighbour fails the pattern and ends the line.
    /// </summary>
    static bool IsInLine(PuzzleController board, BlockInfo cell, int x, int y)
    {
        for (var i = 1; i <= 2; i++)
            if (!cell.CanMatch || board.GetBlockInfo(cell.Position.X + x * i, cell.Position.Y + y * i) is not { CanMatch: true } other
                || other.MatchColor != cell.MatchColor)
                return false;
        return true;
    }
}
