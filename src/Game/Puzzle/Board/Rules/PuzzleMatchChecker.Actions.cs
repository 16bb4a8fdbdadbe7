using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>The records of special actions: what each will hit, and what it holds still until it is over.</summary>
public sealed partial class PuzzleMatchChecker
{
    /// <summary>The explosion of the special piece in a cell; none when there is no such piece.</summary>
    public MatchParam? CheckExplosion(BlockInfo blockInfo, int explosionID, int explosionLevel, bool isManual)
    {
        var no = ExplosionPattern.GetNo(blockInfo.PieceType);
        if (no == ExplosionPattern.No.None)
            return null;
        blockInfo.State = BlockState.PieceWait;
        var targets = new List<ExplosionInfo> { new(blockInfo) };
        var grid = ExplosionPattern.Get(no);
        var (height, width) = (grid.GetLength(0), grid.GetLength(1));
        for (var order = ExplosionPattern.OrderMin; order <= ExplosionPattern.GetVibrationOrderMax(no); order++)
            for (var i = 0; i < height; i++)
                for (var j = 0; j < width; j++)
                    if (grid[i, j] == order
                        && puzzleController.GetBlockInfo(blockInfo.Position.X - width / 2 + j, blockInfo.Position.Y - height / 2 + i)
                            is { } cell && cell.BlockType.IsExist())
                    {
                        var target = new ExplosionInfo(cell, order, order > ExplosionPattern.GetExplosionOrderMax(no));
                        // Nothing falls into the cell until its ring has passed.
                        cell.AddDropProhibit(target);
                        targets.Add(target);
                    }
        return new MatchParam(MatchType.Explosion, isManual)
        {
            ExplosionInfoList = targets, ExplosionID = explosionID, ExplosionLevel = explosionLevel
        };
    }

    /// <summary>A rainbow star on the colour of its partner.</summary>
    /// <param name="match">What the swap made besides; its cells join the blast and still earn their special piece.</param>
    public MatchParam CheckBlastSingle(BlockInfo star, BlockInfo partner, MatchParam? match, bool isManual)
    {
        var targets = new List<ExplosionInfo> { new(star), new(partner) { MatchType = match?.MatchType ?? MatchType.None } };
        if (match is not null)
            foreach (var member in match.BlockInfoList.Skip(1))
                targets.Add(new ExplosionInfo(member) { MatchType = match.MatchType });
        foreach (var target in targets)
            (target.BlockInfo!.IsMatchedManual, target.BlockInfo.State) = (isManual, BlockState.PieceWait);
        Hold("BlastSingle");
        return new MatchParam(MatchType.BlastSingle, isManual) { MatchColor = partner.MatchColor, ExplosionInfoList = targets };
    }

    /// <summary>Two rainbow stars on the whole board.</summary>
    public MatchParam CheckBlastDouble(BlockInfo blockInfo0, BlockInfo blockInfo1, bool isManual)
    {
        blockInfo0.State = blockInfo1.State = BlockState.PieceWait;
        Hold("BlastDouble");
        return new MatchParam(MatchType.BlastDouble, isManual) { ExplosionInfoList = [new(blockInfo0), new(blockInfo1)] };
    }

    /// <summary>The hammer on one cell.</summary>
    public static MatchParam CheckHelpSmash(BlockInfo blockInfo) =>
        new(MatchType.HelpSmash, isManual: false) { ExplosionInfoList = [new(blockInfo)] };

    /// <summary>Everything in one cell, down to the ground.</summary>
    public static MatchParam CheckFullBreak(BlockInfo blockInfo) =>
        new(MatchType.FullBreak, isManual: false) { ExplosionInfoList = [new(blockInfo)] };

    /// <summary>A shock wave from a point.</summary>
    public MatchParam CheckStageLight(Vector2 position)
    {
        Hold("StageLight");
        return new MatchParam(MatchType.StageLight, isManual: false) { Position = position };
    }

    void Hold(string owner)
    {
        puzzleController.PuzzleFlag.Add(PuzzleFlag.Type.DoingBlast, owner);
        puzzleController.PuzzleFlag.Add(PuzzleFlag.Type.DisableTouch, owner);
    }
}
