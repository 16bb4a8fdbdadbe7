/*
 * Picks the cell for a rocket. FindTarget goes through the stage's kinds of target, asks Find for
 * a cell of each and lets one random draw decide between the weights; if no kind wins, an ordinary
 * piece is taken. Find sends travellers and ivy to their own searches and tests the other kinds
 * with IsTarget. These searches end in Any, which goes over the whole board, considers only cells
 * in the Normal state and picks evenly among the matches.
 */
using Tavi.Framework;
using static Tavi.Puzzle.FireworksTargetType;

namespace Tavi.Puzzle;

/// <summary>
/// Chooses what rockets hit: one of the stage's kinds of target, each with its weight in percent, as far as the board has them; otherwise
/// any ordinary piece.
/// </summary>
public sealed class FireworksTargetFinder(PuzzleController puzzleController)
{
    public BlockInfo? FindTarget(ScriptablePuzzleStage stage)
    {
        // A kind adds its weight only if a cell was found. With Red 30 and Ice 50, a draw of 60
        // gives Ice (30 + 50 = 80); with no red cell on the board the sum ends at 50, and the draw
        // falls through to an ordinary piece.
        var drawn = StaticFunctions.RandomForPCG32(0f, 100f);
        var sum = 0f;
        foreach (var (kind, weight) in stage.arrFireworksTargetType.Zip(stage.arrFireworksTargetRate))
            if (weight > 0 && Find((FireworksTargetType)kind) is { } cell && drawn < (sum += weight))
                return cell;
        return puzzleController.FindChangeableBlock();
    }

    /// <summary>Any cell with such a thing; none when there is none that can be hit.</summary>
    public BlockInfo? Find(FireworksTargetType target) => target switch
    {
        // They move on their own way, and rockets clear it for them.
        Lemonade => FindOnWay(FlickDir.Down, PieceTypeExtension.IsLemonade),
        ButterFly => FindOnWay(FlickDir.Up, PieceTypeExtension.IsButterfly),
        Ivy or Ivy1 or Ivy2 => FindIvy(target),
        _ => Any(cell => IsTarget(target, cell))
    };

    /// <summary>
    /// The ranges are mapped by distance from their first member, so PieceType and MatchColor must
    /// keep these colours in the same order: Mud_Green is 37 - 35 = 2 after Mud_Red. Kinds without
    /// a case, such as None, match no cell.
    /// </summary>
    static bool IsTarget(FireworksTargetType target, BlockInfo cell) => target switch
    {
        >= Red and <= Pink => IsPiece(cell, PieceType.Red + (target - Red)),
        Acorn => IsPiece(cell, PieceType.Acorn),
        Flower => IsPiece(cell, PieceType.Flower),
        >= Mud_Red and <= Mud_Flower => IsPiece(cell, PieceType.Mud_Red + (target - Mud_Red)),
        Mud_Random => !cell.IsSealdPiece && cell.PieceType.IsMud(),
        FireworksTargetType.Fireworks => !cell.IsSealdPiece && cell.PieceType.IsFireworks(),
        PaperBag => !cell.IsSealdPiece && cell.PieceType.IsPaperBag(),
        FlowerBed => IsTop(cell, GimmickObjectType.FlowerBed),
        Ice => IsTop(cell, GimmickObjectType.Ice),
        Chain => IsTop(cell, GimmickObjectType.Chain),
        Box => IsTop(cell, GimmickObjectType.Box),
        Gnome => cell is { IsExistGnome: true, IsExistLawn: true }
            && (cell.Gimmick is null || cell.CheckJudgeFlag(JudgeFlag.TargetFireworks)),
        Soil => Top(cell) is SoilObject { Kind: SoilKind.Soil },
        Emerald => Top(cell) is SoilObject { Kind: not SoilKind.Soil },
        Stone => IsTop(cell, GimmickObjectType.Stone),
        FireFly => IsTop(cell, GimmickObjectType.FireFly),
        Honey => IsTop(cell, GimmickObjectType.Honey),
        JamJar => !cell.IsSealdPiece && cell.PieceType.IsJamJar(),
        JamJar1 => !cell.IsSealdPiece && cell.Gimmick?.Find<JamJarObject>() is { MatchColor: MatchColor.None },
        JamJar2 => !cell.IsSealdPiece && cell.Gimmick?.Find<JamJarObject>() is { MatchColor: not MatchColor.None },
        Statue => IsTop(cell, GimmickObjectType.Statue),
        Cargo => IsTop(cell, GimmickObjectType.Cargo),
        >= ColorBoxRed and <= ColorBoxRandom => Top(cell) is ObstacleObject { Type: GimmickObjectType.ColorBox } box
            && (target == ColorBoxRandom || box.MatchColor == MatchColor.Red + (target - ColorBoxRed)),
        _ => false
    };

    static bool IsPiece(BlockInfo cell, PieceType piece) => !cell.IsSealdPiece && cell.PieceType == piece;

    static GimmickObject? Top(BlockInfo cell) => cell.Gimmick?.GetHighestGimmickObject();

    static bool IsTop(BlockInfo cell, GimmickObjectType type) => Top(cell)?.Type == type;

    /// <summary>Rather under a piece, which goes as well.</summary>
    BlockInfo? FindIvy(FireworksTargetType target)
    {
        return Any(cell => cell.PieceType.IsExist() && IsIvy(cell)) ?? Any(IsIvy);

        // Ivy takes thick and thin alike, Ivy2 only thick and Ivy1 only the rest; a sheet on top
        // rules the cell out.
        bool IsIvy(BlockInfo cell) => cell.Ivy is not null && !IsTop(cell, GimmickObjectType.Sheet)
            && (target == Ivy || cell.IsThickIvy == (target == Ivy2));
    }

    /// <summary>A cell that something has to pass.</summary>
    BlockInfo? FindOnWay(FlickDir way, Func<PieceType, bool> isTraveller)
    {
        return Any(cell =>
        {
            if (!cell.CheckJudgeFlag(JudgeFlag.TargetFireworks))
                return false;
            // Walks against the way of travel until GetBlockInfo gives null: lemonade goes down,
            // so a cell counts if lemonade lies above it. The cell itself is left out.
            for (var next = cell; next is not null; next = puzzleController.GetBlockInfo(next.Position + way.Reverse().Step()))
                if (next != cell && isTraveller(next.PieceType))
                    return true;
            return false;
        });
    }

    BlockInfo? Any(Func<BlockInfo, bool> isTarget)
    {
        BlockInfo? chosen = null;
        var count = 0;
        // The k-th match replaces the choice with a chance of 1/k, so three matches end at 1/3
        // each. The random test must stay last, as count may rise only for real matches.
        foreach (var cell in puzzleController.BlockInfoMap)
            if (cell.State == BlockState.Normal && isTarget(cell) && StaticFunctions.RandomForPCG32(0, ++count) == 0)
                chosen = cell;
        return chosen;
    }
}
