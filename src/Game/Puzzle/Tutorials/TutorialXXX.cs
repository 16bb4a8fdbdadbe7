using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>
/// Explains the stronger special pieces when the player first has them: dynamite, barrel, rainbow star, and two stars side by side.
/// </summary>
public sealed class TutorialXXX(TutorialComponent host) : ITutorialSequence
{
    /// <summary>What had not been made when the stage began: what its own lesson makes is still to be explained.</summary>
    readonly List<PieceType> unknown = [.. ((PieceType[])[PieceType.Dynamite, PieceType.Barrel]).Where(static piece => !IsMade(piece))];

    static TutorialParameter Learned => TutorialComponent.Learned;

    PuzzleController Board => host.Board;

    public int Priority => 1;

    public IEnumerator<TutorialStatus> Play()
    {
        try
        {
            while (unknown.Count > 0 || !Learned.IsCreateMatchRainbow || !Learned.IsCreateDoubleRainbow)
            {
                yield return TutorialStatus.Wait;
                var made = unknown.Find(IsMade);
                // Nobody should set it off before hearing what it does.
                host.HoldTouches(made.IsExist() && !host.IsOver && !host.IsAtRest);
                if (host.IsOver)
                    Forget(made);
                else if (host.IsAtRest)
                    foreach (var status in Look(made))
                        yield return status;
            }
        }
        finally
        {
            host.HoldTouches(false);
        }
    }

    static bool IsMade(PieceType piece) => piece == PieceType.Dynamite ? Learned.IsCreateDynamite : Learned.IsCreateBarrel;

    /// <summary>The next one will do as well.</summary>
    static void Forget(PieceType piece)
    {
        Learned.IsCreateDynamite &= piece != PieceType.Dynamite;
        Learned.IsCreateBarrel &= piece != PieceType.Barrel;
    }

    /// <summary>Speaks of what lies on the board and is new.</summary>
    IEnumerable<TutorialStatus> Look(PieceType made)
    {
        if (made.IsExist())
        {
            // It may have gone with what its own match has brought down.
            if (Find(made) is not { } bomb)
            {
                Forget(made);
                return [];
            }
            unknown.Remove(made);
            return Explain(() => host.Screen.ShowTap(bomb.Position), [bomb],
                (made == PieceType.Dynamite ? "TUTORIAL_XXX_001" : "TUTORIAL_XXX_002", [host.Around(bomb)]));
        }
        if (!Learned.IsCreateMatchRainbow && Find(PieceType.RainbowBlast, PieceOrigin.Match) is { } star)
            return ExplainStar(star);
        return !Learned.IsCreateDoubleRainbow && FindPair() is var (first, direction) ? ExplainPair(first.Position, direction) : [];
    }

    BlockInfo? Find(PieceType piece, PieceOrigin? origin = null)
    {
        foreach (var cell in Board.BlockInfoMap)
            if (cell.PieceType == piece && (origin is null || cell.PieceOrigin == origin))
                return cell;
        return null;
    }

    (BlockInfo First, FlickDir Direction)? FindPair()
    {
        foreach (var cell in Board.BlockInfoMap)
            if (cell.PieceType.IsRainbowBlast())
                foreach (var direction in (ReadOnlySpan<FlickDir>)[FlickDir.Right, FlickDir.Down])
                    if (Board.GetBlockInfo(cell.Position + direction.Step())?.PieceType.IsRainbowBlast() == true)
                        return (cell, direction);
        return null;
    }

    /// <summary>First the star, then its neighbours. Who leaves in the midst of it hears it again.</summary>
    IEnumerable<TutorialStatus> ExplainStar(BlockInfo star)
    {
        var neighbours = FlickDirExtension.All.Select(direction => Board.GetBlockInfo(star.Position + direction.Step()))
            .OfType<BlockInfo>();
        foreach (var status in Explain(null, [star, .. neighbours], ("TUTORIAL_XXX_004", [host.Around(star)]),
            ("TUTORIAL_XXX_005", [.. neighbours.Select(neighbour => host.Around(new LessonPlace(star.Position, neighbour.Position)))])))
            yield return status;
        Learned.IsCreateMatchRainbow = true;
    }

    IEnumerable<TutorialStatus> ExplainPair(BlockPosition first, FlickDir direction)
    {
        Learned.IsCreateDoubleRainbow = true;
        var second = first + direction.Step();
        return Explain(() => host.Screen.ShowSwap(first, direction), [Board.GetBlockInfo(first)!, Board.GetBlockInfo(second)!],
            ("TUTORIAL_XXX_003", [host.Around(new LessonPlace(first, second))]));
    }

    /// <param name="pieces">Those that the last sentence wants to be used.</param>
    IEnumerable<TutorialStatus> Explain(Action? point, BlockInfo[] pieces, params (string Text, Spot[] Lights)[] sentences)
    {
        host.TakeBoard();
        try
        {
            foreach (var status in host.Settle())
                yield return status;
            foreach (var (i, (text, lights)) in sentences.Index())
            {
                host.Screen.Say(default, TextManager.Instance.GetText(text), lights);
                point?.Invoke();
                foreach (var status in host.WaitForTap(i == sentences.Length - 1 ? pieces : []))
                    yield return status;
            }
        }
        finally
        {
            host.Screen.Clear();
            host.LeaveBoard();
        }
    }
}
