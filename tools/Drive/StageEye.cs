using Tavi.Framework;
using Tavi.Puzzle;

namespace Tavi.Drive;

/// <summary>
/// Sees which move helps most, as players do: what goes with it, how much of that the goals still ask for, and which special pieces it
/// earns or takes. It overlooks as much as they do, too. Only so can the bot tell how hard a stage is.
/// </summary>
sealed class StageEye(PuzzleController board)
{
    /// <summary>What one piece, one obstacle and a whole goal are worth.</summary>
    const int Piece = 1, Obstacle = 4, Goal = 160;

    /// <summary>Percent of the better moves that a player notices.</summary>
    const int Notice = 70;

    /// <summary>How much of a special piece's worth one has to see in a move that takes it.</summary>
    const float Spent = 0.3f;

    /// <summary>What lies on its way down is worth this for each cell.</summary>
    const int Way = 16;

    readonly HashSet<(BlockInfo Cell, bool IsBeside)> hits = [];
    readonly int[] collected = new int[2];
    BlockInfo? from, to;
    float worth;

    /// <summary>The largest part of a goal that is still to do.</summary>
    float Left { get; } = board.PuzzleTargetManager.TargetInformations.Max(
        static goal => goal.IsMet ? 0 : 1 - (float)(goal.Count + goal.Reserved) / goal.Max);

    /// <summary>The piece to move and where to; without a direction the special piece to set off. None where nothing can be done.</summary>
    public static (BlockPosition From, FlickDir Dir)? FindMove(PuzzleController board) => new StageEye(board).FindMove();

    (BlockPosition, FlickDir)? FindMove()
    {
        (BlockPosition, FlickDir)? best = null;
        var most = float.MinValue;
        foreach (var cell in board.BlockInfoMap)
            foreach (var dir in (FlickDir[])[FlickDir.None, .. FlickDirExtension.All])
                if (Try(cell, dir) && worth > most && (best is null || StaticFunctions.RandomForPCG32(0, 100) < Notice))
                    (best, most) = ((cell.Position, dir), worth);
        return best;
    }

    /// <summary>Adds up what a swap is worth, or a tap without a direction. False when it is no move.</summary>
    bool Try(BlockInfo cell, FlickDir dir)
    {
        if (cell is not { CheckTouchPossible: true, Gimmick: not null } || (cell.WallBit & dir.Side()) != 0
            || board.GetBlockInfo(cell.Position + dir.Step()) is not { CheckTouchPossible: true } next)
            return false;
        (from, to, worth) = (cell, next, 0);
        hits.Clear();
        Array.Clear(collected);
        if (cell.PieceType.IsBomb())
            Explode(next, cell.PieceType);
        else if (cell != next && cell.PieceType.IsRainbowBlast() && next.PieceType.IsSwapBlast())
            Blast(next);
        if (cell != next)
        {
            Match(next);
            Match(cell);
            Carry(cell, next);
            Carry(next, cell);
        }
        return hits.Count > 0;
    }

    /// <summary>The cell whose content lies in this one after the swap.</summary>
    BlockInfo ContentOf(BlockInfo place) => place == from ? to! : place == to ? from! : place;

    /// <summary>What a special piece is worth for later: little when hardly anything is left to do.</summary>
    float Keep(PieceType piece) => Math.Min(1, Left * 3) * piece switch
    {
        PieceType.Cracker => 4,
        PieceType.Bomb => 12,
        PieceType.Dynamite => 25,
        PieceType.Barrel => 38,
        PieceType.RainbowBlast => 42,
        _ => 0
    };

    void Match(BlockInfo place)
    {
        if (ContentOf(place) is not { CanMatch: true, MatchColor: not MatchColor.None } piece)
            return;
        var run = new List<BlockInfo> { place };
        Line(FlickDir.Left, FlickDir.Right);
        Line(FlickDir.Up, FlickDir.Down);
        if (run.Count == 1)
            return;
        foreach (var cell in run)
            Hit(cell, isBeside: false, piece.MatchColor);
        foreach (var cell in run)
            HitBeside(cell, piece.MatchColor);
        if (run.Count > 3)
        {
            var earned = (PieceType)Math.Min((int)PieceType.Cracker + run.Count - 4, (int)PieceType.Barrel);
            worth += Keep(earned) + (GoalFor(GoalOf(earned)) is { IsMet: false } goal ? Goal / 2f / goal.Max : 0);
        }

        void Line(FlickDir one, FlickDir other)
        {
            var line = new List<BlockInfo>();
            foreach (var dir in (FlickDir[])[one, other])
                for (var at = place.Position + dir.Step(); board.GetBlockInfo(at) is { } next
                    && ContentOf(next) is { CanMatch: true } content && content.MatchColor == piece.MatchColor; at += dir.Step())
                    line.Add(next);
            if (line.Count >= 2)
                run.AddRange(line);
        }
    }

    void Explode(BlockInfo center, PieceType bomb)
    {
        if (!hits.Add((center, false)))
            return;
        worth -= Keep(bomb) * Spent;
        Collect(GoalOf(bomb));
        var no = ExplosionPattern.GetNo(bomb);
        var grid = ExplosionPattern.Get(no);
        var (height, width) = (grid.GetLength(0), grid.GetLength(1));
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                if (grid[y, x] >= ExplosionPattern.OrderMin && grid[y, x] <= ExplosionPattern.GetExplosionOrderMax(no)
                    && board.GetBlockInfo(center.Position.X + x - width / 2, center.Position.Y + y - height / 2) is { } cell
                    && ContentOf(cell) is var content && (content.Gimmick is null || content.IsAffectExplosion))
                {
                    if (!content.IsSealdPiece && content.PieceType is var other && other.IsBomb())
                        Explode(cell, other);
                    else
                        Hit(cell, isBeside: false, MatchColor.None);
                }
    }

    void Blast(BlockInfo partner)
    {
        worth -= Keep(PieceType.RainbowBlast) * Spent;
        Collect(TargetType.RainbowBlast);
        var isDouble = partner.PieceType.IsRainbowBlast();
        foreach (var cell in board.BlockInfoMap)
            if (isDouble ? cell.IsAffectBlastDouble : cell.IsAffectBlastSingle && cell.MatchColor == partner.MatchColor)
            {
                Hit(cell, isBeside: false, partner.MatchColor);
                if (!isDouble)
                    HitBeside(cell, partner.MatchColor);
            }
    }

    void HitBeside(BlockInfo cell, MatchColor color)
    {
        foreach (var dir in FlickDirExtension.All)
            if (board.GetBlockInfo(cell.Position + dir.Step()) is { } next && (next.IsExistGrass || ContentOf(next).IsAffectAdjacentMatch)
                && !hits.Contains((next, false)))
                Hit(next, isBeside: true, color);
    }

    void Hit(BlockInfo cell, bool isBeside, MatchColor color)
    {
        if (!hits.Add((cell, isBeside)))
            return;
        if (cell.IsExistGrass)
            Collect(TargetType.Grass, Obstacle);
        if (!isBeside && cell.IsExistLawn)
            Collect(TargetType.Gnome, Obstacle);
        if (!isBeside && cell.Ivy is not null)
            Collect(TargetType.Ivy, Obstacle * 3);
        // What lies above it comes further down.
        for (var y = 0; y < cell.Position.Y; y++)
            worth += board.GetBlockInfo(cell.Position.X, y)!.PieceType == PieceType.Lemonade ? Way : 0;
        if (ContentOf(cell).Gimmick is not { } content || content.GetHighestGimmickObject() is not { } top)
            return;
        if (top is ObstacleObject { MatchColor: not MatchColor.None and var own } && isBeside && own != color)
            return;
        switch (top.Type)
        {
            case GimmickObjectType.Piece:
                Collect(content.PieceType switch
                {
                    PieceType.Acorn => TargetType.Acorn,
                    PieceType.Flower => TargetType.Flower,
                    PieceType.HoneyPot => TargetType.HoneyPot,
                    PieceType.JamJar => TargetType.JamJar,
                    >= PieceType.Fireworks_Red and <= PieceType.Fireworks_Flower => TargetType.Fireworks,
                    >= PieceType.Butterfly_Red and <= PieceType.Butterfly_Pink => TargetType.Butterfly,
                    >= PieceType.PaperBag_Red and <= PieceType.PaperBag_Pink => TargetType.PaperBag,
                    var other when other.IsGummy() => (TargetType)other,
                    _ => TargetType.None
                }, content.PieceType.IsGummy() ? Piece : Obstacle);
                break;
            // Honey runs when it is left alone.
            case GimmickObjectType.Honey:
                Collect(TargetType.Honey, Obstacle * 3);
                break;
            default:
                Collect(top is ObstacleObject obstacle ? obstacle.Kind.Target : top.Type switch
                {
                    GimmickObjectType.FireFly => TargetType.FireFly,
                    GimmickObjectType.FlowerBed => TargetType.Flower,
                    GimmickObjectType.Frog => TargetType.Frog,
                    GimmickObjectType.Soil when top is SoilObject { Kind: not SoilKind.Soil } => TargetType.Emerald,
                    _ => TargetType.None
                }, Obstacle);
                break;
        }
    }

    /// <summary>One more for a goal, as long as it asks for more.</summary>
    void Collect(TargetType type, float otherwise = 0)
    {
        if (type != TargetType.None && GoalFor(type) is { } goal && goal.Count + goal.Reserved + collected[goal.Index] < goal.Max)
        {
            collected[goal.Index]++;
            worth += Math.Clamp((float)Goal / goal.Max, 3, 24);
        }
        else
            worth += otherwise;
    }

    static TargetType GoalOf(PieceType bomb) => TargetType.Cracker + (bomb - PieceType.Cracker);

    TargetInfo? GoalFor(TargetType type) => board.PuzzleTargetManager.GetTargetInfo(type);

    /// <summary>What the way itself is worth: lemonade should come above its signs, and down.</summary>
    void Carry(BlockInfo piece, BlockInfo place)
    {
        if (piece.PieceType != PieceType.Lemonade)
            return;
        var signs = board.BlockInfoMap.Cast<BlockInfo>().Where(static cell => cell.PlaceType == PlaceType.LemonadeGoal).ToArray();
        worth += (Far(piece) - Far(place)) * Way / 2f;

        int Far(BlockInfo at) =>
            signs.Min(sign => Math.Abs(sign.Position.X - at.Position.X) * 2 + Math.Abs(sign.Position.Y - at.Position.Y));
    }
}
